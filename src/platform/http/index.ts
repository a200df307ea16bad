export type * from './types'
export { xhrHttp as sendHttp } from './xhrHttp'
