import { isRefusal } from '../../../api/isRefusal'
import type { Done } from '../../../api/types'

/** What it hasn't done is told again after this. A service in trouble may be back without any sign of it. */
export const RETRY_PAUSE = 5 * 60_000

/** Whether the service has done what it was asked for, or never will. Others may answer in its place. */
export const isDealtWith = (send: (done: Done) => unknown): Promise<boolean> =>
  new Promise((resolve) =>
    send((response) => {
      const { status } = response
      resolve(status === 401 || (status >= 200 && status < 300) || isRefusal(response))
    }),
  )
