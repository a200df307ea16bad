import { readBuildSettings } from '../platform/buildSettings'
import { device } from '../platform/device'
import { createAppConfig } from './appConfig'

const configOf = (env: string) => createAppConfig({ ...readBuildSettings(), ENV: env }, device)

test.each([
  ['debug', true, true],
  ['dev', true, true],
  ['integration', true, true],
  ['beta', true, true],
  ['preview', false, false],
  ['release', true, false],
])('%s: social sign-in %s, debug menu %s', (env, isSocialAuthEnabled, isDebugScreenEnabled) => {
  expect(configOf(env)).toMatchObject({
    env,
    isSocialAuthEnabled,
    isDebugScreenEnabled,
    source: { name: 'android', version: '3.12.1.456' },
    app: { version: '3.12.1' },
    sync: { usePubnub: true, usePolling: true, pollingFrequency: 300000, showSyncUI: false },
  })
})

test('an unknown environment stops the start', () => {
  expect(() => configOf('staging')).toThrow('staging')
  expect(() => configOf('toString')).toThrow()
})
