import { getAPNSToken, getMessaging } from '@react-native-firebase/messaging'

/** Null until iOS has given it: the package then has none, or refuses to say so. */
export const getAppleToken = async (): Promise<string | null> =>
  getAPNSToken(getMessaging()).catch(() => null)

const PAUSE = 2000

/**
 * iOS gives its token some time after each start, later with a bad network, and the package doesn't tell when. It
 * then stays the same as long as the app runs.
 */
export function awaitAppleToken(handler: (token: string) => void): () => void {
  const look = async () => {
    const token = await getAppleToken()
    if (!token) return
    clearInterval(timer)
    handler(token)
  }
  const timer = setInterval(() => void look(), PAUSE)
  return () => clearInterval(timer)
}
