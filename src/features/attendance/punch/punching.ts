import { computed, ref, watch } from 'vue'
import { api, isServerRefusal, messageOf, Refusal } from '@/api'
import { upload } from '@/api/uploads'
import { useLoad } from '@/controls/lists/load'
import { writeFailure } from '@/controls/saving/submit'
import { takeOnce } from '@/controls/saving/take-once'
import { changed } from '@/runtime/changes'
import { every } from '@/runtime/every'
import { files } from '@/runtime/media/files'
import { onShow, useScreen } from '@/runtime/navigation/screen'
import { open } from '@/runtime/navigation/stack'
import { explainRough, roughText } from '@/runtime/places/rough'
import { confirm } from '@/runtime/questions'
import { toast } from '@/runtime/questions/notices'
import { report } from '@/runtime/report'
import { agencyNow } from '@/runtime/text/agency-time'
import { dateText } from '@/runtime/text/values'
import { addressText, followPhone } from './position'
import { askForPunchPhoto, takePunchPhoto } from './punch-photo'
import { isInRange, obstacle, punchForm, timeOfDay, type WorkAttendanceMessage } from './punch-rules'

const noFace = 100

/** Today's state. Whoever has no face yet is led to record one. */
function useToday() {
  const { visible } = useScreen()
  const state = ref<WorkAttendanceMessage>({})
  const loaded = useLoad(async () => (await api.findWorkAttendanceMessage()).data?.workAttendanceMessage, { now: false })

  let leading = false
  async function leadToFace(text: string) {
    if (leading) return
    leading = true
    if (await confirm({ text, ok: '去录制', cancel: '' })) open('faceManagement')
    leading = false
  }

  watch(
    () => loaded.data,
    (data) => {
      if (!data) return
      const { babyMom, CannotClockIn, address } = state.value
      state.value = {
        ...data,
        babyMom: data.babyMom || babyMom,
        CannotClockIn: data.CannotClockIn || CannotClockIn,
        address: data.address ?? address,
      }
    },
  )
  watch(
    () => loaded.error,
    (error) => {
      if (!error || !visible.value) return
      if (error instanceof Refusal && error.code === noFace) void leadToFace(error.message)
      else toast(messageOf(error))
    },
  )
  return { state, loaded }
}

/** Everything behind the punch button: a tap opens the camera, and the photo that comes back is sent. */
export function usePunching() {
  const { visible } = useScreen()
  const { state, loaded } = useToday()
  const { place, look } = followPhone()

  const now = ref(agencyNow())
  const time = computed(() => timeOfDay(now.value))
  every(1000, () => (now.value = agencyNow()))

  /** A wavering position doesn't take the button away again. */
  const wasInRange = ref(false)
  watch([place, state], () => (wasInRange.value ||= !!place.value && isInRange(place.value, state.value.address ?? [])))
  const active = computed(() => wasInRange.value || !!state.value.babyMom)

  const reload = () => Promise.all([loaded.reload(), look()])
  function startOver() {
    wasInRange.value = false
    place.value = undefined
    void look()
    return loaded.reload()
  }

  // Whoever leaves the app on this screen comes back to it on the next day, of which yesterday's state says nothing.
  watch(
    () => dateText(now.value),
    () => {
      state.value = {}
      void startOver()
    },
  )

  const scanning = ref(false)

  function tap() {
    const reason = scanning.value ? '正在打卡中...' : obstacle(state.value, wasInRange.value, timeOfDay(agencyNow()), place.value)
    if (reason === roughText) void explainRough(place.value!)
    else if (reason) toast(reason)
    if (reason !== undefined) return
    askForPunchPhoto(place.value ? addressText(place.value) : '')
  }

  let photo: File | undefined
  const punchesOf = (state?: WorkAttendanceMessage | null) => `${state?.top} ${state?.down}`
  async function punch() {
    if (!loaded.data) throw loaded.error
    const form = punchForm(loaded.data, place.value, agencyNow())
    await upload('user/workAttendance/punchTheClock', photo, { field: 'newFaceimg', form })
  }
  async function isPunched(before: string) {
    await loaded.reload()
    if (loaded.error) throw loaded.error
    return punchesOf(loaded.data) !== before
  }
  /** A punch is known by those that the day had before it: the evening's is another one than the morning's. */
  const punchOnce = takeOnce<[before: string], void>(punch, isPunched)

  async function send(kept: string) {
    scanning.value = true
    try {
      // The app may have been started anew since the tap.
      if (!loaded.data || !place.value) await reload()
      photo = await files.kept(kept)
      await punchOnce(punchesOf(loaded.data))
      toast('打卡成功')
      changed('attendance')
      void loaded.reload()
      if (visible.value) open('PunchSuccessfully')
    } catch (error) {
      report(error)
      toast(writeFailure(error, '系统错误'))
      // Without a reply the punch may have been taken.
      if (!isServerRefusal(error)) void reload()
    } finally {
      scanning.value = false
    }
  }

  onShow(async () => {
    const photo = takePunchPhoto()
    await (photo ? send(photo) : reload())
    if (photo) await files.remove((kept) => kept === photo)
  })

  return { state, place, time, active, scanning, tap, startOver }
}
