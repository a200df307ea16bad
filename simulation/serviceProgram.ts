export { startService } from '../service'
export { Call } from '../service/http/Call'
