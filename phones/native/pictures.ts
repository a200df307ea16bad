import { randomUUID } from 'node:crypto'
import { copyFileSync, mkdirSync } from 'node:fs'
import { join } from 'node:path'
import { fileURLToPath, pathToFileURL } from 'node:url'
import type { Members } from './engine'
import { SharedObject, SharedRef } from './expoClasses'

type Size = { width?: number | null; height?: number | null }

const ENDINGS: Record<string, string> = { png: '.png', webp: '.webp' }

/** Nothing is drawn: a picture has the size that was asked for, and is saved as it came. */
export function createPictureModule(folder: string): Members {
  const saved = join(folder, 'cache', 'ImageManipulator')

  class Image extends SharedRef {
    constructor(
      private readonly address: string,
      readonly width: number,
      readonly height: number,
    ) {
      super()
    }

    async saveAsync({ format = 'jpeg' } = {}) {
      mkdirSync(saved, { recursive: true })
      const file = join(saved, `${randomUUID()}${ENDINGS[format] ?? '.jpg'}`)
      copyFileSync(fileURLToPath(this.address), file)
      return { uri: pathToFileURL(file).href, width: this.width, height: this.height, base64: null }
    }
  }

  class Context extends SharedObject {
    private size = { width: 1000, height: 1000 }

    constructor(private readonly address: string) {
      super()
    }

    resize({ width, height }: Size) {
      const side = width ?? height ?? this.size.width
      this.size = { width: width ?? side, height: height ?? side }
      return this
    }

    async renderAsync() {
      return new Image(this.address, this.size.width, this.size.height)
    }
  }

  return { Context, Image, manipulate: (address: string) => new Context(address) }
}
