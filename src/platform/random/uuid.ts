const HEX = Array.from({ length: 256 }, (_, byte) => byte.toString(16).padStart(2, '0'))

/** Writes sixteen random bytes as a UUID of version 4. */
export function uuidFromBytes(bytes: Uint8Array): string {
  let id = ''
  for (let i = 0; i < 16; i++) {
    let byte = bytes[i] ?? 0
    if (i === 6) byte = (byte & 0x0f) | 0x40
    if (i === 8) byte = (byte & 0x3f) | 0x80
    if (i === 4 || i === 6 || i === 8 || i === 10) id += '-'
    id += HEX[byte]
  }
  return id
}
