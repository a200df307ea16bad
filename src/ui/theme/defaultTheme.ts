import { toRgb } from '../../text/richText/richTextColours'
import { createColorTheme, type StyleTable } from './colorTheme'

type GroupRow = [fill: string, detail: string]

const GROUPS: StyleTable<GroupRow> = {
  STYLE_1: ['#fcc019', '#f59f00'],
  STYLE_2: ['#ff9d1e', '#f76200'],
  STYLE_3: ['#ff7177', '#ed1d2b'],
  STYLE_4: ['#fCAE27', '#F76200'],
  STYLE_5: ['#a8e683', '#74b250'],
  STYLE_6: ['#00dcd1', '#00b9b8'],
  STYLE_7: ['#ba9af2', '#8465ca'],
  STYLE_8: ['#db81ce', '#a84599'],
  STYLE_9: ['#69d2ff', '#3293e3'],
  STYLE_10: ['#7ab3ff', '#385fcc'],
  STYLE_11: ['#c4c4c4', '#a9a9a9'],
  STYLE_12: ['#888888', '#5d5d5d'],
}

type TaskRow = [
  fill: string,
  stroke: string,
  tickShadow: string,
  coverImageText: string,
  textShadow: string,
  percentage: string,
  completeText: string,
  strikethrough: string,
]

const TASKS: StyleTable<TaskRow> = {
  STYLE_1: ['#fab514', '#f59f00', '#E38100', '#734100', '#d97500', '#ffd344', '#EB8600', '#D37800'],
  STYLE_2: ['#ff8a19', '#f76200', '#D15F09', '#702d07', '#c95804', '#fead67', '#de6506', '#c65901'],
  STYLE_3: ['#f55865', '#ed1d2b', '#D43748', '#780d14', '#b92450', '#ff7c78', '#cf335a', '#b6284d'],
  STYLE_4: ['#fca227', '#ee7b00', '#FF8A00', '#703f07', '#ca6e01', '#fec171', '#de7d04', '#c76f02'],
  STYLE_5: ['#95d66f', '#74b250', '#6BB743', '#325418', '#7ba02f', '#a2ed8f', '#86b13e', '#789f37'],
  STYLE_6: ['#00d6c1', '#00b9b8', '#009F9E', '#01484a', '#0aa184', '#41eadd', '#11b395', '#0c9f85'],
  STYLE_7: ['#a787e0', '#8465ca', '#6C4AB9', '#37265e', '#6e5eb0', '#c09af0', '#7f6cc3', '#6e5dac'],
  STYLE_8: ['#cc6eba', '#a84599', '#A84599', '#5e2656', '#904594', '#e483c7', '#a452a4', '#8f4590'],
  STYLE_9: ['#5ac0f7', '#3293e3', '#3185D4', '#19436b', '#0c92ba', '#8fd1ff', '#1ea2cf', '#1990b9'],
  STYLE_10: [
    '#679eff',
    '#385fcc',
    '#3B72DF',
    '#19436b',
    '#1f73c5',
    '#90b2ff',
    '#3282da',
    '#2972c1',
  ],
  STYLE_11: [
    '#c2c2c2',
    '#a9a9a9',
    '#737373',
    '#3b3b3b',
    '#929292',
    '#d7d7d7',
    '#a2a2a2',
    '#919191',
  ],
  STYLE_12: [
    '#747474',
    '#5d5d5d',
    '#565656',
    '#3b3b3b',
    '#494949',
    '#878787',
    '#575757',
    '#484848',
  ],
}

type ListRowRow = [
  complete: string,
  progress: string,
  strikethrough: string,
  footer: string,
  ground: string,
  openIcon: string,
  shine: string,
  badge: string,
]

const LIST_ROWS: StyleTable<ListRowRow> = {
  STYLE_1: ['#FEC40A', '#FEC409', '#F6A500', '#F4F3F2', '#FFFBED', '#ffe093', '#FFD67F', '#EE9C01'],
  STYLE_2: ['#FF9628', '#FF9628', '#F78009', '#F0F2F4', '#fffaf6', '#ffbd88', '#feb278', '#ea760c'],
  STYLE_3: ['#FD536B', '#FD536B', '#E63A51', '#EEEEF5', '#fff9f9', '#f79692', '#f78989', '#dd455d'],
  STYLE_4: ['#FCC963', '#FCC963', '#F09F1D', '#F4F3F2', '#fffaf4', '#ffcf97', '#ffc583', '#e98d16'],
  STYLE_5: ['#92D868', '#6FBF41', '#5AA725', '#E5F7F0', '#f5fef3', '#c3f0b4', '#b9eaa5', '#8bc158'],
  STYLE_6: ['#32DECD', '#32DECD', '#1AB2B0', '#E5F5FB', '#f0fffd', '#95ece1', '#82e7d9', '#08c1a8'],
  STYLE_7: ['#B38AFF', '#B38AFF', '#895EE1', '#EDEFFD', '#fcfaff', '#c4aee5', '#bda5e4', '#9077cd'],
  STYLE_8: ['#EA91ED', '#EA91ED', '#CA5CBE', '#EBF2FD', '#fff9fd', '#db9dc9', '#d793c6', '#b45eab'],
  STYLE_9: ['#5AC0F7', '#43A6EB', '#2F8ED9', '#DEF5FF', '#f7fcff', '#a8dbfe', '#96d5fe', '#42aedf'],
  STYLE_10: [
    '#4892ff',
    '#4892ff',
    '#4892ff',
    '#DEF2FF',
    '#f9fbff',
    '#a0bffd',
    '#93b8fd',
    '#4e8de8',
  ],
  STYLE_11: [
    '#CFCFCF',
    '#CFCFCF',
    '#A4A4A4',
    '#ECF6FC',
    '#fbfbfb',
    '#e2e2e2',
    '#dbdbdb',
    '#afafaf',
  ],
  STYLE_12: [
    '#999999',
    '#999999',
    '#7B7B7B',
    '#E5F2FB',
    '#fbfbfb',
    '#919191',
    '#8b8b8b',
    '#636363',
  ],
}

/** The tick of an open task: its edge, its inner shadow and its shine, each faint. */
const OPEN_TICKS: StyleTable<[edge: string, shadow: string, shine: string]> = {
  STYLE_1: ['246,165,3', '246,168,14', '255,173,0'],
  STYLE_2: ['245,125,16', '246,128,22', '254,133,27'],
  STYLE_3: ['232,76,97', '233,79,98', '243,81,102'],
  STYLE_4: ['242,149,27', '243,152,33', '252,156,29'],
  STYLE_5: ['144,202,95', '145,203,99', '150,210,101'],
  STYLE_6: ['17,202,178', '10,204,180', '19,211,186'],
  STYLE_7: ['153,126,214', '155,127,215', '162,132,224'],
  STYLE_8: ['190,101,179', '192,103,179', '200,106,187'],
  STYLE_9: ['73,182,233', '78,184,235', '79,190,244'],
  STYLE_10: ['86,149,242', '90,150,244', '93,156,254'],
  STYLE_11: ['183,183,183', '185,185,185', '191,191,191'],
  STYLE_12: ['106,106,106', '108,108,108', '113,113,113'],
}

/** The theme that colours the app. */
export const defaultTheme = createColorTheme((style) => {
  const [groupFill, groupDetail] = GROUPS[style]
  const [fill, stroke, tickShadow, coverImageText, ...task] = TASKS[style]
  const [textShadow, percentage, completeText, taskStrikethrough] = task
  const [complete, progress, strikethrough, footer, ...row] = LIST_ROWS[style]
  const [ground, openIcon, shine, badge] = row
  const [openEdge, openShadow, openShine] = OPEN_TICKS[style]
  return {
    group: {
      outerFill: groupFill,
      innerFill: '#fff',
      text: '#8C8C8C',
      uiText: '#fff',
      uiFill: groupFill,
      uiDetail: groupDetail,
    },
    task: {
      textDropShadow: textShadow,
      text: '#fff',
      coverImageText,
      stroke,
      fill,
      uiFill: fill,
      percentageCompleteEmpty: '#ececec',
      percentageCompleteFill: percentage,
      completeTickFill: '#FFFFFF',
      completeTickShadow: tickShadow,
      completeText,
      completeTextStrikethrough: taskStrikethrough,
    },
    pillTask: {
      completeBackground: complete,
      completeBackgroundNotCompleted: ground,
      completeIcon: '#ffffff',
      completeIconShadow: `0px 1px 0px ${toRgb(footer)}, 0 2px 2px ${toRgb(completeText)}`,
      completeIconNotCompleted: openIcon,
      completeShadow: `inset 0 0 0 1px ${strikethrough}, inset 0 1px 4px 0 ${completeText}, 0 -1px 1px 0 ${shine}`,
      completeShadowNotCompleted: `inset 0 0 0 1px rgba(${openEdge},0.09), inset 0 1px 4px 0 rgba(${openShadow},0.59), 0 -1px 1px 0 rgba(${openShine},0.21)`,
      progressBar: progress,
      text: '#5e5e5e',
      textCompleted: 'rgba(94, 94, 94, 0.5)',
      breadcrumb: '#abb0ae',
      tagLabelText: '#757575',
      tagLabelTextStrikethrough: strikethrough,
      tagLabelIcon: '#abb0ae',
      usersBadgeText: badge,
      usersBadgeBackground: '#ffffff',
      actionZoneBackground: badge,
      actionZoneText: '#ffffff',
      footerShadow: footer,
      sortingColumnHeaderFill: ground,
    },
    calendarTask: {
      footerShadow: `inset 0 0 0 1px rgba(255,255,255,0.73), inset 0 -3px 0 0 ${footer}, inset 0 3px 0 0 #FFFFFF`,
    },
  }
})
