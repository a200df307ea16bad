import type { Chance } from '../Chance'
import type { SimulatedClient } from '../SimulatedClient'
import type { World } from '../World'

/** Something that goes wrong on a device or with the service, or comes right again. */
export type Fault = (client: SimulatedClient, chance: Chance, world: World) => void | Promise<void>
