/*
 * Shows the whole icon set as a labelled grid, and icons set within a sentence. The grid takes its
 * names from the icon table itself, so an added icon turns up without a change here.
 */
import { StyleSheet, Text, View } from 'react-native'
import { BKIcons, type IconName } from '../../../src/ui/icons/BKIcons'
import { WrapperIcon } from '../../../src/ui/icons/WrapperIcon'
import { Colors } from '../../../src/ui/theme/Colors'

/**
 * Object.keys is typed as plain strings, hence the cast. The list is read once, when the module
 * loads.
 */
const names = Object.keys(BKIcons) as IconName[]

/** Every icon in the sizes that screens use most. */
export function Icons() {
  // One row of a cell takes 40 + 24 + 14 for the icons plus two gaps of 6, so 90 of the 116
  // available.
  return (
    <View style={styles.grid}>
      {names.map((name) => (
        <View key={name} style={styles.cell}>
          <View style={styles.icons}>
            <WrapperIcon name={name} size={40} color={Colors.toolbarIcons} />
            <WrapperIcon name={name} size={24} color={Colors.toolbar} />
            <WrapperIcon name={name} size={14} color={Colors.darkProgressIcons} />
          </View>
          <Text style={styles.name}>{name}</Text>
        </View>
      ))}
    </View>
  )
}

/** Icons stand in the line of a text at the height of its letters. */
export function IconsInText() {
  // The icons are nested in the Text, so they wrap with the words. Their size of 16 equals the
  // font size and stays within the line height of 24.
  return (
    <Text style={styles.text}>
      Press <WrapperIcon name="checkbox_ticked" size={16} color={Colors.toolbar} /> to choose
      several branches, then <WrapperIcon name="visual_view" size={16} color={Colors.toolbar} /> to
      group them.
    </Text>
  )
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 12 },
  cell: { width: 116, alignItems: 'center', gap: 4 },
  icons: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  name: { fontSize: 9, color: Colors.text, textAlign: 'center' },
  text: { fontSize: 16, lineHeight: 24, color: Colors.text },
})
