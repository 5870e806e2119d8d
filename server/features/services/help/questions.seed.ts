/*
 * Seeds the help questions and two earlier visits of the main agent. The entries are grouped by
 * type, and each type's place in `questionTypes` gives the `typeId`, so the texts here need no ids
 * of their own.
 */
import { mainAgent } from '../../../common/seeding/accounts'
import { picture } from '../../../core'
import { here } from '../../../core/pictures'
import { limits } from '../../../limits'
import { questions, questionTypes, questionVisits, type Question } from './questions'

/**
 * The media part may be left out or name just one kind; the seeder fills in empty lists for the
 * rest.
 */
type Entry = [ask: string, answer: string, media?: Partial<Pick<Question, 'photos' | 'videos'>>]

/**
 * The lines go into the markup as they are, so a line may hold tags, and a literal < would have to
 * be escaped.
 */
const steps = (...lines: string[]) => `<ol>${lines.map((line) => `<li>${line}</li>`).join('')}</ol>`

/**
 * Keyed by the question types, so a new type without entries does not compile. The answer on
 * verifying takes its days from `limits`, which keeps the text in step when those numbers change.
 */
const entries: Record<(typeof questionTypes)[number], Entry[]> = {
  账号: [
    ['忘记密码怎么办？', '<p>在登录页用<b>短信验证码</b>登录，再到个人中心修改密码。</p>'],
    ['为什么提示账号在其他设备登录？', '<p>一个账号同一时间只能在一台手机上使用。如果不是本人操作，请<b>立即修改密码</b>。</p>'],
    [
      '如何更换工牌头像？',
      steps('打开个人中心，点击头像进入个人信息', '选择一张正面照并裁剪', '确认效果后保存'),
      { photos: [picture('portrait', '7f'), picture('portrait', '12m')] },
    ],
    ['信用分是怎么算的？', '<p>客户好评加分，差评、爽约和虚假房源扣分。点击个人中心的<b>我的信用分</b>可查看规则和每一笔记录。</p>'],
  ],
  房源: [
    [
      '如何录入房源（出售、出租）？',
      steps('在首页进入二手房或租房，选择录入', '依次选择小区、楼栋、单元和房号', '填写业主电话、面积和价格后提交'),
    ],
    [
      '房源验真后，房源归谁维护？',
      `<p>由<b>验真人</b>维护，并有${limits.protectionDays}天保护期。录入后${limits.verifyDays}天内没有验真的房源会下架。</p>`,
    ],
    [
      '房源照片怎么拍才合格？',
      steps('白天拍摄，打开所有的灯', '横握手机，站在房间一角', '客厅、卧室、厨房各至少一张，另附户型图'),
      { photos: [picture('room', 3, '客厅'), picture('room', 5, '卧室'), picture('plan', 2)] },
    ],
    [
      '如何拍摄房源视频？',
      '<p>从入户门开始<b>匀速走动</b>，每个房间停留三秒。可以参考下面的示范。</p>',
      { videos: [`${here}/films/room.mp4`] },
    ],
    ['钥匙怎么借，怎么还？', steps('在钥匙管理中找到这把钥匙，登记借出', '看完房当天送回门店，登记归还')],
  ],
  客源: [
    ['如何新增客户？', '<p>在<b>客户</b>页选择新增，填写姓名、电话和需求；也可以从通讯录导入。</p>'],
    ['公客如何认领？', '<p>在公客列表中找到客户并认领，之后他会出现在你的私客里。</p>'],
    ['带看为什么无法完成？', '<p>完成带看时须<b>在小区附近</b>拍摄水印照片。请确认手机已允许应用获取位置。</p>'],
    ['如何招募兼职经纪人？', '<p>在个人中心打开<b>推广活动</b>，保存海报发给朋友。对方扫码注册后，会出现在“我的兼职管理”中。</p>'],
  ],
  考勤: [
    ['忘记打卡如何补卡？', steps('在考勤日历中点击缺卡的那一天', '填写补卡原因并提交', '上级同意后，这一天的乐捐会退回')],
    ['打卡提示超出范围怎么办？', '<p>走到门店附近，等定位刷新后再试。外出办公的，请管理员添加<b>临时打卡地点</b>。</p>'],
    [
      '如何申请宝妈（宝爸）角色？',
      '<p>在个人中心打开<b>宝妈申请</b>，上传孩子的出生证明。通过后打卡不受地点限制。</p>',
      { photos: [picture('paper', 4, '出生证明')] },
    ],
  ],
  审批: [
    ['在哪里查看我的审批进度？', '<p>在审批列表中查看自己发起的申请，点开后可以看到每一步的审批人和意见。</p>'],
    [
      '如何申请报销？',
      steps('选择核算公司，逐项填写金额和用途', '上传发票', '选择审批人后提交'),
      { photos: [picture('paper', 9, '发票')] },
    ],
    ['审批被拒绝后还能再提交吗？', '<p>可以。请先阅读审批意见，补全材料后重新申请。</p>'],
  ],
  交易: [
    ['电子合同如何签署？', '<p>发起签署后，经纪人在应用内签字，客户和业主通过短信里的链接签字。<b>全部签完</b>后合同自动归档。</p>'],
    ['如何提交成交报告？', '<p>合同归档后会收到一条待办，点击它即可填写佣金和分成人。</p>'],
    ['佣金什么时候到账？', '<p>全部分成人确认、财务收款并发放后，佣金会进入你的<b>钱包</b>。</p>'],
  ],
  商城: [
    ['商城下单后在哪里付款？', '<p>到<b>库管处</b>支付。订单随后进入“待领取”，拿到物品时点击确认领取。</p>'],
    ['如何借用投影仪等设备？', steps('在商城中找到设备，点击借用', '选择数量和借用时间', '上级同意后到库管处领取，到期归还')],
    ['订单可以撤销吗？', '<p>还没有付款的订单可以在“我的－待付款”中撤销。</p>'],
  ],
}

// `media` is spread after the empty `photos` and `videos` so that it can replace them. `views` is
// random, and with it which questions make the hot list at first.
questions.seed(({ random, empty }) =>
  (empty ? [] : questionTypes).flatMap((type, index) =>
    entries[type].map(([ask, answer, media]) => ({
      typeId: index + 1,
      ask,
      answer,
      photos: [],
      videos: [],
      ...media,
      views: random.between(3, 20),
      haveHelp: random.between(0, 3),
      noHelp: 0,
    })),
  ),
)

// A visit keeps the question's text, not its id, so these must repeat the entries above word for
// word. The second one is added later and therefore comes first in the history.
questionVisits.seed(({ empty }) => (empty ? [] : ['公客如何认领？', '如何申请报销？']).map((ask) => ({ employeeId: mainAgent, ask })))
