export { Page } from './Page'
export { Pager } from './Pager'
export { PagerControl } from './PagerControl'
