/** Who decides a step: the next head above the applicant, or a colleague of the staff function, who also pays. */
export type Reviewer = 'head' | 'staff'

interface Kind {
  steps: Reviewer[]
  /** The applicant picks the reviewer of the first step. */
  choice?: true
  /** Processes of the kind; screens test these ids. A kind without any gets a free one. */
  processes?: { id: number; description: string }[]
}

const oneHead: Kind = { steps: ['head'] }
const twoHeads: Kind = { steps: ['head', 'head'] }
const money: Kind = { steps: ['head', 'staff'] }

/** Every kind of application with the way it goes. */
export const applicationKinds: Record<string, Kind> = {
  报销: {
    ...money,
    choice: true,
    processes: [
      { id: 1246, description: '日常报销流程' },
      { id: 1316, description: '城市独立财务报销流程' },
    ],
  },
  付款审批: money,
  收款审批: money,
  乐捐提现: { ...money, processes: [{ id: 1303, description: '乐捐提现流程' }] },
  房源经纪人薪酬付款审批: money,
  Brevan行动补贴审批: money,
  品质金退还: money,
  休假: {
    ...oneHead,
    processes: [
      { id: 1276, description: '休假流程' },
      { id: 1370, description: '休假撤销流程' },
      { id: 1371, description: '休假变更流程' },
    ],
  },
  补卡: { ...oneHead, choice: true },
  综合补卡: oneHead,
  人脸审批: oneHead,
  个人异动: { ...twoHeads, processes: [{ id: 1286, description: '部门变更流程' }] },
  升降: {
    ...twoHeads,
    processes: [
      { id: 1324, description: '角色变更流程' },
      { id: 1340, description: '职务升降流程' },
    ],
  },
  职位顶替: twoHeads,
  招募人变更: { ...twoHeads, processes: [{ id: 1296, description: '招募人变更流程' }] },
  加盟商团队变更: { ...twoHeads, processes: [{ id: 1299, description: '加盟商团队变更流程' }] },
  团队门店变更: { ...twoHeads, processes: [{ id: 1341, description: '团队门店变更流程' }] },
  解约加盟: money,
  宝妈申请: oneHead,
  渠道经纪人入职: oneHead,
  租售中心认证: twoHeads,
  精选好房审批: oneHead,
  虚假房源信息处罚: { ...oneHead, choice: true },
  openHouse带看审批: oneHead,
  openHouse空看审批: oneHead,
  分成人比例变更审批: twoHeads,
  成交报告业绩异议审批: twoHeads,
  加盟商解约开票审批: money,
  加盟商待办延期: oneHead,
  抖音任务审批: oneHead,
  物资借用: oneHead,
  物资出库: money,
  退库申请: money,
  招募奖励: money,
}
