import { spawn } from 'node:child_process'
import { delimiter, resolve } from 'node:path'

export interface CommandResult {
  isOk: boolean
  output: string
}

interface CommandOptions {
  cwd?: string
  env?: Record<string, string>
  /** Shows the output at once instead of only collecting it. */
  isShown?: boolean
}

/** Runs a program of the project or of the system, without input, and collects what it prints. */
export function runCommand(
  command: string,
  args: string[],
  { cwd, env, isShown = false }: CommandOptions = {},
): Promise<CommandResult> {
  return new Promise((done) => {
    const child = spawn(command, args, {
      cwd,
      env: { ...toolEnvironment(), ...env },
      stdio: ['ignore', 'pipe', 'pipe'],
    })
    let output = ''
    const collect = (chunk: Buffer) => {
      output += chunk
      if (isShown) process.stdout.write(chunk)
    }
    child.stdout.on('data', collect)
    child.stderr.on('data', collect)
    child.on('error', (error) => done({ isOk: false, output: `${output}${error.message}\n` }))
    child.on('close', (code) => done({ isOk: code === 0, output }))
  })
}

/** Ends a command that can't go on without this step. */
export async function need(step: Promise<CommandResult>): Promise<void> {
  const { isOk, output } = await step
  if (!isOk) throw new Error(output)
}

/** Expo's tools neither ask nor look anything up on the network. */
export function toolEnvironment(): NodeJS.ProcessEnv {
  return {
    ...process.env,
    PATH: `${resolve('node_modules/.bin')}${delimiter}${process.env.PATH}`,
    EXPO_OFFLINE: '1',
    EXPO_NO_TELEMETRY: '1',
    BROWSER: 'none',
  }
}
