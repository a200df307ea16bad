import { notFound } from '../http/answers'
import { route } from '../http/router'
import { drawPicture } from '../pictures/draw'
import { scenes } from '../pictures/scenes'

export const pictureRoutes = [
  route('GET', '/pictures/:name', (call) => {
    const name = (call.parameters.name ?? '').replace(/\.png$/, '')
    const scene = Object.hasOwn(scenes, name) ? scenes[name] : undefined
    if (!scene) throw notFound()
    return { status: 200, content: { type: 'image/png', bytes: drawPicture(scene) } }
  }),
]
