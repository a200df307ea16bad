export { fetchHttp as sendHttp } from './fetchHttp'
export type * from './types'
