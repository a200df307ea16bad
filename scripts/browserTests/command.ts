// npm run test:browser [WORD …]: the browser tests whose file names contain a word, or all.
import { installBrowser } from '../browser'
import { buildGallery } from '../galleryApp'
import { need } from '../runCommand'
import { buildWebApp } from '../webApp'
import { runBrowserTests } from './runBrowserTests'

async function main(): Promise<void> {
  await need(installBrowser())
  await need(buildWebApp())
  const words = process.argv.slice(2)
  if (words.length === 0) await need(buildGallery())
  const { isOk } = await runBrowserTests(words)
  process.exit(isOk ? 0 : 1)
}

void main()
