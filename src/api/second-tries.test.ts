/*
 * Checks that repeating an unanswered sign-up succeeds, while a third identical one is refused.
 */
import { expect, test } from 'vitest'
import { api } from '.'
import { startPhone } from '../../test/phone'

test('what the server refuses a second time has arrived at the first, if that one got no answer', async () => {
  const phone = await startPhone({ as: '1005' })
  const signUp = { name: '周敏', telPhone: '13900001234', idCard: '510104199003070018' }
  phone.lose('saveCertificateSignUp')
  await expect(api.saveCertificateSignUp(signUp)).rejects.toThrow()
  phone.mend('saveCertificateSignUp')
  // `leadOn` knows a second try by its JSON text, so the very same `signUp` must go again.
  expect((await api.saveCertificateSignUp(signUp)).responseCode).toBe(200)
  // By now the user has been told, and means another one.
  await expect(api.saveCertificateSignUp(signUp)).rejects.toThrow('您已报名')
})
