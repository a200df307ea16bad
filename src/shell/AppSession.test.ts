import { pass, type TestApp, TestDevice } from '../app/testing/TestDevice'
import { TestServer } from '../app/testing/TestServer'

function loadShell() {
  return {
    AppSession: (require('./AppSession') as typeof import('./AppSession')).AppSession,
    RootNavigator: (
      require('./navigation/RootNavigator') as typeof import('./navigation/RootNavigator')
    ).RootNavigator,
    links: (require('../platform/links') as typeof import('../platform/links/index.node')).device,
    push: (require('../platform/push') as typeof import('../platform/push/index.node')).pushDevice,
    install: (
      require('../app/pushes/pushNotifications') as typeof import('../app/pushes/pushNotifications')
    ).installPushNotifications,
    appInstance: (require('../app/appInstance') as typeof import('../app/appInstance')).appInstance,
    i18n: (require('../i18n/i18n') as typeof import('../i18n/i18n')).i18n,
    snackbar:
      require('../ui/kit/messages/snackbar') as typeof import('../ui/kit/messages/snackbar'),
    keepDraft: (require('../basics/disk/drafts') as typeof import('../basics/disk/drafts'))
      .keepDraft,
    holdOpen: (require('../models/words/leftTexts') as typeof import('../models/words/leftTexts'))
      .holdOpen,
    changeLanguage: (
      require('../screens/auth/changeLanguage') as typeof import('../screens/auth/changeLanguage')
    ).changeLanguage,
  }
}

const INVITED = ['WEBAPP_ONBOARDING_INVITE']

let shell: ReturnType<typeof loadShell>
let session: InstanceType<typeof shell.AppSession>
let navigator: InstanceType<typeof shell.RootNavigator>
let launch: { url?: string; notification?: Record<string, unknown>; onShell?: () => void }

function buildShell(): void {
  shell = loadShell()
  shell.links.launchUrl = launch.url ?? null
  shell.push.launchNotification = launch.notification ?? null
  shell.install(shell.appInstance)
  session = new shell.AppSession()
  navigator = new shell.RootNavigator()
  session.start()
  session.registerNavigation(navigator)
  launch.onShell?.()
}

beforeEach(() => {
  jest.useFakeTimers({ now: new Date('2026-05-04T10:00:00Z') })
  launch = {}
})

afterEach(() => jest.clearAllTimers())

const createUser = (attributes: object = {}) => ({
  _id: 'U1',
  version: 1,
  fullname: 'Ann',
  timezone: 'UTC',
  createdAt: '2026-01-01T00:00:00.000Z',
  seenInfoMessages: INVITED,
  ...attributes,
})

const prepare = (attributes?: object) => {
  const server = new TestServer(createUser(attributes))
  return { server, device: new TestDevice(server, buildShell) }
}

const shown = () => [navigator.root, ...navigator.routes.map(({ key }) => key.split('-')[0])]
const count = (app: TestApp, event: string) => app.events.filter((name) => name === event).length

test('a start without a sign-in shows the sign-in screens, a stored one the home screen', async () => {
  const { device } = prepare()
  await device.start()
  expect(shown()).toEqual(['Auth', 'Onboarding'])
  device.signIn()
  await device.start()
  expect(shown()).toEqual(['App', 'Home'])
})

test('a notification opens what it is about, once, over the home screen', async () => {
  const { device } = prepare({ seenInfoMessages: [] })
  device.signIn()
  launch = { notification: { id: 'N1', link: 'task://T1' } }
  const app = await device.start()
  expect(navigator.routes).toMatchObject([{ name: 'Home' }, { key: 'Task-T1' }])

  // The invitation waits for the next load.
  app.controller.reInit()
  await pass(5000)
  expect(shown()).toEqual(['App', 'Invite'])
})

describe('a notification that is pressed', () => {
  const press = () => {
    shell.push.tray = [{ id: 'N1', link: 'task://T1' }] as typeof shell.push.tray
    return shell.push.press('N1')
  }

  test('in the running app opens once', async () => {
    const { device } = prepare()
    device.signIn()
    const app = await device.start()
    await press()
    expect(shown()).toEqual(['App', 'Home', 'Task'])
    navigator.navigate({ routeName: 'Settings' })
    app.controller.reInit()
    await pass(5000)
    expect(shown()).toEqual(['App', 'Home', 'Task', 'Settings'])
    await press()
    expect(shown()).toEqual(['App', 'Home', 'Task'])
  })

  test.each([
    ['Android phone', press],
    // It has no memory of them.
    ['iPhone', () => shell.push.receive({ link: 'task://T1', opened_from_tray: true })],
  ])('while the app loads opens when that is done, on an %s', async (_, pressEarly) => {
    const { device } = prepare({ seenInfoMessages: [] })
    device.signIn()
    launch = { onShell: () => void pressEarly() }
    await device.start()
    await pass(5000)
    // Whatever else is due stands below it.
    expect(shown().at(-1)).toBe('Task')
  })
})

test.each([
  ['when the sign-in is restored', undefined, ['brisko_general', 'N1']],
  ['unless that has ended', { status: 401 }, []],
])('a push that comes while the app starts is shown %s', async (_, registration, tray) => {
  const { server, device } = prepare()
  device.signIn()
  if (registration) server.answers.set('POST /v2/client', registration)
  launch = { onShell: () => void shell.push.receive({ id: 'N1', message: 'Ann wrote' }) }
  await device.start()
  await pass(5000)
  expect(shell.push.tray.map(({ id }) => id)).toEqual(tray)
})

test('a notification that leads nowhere opens the list of all', async () => {
  const { device } = prepare()
  device.signIn()
  launch = { notification: { id: 'N1', link: 'foo://X' } }
  await device.start()
  expect(navigator.routes[1]).toMatchObject({ name: 'Notifications', params: { view: 'UNREAD' } })
})

test('an unfinished sign-up shows its step, then the invitation, then the home screen', async () => {
  const { server, device } = prepare({ signupStep: 'EMAIL_CONFIRMATION', seenInfoMessages: [] })
  device.signIn()
  const app = await device.start()
  expect(shown()).toEqual(['App', 'EmailConfirmation'])

  server.change('USER', 'U1', [{ op: 'UPDATE', path: '/signupStep', value: null }])
  await pass()
  app.controller.showAppContent()
  await pass()
  expect(shown()).toEqual(['App', 'Invite'])
})

test('when a step is over and no invitation is due, its screen makes way for the home screen', async () => {
  const { server, device } = prepare({ signupStep: 'EMAIL_CONFIRMATION' })
  device.signIn()
  const app = await device.start()
  server.change('USER', 'U1', [{ op: 'UPDATE', path: '/signupStep', value: null }])
  await pass()
  app.controller.showAppContent()
  await pass()
  expect(shown()).toEqual(['App', 'Home'])
})

describe('links', () => {
  const url = 'https://app.tovra.test/paper/M1?x=1'

  const openPublicMap = async (isPublic: boolean) => {
    const { server, device } = prepare({ status: 'ANON', seenInfoMessages: [] })
    server.answers.set('GET /public/papers/M1/public-visibility', { status: 200, body: isPublic })
    server.answers.set('POST /auth/public', { status: 200, body: { authToken: 'visitor' } })
    const app = await device.start()
    server.requests = []
    shell.links.open(url)
    session.handleUrl(url)
    await pass(3000)
    return { app, server, device }
  }

  test('a visitor may see a public map, and stays there', async () => {
    const { app, server } = await openPublicMap(true)
    expect(server.requests.slice(0, 4)).toEqual([
      'GET /public/papers/M1/public-visibility',
      'POST /auth/public',
      'POST /v2/client',
      'GET /v2/time',
    ])
    expect(navigator.routes).toMatchObject([{ key: 'Paper-M1', params: { paperId: 'M1' } }])
    expect(count(app, 'loggedOut')).toBe(0)
  })

  test.each([
    ['one to what needs an account ends a visit, and waits for the sign-in', 503],
    ['a visit can be ended by the service, too', 401],
  ])('%s', async (_, status) => {
    const { app, server } = await openPublicMap(true)
    shell.keepDraft('U1', 'B1', 'A word of thanks')
    // Its screen may close later than the visit.
    shell.holdOpen('B1')
    server.answers.set('POST /v2/sync', { status })
    const attributes = { type: 'node', paperId: 'M1', text: 'More oaks' }
    app.controller.entityManager?.addEntity({ entityType: 'PAPER_ITEM', attributes })
    if (status === 503) session.handleUrl('https://app.tovra.test/projects/new?fromProjectId=P1')
    await pass(3000)
    expect(shown()).toEqual(['Auth', 'Onboarding'])
    expect(count(app, 'openAfterSignIn')).toBe(status === 503 ? 1 : 0)
    // What they had typed would be lost with the visit, and so would what wasn't sent yet.
    const [alert] = app.modules.alerts.alerts
    expect(alert?.message?.split('\n\n')).toEqual(['A word of thanks', 'More oaks'])
    // Nobody will come back to send it, and others may use this device.
    const { files } = app.modules.files
    expect(await files.readText('/documents/db/OUTBOUND_MESSAGES.db')).not.toContain('oaks')
    expect(app.modules.store.Store.findKeys('draft:')).toEqual([])
  })

  test.each<[string, (server: TestServer, device: TestDevice) => void]>([
    [
      'that the service has ended',
      (server) => server.answers.set('POST /v2/client', { status: 401 }),
    ],
    ['that the browser has forgotten', (_, device) => device.credentials.clear()],
    [
      'that the service has closed its map to',
      (server) => {
        server.endChannels()
        server.answers.set('GET /v2/init', { status: 403 })
      },
    ],
  ])('a visit %s while the page was closed leaves nothing there', async (_, end) => {
    const { app, server, device } = await openPublicMap(true)
    shell.keepDraft('U1', 'B1', 'A word of thanks')
    server.answers.set('POST /v2/sync', { status: 503 })
    const attributes = { type: 'node', paperId: 'M1', text: 'More oaks' }
    app.controller.entityManager?.addEntity({ entityType: 'PAPER_ITEM', attributes })
    await pass(3000)
    end(server, device)
    const { modules } = await device.start()
    await pass(3000)
    expect(shown()).toEqual(['Auth', 'Onboarding'])
    const { alerts } = modules.alerts
    expect(alerts.map(({ message }) => message)).toEqual(['A word of thanks\n\nMore oaks'])
    expect(modules.store.Store.findKeys('draft:')).toEqual([])
    const { files } = modules.files
    expect(await files.readText('/documents/db/OUTBOUND_MESSAGES.db')).not.toContain('oaks')
  })

  test('a visitor whose map is refused to them is offered what they were typing', async () => {
    const { app, server } = await openPublicMap(true)
    shell.keepDraft('U1', 'B1', 'A word of thanks')
    server.answers.set('GET /v2/init', { status: 403 })
    server.answers.set('POST /v2/sync', { status: 500 })
    const attributes = { type: 'node', paperId: 'M1', text: 'More oaks' }
    app.controller.entityManager?.addEntity({ entityType: 'PAPER_ITEM', attributes })
    app.controller.reInit()
    await pass(60_000)
    expect(shown()).toEqual(['Auth', 'Onboarding'])
    const { alerts } = app.modules.alerts
    expect(alerts).toMatchObject([{ message: 'A word of thanks\n\nMore oaks' }])
    expect(app.modules.store.Store.findKeys('draft:')).toEqual([])
  })

  test('a map that isn’t public leads to the sign-in', async () => {
    const { server } = await openPublicMap(false)
    expect(server.requests).toEqual(['GET /public/papers/M1/public-visibility'])
    expect(shown()).toEqual(['Auth', 'Onboarding'])
  })

  test.each([
    ['is in trouble', { status: 503 }],
    ['a filter answers for', { status: 403, body: '<p>Blocked' }],
  ])('a service that %s can be asked again whether a map is public', async (_, answer) => {
    const { server, device } = prepare({ status: 'ANON', seenInfoMessages: [] })
    const path = 'GET /public/papers/M1/public-visibility'
    server.answers.set(path, answer)
    server.answers.set('POST /auth/public', { status: 200, body: { authToken: 'visitor' } })
    const { modules } = await device.start()
    session.handleUrl(url)
    await pass(60_000)
    expect(shown()).toEqual(['Auth', 'Onboarding'])
    server.answers.set(path, { status: 200, body: true })
    modules.alerts.pressAlertButton('RETRY')
    await pass(3000)
    expect(navigator.routes).toMatchObject([{ key: 'Paper-M1' }])
  })

  test.each([
    ['without a link', undefined],
    ['by one that leads nowhere', 'https://app.tovra.test/mindmaps/M1/nothing'],
  ])('a visitor who comes back %s is signed out', async (_, url) => {
    launch.url = url
    const { device } = prepare({ status: 'ANON' })
    device.signIn()
    await device.start()
    await pass(3000)
    expect(shown()).toEqual(['Auth', 'Onboarding'])
    expect(navigator.routes[0]?.params).toMatchObject({ fromPublicBoard: true })
  })

  test('one that comes while the sign-in is restored waits for it', async () => {
    const { server, device } = prepare()
    device.signIn()
    const started = device.start()
    await jest.advanceTimersByTimeAsync(0)
    session.handleUrl(url)
    await started
    await pass()
    expect(server.requests).not.toContain('POST /auth/public')
    expect(navigator.routes).toMatchObject([{ name: 'Home' }, { key: 'Paper-M1' }])
  })

  test('one that comes before anything is ready stays open, though an invitation is due', async () => {
    const { device } = prepare({ seenInfoMessages: [] })
    device.signIn()
    const started = device.start()
    session.handleUrl(url)
    await started
    await pass(3000)
    expect(navigator.routes).toMatchObject([{ name: 'Home' }, { key: 'Paper-M1' }])
  })

  test.each([
    ['launched the app', true, 0, ['App', 'Home', 'Task']],
    ['reached the running app', false, 0, ['App', 'Home', 'Task']],
    // A browser has let go of the page while a mail was read.
    ['came before the app was started anew', false, 1, ['App', 'Home', 'Task']],
    ['came hours ago', false, 3, ['App', 'Invite']],
  ])('a private one that %s waits for the sign-in, then opens', async (_, isLaunch, hours, end) => {
    const { device } = prepare({ seenInfoMessages: [] })
    const link = 'https://app.tovra.test/tasks/T1'
    launch = isLaunch ? { url: link } : {}
    let app = await device.start()
    if (!isLaunch) session.handleUrl(link)
    if (hours > 0) {
      await pass(100)
      app = await device.start()
      jest.setSystemTime(Date.now() + hours * 3_600_000)
    }
    session.handleUrl('tovra://tovra/auth/login')
    session.handleUrl('fb123://authorize?code=theirs')
    expect(shown()).toEqual(['Auth', 'Onboarding', 'Login'])
    app.brisko.service?.setAuthToken('fresh', () => app.controller.showAppContent())
    await pass(3000)
    expect(shown()).toEqual(end)
  })

  test('a private one outlives the steps of a sign-up, and that their page is loaded anew', async () => {
    const { server, device } = prepare({ signupStep: 'EMAIL_CONFIRMATION' })
    let app = await device.start()
    session.handleUrl('https://app.tovra.test/tasks/T1')
    app.brisko.service?.setAuthToken('fresh', () => app.controller.showAppContent())
    await pass(3000)
    launch = { url: 'https://app.tovra.test/email-confirmation' }
    app = await device.start()
    expect(shown()).toEqual(['App', 'EmailConfirmation'])
    server.change('USER', 'U1', [{ op: 'UPDATE', path: '/signupStep', value: null }])
    await pass()
    app.controller.showAppContent()
    await pass()
    expect(shown()).toEqual(['App', 'Home', 'Task'])
  })

  test('one that comes while a sign-in ends is followed after it', async () => {
    const { server, device } = prepare()
    device.signIn()
    const app = await device.start()
    app.controller.logout()
    expect([session.state.user, session.state.uploadManager]).toEqual([null, undefined])
    session.handleUrl(url)
    expect(shown()).toEqual(['Loading'])
    server.requests = []
    await pass(3000)
    expect(server.requests).toContain('GET /public/papers/M1/public-visibility')
    expect(shown()).toEqual(['Auth', 'Onboarding'])
  })

  test('a public map leaves alone who has gone on to the sign-in meanwhile', async () => {
    const { server, device } = prepare()
    server.answers.set('GET /public/papers/M1/public-visibility', { status: 200, body: true })
    await device.start()
    session.handleUrl(url)
    session.handleUrl('tovra://tovra/auth/login')
    await pass(3000)
    expect(shown()).toEqual(['Auth', 'Onboarding', 'Login'])
    expect(server.requests).not.toContain('POST /auth/public')
  })

  test('one followed during the sign-up stays open when its step is over', async () => {
    const { server, device } = prepare({ signupStep: 'EMAIL_CONFIRMATION' })
    device.signIn()
    const app = await device.start()
    session.handleUrl(url)
    expect(shown()).toEqual(['App', 'EmailConfirmation', 'Paper'])
    server.change('USER', 'U1', [{ op: 'UPDATE', path: '/signupStep', value: null }])
    await pass()
    app.controller.showAppContent()
    await pass()
    expect(shown()).toEqual(['App', 'Home', 'Paper'])
  })

  test('one to a sign-in screen that launches the app leaves the user where any start leads', async () => {
    const { device } = prepare()
    device.signIn()
    launch = { url: 'tovra://a/auth/login' }
    const app = await device.start()
    await pass(3000)
    app.modules.alerts.pressAlertButton('Cancel')
    await pass(3000)
    expect([count(app, 'loggingOut'), ...shown()]).toEqual([0, 'App', 'Home'])
  })

  test('one to a sign-in screen opens it, or signs out whoever agrees', async () => {
    const { device } = prepare()
    await device.start()
    session.handleUrl('tovra://tovra/auth/onboarding')
    expect(shown()).toEqual(['Auth', 'Onboarding'])
    session.handleUrl('tovra://tovra/auth/register')
    expect(shown()).toEqual(['Auth', 'Onboarding', 'Register'])
    device.signIn()
    const app = await device.start()
    await pass(3000)
    session.handleUrl('https://app.tovra.test/tasks/the-author')
    expect(shown()).toEqual(['App', 'Home', 'Task'])
    // Anybody may have put the link there, so the user is asked, with or without files on their way.
    const { pressAlertButton } = app.modules.alerts
    session.handleUrl('tovra://a/auth/login')
    pressAlertButton('Cancel')
    session.state.uploadManager?.uploadQueue.push('file')
    session.handleUrl('tovra://tovra/auth/register')
    await pass(3000)
    expect(count(app, 'loggingOut')).toBe(0)
    pressAlertButton('Log Out')
    await pass(3000)
    expect([count(app, 'loggedOut'), ...shown()]).toEqual([1, 'Auth', 'Onboarding'])
  })
})

test('the user’s presence is told at once and every 15 minutes, but not in the background', async () => {
  const { server, device } = prepare()
  device.signIn()
  await device.start()
  await pass(2000)
  const told = () => (server.find('USER', 'U1')?.lastActiveAt as string | undefined)?.slice(11, 16)
  expect(told()).toBe('10:00')
  await pass(15 * 60_000)
  expect(told()).toBe('10:15')
  await pass(60_000)
  session.handleAppStatechange('background')
  await pass(3600_000)
  expect(told()).toBe('10:16')
  session.handleAppStatechange('active')
  await pass(2000)
  expect(told()).toBe('11:16')
})

test('whoever closes the question about mails isn’t asked again before the next start', async () => {
  const { device } = prepare({ needToUpdateMarketingEmailsV2: true })
  device.signIn()
  const app = await device.start()
  const isAsked = () => session.state.showMarketingEmailsV2Modal
  await pass(2000)
  expect(isAsked()).toBe(true)
  session.onMarketingEmailsV2ModalClose()
  app.controller.reInit()
  await pass(5000)
  expect([count(app, 'em:user:set'), isAsked()]).toEqual([2, false])
  await device.start()
  await pass(2000)
  expect(isAsked()).toBe(true)
})

test('a guide can be shown again, and uploads follow the store that a new load builds', async () => {
  const { device } = prepare()
  device.signIn()
  const app = await device.start()
  session.addShowOnboardingOverride('WEBAPP_ONBOARDING_INVITE')
  expect(session.state.seenInfoMessages).toEqual([])
  session.removeShowOnboardingOverride('WEBAPP_ONBOARDING_INVITE')
  expect(session.state.seenInfoMessages).toEqual(INVITED)

  const { uploadManager } = session.state
  app.controller.showAppContent()
  await pass()
  expect(uploadManager?.destroyed).toBe(session.state.uploadManager !== uploadManager)
  expect(session.state.uploadManager?.entityManager).toBe(app.entityManager)
})

test('a message whose button belongs to the user goes with them, another one stays', async () => {
  const { device } = prepare()
  const left: unknown[] = []
  for (const action of [{ label: 'VIEW', onPress() {} }, undefined]) {
    device.signIn()
    const app = await device.start()
    shell.snackbar.showSnackbar({ text: 'Text', action })
    app.controller.logout(true, false)
    left.push(shell.snackbar.snackbarState.get()?.text)
  }
  expect(left).toEqual([undefined, 'Text'])
})

test('a question goes with its user, and so does one that comes while they are signed out', async () => {
  const { device } = prepare()
  device.signIn()
  const { controller, modules } = await device.start()
  const { alerts, showAlert } = modules.alerts
  showAlert({ title: 'Delete?' })
  controller.logout(true, false)
  expect(alerts).toEqual([])
  showAlert({ title: 'Not Found' })
  await pass()
  expect([shown(), alerts]).toEqual([['Auth', 'Onboarding'], []])
})

test('whoever has chosen a language for the sign-in keeps it when the network comes back', async () => {
  const { device } = prepare()
  const app = await device.start()
  await shell.i18n.changeLanguage('fr')
  app.controller.setAppOffline()
  app.controller.setAppOnline()
  expect(shell.i18n.language).toBe('fr')
})

test('a language chosen without a network outlives a restart', async () => {
  const { server, device } = prepare({ language: 'en' })
  device.signIn()
  await device.start()
  server.isDown = true
  shell.changeLanguage('fr')
  await pass(1000)
  await device.start()
  await pass(5000)
  expect([shown()[0], shell.i18n.language]).toEqual(['App', 'fr'])
})
