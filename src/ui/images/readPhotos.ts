import type { ApiResponse } from '../../api/types'

/** A photo as the service passes it on. Whoever takes one may read more of it. */
export interface Photo {
  id: string
  width: number
  height: number
  description: string | null
  alt_description: string | null
  urls: { regular: string; thumb: string }
  user: { name: string; links: { html: string } }
}

interface PhotoPage {
  results: readonly Photo[]
  total: number
  totalPages: number
}

interface Answer {
  results?: unknown
  total?: unknown
  total_pages?: unknown
}

const readCount = (value: unknown): number => (typeof value === 'number' ? value : 0)

function isPhoto(value: unknown): value is Photo {
  const { id, urls, user } = (value ?? {}) as Partial<Photo>
  return typeof id === 'string' && typeof urls?.regular === 'string' && !!user?.links
}

/** What a search has found, or null when it has failed. */
export function readPhotos({ status, body }: ApiResponse): PhotoPage | null {
  if (status !== 200) return null
  const { results, total, total_pages } = (body ?? {}) as Answer
  return {
    results: Array.isArray(results) ? results.filter(isPhoto) : [],
    total: readCount(total),
    totalPages: readCount(total_pages),
  }
}
