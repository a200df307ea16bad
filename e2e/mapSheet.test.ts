import assert from 'node:assert/strict'
import { test } from 'node:test'
import { documentId } from '../service/demo/documents'
import { secondLogin } from '../service/demoLogin'
import { addLargeMap, getLargeMapName } from '../service/testing/addLargeMap'
import { TestClient } from '../service/testing/TestClient'
import { PHONE, startApp, testApp } from './helpers/harness'
import {
  countElements,
  createMapMoves,
  fillSheet,
  findBranch,
  findSheet,
  measureLongestSide,
  writeText,
} from './helpers/mapSheet'
import { waitUntilQuiet } from './helpers/quiet'
import { countDrawnParts, watchRedraws } from './helpers/redraws'

const COUNT = 1000

const app = testApp(() => startApp({ addData: (context) => addLargeMap(context, COUNT) }))

// How long all this takes: npm run bench:browser maps
test('a large map is drawn only where it is seen, and never under fingers', async () => {
  const path = `/mindmaps/${documentId(getLargeMapName(COUNT))}`
  const page = await app.openSignedIn({ ...PHONE, deviceScaleFactor: 3 })
  await watchRedraws(page.context())
  await page.goto(new URL(path, page.url()).href)
  await findBranch(page, 'Idea 3').waitFor()
  await waitUntilQuiet(page)
  await fillSheet(page, 'Idea 3')
  const sheet = findSheet(page)
  const drawn = await countDrawnParts(sheet)
  assert.ok(drawn > 100 && drawn < COUNT / 2, `${drawn} parts`)
  assert.ok((await countElements(page)) <= 8, 'a branch takes too many elements')
  assert.ok((await measureLongestSide(page)) <= 4096, 'some phones would show nothing')

  for (const [name, move] of Object.entries(await createMapMoves(page, 'Idea 3'))) {
    await move.begin()
    // A lifted branch gets a line that can be bent; the others stay as they are.
    const own = name === 'drag' ? 1 : 0
    assert.equal(await countDrawnParts(sheet), own, `the beginning of a ${name}`)
    await move.go()
    assert.equal(await countDrawnParts(sheet), 0, `a ${name}`)
    await move.end()
    const back = await countDrawnParts(sheet)
    assert.ok(back < drawn / 4, `${back} parts after a ${name}`)
  }

  const colleague = await TestClient.signIn(app.service, secondLogin.email)
  await writeText(colleague, { map: getLargeMapName(COUNT), branch: 'Idea 3', text: 'Idea 5' })
  await findBranch(page, 'Idea 3').waitFor({ state: 'detached' })
  await waitUntilQuiet(page)
  assert.equal(await countDrawnParts(sheet), 1, 'a text has changed')
})
