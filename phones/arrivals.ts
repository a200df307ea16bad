import type { PhoneSystem } from '../scripts/phoneBundles'
import { taskId } from '../service/demo/taskId'
import type { Arrival } from './native'
import type { Phone } from './Phone'
import type { Step } from './tour'

const TASK = taskId('autumn', 'Find a name for the collection')

interface Row {
  name: string
  arrival: Arrival
  /** Tells that the app shows what has come. */
  isShown: (phone: Phone) => Promise<void>
  /** The only system that has it. */
  system?: PhoneSystem
}

const seeTask = (phone: Phone) => phone.reach(`Task-${TASK}`)

const ROWS: Row[] = [
  {
    name: 'a link',
    arrival: { url: `tovra://tasks/${TASK}` },
    isShown: seeTask,
  },
  {
    name: 'a pressed notification',
    arrival: { pressed: `task://${TASK}` },
    isShown: seeTask,
  },
  {
    name: 'a text from another app',
    arrival: { shared: 'Oak, 3 cm' },
    isShown: (phone) => phone.see('Oak, 3 cm', 'Create a new task'),
    system: 'android',
  },
]

/** What comes from outside reaches the app while it runs, and while it is closed. */
export const planArrivals = (phone: Phone): Step[] =>
  ROWS.filter(({ system = phone.system }) => system === phone.system).flatMap(
    ({ name, arrival, isShown }) => [
      {
        name: `${name} that opens the app`,
        run: async (phone) => {
          phone.start({ arrival })
          await isShown(phone)
        },
      },
      {
        name: `${name} in the running app`,
        run: async (phone) => {
          phone.start()
          await phone.see('Recently opened')
          phone.receive(arrival)
          await isShown(phone)
        },
      },
    ],
  )
