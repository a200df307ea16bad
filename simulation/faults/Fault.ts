import type { Chance } from '../Chance'
import type { SimulatedClient } from '../SimulatedClient'

/** Something that goes wrong on a device, or comes right again. */
export type Fault = (client: SimulatedClient, chance: Chance) => void
