/*
 * Fetches help questions, the hot ones or those for a query, and turns an empty reply into an
 * empty list; a failed request still rejects.
 */
import { api } from '@/api'

export interface Question {
  id: number
  ask: string | null
  typeId: number | null
  type: string | null
}

export const hotQuestions = async (): Promise<Question[]> => (await api.getAssistantAnswerATopFive()).data ?? []

export const findQuestions = async (query: { ask: string; typeId?: number }): Promise<Question[]> =>
  (await api.getAssistantAskAForAgent(query)).data ?? []
