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
