/*
 * Draws the pictures of CheckboxImages, a row for each state and an image for each style, so new
 * entries appear by themselves.
 */
import { Image, View } from 'react-native'
import { CheckboxImages } from '../../../src/ui/CheckboxImages'

export function Checkboxes() {
  return Object.entries(CheckboxImages).map(([state, pictures]) => (
    <View key={state} style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8 }}>
      {Object.entries(pictures).map(([style, picture]) => (
        <Image key={style} source={picture} style={{ width: 28, height: 28 }} />
      ))}
    </View>
  ))
}
