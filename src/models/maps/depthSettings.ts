import type { EntityManager } from '../../entities/EntityManager'
import { getUserSetting } from '../people/userSettings'
import type { PaperModel } from './PaperModel'
import type { DepthSettings } from './paperAttributes'

export const DefaultBaseFontSize = 36

const MIN_FONT_SIZE = 8

/** A tenth of the base smaller from depth to depth, rounded up. */
export const calculateBoardFontSizes = (base: number, count: number): number[] =>
  Array.from({ length: count }, (_, depth) =>
    Math.max(MIN_FONT_SIZE, Math.ceil(base - (base / 100) * (depth * 10))),
  )

const isFilled = (settings: unknown): settings is DepthSettings[] =>
  Array.isArray(settings) && settings.length > 0

function createDepthSettings(
  { user }: EntityManager,
  base = DefaultBaseFontSize,
  family?: string,
): DepthSettings[] {
  const fontFamily = family || getUserSetting(user, 'defaultFontFamily')
  return calculateBoardFontSizes(base, 4).map((fontSize, depth) => ({
    fontSize,
    fontFamily: depth === 0 ? fontFamily : 'use-0',
  }))
}

/** By depth; what lies deeper has the last ones. */
export function getDepthSettings(paper: PaperModel, entityManager: EntityManager): DepthSettings[] {
  const settings = paper.get('depthSettings')
  if (isFilled(settings)) return settings
  const base = paper.get('boardFontSize') || undefined
  return createDepthSettings(entityManager, base, paper.get('boardFontFamily'))
}

/** For a new mind map. */
export function getDefaultDepthSettings(entityManager: EntityManager): DepthSettings[] {
  const settings = getUserSetting(entityManager.user, 'defaultPaperDepthSettings')
  return isFilled(settings) ? settings : createDepthSettings(entityManager)
}
