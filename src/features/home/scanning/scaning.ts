/*
 * Reads a QR code and carries out what it stands for. The text goes through codeOf, and follow
 * picks the action by the kind of the result. Viewings and promotions are sent through submit,
 * which is given the texts to show. A meeting has a path of its own, because its refusal can still
 * lead to a screen.
 */
import { api, isServerRefusal, messageOf, Refusal, request } from '@/api'
import { refusals } from '@/api/codes/refusals'
import { companionSteps } from '@/api/codes/viewings'
import { submit } from '@/controls/saving/submit'
import { open, topScreen } from '@/runtime/navigation/stack'
import { tell } from '@/runtime/questions'
import { mask } from '@/runtime/questions/mask'
import { toast } from '@/runtime/questions/notices'
import { scanCode } from '@/runtime/scan'
import { store } from '@/store/fields'
import { codeOf, type Code } from './codes'

/** Scans a QR code of the app, and does what it asks for. */
export async function scaning(): Promise<void> {
  // Without a text there is nothing to follow, and the scan ends silently.
  const text = await scanCode()
  if (text !== undefined) await follow(codeOf(text))
}

async function follow(code: Code): Promise<void> {
  switch (code.kind) {
    case 'meeting':
      return signIn(code.id)
    case 'openHouse':
      return open('openHouse', code.params)
    case 'signing':
      return toast('陪签成功')
    case 'viewing':
      if (String(code.apId) !== String(store.id)) return toast('您无需扫描')
      // The apId of the request is filled from the code's id; the code's own apId only decides who
      // may go on.
      return send(() => request.saveAccompany({ houseId: code.houseId, apId: code.id, type: companionSteps.scanned }), '扫码成功！')
    case 'promotion':
      // The binding is final, so this is the one request that asks before it is sent.
      return send(() => bind(code.userId), '推广成功！', '这是推广码。绑定推广人后不能更改，确定绑定吗？')
    case 'unknown':
      return toast('无法识别这个二维码')
  }
}

async function send(run: () => Promise<unknown>, done: string, confirm?: string): Promise<void> {
  // submit returns a function, and the second pair of brackets runs it at once.
  await submit(run, { busy: '加载中', done, confirm })()
}

async function signIn(id: number): Promise<void> {
  // Noted before the request, so that show can compare it with the screen on top when the answer
  // arrives.
  const scanning = topScreen.value
  // Whoever has gone on meanwhile loses no screen.
  const show = (meeting: number) => topScreen.value === scanning && open('meetingDetail', { id: meeting })
  // Covers the screen until finally takes the mask away, after success and failure alike.
  const uncover = mask()
  try {
    await api.meetingRecord({ id })
    show(id)
  } catch (error) {
    // In place of a message the server can name the meeting that is meant.
    const meant = isServerRefusal(error) ? Number(error.reply.responseMessage) : 0
    // The message "8" opens meeting 8. An empty message gives 0 and ordinary words give NaN;
    // neither is above 0, so the message is told instead.
    if (meant > 0) show(meant)
    else void tell({ text: messageOf(error), ok: '我知道了' })
  } finally {
    uncover()
  }
}

async function bind(userId: string): Promise<void> {
  try {
    await request.addGeneralBroker({ userId })
  } catch (error) {
    // Only this refusal has a message for the user.
    if (isServerRefusal(error) && error.code !== refusals.notBound) throw new Refusal('绑定推广关系失败，请稍后重试！', error.code)
    // Reached by the refusal with the notBound code and by errors that are no refusals; both keep
    // their own message.
    throw error
  }
}
