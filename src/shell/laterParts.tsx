/** What a press opens, or a message of the service. Phones have all code in one file. */
export { HomeTaskForm } from './home/HomeTaskForm'
export { MarketingEmailsV2Modal } from './MarketingEmailsV2Modal'

export const fetchTaskForm = (): void => {}
