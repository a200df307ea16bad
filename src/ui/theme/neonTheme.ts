import { createColorTheme, type StyleTable } from './colorTheme'

const GROUPS: StyleTable<[outerFill: string, uiFill: string, uiDetail: string]> = {
  STYLE_1: ['#fffa11', '#f8f300', '#6b6b6b'],
  STYLE_2: ['#ffaa0e', '#ffaa0e', '#6b6b6b'],
  STYLE_3: ['#ff4054', '#ff4054', '#6b6b6b'],
  STYLE_4: ['#ff9f00', '#ff9f00', '#6b6b6b'],
  STYLE_5: ['#ccf500', '#ccf500', '#6b6b6b'],
  STYLE_6: ['#00f44f', '#00f44f', '#6b6b6b'],
  STYLE_7: ['#c866f2', '#c866f2', '#6b6b6b'],
  STYLE_8: ['#ff4aa0', '#ff4aa0', '#6b6b6b'],
  STYLE_9: ['#23fbff', '#23fbff', '#6b6b6b'],
  STYLE_10: ['#5ac0f7', '#5ac0f7', '#385fcc'],
  STYLE_11: ['#dddddd', '#dddddd', '#6b6b6b'],
  STYLE_12: ['#8a8a8a', '#8a8a8a', '#6b6b6b'],
}

const SHADES: StyleTable<[innerShadow: string, dark: string, rowInnerShadow: string]> = {
  STYLE_1: ['#ff9000', '#EA9500', '#FA4C00'],
  STYLE_2: ['#dd7c34', '#d17e39', 'rgba(217,90,7,0.85)'],
  STYLE_3: ['#c12668', '#b92f5e', 'rgba(168,6,105,0.85)'],
  STYLE_4: ['#da7235', '#cf7538', 'rgba(215,77,18,0.85)'],
  STYLE_5: ['#d0bc07', '#c6bb08', 'rgba(200,164,13,0.85)'],
  STYLE_6: ['#87b80a', '#78b705', 'rgba(140,158,8,0.85)'],
  STYLE_7: ['#8056d3', '#8155c4', 'rgba(98,58,221,0.85)'],
  STYLE_8: ['#ba3aa1', '#b43f93', 'rgba(165,3,168,0.85)'],
  STYLE_9: ['#3cd1b6', '#48cbb8', 'rgba(1,192,147,0.85)'],
  STYLE_10: ['#269fb8', '#3999b4', 'rgba(10,141,155,0.85)'],
  STYLE_11: ['#b6b6b6', '#b3b3b3', 'rgba(164,164,164,0.85)'],
  STYLE_12: ['#676767', '#646464', 'rgba(86,86,86,0.85)'],
}

/** Bright colours with dark letters and a glow inside. */
export const neonTheme = createColorTheme((style) => {
  const [outerFill, uiFill, uiDetail] = GROUPS[style]
  const [innerShadow, dark, rowInnerShadow] = SHADES[style]
  return {
    group: { outerFill, innerFill: '#fff', text: '#333333', uiText: '#333333', uiFill, uiDetail },
    task: {
      textDropShadow: dark,
      text: '#333333',
      coverImageText: '#333333',
      stroke: '#6b6b6b',
      fill: outerFill,
      uiFill: outerFill,
      innerShadow,
      percentageCompleteEmpty: '#fff',
      percentageCompleteFill: dark,
      completeTickFill: '#ffffff',
      completeTickShadow: dark,
      completeText: '#333333',
      completeTextStrikethrough: '#333333',
    },
    pillTask: {
      fill: outerFill.toUpperCase(),
      stroke: '#FFFFFF',
      completeBackground: dark,
      completeBackgroundNotCompleted: '#FFFFFF',
      completeStroke: dark,
      completeStrokeNotCompleted: dark,
      completeIcon: '#FFFFFF',
      completeIconNotCompleted: dark,
      progressBar: dark,
      text: '#000000',
      breadcrumb: '#333333',
      tagLabelText: '#FFFFFF',
      tagLabelBackground: dark,
      usersBadgeText: '#000000',
      usersBadgeBackground: '#FFFFFF',
      actionZoneBackground: dark,
      actionZoneText: '#FFFFFF',
      innerShadow: rowInnerShadow,
    },
  }
})
