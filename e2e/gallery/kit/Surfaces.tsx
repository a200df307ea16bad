/*
 * Shows the text styles of the kit, a raised card and a row of elevations. Both lists label
 * themselves with the style name or level in use.
 */
import { Text, View } from 'react-native'
import { type ElevationLevel, elevation } from '../../../src/ui/kit/motion/elevation'
import { RaisedCard } from '../../../src/ui/kit/RaisedCard'
import { type TypographyName, typography } from '../../../src/ui/kit/typography'
import { useTheme } from '../../../src/ui/kit/useTheme'

export function Typography() {
  const { colors } = useTheme()
  // `Object.keys` is typed as plain strings, hence the cast. A style added to `typography` appears
  // here by itself. The colour comes last in the array, so it wins over one in the style.
  return Object.keys(typography).map((name) => (
    <Text key={name} style={[typography[name as TypographyName], { color: colors.onSurface }]}>
      {name}: Plan the autumn fair
    </Text>
  ))
}

/**
 * The type admits only levels that `elevation` accepts.
 */
const LEVELS: ElevationLevel[] = [1, 2, 4, 10, 20, 24]

export function Surfaces() {
  return (
    <View style={{ gap: 24 }}>
      <RaisedCard>
        <Text style={typography.subtitle1}>A card</Text>
        <Text style={typography.body2}>It holds things that belong together.</Text>
      </RaisedCard>
      <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 24 }}>
        {LEVELS.map((level) => (
          <View
            key={level}
            style={[{ padding: 16, borderRadius: 8, backgroundColor: '#ffffff' }, elevation(level)]}
          >
            <Text>{level}</Text>
          </View>
        ))}
      </View>
    </View>
  )
}
