/*
 * Draws each entry of svgDrawings with its name below, so a new drawing appears by itself, and
 * then one icon at 240 to show its lines.
 */
import { View } from 'react-native'
import { SvgIcon } from '../../../src/ui/icons/SvgIcon'
import { svgDrawings } from '../../../src/ui/icons/svgDrawings'
import { Text } from '../../../src/ui/widgets/Text'

/**
 * White drawings get a blue ground, as they would hardly show on the pale one. Only the exact text
 * '#fff' counts as white.
 */
export function VectorIcons() {
  return (
    <>
      <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8 }}>
        {Object.entries(svgDrawings).map(([name, { colour }]) => (
          <View key={name} style={{ width: 82, alignItems: 'center', gap: 4 }}>
            <View
              style={{
                padding: 10,
                borderRadius: 12,
                backgroundColor: colour === '#fff' ? '#0990fa' : '#f4f8fd',
              }}
            >
              <SvgIcon name={name} size={28} />
            </View>
            <Text style={{ fontSize: 10, textAlign: 'center' }}>{name}</Text>
          </View>
        ))}
      </View>
      <SvgIcon name="wb-document" size={240} />
    </>
  )
}
