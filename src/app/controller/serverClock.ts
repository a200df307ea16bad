import { ServerTime } from '../../api/serverTime'
import type { ApiResponse } from '../../api/types'
import { log } from '../log'
import type { Controller } from './Controller'

/** No call takes longer: the device slept meanwhile, or somebody has set its clock. */
const LONGEST_CALL = 60_000

/** Measures how far this device's clock is from the server's, taking half the way for the answer. */
export function syncWithServerTime(controller: Controller): void {
  if (controller.apiTimeRequest) return
  const askedAt = Date.now()
  controller.apiTimeRequest = controller.service.api().getServerTime((response) => {
    controller.apiTimeRequest = null
    const answered = readServerTime(response)
    if (answered === null) return
    const now = Date.now()
    const duration = now - askedAt
    if (duration < 0 || duration > LONGEST_CALL) {
      syncWithServerTime(controller)
      return
    }
    const serverTime = answered + Math.floor(duration / 2)
    log('CTRL: server time', new Date(serverTime).toISOString())
    ServerTime.storeLocalServerTimeDifference(now - serverTime)
  })
}

function readServerTime({ status, body }: ApiResponse): number | null {
  const { serverTime } = (body ?? {}) as { serverTime?: string | number }
  const time = status === 200 && serverTime ? new Date(serverTime).getTime() : Number.NaN
  return Number.isNaN(time) ? null : time
}
