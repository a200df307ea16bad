/** What a message of the service opens. Phones have all code in one file. */
export { MarketingEmailsV2Modal } from './MarketingEmailsV2Modal'
