import { createHash } from 'node:crypto'
import { readFileSync } from 'node:fs'
import { transform } from 'esbuild'
import { PAGE_SCRIPT, packScript } from '../packScript'

const SOURCES = 'src/ui/notes/page'

/** Stands in the editor's policy until the app puts the address there that pictures are sent to. */
const UPLOAD_ORIGIN = 'UPLOAD_ORIGIN'

/** The module with the pages of the notes, each a text that holds all that it needs. */
export async function packPages(): Promise<string> {
  const style = await packStyle()
  const editor = writePage(await packScript(`${SOURCES}/editor.ts`), style, UPLOAD_ORIGIN)
  const preview = writePage(await packScript(`${SOURCES}/preview.ts`), style, "'none'")
  return `// Written by \`npm run pages\`, from page/.
export const editorPage = ${JSON.stringify(editor)}

export const previewPage = ${JSON.stringify(preview)}
`
}

async function packStyle(): Promise<string> {
  const css = readFileSync(`${SOURCES}/page.css`, 'utf8')
  return (await transform(css, { ...PAGE_SCRIPT, loader: 'css' })).code.trim()
}

/** Only the page's own script and style may act, whatever the notes hold. */
function writePage(script: string, style: string, connections: string): string {
  const policy = [
    "default-src 'none'",
    `script-src ${hash(script)}`,
    `style-src-elem ${hash(style)}`,
    "style-src-attr 'unsafe-inline'",
    'img-src https: http: data: blob:',
    'media-src https: http:',
    `connect-src ${connections}`,
    "form-action 'none'",
    "base-uri 'none'",
  ]
  return [
    '<!doctype html><meta charset="utf-8">',
    `<meta http-equiv="Content-Security-Policy" content="${policy.join('; ')}">`,
    '<meta name="viewport" content="width=device-width, initial-scale=1">',
    '<meta name="referrer" content="no-referrer">',
    `<style>${style}</style><body><script>${script}</script>`,
  ].join('')
}

const hash = (text: string) => `'sha256-${createHash('sha256').update(text).digest('base64')}'`
