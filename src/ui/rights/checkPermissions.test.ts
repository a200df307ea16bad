/*
 * Runs the permission check against small in-memory models and looks at its two effects: the
 * boolean it returns and the alerts collected in `alerts`. Buttons are pressed by their text, and
 * whatever the asker's navigation is told to open lands in `opened`. The tests share both arrays,
 * so they are emptied before each one.
 */
import { BaseModel } from '../../entities/BaseModel'
import type { PermissionReason, PermissionValue } from '../../entities/Permissions'
import { alerts, pressAlertButton } from '../../platform/alerts/index.node'
import { checkPermissions, type PermissionAlertOptions } from './checkPermissions'

/**
 * Without a reason the `reason` key is left out altogether, not set to undefined.
 */
const map = (name: string, value: PermissionValue, reason?: PermissionReason) => ({
  [name]: { value, ...(reason && { reason }) },
})
const model = (attributes: object) => new BaseModel(attributes)
const opened: unknown[] = []
const asker = {
  userId: 'U1',
  getNavigation: () => ({ navigate: (to: unknown) => opened.push(to) }),
}
const check = (options: PermissionAlertOptions) => checkPermissions(options, asker)

beforeEach(() => {
  // Setting the length empties the array in place; `alerts` is imported, so it can't be given a
  // new array here.
  alerts.length = 0
  opened.length = 0
})

const RIGHT = 'update/name'
const ownTask = model({ createdBy: 'U1', permissions: map(RIGHT, 'CREATED_BY') })
/**
 * A document's map has its kind in front of the right: 'paper' gives the entry
 * `paper/update/name`, while the check still asks for plain `update/name`.
 */
const board = (value: PermissionValue, prefix: string) =>
  model({ permissions: map(`${prefix}/${RIGHT}`, value) })

// The row with the unloaded task passes a map that says yes and still expects a refusal, because
// that kind of check needs the task itself.
test.each<[string, boolean, PermissionAlertOptions]>([
  ['a map that allows it', true, { permissions: map(RIGHT, 'YES') }],
  ['no map', false, {}],
  ['the user’s own task', true, { type: 'TASK_PERMISSION', task: ownTask }],
  ['a task that is not loaded', false, { type: 'TASK_PERMISSION', permissions: map(RIGHT, 'YES') }],
  [
    'the user’s own comment on a branch',
    true,
    {
      type: 'PAPER_ITEM_COMMENT_PERMISSION',
      paperItem: model({}),
      paper: board('ADDED_BY', 'paper'),
      comment: { addedBy: 'U1' },
    },
  ],
  [
    'an element of a whiteboard',
    true,
    {
      type: 'BOARD_ITEM_PERMISSION',
      boardItem: model({}),
      board: board('YES', 'projectBoard'),
    },
  ],
  ['the caller’s own verdict', true, { type: 'CUSTOM', hasPermission: true }],
])('%s: %s', (_, isAllowed, options) => {
  expect(check({ permission: RIGHT, ...options })).toBe(isAllowed)
  expect(alerts).toHaveLength(isAllowed ? 0 : 1)
})

test('a refusal on an archived board leads to its settings', () => {
  const permissions = map(RIGHT, 'NO', 'PROJECT_ARCHIVED')
  // CUSTOM without `hasPermission` counts as a refusal, and the reason is then read from the map.
  check({ type: 'CUSTOM', permission: RIGHT, permissions, projectId: 'P1' })
  expect(alerts[0]?.title).toBe('Archived Task Board')
  pressAlertButton('Task Board Settings')
  const params = { projectId: 'P1' }
  expect(opened).toEqual([{ routeName: 'ProjectDetails', key: 'ProjectDetails-P1', params }])
})

test('a given reason wins, and without an id the settings stay closed', () => {
  const logged = jest.spyOn(console, 'log').mockImplementation()
  const onConfirmArchived = jest.fn()
  // No type means PERMISSION, which refuses without a map, so only the given reason can choose the
  // alert.
  check({ permissionReason: 'PAPER_ARCHIVED', titleArchived: 'Locked', onConfirmArchived })
  expect(alerts[0]?.title).toBe('Locked')
  pressAlertButton('Mind Map Settings')
  expect(opened).toEqual([])
  expect(logged).toHaveBeenCalledWith(expect.stringContaining('PaperSettings'))
  check({ permissionReason: 'PAPER_ARCHIVED', onConfirmArchived })
  pressAlertButton('OK')
  // Only OK carries this callback; the settings button pressed earlier doesn't call it.
  expect(onConfirmArchived).toHaveBeenCalledTimes(1)
})

test('an unknown kind of check is a fault of the caller', () => {
  // The cast lets a kind through that wouldn't compile; it throws before any alert is shown.
  expect(() => check({ type: 'OTHER' as 'CUSTOM' })).toThrow('Invalid type OTHER')
  expect(alerts).toEqual([])
})
