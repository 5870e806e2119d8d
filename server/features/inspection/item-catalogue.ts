const faults: Record<string, Record<string, string>> = {
  墙顶地: { 墙面: '开裂 空鼓 起皮 发霉 渗水 污渍', 吊顶: '开裂 下沉 水渍', 地板: '起翘 划痕 异响 缝隙过大', 瓷砖: '空鼓 破损 脱落' },
  门窗: { 防盗门: '锁具损坏 变形 掉漆', 室内门: '关闭不严 合页松动 门套开裂', 窗户: '漏风 玻璃破损 推拉不畅 纱窗破损' },
  水电: { 插座开关: '不通电 松动 面板破损', 灯具: '不亮 闪烁 灯罩破损', 水管: '漏水 锈蚀 水压不足', 强电箱: '无标识 漏保失效' },
  厨卫: { 马桶: '漏水 冲水不畅 松动', 橱柜: '柜门变形 台面开裂 受潮', 地漏: '堵塞 返味', 花洒: '漏水 水垢' },
  阳台: { 栏杆: '锈蚀 松动 高度不足', 排水: '积水 堵塞' },
}

let lastId = 0
const entry = (name: string) => ({ id: ++lastId, name })

/** What an inspection looks at: trades, their parts, and what can be wrong with each. */
export const itemCatalogue = Object.entries(faults).map(([trade, parts]) => ({
  ...entry(trade),
  children: Object.entries(parts).map(([part, names]) => ({ ...entry(part), children: names.split(' ').map(entry) })),
}))
