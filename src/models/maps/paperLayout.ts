import { AppConfig } from '../../basics/appConfig'
import type { EntityManager } from '../../entities/EntityManager'
import { enumeration } from '../enumeration'

/** Who lays the branches out: the app, the app with curves that the user can bend, or the user. */
export const LayoutTypes = enumeration('FULL', 'PARTIAL', 'NONE')

export type LayoutType = keyof typeof LayoutTypes

/** Settings for everybody who came by the same reseller. */
const getResellerAssets = ({ user }: EntityManager) =>
  AppConfig.resellerAssets[user?.get('resellerId') ?? '']

/** For a new mind map of that style. */
export function getDefaultLayoutType(entityManager: EntityManager, themeId: string): LayoutType {
  const layoutType = getResellerAssets(entityManager)?.paperDefaultLayout
  if (layoutType) return layoutType as LayoutType
  return themeId.startsWith('organic') ? LayoutTypes.PARTIAL : LayoutTypes.FULL
}

/** Whether the texts of a new mind map's branches take the colour of their connectors. */
export const getDefaultBranchLabelColourMatch = (entityManager: EntityManager): boolean =>
  getResellerAssets(entityManager)?.branchLabelColourMatch === true
