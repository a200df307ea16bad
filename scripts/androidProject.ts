import { cpSync, existsSync, mkdtempSync, readFileSync, rmSync, symlinkSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join, resolve } from 'node:path'
import { type CommandResult, runCommand } from './runCommand'

const COPIED = ['package.json', 'app.config.js', 'config']
const LINKED = ['node_modules', 'src', 'assets']

/** What the generated Android project must say, file by file. */
const EXPECTED: [file: string, text: string][] = [
  ['AndroidManifest.xml', '"android.permission.INTERNET"'],
  ['AndroidManifest.xml', '"android.permission.POST_NOTIFICATIONS"'],
  // Phones lock themselves to portrait at start, so that tablets can rotate.
  ['AndroidManifest.xml', 'android:screenOrientation="unspecified"'],
  ['AndroidManifest.xml', '<data android:scheme="tovra"/>'],
  ['AndroidManifest.xml', '<action android:name="android.intent.action.SEND"/>'],
  ['AndroidManifest.xml', '<action android:name="android.intent.action.SEND_MULTIPLE"/>'],
  ['res/values/strings.xml', '<string name="app_name">Tovra</string>'],
  ['res/values/strings.xml', '>tovra</string>'],
  ['res/font/xml_fontello.xml', '@font/bk_icon'],
  ['java/app/tovra/client/MainActivity.kt', 'getMainComponentName(): String = "tovra"'],
]

/** Generates the Android project in a copy of this one and checks what it says. */
export async function checkAndroidProject(): Promise<CommandResult> {
  const folder = mkdtempSync(join(tmpdir(), 'tovra-android-'))
  try {
    for (const name of COPIED) cpSync(name, join(folder, name), { recursive: true })
    for (const name of LINKED.filter(existsSync)) symlinkSync(resolve(name), join(folder, name))
    const result = await runCommand('expo', ['prebuild', '-p', 'android', '--no-install'], {
      cwd: folder,
    })
    return result.isOk ? checkFiles(join(folder, 'android/app/src/main')) : result
  } finally {
    rmSync(folder, { recursive: true, force: true })
  }
}

function checkFiles(folder: string): CommandResult {
  const missing = EXPECTED.filter(
    ([file, text]) => !readFileSync(join(folder, file), 'utf8').includes(text),
  )
  const output = missing.map(([file, text]) => `${file} lacks ${text}\n`).join('')
  return { isOk: missing.length === 0, output }
}
