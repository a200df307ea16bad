import type { BoardRow } from '../createBoard'
import { autumnCollection } from './autumnCollection'
import { catalogueSchedule } from './catalogueSchedule'
import { customOrders } from './customOrders'
import { deliveries } from './deliveries'
import { onlineShop } from './onlineShop'
import { ordersFromAbroad } from './ordersFromAbroad'
import { otherBoards } from './otherBoards'
import { shopRefurbishment } from './shopRefurbishment'

export const boards: BoardRow[] = [
  autumnCollection,
  shopRefurbishment,
  onlineShop,
  deliveries,
  catalogueSchedule,
  ordersFromAbroad,
  customOrders,
  ...otherBoards,
]
