import type { Chance } from '../Chance'
import type { SimulatedClient } from '../SimulatedClient'
import type { World } from '../World'
import * as calls from './calls'
import * as channel from './channel'
import * as connections from './connections'
import * as devices from './devices'
import type { Fault } from './Fault'
import * as service from './service'

/** How often each of them happens, compared with the others. */
const FAULTS: [Fault, frequency: number][] = [
  [connections.loseNetwork, 4],
  [connections.findNetwork, 4],
  [connections.weakenNetwork, 2],
  [connections.limitUploads, 1],
  [connections.comeToForeground, 2],
  [connections.reload, 2],
  [connections.fallBehind, 1],
  [connections.forgetClient, 1],
  [calls.failCalls, 2],
  [calls.refuseWord, 1],
  [calls.repeatCalls, 1],
  [calls.slowCallsDown, 1],
  [calls.hangCalls, 1],
  [channel.scrambleChannel, 2],
  [devices.kill, 2],
  [devices.cutPower, 2],
  [devices.hidePage, 2],
  [devices.closePage, 2],
  [devices.failWrite, 2],
  [devices.fillDisk, 1],
  [devices.changeClock, 0.5],
  [devices.endSignIn, 0.5],
  [devices.fallAsleep, 2],
  [service.restart, 1],
]

export const disturb = async (
  client: SimulatedClient,
  chance: Chance,
  world: World,
): Promise<void> => chance.pickByFrequency(FAULTS)(client, chance, world)
