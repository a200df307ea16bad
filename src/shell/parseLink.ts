import { device } from '../platform/device'

interface LinkTarget {
  /** Without a leading "/". */
  path: string
  query: Record<string, string>
}

const PARTS = /^(?:([a-z][a-z\d+.-]*):\/\/([^/?#]*))?([^?#]*)(?:\?([^#]*))?/i

/** Schemes of the app itself. There, iOS has the first part of the path in the host's place. */
const OWN_SCHEME = /brisko|tovra/i

const clean = (text: string) => {
  try {
    return decodeURIComponent(text.replaceAll('+', ' '))
  } catch {
    return text
  }
}

function parseQuery(text: string): Record<string, string> {
  const pairs = text
    .split('&')
    .filter(Boolean)
    .map((pair) => {
      const at = pair.indexOf('=')
      return at < 0 ? [clean(pair), ''] : [clean(pair.slice(0, at)), clean(pair.slice(at + 1))]
    })
  return Object.fromEntries(pairs)
}

/** What an address asks for: its path and its query. */
export function getPathAndParamsFromUrl(url: string): LinkTarget {
  const [, scheme = '', host = '', path = '', query = ''] = PARTS.exec(url) ?? []
  const isHostInPath = device.systemName === 'ios' && OWN_SCHEME.test(scheme)
  return { path: isHostInPath ? host + path : path.slice(1), query: parseQuery(query) }
}
