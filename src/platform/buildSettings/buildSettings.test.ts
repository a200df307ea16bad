import { readBuildSettings } from '.'
import { BUILD_SETTINGS } from './types'

test('the local defaults name every setting', () => {
  expect(Object.keys(readBuildSettings()).sort()).toEqual([...BUILD_SETTINGS].sort())
})
