import { ApiCommon } from './ApiCommon'

/** Knows where the account site is, for links to its pages. */
export class AccountApi extends ApiCommon {}
