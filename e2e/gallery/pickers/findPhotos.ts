/*
 * Answers a photo search from memory: it makes the photos from the search term, cuts out the
 * requested page and passes it to `done` after a short delay.
 */
import type { Done, RequestHandle } from '../../../src/api/types'

const FOUND = 25

/**
 * The markup contains `%`, quotes and spaces, so it must be encoded to be valid inside a data URI.
 */
const draw = (width: number, height: number, hue: number) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}"><rect width="100%" height="100%" fill="hsl(${hue} 70% 80%)"/><circle cx="50%" cy="50%" r="20%" fill="hsl(${hue} 60% 55%)"/></svg>`,
  )}`

function createPhoto(index: number, term: string) {
  // Shapes repeat every three photos. Index 4 gives 4 % 3 = 1, so 800 by 1200, with hue 160.
  const [width, height] = [
    [1200, 800],
    [800, 1200],
    [2400, 800],
  ][index % 3] as [number, number]
  const regular = draw(width, height, (index * 40) % 360)
  return {
    id: `${term}-${index}`,
    width,
    height,
    description: `${term} ${index + 1}`,
    alt_description: null,
    urls: { regular, thumb: regular },
    user: { name: 'Ann Lee', links: { html: 'https://example.com/ann' } },
  }
}

/** Finds pictures for every text but "nothing". */
export function findPhotos(
  { searchTerm, page, perPage }: { searchTerm: string; page: number; perPage: number },
  done: Done,
): RequestHandle {
  // An empty term finds nothing as well.
  const total = searchTerm === 'nothing' || !searchTerm ? 0 : FOUND
  const results = Array.from({ length: total }, (_, index) => createPhoto(index, searchTerm))
  // Pages count from 1. With 10 a page, page 3 slices 20 to 30 and gets the last 5 of 25, and
  // `total_pages` is 3.
  const body = {
    results: results.slice((page - 1) * perPage, page * perPage),
    total,
    total_pages: Math.ceil(total / perPage),
  }
  const timer = setTimeout(() => done({ status: 200, body }), 100)
  return { abort: () => clearTimeout(timer) }
}
