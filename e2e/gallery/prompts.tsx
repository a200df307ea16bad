/*
 * Lists the rating prompt, the dialogs for shared content and the update screen as gallery
 * sections, each marked to stand alone. The dialogs get fixed data and callbacks that do nothing.
 */
import type { ShareItem } from '../../src/platform/incomingShares'
import { ForceUpdateScreen } from '../../src/shell/ForceUpdateScreen'
import { RateBriskoModal } from '../../src/shell/rating/RateBriskoModal'
import { IncomingShareDialog } from '../../src/shell/sharing/IncomingShareDialog'
import { NewTaskFromShareDialog } from '../../src/shell/sharing/NewTaskFromShareDialog'
import type { Section } from './page/Gallery'

const ignore = () => {}
const getNavigation = () => null

const LINK = { content: 'https://tovra.test/woods', size: 0 }
const DRAWING =
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 4 3"><path fill="#8fbf5a" d="M0 3L2 1l2 2z"/></svg>'
/**
 * The picture is an SVG in a data URI, so it can be drawn without a file, although its name and
 * type say PNG. The size is not measured from it.
 */
const PICTURE = {
  uri: `data:image/svg+xml,${encodeURIComponent(DRAWING)}`,
  name: 'Logo.png',
  type: 'image/png',
  size: 1,
}
const PLAN = { uri: 'plan', name: 'Plan of the new shop on Harbour Street.pdf', size: 1 }

/**
 * Returns a component, not an element. Each call below runs once when the module loads, so the
 * component keeps its identity between renders and React doesn't mount the dialog anew.
 */
const show = (shareType: 'TEXT' | 'FILE', mimeType: string, data: ShareItem[]) => () => (
  <IncomingShareDialog
    incomingShare={{ shareType, mimeType, data }}
    isVisible
    onClose={ignore}
    getNavigation={getNavigation}
  />
)

export const sections: Section[] = [
  {
    title: 'Rating',
    isAlone: true,
    Example: () => <RateBriskoModal isVisible onCloseModal={ignore} />,
  },
  { title: 'Shared link', isAlone: true, Example: show('TEXT', 'text/plain', [LINK]) },
  { title: 'Shared picture', isAlone: true, Example: show('FILE', 'image/png', [PICTURE]) },
  { title: 'Shared files', isAlone: true, Example: show('FILE', '*/*', [PLAN, PICTURE]) },
  {
    title: 'New task',
    isAlone: true,
    // This dialog takes the shared items directly, without the share type and MIME type that
    // `show` passes on.
    Example: () => (
      <NewTaskFromShareDialog shareData={[LINK]} onClose={ignore} getNavigation={getNavigation} />
    ),
  },
  { title: 'Update', isAlone: true, Example: ForceUpdateScreen },
]
