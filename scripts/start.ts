// npm start: the local service and the built app. npm run dev: the same with fast refresh.
import { spawn } from 'node:child_process'
import { startService } from '../service'
import { demoLogin } from '../service/demoLogin'
import type { BuildSettings } from '../src/platform/buildSettings/types'
import { localSettings } from './localSettings'
import { toolEnvironment } from './runCommand'
import { serveWebApp } from './serveWebApp'
import { buildWebApp } from './webApp'

const SERVICE_PORT = 4400
const APP_PORT = 4401

async function start(isDevelopment: boolean): Promise<void> {
  const service = await onFreePort(SERVICE_PORT, (port) =>
    startService({ port, dataDir: '.data', log: console.log }),
  )
  const settings = localSettings(service.port)
  if (isDevelopment) {
    announce(`http://localhost:${APP_PORT}`)
    startExpo(settings)
    return
  }
  console.log('Building the app …')
  const { isOk, output } = await buildWebApp()
  if (!isOk) throw new Error(output)
  announce((await onFreePort(APP_PORT, (port) => serveWebApp(port, settings))).url)
}

/** Expo's own server of the page; the two programs end together. */
function startExpo(settings: BuildSettings): void {
  const env = { ...toolEnvironment(), ...settings }
  const expo = spawn('expo', ['start', '--port', String(APP_PORT)], { env, stdio: 'inherit' })
  expo.on('exit', () => process.exit())
  for (const signal of ['SIGINT', 'SIGTERM'] as const) process.on(signal, () => expo.kill(signal))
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

function announce(url: string): void {
  console.log(`\n  Tovra runs at ${url}`)
  console.log(`  Sign in as ${demoLogin.email} with the password ${demoLogin.password}\n`)
}

start(process.argv.includes('--dev')).catch((error) => {
  console.error(error)
  process.exit(1)
})
