/** How the bytes of each kind of picture begin. */
const STARTS: readonly [start: string, type: string][] = [
  ['\x89PNG', 'png'],
  ['\xff\xd8\xff', 'jpeg'],
  ['GIF8', 'gif'],
  ['RIFF', 'webp'],
  ['<', 'svg+xml'],
]

// A call takes only so many arguments.
const CHUNK = 0x2000

/** A picture as an address that holds it whole. */
export function toDataUrl(bytes: Uint8Array): string {
  let binary = ''
  for (let start = 0; start < bytes.length; start += CHUNK) {
    binary += String.fromCharCode(...bytes.subarray(start, start + CHUNK))
  }
  const type = STARTS.find(([start]) => binary.startsWith(start))?.[1] ?? 'png'
  return `data:image/${type};base64,${btoa(binary)}`
}
