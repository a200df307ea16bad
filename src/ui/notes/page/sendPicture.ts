import { abortOnStandstill } from '../../../platform/fileTransfer/abortOnStandstill'

export interface PictureTarget {
  url: string
  /** Tell the service whose notes it is for, and who sends it. */
  params: Record<string, string>
}

/** Gives the picture's lasting address, or says that the service doesn't take it, or that it got lost. */
export type Sent = { link: string } | 'refused' | 'failed'

/** So long a connection may stand still before it counts as lost. */
const STANDSTILL = 60_000

/** Bad requests, too much, and the wrong kind. */
const REFUSALS = [400, 413, 415]

export function sendPicture(file: Blob, { url, params }: PictureTarget): Promise<Sent> {
  const body = new FormData()
  for (const [name, value] of Object.entries(params)) body.append(name, value)
  body.append('file', file, file instanceof File ? file.name : 'picture')
  return new Promise((resolve) => {
    const request = new XMLHttpRequest()
    request.onloadend = () => resolve(readAnswer(request))
    request.open('POST', url)
    abortOnStandstill(request, STANDSTILL)
    request.send(body)
  })
}

function readAnswer({ status, responseText }: XMLHttpRequest): Sent {
  if (REFUSALS.includes(status)) return 'refused'
  if (status !== 200) return 'failed'
  try {
    const { link } = JSON.parse(responseText)
    return typeof link === 'string' && /^https?:/i.test(link) ? { link } : 'failed'
  } catch {
    return 'failed'
  }
}
