import { getPictureUrl } from '../pictures/getPicture'
import { scenes } from '../pictures/scenes'
import { type Demo, demoId, userId } from './Demo'
import type { PersonKey } from './team'

const types: Record<string, string> = {
  pdf: 'application/pdf',
  csv: 'text/csv',
  txt: 'text/plain',
}

/**
 * A file that somebody has uploaded, as entities list it. Those named after a drawn picture are that
 * picture; all others get a page with their name on it.
 */
export function createFile(demo: Demo, filename: string, by: PersonKey, hours = 100) {
  const scene = filename.replace(/\.png$/, '')
  const isPicture = Object.hasOwn(scenes, scene)
  const picture = getPictureUrl(demo.origin, scene)
  return {
    _id: demoId(`file ${filename} ${by}`),
    type: 'UPLOAD',
    filename,
    filesize: isPicture ? 184_300 : 52_400 + filename.length * 1000,
    url: isPicture ? picture : store(demo, filename, by),
    thumbnailUrl: isPicture ? picture : null,
    addedBy: userId(by),
    addedAt: demo.ago(0, hours),
  }
}

function store({ context, origin }: Demo, filename: string, by: PersonKey): string {
  const _id = demoId(`upload ${filename}`)
  const type = filename.slice(filename.lastIndexOf('.') + 1)
  const contentType = types[type] ?? 'application/octet-stream'
  if (!context.store.get('UPLOAD', _id)) {
    context.files.write(_id, Buffer.from(type === 'pdf' ? createPdf(filename) : `${filename}\n`))
    context.store.put('UPLOAD', { _id, userId: userId(by), filename, contentType, ticket: null })
  }
  return `${origin}/files/${_id}/${encodeURIComponent(filename)}`
}

/** One page with a line on it. */
function createPdf(line: string): string {
  const text = `BT /F1 24 Tf 60 760 Td (${line.replace(/[^ -~]|[()\\]/g, '')}) Tj ET`
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    '<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents 4 0 R /Resources << /Font << /F1 5 0 R >> >> >>',
    `<< /Length ${text.length} >>\nstream\n${text}\nendstream`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica >>',
  ]
  let file = '%PDF-1.4\n'
  const places = objects.map((object, at) => {
    const place = file.length
    file += `${at + 1} 0 obj\n${object}\nendobj\n`
    return `${String(place).padStart(10, '0')} 00000 n \n`
  })
  const size = objects.length + 1
  const table = `xref\n0 ${size}\n0000000000 65535 f \n${places.join('')}`
  return `${file}${table}trailer << /Size ${size} /Root 1 0 R >>\nstartxref\n${file.length}\n%%EOF\n`
}
