// npm run build: makes what a web server gives to browsers, with the settings of .env.
import { refuseDebugRelease } from '../config/refuseDebugRelease'
import { need } from './runCommand'
import { buildWebApp, readEnvironment } from './webApp'

const FOLDER = 'dist/release'

async function build(): Promise<void> {
  refuseDebugRelease({ ...readEnvironment(), NODE_ENV: 'production' }, [])
  await need(buildWebApp({ folder: FOLDER, sources: ['.env'] }))
  console.log(`The app for browsers is in ${FOLDER}/`)
}

build().catch((error) => {
  console.error(error.message)
  process.exitCode = 1
})
