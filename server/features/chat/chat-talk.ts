/*
 * Holds the fixed wording of the chats as plain data: conversations, quick phrases, office notices
 * and sticker words. Nothing here runs or changes; other modules import the lists and choose from
 * them. A conversation is a list of lines in speaking order, three or four of them, so whoever
 * plays one has to go by its length.
 */
import { noticeGrades } from '../../../src/api/codes/chat'
import type { Code } from '../../../src/api/codes/code'

/** What colleagues say to one another, turn by turn. */
export const talks = [
  ['那套三居的业主周末在家吗？', '在的，周六下午两点以后都可以看', '好，我约了一组客户三点到', '钥匙在前台，密码锁换过电池了'],
  ['客户对价格还有点犹豫', '业主说最低能谈两万，别一次放完', '明白，先带他看一下采光', '嗯，下午四点光线最好'],
  ['今天晨会几点？', '九点十分，二楼会议室', '收到👌'],
  ['你那边有两室带电梯的吗？预算120万', '有一套刚上架，南北通透，我发你', '太好了，客户明天就想看', '行，我跟业主确认一下时间再回你'],
  ['合同模板在哪里下载？', '系统里合同管理，选买卖合同就行', '找到了，谢谢🙏'],
  ['昨天带看的客户怎么说', '比较满意，就是觉得小区停车紧张', '负二楼还有车位在租，一个月三百', '那我今天再跟他聊聊'],
  ['帮我看一下这个小区的学区', '对口的是实验小学，今年没有调整', '好的，我截图发给客户了'],
  ['业主把价格调了，记得改一下系统', '改好了，跟进也写了', '辛苦啦'],
  ['下午谁在店里？有客户要来签委托', '我在，几点到？', '大概三点半', '没问题，资料我先打印好'],
  ['这周新增了几个客源？', '五个，有两个A级的', '厉害，周末一起冲一单', '走起💪'],
  ['贷款利率现在是多少？客户在问', '首套按最新的来，具体让银行的小李报一下', '好，我把他电话推给客户'],
  ['晚上还加班吗？', '再打十个电话就走', '一起，我等你'],
]

/**
 * `linKing` hands this list and the next to the app as they stand, so a change here shows there
 * directly.
 */
export const welcomePhrases = ['欢迎加入，一起加油！', '欢迎新同事，有问题随时问～', '欢迎欢迎，期待早日开单！']
export const congratulationPhrases = ['恭喜开单，太棒了！', '向优秀的同事学习！', '厉害了，再接再厉！', '恭喜恭喜，请喝奶茶～']

/**
 * `groupCards` takes the first two entries by position and states their grades itself, so a new
 * notice is best added further down. `Code` ties each grade to the values of `noticeGrades`.
 */
export const officeNotices: { title: string; text: string; grade: Code<typeof noticeGrades> }[] = [
  { title: '端口费用调整', text: '本月起房源端口费用由公司统一承担，请各门店核对名单后在系统内确认。', grade: noticeGrades.important },
  { title: '周末值班安排', text: '周末值班表已发布，请值班同事提前十分钟到店，做好钥匙交接。', grade: noticeGrades.plain },
  { title: '实勘照片规范', text: '上传的实勘照片不得带有联系方式，客厅、卧室、厨房、卫生间各不少于一张。', grade: noticeGrades.plain },
  { title: '客户信息保密提醒', text: '请勿在任何群聊中发送客户的完整手机号码和证件照片，违者按制度处理。', grade: noticeGrades.important },
  { title: '新房项目培训', text: '周四上午十点在二楼会议室进行项目培训，请报备专员和店东准时参加。', grade: noticeGrades.plain },
  { title: '考勤提醒', text: '外出带看请先在系统内登记，再到现场打卡，避免产生异常考勤。', grade: noticeGrades.plain },
  { title: '系统维护通知', text: '今晚十二点至凌晨两点进行系统维护，期间无法录入房源，请提前保存。', grade: noticeGrades.plain },
  { title: '合同归档要求', text: '线下签署的合同须在三个工作日内扫描归档，缺页的合同不予结佣。', grade: noticeGrades.important },
  { title: '门店卫生检查', text: '下周一进行门店卫生检查，请各店提前整理展示架和洽谈区。', grade: noticeGrades.plain },
]

/** Small pictures with a word, to answer with. */
export const stickerWords = ['收到', '加油', '开单', '谢谢', '辛苦', '好的', '赞', '抱抱', '冲呀', '晚安']
