import { createRequire } from 'node:module'
import { type Context, compileFunction } from 'node:vm'
import { build } from 'esbuild'

type NativeProgram = typeof import('./native')

const requireHere = createRequire(`${process.cwd()}/package.json`)

/**
 * The native side runs in the app's own engine, so that what it hands over is made of the same classes.
 * This gives its code, ready to be loaded into as many engines as wanted.
 */
export async function buildNativeProgram(): Promise<(engine: Context) => NativeProgram> {
  const { outputFiles } = await build({
    entryPoints: ['phones/native/index.ts'],
    bundle: true,
    write: false,
    platform: 'node',
    target: 'node20',
    format: 'cjs',
    logLevel: 'warning',
  })
  const code = outputFiles[0]?.text ?? ''
  return (engine) => {
    const module = { exports: {} }
    const options = { parsingContext: engine, filename: 'phones/native' }
    const load = compileFunction(code, ['module', 'exports', 'require'], options)
    load(module, module.exports, requireHere)
    return module.exports as NativeProgram
  }
}
