import type { AlertOptions, CloseAlerts, IsWriting, ShowAlert } from './types'

export type * from './types'

/** The alerts that a test's user sees, the newest last. */
export const alerts: AlertOptions[] = []

export const showAlert: ShowAlert = (options) => {
  alerts.push(options)
  options.onShow?.(() => {
    const at = alerts.indexOf(options)
    if (at >= 0) alerts.splice(at, 1)
  })
}

export const closeAlerts: CloseAlerts = () => {
  alerts.length = 0
}

/** What a test's user does. */
export const writer = { isWriting: false }

export const isWriting: IsWriting = () => writer.isWriting

/** Presses a button of the newest alert, which then goes. */
export function pressAlertButton(text: string): void {
  const alert = alerts.at(-1)
  const button = alert?.buttons?.find((each) => each.text === text)
  if (!button) throw new Error(`No alert with the button "${text}" is shown`)
  alerts.pop()
  button.onPress?.()
}
