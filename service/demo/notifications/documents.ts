import { entityXml } from '../../../src/i18n/entityXml'
import { nameComment } from '../../notifications/branchNews'
import { branchId } from '../createMap'
import { itemId } from '../createWhiteboard'
import { type Demo, demoId } from '../Demo'
import { documentId } from '../documents'
import { type NotificationRow, nameBranch, nameDocument, nameOf } from './names'

/** News of task boards, mind maps and whiteboards, and of what people said there. */
export function getDocumentNews(demo: Demo): NotificationRow[] {
  const shop = nameDocument(demo, 'PROJECT', 'shop')
  const opening = nameDocument(demo, 'PAPER', 'opening')
  const window = nameDocument(demo, 'PROJECT_BOARD', 'window')
  const catalogue = nameDocument(demo, 'PROJECT_BOARD', 'catalogue')
  const buns = nameBranch('opening', 'Cinnamon buns')
  const story = itemId('catalogue', 'story')
  return [
    {
      type: 'PAPER_ITEM_MENTION',
      hours: 18,
      data: {
        paperItemId: branchId('opening', 'Cinnamon buns'),
        paperItemEntityXml: buns,
        paperEntityXml: opening,
        commentId: demoId('comment opening Cinnamon buns 0'),
        addedByUserXml: nameOf('grace'),
      },
    },
    {
      hours: 21,
      ...nameComment(nameOf('priya'), {
        paperItemId: branchId('opening', 'The sawmill'),
        paperItemEntityXml: nameBranch('opening', 'The sawmill'),
      }),
    },
    {
      type: 'PROJECT_BOARD_ITEM_MENTION',
      hours: 27.5,
      data: {
        projectBoardItemId: story,
        projectBoardItemEntityXml: entityXml({
          text: 'Two pages on how an ash becomes a chair',
          type: 'PROJECT_BOARD_ITEM',
          id: story,
        }),
        projectBoardEntityXml: catalogue,
        commentId: demoId(`comment ${story} 0`),
        addedByUserXml: nameOf('tomas'),
      },
    },
    {
      type: 'PROJECT_BOARD',
      hours: 288,
      data: {
        type: 'MEMBER_ADDED',
        projectBoardId: documentId('catalogue'),
        projectBoardEntityXml: catalogue,
        addedByUserEntityXml: nameOf('aiko'),
      },
    },
    {
      type: 'PAPER',
      hours: 384,
      data: {
        type: 'MEMBER_ADDED',
        paperId: documentId('opening'),
        paperEntityXml: opening,
        addedByUserEntityXml: nameOf('priya'),
      },
    },
    {
      type: 'PAPER',
      hours: 26,
      data: {
        type: 'INVITE_TO_PRESENTATION',
        paperId: documentId('opening'),
        paperEntityXml: opening,
        presenterUserEntityXml: nameOf('priya'),
      },
    },
    {
      type: 'PROJECT',
      hours: 500,
      data: {
        type: 'MEMBER_PERMISSION_GROUP_UPDATED',
        permissionGroup: 'ADMIN',
        projectId: documentId('shop'),
        projectEntityXml: shop,
        sourceUserEntityXml: nameOf('priya'),
      },
    },
    {
      type: 'PROJECT',
      hours: 1080,
      data: {
        type: 'MEMBER_ADDED',
        projectId: documentId('shop'),
        projectEntityXml: shop,
        addedByUserEntityXml: nameOf('priya'),
      },
      dismissed: true,
    },
    {
      type: 'PROJECT_BOARD',
      hours: 420,
      data: {
        type: 'NAME_UPDATED',
        projectBoardId: documentId('window'),
        projectBoardEntityXml: window,
        oldProjectBoardEntityXml: entityXml({
          text: 'Window',
          type: 'PROJECT_BOARD',
          id: documentId('window'),
          dynamicContent: false,
        }),
        sourceUserEntityXml: nameOf('grace'),
      },
      dismissed: true,
    },
  ]
}
