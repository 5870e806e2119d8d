/*
 * Holds the guide to opening a company's Alipay account as data: ten steps in the order in which
 * they are taken, each made of texts with optional drawings. The drawings are made by `sketch`
 * while the module loads, so every picture is a finished image address. `pictures` then gathers
 * the same addresses into one flat list.
 */
import { sketch } from '../sketch'

/**
 * `pictures` may be left out, as in the step on uploading the licence; `strong` marks the texts
 * that close a stage.
 */
interface GuideStep {
  /** Each text is followed by its pictures. */
  parts: { text: string; pictures?: string[]; strong?: boolean }[]
}

/**
 * The arguments go by position, so a sign without a button needs `undefined` in between, as for
 * the page with the code to scan.
 */
const site = (title: string, rows: string[], button?: string, sign?: 'code' | 'tick') => sketch({ kind: 'site', title, rows, button, sign })

/**
 * The position in the list is the only number a step has; moving one changes the guide's order and
 * that of `pictures`.
 */
export const steps: GuideStep[] = [
  {
    parts: [
      {
        text: '请先准备：法人身份证（正反面）、营业执照、对公账户信息，以及一个未注册过支付宝的新邮箱。',
        pictures: [site('需要准备的材料', ['法人身份证（正反面）', '营业执照', '对公账户信息', '一个新邮箱'])],
      },
      {
        text: '办理入口：个人中心 → 我的加盟店 → 支付宝信息 → 去办理。',
        pictures: [site('我的加盟店', ['法人信息', '对公户信息', '支付宝信息'], '去办理')],
      },
    ],
  },
  {
    parts: [{ text: '在手机或电脑的浏览器中搜索“支付宝商家平台”，打开它的首页。', pictures: [site('浏览器', ['支付宝商家平台'], '搜索')] }],
  },
  {
    parts: [
      {
        text: '在首页注册为商家用户，选择用法人的个人支付宝刷脸验证。',
        pictures: [
          site('商家平台首页', [], '注册'),
          site('选择身份', ['个人用户', '商家用户'], '我是商家用户'),
          site('选择验证方式', ['法人个人账户刷脸验证'], '下一步'),
        ],
      },
    ],
  },
  {
    parts: [
      { text: '法人用个人支付宝扫描页面上的二维码，完成刷脸，页面会自动跳转。', pictures: [site('请法人扫码刷脸', [], undefined, 'code')] },
    ],
  },
  { parts: [{ text: '上传营业执照，核对系统识别出的信息，再上传法人身份证的正面和背面。' }] },
  {
    parts: [
      {
        text: '勾选同意服务协议，进入下一步。',
        pictures: [
          site('确认企业信息', ['企业名称', '统一社会信用代码', '法定代表人']),
          site('服务协议', ['☑ 我已阅读并同意服务协议'], '下一步'),
        ],
      },
    ],
  },
  {
    parts: [
      {
        text: '填写并核对对公账户信息，提交后刷新页面，进入下一页。',
        pictures: [site('填写对公账户', ['开户名称', '开户银行', '银行账号'], '提交'), site('已提交，等待打款', [], '刷新页面', 'tick')],
      },
    ],
  },
  {
    parts: [
      {
        text: '支付宝会向对公账户打入一笔小额款项，金额每次不同。查到后，把金额填入页面。',
        pictures: [site('打款验证', ['收到的金额（元）'], '确认')],
      },
    ],
  },
  {
    parts: [
      {
        text: '法人填写新邮箱作为企业账户，并设置登录密码和支付密码（字母加数字）。',
        pictures: [site('设置企业账户', ['邮箱', '登录密码', '支付密码'], '完成')],
      },
      { text: '至此，企业支付宝账户开通成功！', strong: true },
    ],
  },
  {
    parts: [
      {
        text: '店东在支付宝中登录企业账户，回到本页点击“我已办理”生成签约码，用企业账户扫码、确认，并输入企业支付密码，完成签约。',
        pictures: [
          sketch({ kind: 'app', title: '企业账户扫码', sign: 'code', button: '确认签约' }),
          sketch({ kind: 'app', title: '输入支付密码', sign: 'tick', button: '完成' }),
        ],
      },
      { text: '完成签约后，整个流程才算结束。', strong: true },
      { text: '温馨提示：办理完成后，请把支付宝切换回个人账户。如有疑问，可联系支付宝商家客服。' },
    ],
  },
]

/**
 * Keeps the order of steps, parts and pictures. The first step gives two and the second one, so
 * the third step's drawings start at index 3.
 */
export const pictures = steps.flatMap(({ parts }) => parts.flatMap((part) => part.pictures ?? []))
