import { drawPicture } from './draw'
import { scenes } from './scenes'

/** Where a drawn picture can be fetched. */
export const getPictureUrl = (origin: string, name: string): string =>
  `${origin}/pictures/${encodeURIComponent(name)}.png`

const drawn = new Map<string, Buffer>()

/** The picture of that name as a PNG file; drawn once, as many screens show the same. */
export function getPicture(name: string): Buffer | undefined {
  const scene = Object.hasOwn(scenes, name) ? scenes[name] : undefined
  if (!scene) return undefined
  const picture = drawn.get(name) ?? drawPicture(scene)
  drawn.set(name, picture)
  return picture
}
