import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { textAreas } from '../../src/i18n/tables'
import { checkRows } from './checkRows'
import { checkUse } from './checkUse'
import { readTextUses } from './readTextUses'

/** What is wrong with the app's texts and the places that show them. */
export function findTextProblems(): string[] {
  const files = readdirSync('src', { recursive: true, encoding: 'utf8' })
  const sources = files.filter((file) => /\.tsx?$/.test(file) && !/\.test\.tsx?$/.test(file))
  return [...checkRows(textAreas), ...sources.flatMap((file) => checkSource(join('src', file)))]
}

function checkSource(file: string): string[] {
  const source = readFileSync(file, 'utf8')
  if (!/\bt\(|<Trans\b/.test(source)) return []
  return readTextUses(source, file.endsWith('x')).flatMap((use) =>
    checkUse(use, textAreas).map((problem) => `${file}:${use.line}: ${problem}`),
  )
}
