import type { ImageSourcePropType } from 'react-native'

export const partyPopper: ImageSourcePropType = require('../../../assets/emojis/tada.png')

/** The strip of the confetti over the button, five frames a sheet. `scripts/drawConfetti.ts` draws it. */
export const burstSheets: readonly ImageSourcePropType[] = [
  require('../../../assets/confetti/btn-confetti-0-0.png'),
  require('../../../assets/confetti/btn-confetti-0-1.png'),
  require('../../../assets/confetti/btn-confetti-0-2.png'),
  require('../../../assets/confetti/btn-confetti-0-3.png'),
  require('../../../assets/confetti/btn-confetti-0-4.png'),
]
