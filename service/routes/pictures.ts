import type { Context } from '../context'
import { done, notFound, ok } from '../http/answers'
import type { Call } from '../http/Call'
import { route } from '../http/router'
import { checkSignature } from '../http/signedAddress'
import { signedIn } from '../http/signedIn'
import { getPicture, getPictureUrl } from '../pictures/getPicture'
import { scenes } from '../pictures/scenes'

const MAX_PER_PAGE = 30

const serve = (call: Call, { clock }: Context) => {
  checkSignature(call, clock)
  const name = (call.parameters.name ?? '').replace(/\.png$/, '')
  const bytes = getPicture(name)
  if (!bytes) throw notFound()
  return { status: 200, content: { type: 'image/png', bytes } }
}

/** Finds the demo's own pictures by their names; an empty term finds all of them. */
const search = signedIn((call) => {
  const { page, perPage } = call.body()
  const term = call.text('searchTerm').trim().toLowerCase()
  const found = Object.keys(scenes).filter((name) => name.includes(term))
  const size = readCount(perPage, 10, MAX_PER_PAGE)
  const start = (readCount(page, 1, Number.MAX_SAFE_INTEGER) - 1) * size
  return ok({
    results: found.slice(start, start + size).map((name) => describe(call, name)),
    total: found.length,
    total_pages: Math.ceil(found.length / size),
  })
})

const readCount = (value: unknown, standard: number, most: number) =>
  Number.isInteger(value) ? Math.min(Math.max(value as number, 1), most) : standard

function describe({ origin }: Call, name: string) {
  const url = getPictureUrl(origin, name)
  return {
    id: name,
    width: 480,
    height: 300,
    description: name,
    alt_description: name,
    urls: { regular: url, thumb: url },
    user: { name: 'Tovra', links: { html: origin } },
  }
}

export const pictureRoutes = [
  route('GET', '/pictures/:name', serve),
  route('POST', '/api/v2/unsplashSearch', search),
  route(
    'POST',
    '/api/v2/unsplashDownload',
    signedIn(() => done),
  ),
]
