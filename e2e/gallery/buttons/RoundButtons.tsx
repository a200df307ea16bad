/*
 * Shows round buttons in their colours and sizes, and floating ones in the corners of a low box.
 * The round ones share one counter, whose number is drawn beside them, so a test can see whether a
 * press arrived.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { CircleButton } from '../../../src/ui/buttons/CircleButton'
import { CircleIconButton } from '../../../src/ui/buttons/CircleIconButton'
import { FloatingActionButton } from '../../../src/ui/buttons/FloatingActionButton'
import { SvgIcon } from '../../../src/ui/icons/SvgIcon'
import { Text } from '../../../src/ui/widgets/Text'

export function RoundButtons() {
  const [presses, setPresses] = useState(0)
  // Counts up from the latest value, so that presses in quick succession all count. Attach gets
  // this handler too, but is disabled, so pressing it should leave the number as it is.
  const press = () => setPresses((count) => count + 1)
  const save = { width: 40, height: 40 }
  return (
    <View style={{ flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' }}>
      <CircleIconButton label="Add" onPress={press} />
      <CircleIconButton label="Remove" iconName="close" iconColor="#dddddd" onPress={press} />
      <CircleIconButton label="Attach" iconName="attachments" disabled onPress={press} />
      <CircleIconButton label="Send" iconName="ok" iconColor="#66bcff" onPress={press} />
      <CircleIconButton
        label="Save"
        iconName="task_status_completed"
        iconSize={32}
        iconColor="white"
        backgroundColor="#0990FA"
        style={save}
        onPress={press}
      />
      <CircleButton label="Like" onPress={press}>
        <SvgIcon name="wb-like" />
      </CircleButton>
      <Text>{presses} presses</Text>
    </View>
  )
}

/**
 * Only looks matter here, so presses do nothing. Edit passes null as its color, which is not the
 * same as Add leaving the color out.
 */
export function FloatingButtons() {
  const press = () => {}
  return (
    <View style={{ height: 120, backgroundColor: '#f8fafb' }}>
      <FloatingActionButton label="Add" icon="wb-plus" bottom={30} right={30} onPress={press} />
      <FloatingActionButton
        label="Filter"
        icon="filter"
        color="#22be51"
        bottom={30}
        left={30}
        onPress={press}
      />
      <FloatingActionButton
        label="Edit"
        icon="misc-edit"
        bottom={30}
        left={130}
        color={null}
        onPress={press}
      />
    </View>
  )
}
