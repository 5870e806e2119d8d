/**
 * Changes what the native projects compile of Capacitor and a plugin. Every `npm ci` brings these sources anew, and runs this again.
 */
import { existsSync } from 'node:fs'
import { change, put } from './edit.mjs'

const capacitor = 'node_modules/@capacitor'
const foregroundService =
  'node_modules/@capawesome-team/capacitor-android-foreground-service/android/src/main/java/io/capawesome/capacitorjs/plugins/foregroundservice'

/** By the folder of the project: a file, a place in it, and what is to stand before that. */
const changes = {
  android: [
    // Without the app's screens this service receives nothing, so Android must not start it anew by itself.
    [`${foregroundService}/AndroidForegroundService.java`, 'STICKY;', 'NOT_'],
    // When a connection breaks, Android sends a request again by itself, unless it was told the length of its body.
    [
      `${capacitor}/android/capacitor/src/main/java/com/getcapacitor/plugin/util/CapacitorHttpUrlConnection.java`,
      'try (DataOutputStream os = new DataOutputStream(connection.getOutputStream())) {\n            os.write(body.getBytes(StandardCharsets.UTF_8));',
      'connection.setFixedLengthStreamingMode(body.getBytes(StandardCharsets.UTF_8).length);\n        ',
    ],
  ],
  ios: [
    // Swift's dictionaries keep no order: whoever asks for a document gets the reply as it came, JSON too.
    [
      `${capacitor}/ios/Capacitor/Capacitor/Plugins/HttpRequestHandler.swift`,
      'if contentType.contains("application/json") || responseType == .json {',
      'if responseType == .document {\n            output["data"] = String(data: data, encoding: .utf8)\n        } else ',
    ],
  ],
}

for (const [project, edits] of Object.entries(changes))
  if (existsSync(project)) for (const [file = '', place = '', part = ''] of edits) change(file, (text) => put(text, place, part))
