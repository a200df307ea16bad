import { Brisko } from './brisko'

/** The running client of this process: whoever needs its controller or its service reaches it here. */
export const appInstance = new Brisko()
