/** Has the phone ask whether the app may use the microphone, without recording anything. */
export async function askForMicrophone(): Promise<void> {
  const stream = await navigator.mediaDevices?.getUserMedia({ audio: true }).catch(() => undefined)
  for (const track of stream?.getTracks() ?? []) track.stop()
}
