import { createColorTheme, type StyleTable } from './colorTheme'
import { defaultTheme } from './defaultTheme'

const SHADES: StyleTable<[stroke: string, innerStroke: string]> = {
  STYLE_1: ['#d18000', '#feb217'],
  STYLE_2: ['#c26904', '#f9931e'],
  STYLE_3: ['#ba4359', '#f56977'],
  STYLE_4: ['#c27805', '#f7a423'],
  STYLE_5: ['#86aa4e', '#a7dc77'],
  STYLE_6: ['#05a18f', '#10d4c4'],
  STYLE_7: ['#7d6cb7', '#ae94ec'],
  STYLE_8: ['#98569c', '#d07bca'],
  STYLE_9: ['#359dbb', '#5ecbf4'],
  STYLE_10: ['#4382bc', '#6dadf5'],
  STYLE_11: ['#8f8f8f', '#bcbcbc'],
  STYLE_12: ['#575757', '#818181'],
}

/** White, with the category's colour in the outlines only. */
export const outlineTheme = createColorTheme((style) => {
  const group = { ...defaultTheme.groups[style].group }
  if (style === 'STYLE_11') group.uiDetail = '#7f7f7f'
  const [stroke, innerStroke] = SHADES[style]
  const edge = innerStroke.toUpperCase()
  return {
    group,
    task: {
      textDropShadow: innerStroke,
      text: '#505050',
      coverImageText: '#505050',
      stroke,
      innerStroke,
      fill: '#fff',
      uiFill: group.uiFill,
      percentageCompleteEmpty: '#ececec',
      percentageCompleteFill: innerStroke,
      completeTickFill: '#ffffff',
      completeTickShadow: stroke,
      completeText: '#505050',
      completeTextStrikethrough: stroke,
    },
    pillTask: {
      fill: '#FFFFFF',
      stroke: group.uiDetail.toUpperCase(),
      completeBackground: edge,
      completeBackgroundNotCompleted: '#ffffff',
      completeStroke: edge,
      completeStrokeNotCompleted: edge,
      completeIcon: '#ffffff',
      completeIconNotCompleted: edge,
      progressBar: edge,
      text: '#333333',
      breadcrumb: edge,
      tagLabelText: '#ffffff',
      tagLabelBackground: edge,
      usersBadgeText: '#ffffff',
      usersBadgeBackground: edge,
      actionZoneBackground: edge,
      actionZoneText: '#ffffff',
    },
  }
})
