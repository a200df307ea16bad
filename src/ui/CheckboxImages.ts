import { Image, type ImageSourcePropType } from 'react-native'
import blueComplete from '../../assets/checkboxes/blue-complete.png'
import blueIncomplete from '../../assets/checkboxes/blue-incomplete.png'
import darkgreyComplete from '../../assets/checkboxes/darkgrey-complete.png'
import darkgreyIncomplete from '../../assets/checkboxes/darkgrey-incomplete.png'
import goldComplete from '../../assets/checkboxes/gold-complete.png'
import goldIncomplete from '../../assets/checkboxes/gold-incomplete.png'
import greenComplete from '../../assets/checkboxes/green-complete.png'
import greenIncomplete from '../../assets/checkboxes/green-incomplete.png'
import lightblueComplete from '../../assets/checkboxes/lightblue-complete.png'
import lightblueIncomplete from '../../assets/checkboxes/lightblue-incomplete.png'
import lightgreyComplete from '../../assets/checkboxes/lightgrey-complete.png'
import lightgreyIncomplete from '../../assets/checkboxes/lightgrey-incomplete.png'
import orangeComplete from '../../assets/checkboxes/orange-complete.png'
import orangeIncomplete from '../../assets/checkboxes/orange-incomplete.png'
import pinkComplete from '../../assets/checkboxes/pink-complete.png'
import pinkIncomplete from '../../assets/checkboxes/pink-incomplete.png'
import purpleComplete from '../../assets/checkboxes/purple-complete.png'
import purpleIncomplete from '../../assets/checkboxes/purple-incomplete.png'
import redComplete from '../../assets/checkboxes/red-complete.png'
import redIncomplete from '../../assets/checkboxes/red-incomplete.png'
import tealComplete from '../../assets/checkboxes/teal-complete.png'
import tealIncomplete from '../../assets/checkboxes/teal-incomplete.png'
import yellowComplete from '../../assets/checkboxes/yellow-complete.png'
import yellowIncomplete from '../../assets/checkboxes/yellow-incomplete.png'
import type { StyleTable } from './theme/colorTheme'

/** The tick boxes of tasks, in the colour of their category. */
export const CheckboxImages = {
  checkboxComplete: {
    STYLE_1: yellowComplete,
    STYLE_2: orangeComplete,
    STYLE_3: redComplete,
    STYLE_4: goldComplete,
    STYLE_5: greenComplete,
    STYLE_6: tealComplete,
    STYLE_7: purpleComplete,
    STYLE_8: pinkComplete,
    STYLE_9: lightblueComplete,
    STYLE_10: blueComplete,
    STYLE_11: lightgreyComplete,
    STYLE_12: darkgreyComplete,
  },
  checkboxIncomplete: {
    STYLE_1: yellowIncomplete,
    STYLE_2: orangeIncomplete,
    STYLE_3: redIncomplete,
    STYLE_4: goldIncomplete,
    STYLE_5: greenIncomplete,
    STYLE_6: tealIncomplete,
    STYLE_7: purpleIncomplete,
    STYLE_8: pinkIncomplete,
    STYLE_9: lightblueIncomplete,
    STYLE_10: blueIncomplete,
    STYLE_11: lightgreyIncomplete,
    STYLE_12: darkgreyIncomplete,
  },
} as const satisfies Record<string, StyleTable<ImageSourcePropType>>

/** A browser would fetch each when it is first shown, perhaps without a network. */
export async function fetchCheckboxImages(): Promise<void> {
  const images: ImageSourcePropType[] = Object.values(CheckboxImages).flatMap(Object.values)
  await Promise.all(images.map((image) => Image.prefetch((image as { uri: string }).uri)))
}
