import { findPathTarget, getAddress } from '../../app/routes/paths'
import { addressBar, browserWindow } from '../../platform/addressBar/index.node'
import { backButton } from '../../platform/backButton/index.node'
import { followAddress } from './followAddress'
import { RootNavigator } from './RootNavigator'

const task = (id: string) => ({ routeName: 'Task', key: `Task-${id}`, params: { taskId: id } })
const names = ({ routes }: RootNavigator) => routes.map(({ name }) => name)
const keys = ({ routes }: RootNavigator) => routes.map(({ key }) => key)
const settle = () => new Promise((resolve) => setImmediate(() => setImmediate(resolve)))

test('addresses name screens, and fixed words count before parameters', () => {
  const cases: [path: string, routeName: string | null, params?: object][] = [
    ['tasks/T1', 'Task', { taskId: 'T1' }],
    ['tasks/T1/history', 'TaskHistory', { taskId: 'T1' }],
    ['projects/P1/G2/T3', 'Project', { projectId: 'P1', groupId: 'G2', taskId: 'T3' }],
    ['projects/new', 'NewProject', { projectType: 'NORMAL' }],
    ['mindmaps/all', 'AllPapers', { paperType: 'ACTIVE' }],
    ['mindmaps/all/ARCHIVED', 'AllPapers', { paperType: 'ARCHIVED' }],
    ['mindmaps/M1/share', 'PaperShare', { paperId: 'M1' }],
    ['chat', 'People', {}],
    ['chat/D%2F9', 'People', { discussionId: 'D/9' }],
    ['auth/login', 'Login', {}],
    ['', 'Home', {}],
    ['projects', null],
    ['tasks/T1/history/more', null],
  ]
  for (const [path, routeName, params] of cases) {
    const expected = routeName && { routeName, params }
    expect([path, findPathTarget(path)]).toEqual([path, expected])
    if (routeName) expect(getAddress({ name: routeName, params: { ...params } })).toBe(path)
  }
  const form = { projectType: 'TEMPLATE', fromProjectId: 'P1' }
  const formPath = 'projects/new?projectType=TEMPLATE&fromProjectId=P1'
  expect(getAddress({ name: 'NewProject', params: form })).toBe(formPath)
  expect(findPathTarget('all-tasks/my-planner', { new: '1' })?.params).toEqual({ new: '1' })
  expect(findPathTarget('tasks/T1', { taskId: 'other' })?.params).toEqual({ taskId: 'T1' })
})

test('secrets of a sign-in neither reach an address nor come from one', () => {
  const params = { factor: 'SMS', email: 'ann@tovra.test', password: 'secret' }
  expect(getAddress({ name: 'TwoFactorAuth', params })).toBeNull()
  expect(getAddress({ name: 'Login', params })).toBe('auth/login')
  expect(findPathTarget('auth/login', params)?.params).toEqual({})
})

test('a screen with the same key is shown again; another part of the app starts afresh', () => {
  const navigator = new RootNavigator()
  navigator.navigate(task('A'))
  navigator.navigate(task('B'))
  expect([navigator.root, ...keys(navigator).slice(1)]).toEqual(['App', 'Task-A', 'Task-B'])
  const [home, taskA] = navigator.routes
  navigator.navigate({ ...task('A'), params: { previousScreen: 'Project' } })
  expect(navigator.routes[0]).toBe(home)
  expect(navigator.routes[1]).toMatchObject({
    key: taskA?.key,
    params: { taskId: 'A', previousScreen: 'Project' },
  })
  navigator.navigate(task('B'))
  navigator.replace('Task-B', { routeName: 'Task', params: { taskId: 'A' } })
  expect(keys(navigator).slice(1)).toEqual(['Task-A'])
  navigator.navigate({ routeName: 'Login' })
  expect([navigator.root, ...names(navigator)]).toEqual(['Auth', 'Onboarding', 'Login'])
  navigator.navigate({ routeName: 'App' })
  expect(names(navigator)).toEqual(['Home'])
  expect(navigator.routes[0]).not.toBe(home)
})

test('a screen without an entity is one screen, whichever way leads to it', () => {
  const navigator = new RootNavigator()
  navigator.navigate({ routeName: 'People' })
  navigator.navigate({ routeName: 'Notifications', params: { view: 'UNREAD' } })
  navigator.navigate({ routeName: 'People', params: { discussionId: 'D' } })
  navigator.navigate({ routeName: 'Notifications', key: 'Notifications' })
  expect(names(navigator)).toEqual(['Home', 'People', 'Notifications'])
  navigator.navigate({ routeName: 'People', key: 'People-overview' })
  expect(names(navigator)).toEqual(['Home', 'People'])
  navigator.navigate({ routeName: 'People', params: { discussionId: 'D' } })
  navigator.navigate({ routeName: 'People' })
  expect(keys(navigator)).toEqual(['Home', 'People-overview'])
})

describe('the browser’s history', () => {
  const open = (path: string) => {
    browserWindow.open(path)
    const navigator = new RootNavigator()
    const stop = followAddress(navigator)
    return { navigator, stop }
  }

  test('has one place a screen, and back and forward close and open them', async () => {
    const { navigator, stop } = open('tasks/A')
    navigator.navigate(task('A'))
    navigator.navigate({ routeName: 'ProjectDetails', params: { projectId: 'P' } })
    expect(browserWindow.paths).toEqual(['', 'tasks/A', 'tasks/A'])
    browserWindow.move(-1)
    expect([names(navigator), browserWindow.path]).toEqual([['Home', 'Task'], 'tasks/A'])
    browserWindow.move(-1)
    browserWindow.move(1)
    expect([keys(navigator)[1], browserWindow.path]).toEqual(['Task-A', 'tasks/A'])

    navigator.navigate(task('B'))
    navigator.reset([{ routeName: 'Home' }])
    await settle()
    expect([browserWindow.path, browserWindow.paths[0]]).toEqual(['', ''])
    stop()
  })

  test('is no longer after a reload, whose screens open one by one', async () => {
    browserWindow.open('auth/onboarding')
    addressBar.push(['auth/onboarding', 'auth/login'], false)
    const navigator = new RootNavigator()
    const stop = followAddress(navigator)
    navigator.navigate({ routeName: 'Auth' })
    navigator.navigate({ routeName: 'Login' })
    await settle()
    expect(browserWindow.paths).toEqual(['auth/onboarding', 'auth/login'])
    stop()
  })

  test('leads back to the screens from before a reload, and so does the app itself', async () => {
    const { navigator, stop } = open('')
    navigator.navigate({ routeName: 'Project', params: { projectId: 'P' } })
    // It has no address of its own, so a reload closes it.
    navigator.navigate({ routeName: 'ProjectDetails', params: { projectId: 'P' } })
    navigator.navigate(task('A'))
    navigator.navigate(task('B'))
    stop()
    const reloaded = new RootNavigator()
    const stopAgain = followAddress(reloaded)
    reloaded.navigate(task('B'))
    await settle()
    expect(keys(reloaded)).toEqual(['Home', 'Project-P', 'Task-A', 'Task-B'])
    expect(addressBar.getPaths()).toEqual(['', 'projects/P', 'tasks/A', 'tasks/B'])
    browserWindow.move(-1)
    expect([names(reloaded).at(-1), browserWindow.path]).toEqual(['Task', 'tasks/A'])
    reloaded.goBack()
    await settle()
    expect([names(reloaded).at(-1), browserWindow.path]).toEqual(['Project', 'projects/P'])
    reloaded.goBack()
    await settle()
    expect([names(reloaded), addressBar.getPlace()]).toEqual([['Home'], 0])
    stopAgain()
  })

  test('obeys who goes back while the reloaded page starts', async () => {
    const { navigator, stop } = open('')
    navigator.navigate(task('A'))
    // It has no address of its own, so a reload closes it.
    navigator.navigate({ routeName: 'ProjectDetails', params: { projectId: 'P' } })
    for (const id of ['B', 'C']) navigator.navigate(task(id))
    stop()
    const reloaded = new RootNavigator()
    const stopAgain = followAddress(reloaded)
    browserWindow.move(-1)
    reloaded.navigate(task('C'))
    await settle()
    expect([keys(reloaded), browserWindow.path]).toEqual([['Home', 'Task-A', 'Task-B'], 'tasks/B'])
    stopAgain()
  })

  test('keeps its place when a dialog takes the press', () => {
    const { navigator, stop } = open('')
    navigator.navigate(task('A'))
    const stopListening = backButton.addListener(() => true)
    browserWindow.move(-1)
    expect([names(navigator), browserWindow.path]).toEqual([['Home', 'Task'], 'tasks/A'])
    stopListening()
    stop()
  })

  test('closes what lies over the first screen before it leaves the app', async () => {
    const { navigator, stop } = open('')
    navigator.navigate({ routeName: 'App' })
    const stopListening = backButton.addListener(() => {
      stopListening()
      return true
    })
    await settle()
    expect(browserWindow.paths).toEqual(['', ''])
    browserWindow.move(-1)
    await settle()
    expect([names(navigator), addressBar.getPlace()]).toEqual([['Home'], 0])
    browserWindow.move(1)
    await settle()
    expect([names(navigator), addressBar.getPlace()]).toEqual([['Home'], 0])
    stop()

    // A reload closes it too, and leaves no place behind that nothing belongs to.
    addressBar.push(['', ''], true)
    const reloaded = new RootNavigator()
    const stopAgain = followAddress(reloaded)
    reloaded.navigate({ routeName: 'App' })
    await settle()
    expect(addressBar.getPlace()).toBe(0)
    stopAgain()
  })

  test('opens nothing of the app while nobody is signed in', () => {
    const { navigator, stop } = open('tasks/A')
    browserWindow.move(0)
    expect(navigator.root).toBe('Loading')
    navigator.navigate({ routeName: 'Auth' })
    navigator.navigate({ routeName: 'Login' })
    browserWindow.move(-1)
    expect([names(navigator), browserWindow.path]).toEqual([['Onboarding'], 'auth/onboarding'])
    stop()
  })
})
