import { fieldRules } from './page/fields'
import { fingerRules } from './page/fingers'
import { focusRules } from './page/focusRing'
import { contrastRules } from './page/highContrast'
import { lowWindowRules } from './page/lowWindow'
import { motionRules } from './page/motion'
import { paperRules } from './page/paper'

/** What the toolkit leaves open, or browsers do otherwise than the app. Of equal rules, the later one holds. */
const RULES = [
  fieldRules,
  focusRules,
  fingerRules,
  motionRules,
  paperRules,
  lowWindowRules,
  contrastRules,
]

const sheet = document.createElement('style')
sheet.textContent = RULES.join('')
document.head.append(sheet)
