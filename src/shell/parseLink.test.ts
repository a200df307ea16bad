import { getPathAndParamsFromUrl } from './parseLink'

test.each([
  ['tovra://tasks/T1', 'tasks/T1'],
  ['tovra://app/tasks/T1', 'tasks/T1'],
  ['tovra:///tasks/T1', 'tasks/T1'],
  ['tovra://settings', 'settings'],
  ['tovra://tovra/auth/login', 'auth/login'],
  ['https://app.tovra.test/tasks/T1', 'tasks/T1'],
  ['https://tasks/projects/P1', 'projects/P1'],
  ['com.brisko.app.auth://redirect-uri/', ''],
])('%s leads to "%s"', (url, path) => {
  expect(getPathAndParamsFromUrl(`${url}?view=a%20b#x`)).toEqual({ path, query: { view: 'a b' } })
})

test('an address that another service sends somebody back to leads nowhere', () => {
  const target = getPathAndParamsFromUrl('com.googleusercontent.apps.7:/oauth2callback?code=1')
  expect(target.path).toBe('')
})
