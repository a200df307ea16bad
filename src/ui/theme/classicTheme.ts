import { createColorTheme, type StyleTable } from './colorTheme'

type GroupRow = [outerFill: string, innerFill: string, uiFill: string, uiDetail: string]

const GROUPS: StyleTable<GroupRow> = {
  STYLE_1: ['#f2d335', '#fce674', '#f2d335', '#8b6700'],
  STYLE_2: ['#ff8c00', '#ffc47c', '#ff8c00', '#954015'],
  STYLE_3: ['#f75a55', '#ffa6a8', '#f75a55', '#b4332e'],
  STYLE_4: ['#f89f07', '#ffc460', '#f89f07', '#ad5701'],
  STYLE_5: ['#b7e135', '#d3f370', '#b7e135', '#608215'],
  STYLE_6: ['#62c046', '#91ef75', '#62c046', '#2e721e'],
  STYLE_7: ['#bd8dd9', '#e4b7ff', '#bd8dd9', '#684580'],
  STYLE_8: ['#cc5dbb', '#fa86e8', '#cc5dbb', '#732966'],
  STYLE_9: ['#6cd3dc', '#8ef1fa', '#6cd3dc', '#337e86'],
  STYLE_10: ['#3a80a9', '#6ec7fa', '#4199cc', '#153b59'],
  STYLE_11: ['#c2c2c2', '#d9d9d9', '#c2c2c2', '#737373'],
  STYLE_12: ['#747474', '#b1b1b1', '#747474', '#505050'],
}

const SHADES: StyleTable<[text: string, rowFill: string, rowStroke: string]> = {
  STYLE_1: ['#6d5b00', '#FDDE40', '#DDB200'],
  STYLE_2: ['#5d2f00', '#fe9e4d', '#db7301'],
  STYLE_3: ['#540008', '#fe6b63', '#d43f44'],
  STYLE_4: ['#5f3900', '#feac3e', '#d68401'],
  STYLE_5: ['#4d6001', '#c1ec40', '#a3c104'],
  STYLE_6: ['#144100', '#6bcb4f', '#52a223'],
  STYLE_7: ['#40284e', '#c897e5', '#9e74bc'],
  STYLE_8: ['#3d0437', '#d866c6', '#aa45a1'],
  STYLE_9: ['#1e5559', '#75dee7', '#53b6bc'],
  STYLE_10: ['#00273c', '#4ba3d8', '#207fac'],
  STYLE_11: ['#4d4d4d', '#cdcdcd', '#a6a6a6'],
  STYLE_12: ['#0e0e0e', '#7e7e7e', '#5b5b5b'],
}

/** Everything filled with the category's colour and lettered in a dark shade of it. */
export const classicTheme = createColorTheme((style) => {
  const [outerFill, innerFill, uiFill, uiDetail] = GROUPS[style]
  const [text, rowFill, rowStroke] = SHADES[style]
  const dark = uiDetail.toUpperCase()
  return {
    group: { outerFill, innerFill, text: '#727272', uiText: '#fff', uiFill, uiDetail },
    task: {
      textDropShadow: innerFill,
      text,
      coverImageText: text,
      stroke: uiDetail,
      fill: uiFill,
      uiFill,
      percentageCompleteEmpty: innerFill,
      percentageCompleteFill: uiDetail,
      dateTag: innerFill,
      completeTickFill: '#ffffff',
      completeTickShadow: uiDetail,
      completeText: text,
      completeTextStrikethrough: text,
    },
    pillTask: {
      fill: rowFill,
      stroke: rowStroke,
      completeBackground: dark,
      completeBackgroundNotCompleted: innerFill,
      completeStroke: dark,
      completeStrokeNotCompleted: rowStroke,
      completeIcon: '#ffffff',
      completeIconNotCompleted: rowStroke,
      progressBar: dark,
      text,
      breadcrumb: dark,
      tagLabelText: '#ffffff',
      tagLabelBackground: dark,
      usersBadgeText: dark,
      usersBadgeBackground: '#ffffff',
      actionZoneBackground: dark,
      actionZoneText: '#ffffff',
    },
  }
})
