import { finishDetail } from '../work-logs/tasks'
import { occurrences } from '../work-logs/work-logs'
import { application } from './application-kinds'
import { todos } from './todos'

application('休假', {
  steps: ['head'],
  processes: [
    { id: 1276, description: '休假流程' },
    { id: 1370, description: '休假撤销流程' },
    { id: 1371, description: '休假变更流程' },
  ],
})
application('补卡', { steps: ['head'], choice: true })
application('综合补卡', { steps: ['head'] })

/** Leave from one meeting. While it waits, the member's answer is 2. */
application<{ actualId: number }>('会议请假', {
  steps: ['head'],
  filed: ({ applyEmployeeId, about }) => answerFor(applyEmployeeId, about.actualId, 2),
  passed: ({ applyEmployeeId, about }) => answerFor(applyEmployeeId, about.actualId, 0),
  refused: ({ applyEmployeeId, about }) => answerFor(applyEmployeeId, about.actualId, 1),
})

function answerFor(employeeId: number, actualId: number, isJoin: 0 | 1 | 2): void {
  const answers = occurrences.get(actualId)?.answers
  if (answers) answers[employeeId] = { ...answers[employeeId], isJoin }
}

/** Somebody finished his part of a task, or wants more time for it. */
application<{ detailId: number; day: string; delay: boolean }>('任务审批', {
  steps: ['head'],
  passed: ({ about }) => finishDetail(about.detailId, about.delay ? { extensionTime: about.day } : { actualCompleteTime: about.day }),
  refused: ({ about }) => finishDetail(about.detailId, {}),
})

application<{ todoId: number; day: string }>('加盟商待办延期', {
  steps: ['head'],
  choice: true,
  passed({ about }) {
    const todo = todos.get(about.todoId)
    if (todo) todo.timeLimitDate = about.day
  },
})

application('抖音任务审批', { steps: ['head'] })
application('物资借用', { steps: ['head'] })
application('物资出库', { steps: ['head', 'staff'] })
application('退库申请', { steps: ['head', 'staff'] })
