import { test } from 'node:test'
import { testApp } from './harness'

const app = testApp()

test('the app starts and shows text', async () => {
  const page = await app.openPage()
  await page.getByText(/\w/).first().waitFor()
})
