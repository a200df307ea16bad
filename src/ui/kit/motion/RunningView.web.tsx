import { View, type ViewProps } from 'react-native'

/** The page's styles have the movement, which goes on while the app is busy. */
const mark = { dataSet: { running: '' } }

export const RunningView = ({ style }: Pick<ViewProps, 'style'>) => (
  <View {...mark} style={[style, { left: '30%' }]} />
)
