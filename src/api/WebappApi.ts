import { ApiCommon } from './ApiCommon'

/** Knows where the web app is, for links into it. */
export class WebappApi extends ApiCommon {}
