import type { Translate } from '../../../i18n/lookup'
import { takeReminder } from '../../../layout/engine/cutBranches'
import type { PaperActions } from '../../../layout/engine/PaperActions'
import { showSnackbar, TOAST_OFFSET } from '../../../ui/kit/messages/snackbar'

/** Two sentences take their time. */
const DURATION = 10_000

/** What somebody has cut is gone for everybody until they paste it. Nothing else would tell them. */
export function tellOfCut(actions: PaperActions, t: Translate): void {
  const engine = actions.getLayoutManager()
  if (!engine || !takeReminder(engine)) return
  const text = t(
    'What you cut here still waits. “Paste”, under “More” of a branch, brings it back.',
  )
  showSnackbar({ text, duration: DURATION, offset: TOAST_OFFSET })
}
