/*
 * Adds two entries to the personal centre: one opens signin, the other opens editor with the fixed
 * HTML lesson below as its data.
 */
import { menuEntries } from '../../common/menus/entries'

const lesson = `<h2>带看的五个步骤</h2>
<ol>
<li><b>约看</b>：先约业主，再约客户，提前借好钥匙。</li>
<li><b>准备</b>：熟悉户型、产权和周边配套，排好路线。</li>
<li><b>看房</b>：提前十分钟到场，如实介绍优点和不足。</li>
<li><b>反馈</b>：当天问清客户的想法，并告知业主。</li>
<li><b>记录</b>：在“带看”里上传照片、完成带看，定好下次跟进。</li>
</ol>`

menuEntries([
  { desc: '位置签到', icon: 'locate-fixed', opens: 'signin', places: { personalCenter: 200 } },
  { desc: '商学院', icon: 'graduation-cap', opens: 'editor', params: () => ({ data: lesson }), places: { personalCenter: 215 } },
])
