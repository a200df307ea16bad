import type { ImageSourcePropType } from 'react-native'

/** The strip of the confetti, three frames a sheet. `scripts/drawConfetti.ts` draws it. */
export const confettiSheets: readonly ImageSourcePropType[] = [
  require('../../../assets/confetti/confetti-sprite-63-408x900-00-00.png'),
  require('../../../assets/confetti/confetti-sprite-63-408x900-01-00.png'),
  require('../../../assets/confetti/confetti-sprite-63-408x900-02-00.png'),
  require('../../../assets/confetti/confetti-sprite-63-408x900-03-00.png'),
  require('../../../assets/confetti/confetti-sprite-63-408x900-04-00.png'),
  require('../../../assets/confetti/confetti-sprite-63-408x900-05-00.png'),
  require('../../../assets/confetti/confetti-sprite-63-408x900-06-00.png'),
  require('../../../assets/confetti/confetti-sprite-63-408x900-07-00.png'),
  require('../../../assets/confetti/confetti-sprite-63-408x900-08-00.png'),
  require('../../../assets/confetti/confetti-sprite-63-408x900-09-00.png'),
  require('../../../assets/confetti/confetti-sprite-63-408x900-10-00.png'),
  require('../../../assets/confetti/confetti-sprite-63-408x900-11-00.png'),
  require('../../../assets/confetti/confetti-sprite-63-408x900-12-00.png'),
  require('../../../assets/confetti/confetti-sprite-63-408x900-13-00.png'),
  require('../../../assets/confetti/confetti-sprite-63-408x900-14-00.png'),
  require('../../../assets/confetti/confetti-sprite-63-408x900-15-00.png'),
  require('../../../assets/confetti/confetti-sprite-63-408x900-16-00.png'),
  require('../../../assets/confetti/confetti-sprite-63-408x900-17-00.png'),
  require('../../../assets/confetti/confetti-sprite-63-408x900-18-00.png'),
  require('../../../assets/confetti/confetti-sprite-63-408x900-19-00.png'),
  require('../../../assets/confetti/confetti-sprite-63-408x900-20-00.png'),
]
