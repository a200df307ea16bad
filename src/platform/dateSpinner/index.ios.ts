export { SystemDateSpinner as DateSpinner } from './SystemDateSpinner'
