import { EventBus } from '../../basics/eventBus'
import { i18n } from '../../i18n/i18n'
import { alerts, pressAlertButton } from '../../platform/alerts/index.node'
import { openedUrls } from '../../platform/openUrl/index.node'
import { shares } from '../../platform/share/index.node'
import { reviews } from '../../platform/storeReview/index.node'
import { registerToastShower } from '../../platform/toasts'
import type { UploadManager } from '../../ui/upload/UploadManager'
import { logOut } from './logOut'
import { rateApp } from './rateApp'
import { recommend } from './recommend'

const { t } = i18n

test('signing out asks first only where uploads would be lost', () => {
  let logouts = 0
  EventBus.on('auth/logout', () => {
    logouts += 1
  })
  logOut(t, undefined)
  logOut(t, { canExitSafely: true } as UploadManager)
  expect(logouts).toBe(2)

  const uploads = { canExitSafely: false, uploadsInProgress: 2, uploadQueue: ['a', 'b', 'c'] }
  logOut(t, uploads as unknown as UploadManager)
  expect(alerts.at(-1)?.title).toBe('5 uploads in progress')
  pressAlertButton('Cancel')
  expect(logouts).toBe(2)
  logOut(t, uploads as unknown as UploadManager)
  pressAlertButton('Log Out')
  expect(logouts).toBe(3)
})

test('without a share sheet the user learns that the recommendation was copied', async () => {
  const toasts: string[] = []
  registerToastShower((text) => toasts.push(text))
  await recommend(t)
  expect(shares.links[0]?.message).toContain('@tovra')
  expect(toasts).toEqual([])
  shares.result = { outcome: 'copied' }
  await recommend(t)
  expect(toasts).toEqual(['The recommendation has been copied.'])
  registerToastShower(null)
})

test('the store page opens where the system has no review sheet', async () => {
  reviews.isAvailable = true
  await rateApp()
  expect(openedUrls).toEqual([])
  reviews.isAvailable = false
  await rateApp()
  expect(openedUrls).toHaveLength(1)
})
