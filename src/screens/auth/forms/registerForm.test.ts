import { checkForm, isFaultless, type RegisterForm, trimForm } from './registerForm'

const good: RegisterForm = {
  fullname: 'Ann Lee',
  email: 'a@b',
  password: 'abcdefgh 1',
  termsChecked: true,
}

test.each<[string, Partial<RegisterForm>, string[]]>([
  ['all right', {}, []],
  [
    'everything missing',
    { fullname: ' ', email: ' ', password: '', termsChecked: false },
    ['FULLNAME_MISSING', 'EMAIL_MISSING', 'PASSWORD_MISSING', 'TERMS_NOT_ACCEPTED'],
  ],
  ['the longest name', { fullname: ` ${'n'.repeat(127)} ` }, []],
  ['a longer name', { fullname: 'n'.repeat(128) }, ['FULLNAME_TOO_LONG']],
  ['nothing before the @', { email: '@b' }, ['EMAIL_NOT_VALID']],
  ['nothing after the @', { email: 'a@ ' }, ['EMAIL_NOT_VALID']],
  ['no @', { email: 'ab' }, ['EMAIL_NOT_VALID']],
  ['words around an address', { email: 'Ann a@b home' }, []],
  ['a short password', { password: 'abcdefgh1' }, ['PASSWORD_TOO_SHORT']],
  ['blanks in a password', { password: '          ' }, []],
  ['the longest password', { password: 'p'.repeat(255) }, []],
  ['a longer password', { password: 'p'.repeat(256) }, ['PASSWORD_TOO_LONG']],
])('%s', (_, changes, codes) => {
  const errors = checkForm(trimForm({ ...good, ...changes }))
  expect(Object.values(errors).filter(Boolean)).toEqual(codes)
  expect(isFaultless(errors)).toBe(codes.length === 0)
})
