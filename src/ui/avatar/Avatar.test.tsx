import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { StyleSheet } from 'react-native'
import { UserModel } from '../../models/people/UserModel'
import { Avatar } from './Avatar'

const NOW = new Date('2030-01-01T12:00:00.000Z')

beforeEach(() => jest.useFakeTimers({ now: NOW }))
afterEach(() => jest.useRealTimers())

const minutesAgo = (minutes: number) => new Date(NOW.getTime() - minutes * 60_000).toISOString()

const isShown = (colour: string) =>
  screen
    .UNSAFE_getAllByType('View' as never)
    .some(({ props }) => StyleSheet.flatten(props.style)?.backgroundColor === colour)

test.each([
  ['ONLINE', '#83ce52'],
  ['AWAY', '#ffa831'],
] as const)('the dot of who is %s turns grey after 15 minutes of silence', (status, colour) => {
  const attributes = { fullname: 'Ann Mary Lee', presenceStatusType: status }
  render(<Avatar user={new UserModel({ ...attributes, lastActiveAt: minutesAgo(14) })} />)
  expect(screen.getByRole('img', { name: 'Ann Mary Lee' })).toHaveTextContent('AL')
  expect(isShown(colour)).toBe(true)
  act(() => jest.advanceTimersByTime(61_000))
  expect(isShown('#747474')).toBe(true)
})

test('the avatar follows its user', () => {
  const user = new UserModel({ fullname: 'Ann', lastActiveAt: minutesAgo(20) })
  render(<Avatar user={user} />)
  act(() => {
    user.set({ fullname: 'Bo Chen', lastActiveAt: minutesAgo(0), presenceStatusType: 'BUSY' })
  })
  expect(screen.getByText('BC', { includeHiddenElements: true })).toBeTruthy()
  expect(isShown('#ff676c')).toBe(true)
})

test('initials tell who it is until the picture is there', () => {
  const avatarUrl = 'https://example.test/ann.png'
  render(<Avatar user={new UserModel({ fullname: 'Ann Lee', avatarUrl })} />)
  const avatar = screen.getByRole('img', { name: 'Ann Lee' })
  expect(avatar).toHaveTextContent('AL')
  fireEvent(screen.UNSAFE_getByType('Image' as never), 'load')
  expect(avatar).toHaveTextContent('')
})

test('an avatar that closes leaves no timer and no listener behind', () => {
  const user = new UserModel({ lastActiveAt: minutesAgo(0) })
  const off = jest.spyOn(user, 'off')
  const { unmount } = render(<Avatar user={user} />)
  unmount()
  expect(jest.getTimerCount()).toBe(0)
  expect(off).toHaveBeenCalledWith('change:lastActiveAt', expect.any(Function))
})
