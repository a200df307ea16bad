// npm start: the local service and the built app. npm run dev: the same with fast refresh.
// With --network, phones in the same network reach the service too; --network=NAME says how they name this machine.
import { spawn } from 'node:child_process'
import { startService } from '../service'
import { demoLogin } from '../service/demoLogin'
import type { BuildSettings } from '../src/platform/buildSettings/types'
import { localSettings } from './localSettings'
import { findNetworkAddress } from './networkAddress'
import { need, toolEnvironment } from './runCommand'
import { serveWebApp } from './serveWebApp'
import { writeTables } from './texts/writeTables'
import { buildWebApp } from './webApp'

const SERVICE_PORT = 4400
const APP_PORT = 4401
const SIGNALS = ['SIGINT', 'SIGTERM', 'SIGHUP'] as const

async function start(isDevelopment: boolean, network: string | undefined): Promise<void> {
  const host = network && (network.split('=')[1] || findNetworkAddress())
  const service = await onFreePort(SERVICE_PORT, (port) =>
    startService({ port, dataDir: '.data', host, log: console.log }),
  )
  let isStopped = false
  /** Without its proper end, the next start of the service has all clients start over. */
  const stop = () => {
    // On Ctrl+C, the terminal and npm may both tell it.
    if (isStopped) return
    isStopped = true
    void service.close().finally(() => process.exit())
  }
  if (host) console.log(`\n  For a phone's build, in .env: DEBUG_SERVICE=${host}:${service.port}`)
  const settings = localSettings(service.port, host)
  const announce = (url: string) => {
    service.setAppUrl(url)
    printLogin(url)
  }
  if (isDevelopment) {
    announce(`http://localhost:${APP_PORT}`)
    startExpo(settings, host !== undefined, stop)
    return
  }
  for (const signal of SIGNALS) process.on(signal, stop)
  console.log('Building the app …')
  await need(buildWebApp())
  announce((await onFreePort(APP_PORT, (port) => serveWebApp(port, settings))).url)
}

/** Expo's own server of the page, which hands out the source code; the two programs end together. */
function startExpo(settings: BuildSettings, isOpenToNetwork: boolean, stop: () => void): void {
  writeTables()
  const env = { ...toolEnvironment(), ...settings }
  const reach = isOpenToNetwork ? '--lan' : '--localhost'
  const options = ['start', '--port', String(APP_PORT), reach]
  const expo = spawn('expo', options, { env, stdio: 'inherit' })
  expo.on('exit', stop)
  for (const signal of SIGNALS) process.on(signal, () => expo.kill(signal))
}

/** Takes any free port when another program holds the usual one. */
async function onFreePort<T>(port: number, listen: (port: number) => Promise<T>): Promise<T> {
  try {
    return await listen(port)
  } catch (error) {
    if ((error as NodeJS.ErrnoException).code !== 'EADDRINUSE') throw error
    return listen(0)
  }
}

function printLogin(url: string): void {
  console.log(`\n  Tovra runs at ${url}`)
  console.log(`  Sign in as ${demoLogin.email} with the password ${demoLogin.password}\n`)
}

const network = process.argv.find((each) => /^--network(=|$)/.test(each))
start(process.argv.includes('--dev'), network).catch((error) => {
  console.error(error)
  process.exit(1)
})
