import { mkdirSync, readdirSync, writeFileSync } from 'node:fs'
import { basename, dirname, join, relative } from 'node:path'
import { localSettings } from './localSettings'
import { type CommandResult, need } from './runCommand'
import { serveWebApp, type WebServer } from './serveWebApp'
import { buildWebApp, type WebAppBuild } from './webApp'

const AREAS = 'e2e/gallery'

/** Set while many tests run: then the build that is there serves them all. */
export const WHOLE_GALLERY = 'WHOLE_GALLERY'

/** Builds the gallery of some areas, or of all. */
export function buildGallery(areas: string[] = []): Promise<CommandResult> {
  return buildWebApp(writeEntry(areas))
}

/** Builds the gallery where needed and serves it on this machine. */
export async function serveGallery(areas: string[] = [], port = 0): Promise<WebServer> {
  if (process.env[WHOLE_GALLERY]) return serve(getFolder([]), port)
  const build = writeEntry(areas)
  await need(buildWebApp(build))
  return serve(build.folder, port)
}

const serve = (folder: string, port: number) => serveWebApp(port, localSettings(0), folder)

/** Where the built page of these areas stands. */
const getFolder = (areas: string[]) => join('.cache/gallery', areas.join('-') || 'all', 'web')

export function listAreas(): string[] {
  return readdirSync(AREAS)
    .filter((name) => name.endsWith('.tsx'))
    .map((name) => basename(name, '.tsx'))
    .sort()
}

/** An entry that imports only the areas asked for, so that work on others can't break them. */
function writeEntry(wanted: string[]): WebAppBuild {
  const areas = wanted.length > 0 ? wanted : listAreas()
  const web = getFolder(wanted)
  const folder = dirname(web)
  const entry = join(folder, 'entry.ts')
  const from = relative(folder, AREAS)
  const imports = areas.map((area) => `import { sections as ${area} } from '${from}/${area}'`)
  mkdirSync(folder, { recursive: true })
  writeFileSync(
    entry,
    `import { showGallery } from '${from}/page/showGallery'\n${imports.join('\n')}\n\nshowGallery({ ${areas.join(', ')} })\n`,
  )
  return { entry, folder: web, sources: [AREAS] }
}
