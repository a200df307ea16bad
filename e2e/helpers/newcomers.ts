import type { Page } from 'playwright-core'
import type { RunningApp } from './harness'

interface Newcomer {
  fullname: string
  email: string
}

/** Letters and a digit, ten at least. */
export const NEWCOMER_PASSWORD = 'letters and 1'

/** Follows the link in the mail that asks whether the address is right, and gives the password there. */
export async function confirmAddress({ log }: Pick<RunningApp, 'log'>, email: string) {
  const mail = log.findLast((line) => line.startsWith(`Mail to ${email}: please confirm`)) ?? ''
  const body = new URLSearchParams({ password: NEWCOMER_PASSWORD })
  await fetch(/http\S+/.exec(mail)?.[0] ?? '', { method: 'POST', body })
}

/** Signs up in a window of their own, up to the question whom to invite. */
export async function signUp(
  app: Pick<RunningApp, 'log' | 'openPage'>,
  { fullname, email }: Newcomer,
  device: Parameters<RunningApp['openPage']>[0] = {},
): Promise<Page> {
  const page = await app.openPage({ ...device, path: '/auth/register' })
  await page.getByRole('button', { name: 'Sign up', exact: true }).click()
  await page.getByLabel('Full name').fill(fullname)
  await page.getByLabel('Email Address').fill(email)
  await page.getByLabel('Password').fill(NEWCOMER_PASSWORD)
  await page.getByRole('checkbox', { name: /^I agree to Tovra's/ }).click()
  await page.getByLabel('Password').press('Enter')
  await page.getByRole('heading', { name: 'Confirm your email address' }).waitFor()
  await confirmAddress(app, email)
  await page.getByRole('button', { name: 'ADD LATER' }).waitFor()
  return page
}
