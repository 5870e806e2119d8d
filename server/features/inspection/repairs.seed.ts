/*
 * Fills the tables of repair companies and of their priced services from one list keyed by company
 * name.
 */
import { repairCompanies, repairItems } from './repairs'

const offers: Record<string, [name: string, price: number, trade: string, description: string][]> = {
  焕新家装: [
    ['墙面修补', 45, '油漆工', '铲除空鼓起皮，批腻子后重新刷漆，按平方米计'],
    ['瓷砖更换', 80, '泥瓦工', '更换空鼓或破损的瓷砖，按块计'],
    ['地板修复', 120, '木工', '处理起翘、异响和划痕，按平方米计'],
    ['门窗调校', 60, '木工', '调整合页和锁具，更换密封条，按樘计'],
  ],
  安心到家维修: [
    ['水管检修', 150, '水电工', '查找漏点，更换角阀和软管，按处计'],
    ['插座开关更换', 25.5, '水电工', '更换面板并检测通电，按个计'],
    ['马桶维修', 180, '水电工', '更换水件，重新打胶固定，按个计'],
    ['防水补漏', 260, '防水工', '局部注浆并做闭水试验，按平方米计'],
  ],
  净美空间: [
    ['深度保洁', 8.8, '保洁员', '全屋除尘，清除油污和水垢，按平方米计'],
    ['瓷砖美缝', 18, '美缝工', '清缝后重新填缝，按米计'],
    ['软装布置', 680, '软装师', '布置绿植、布艺和灯光，按间计'],
  ],
}

repairCompanies.seed(({ empty }) => (empty ? [] : Object.keys(offers).map((name) => ({ name }))))
// The items take their companyId from the rows of the company table, so the companies have to be
// there first; with no companies there are no items either. Each company's name must be a key of
// offers.
repairItems.seed(() =>
  repairCompanies
    .all()
    .flatMap((company) =>
      offers[company.name]!.map(([name, price, trade, description]) => ({ companyId: company.id, name, price, trade, description })),
    ),
)
