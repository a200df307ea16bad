// The slash names the package. Not every phone's engine has `btoa`.
import { Buffer } from 'buffer/'

/** How the bytes of each kind of picture begin. */
const STARTS: readonly [start: string, type: string][] = [
  ['\x89PNG', 'png'],
  ['\xff\xd8\xff', 'jpeg'],
  ['GIF8', 'gif'],
  ['RIFF', 'webp'],
  ['<', 'svg+xml'],
]

/** A picture as an address that holds it whole. */
export function toDataUrl(bytes: Uint8Array): string {
  const first = String.fromCharCode(...bytes.subarray(0, 4))
  const type = STARTS.find(([start]) => first.startsWith(start))?.[1] ?? 'png'
  return `data:image/${type};base64,${Buffer.from(bytes).toString('base64')}`
}
