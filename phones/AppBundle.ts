import { existsSync, readFileSync } from 'node:fs'
import { SourceMap } from 'node:module'
import { relative } from 'node:path'

/** The JavaScript of a phone's release. Beside it lies a map of where its code comes from. */
export class AppBundle {
  private map: SourceMap | null = null

  constructor(readonly file: string) {}

  /** An error as its developer wants to read it: with the places in the sources. */
  describe(error: unknown): string {
    const { stack, message = String(error) } = (error ?? {}) as Partial<Error>
    const places = this.findPlaces(stack ?? '')
    return [message, ...places].join('\n    ')
  }

  private findPlaces(stack: string): string[] {
    const frames = [...stack.matchAll(/([^\s(]+):(\d+):(\d+)\)?$/gm)]
    return frames
      .filter(([, file]) => file === this.file)
      .map(([, , line, column]) => this.findSource(Number(line), Number(column)))
      .filter((place) => place !== '' && !place.includes('metro-runtime'))
  }

  private findSource(line: number, column: number): string {
    this.map ??= readMap(`${this.file}.map`)
    const entry = this.map?.findEntry(line - 1, column - 1)
    if (!entry || !('originalSource' in entry)) return ''
    return `${relative('/', entry.originalSource)}:${entry.originalLine + 1}`
  }
}

const readMap = (file: string): SourceMap | null =>
  existsSync(file) ? new SourceMap(JSON.parse(readFileSync(file, 'utf8'))) : null
