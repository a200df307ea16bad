import { Analytics } from '../../../entities/Analytics'
import type { EntityManager } from '../../../entities/EntityManager'
import { Tracking } from '../../../entities/Tracking'
import { i18n } from '../../../i18n/i18n'
import { addCentralIdea, endImport } from '../../../layout/centralIdea'
import { AvatarPalettes } from '../../../models/AvatarPalettes'
import { getMakerAttributes } from '../../../models/documents/makerAttributes'
import { markAsPreparing } from '../../../models/documents/preparation'
import { PaperModel } from '../../../models/maps/PaperModel'
import { markAsSeen } from '../../../models/people/markAsSeen'
import type { MemberInvite } from '../../../ui/people/memberInvites'
import { queueInvites } from '../../../ui/people/queueInvites'

/** The getting-started checklist knows task boards only, and counts mind maps as such. */
const SEEN = {
  creation: ['ANDROID_ONBOARDING_CREATE_PAPER', 'GUIDE_STEP_CREATE_TASK_BOARD'],
  invitation: ['ANDROID_ONBOARDING_PAPER_INVITE', 'GUIDE_STEP_TASK_BOARD_INVITE'],
}

/** A map that lays itself out, or one whose branches can be bent. */
export const mapStyles = ['box', 'organic'] as const

export type MapStyle = (typeof mapStyles)[number]

export interface NewPaper {
  name: string
  type: 'NORMAL' | 'TEMPLATE'
  /** Counts where there is no template to take the style from. */
  style: MapStyle
  members: readonly MemberInvite[]
  /** What the map is filled from, which the device may not hold. */
  source?: { id: string; name: string }
}

/**
 * Makes a mind map that can be opened at once. The server adds the members and the content of the
 * template, and takes the messages in the order in which they are sent here.
 */
export function createPaper(given: NewPaper, entityManager: EntityManager): PaperModel {
  const { type, members, source } = given
  const paper = addPaper(given, entityManager)
  markAsSeen(entityManager, SEEN.creation)
  Analytics.trackEvent(type === 'TEMPLATE' ? 'Templates' : 'Paper', 'Create')
  Tracking.track('paper create')
  Tracking.increment('#papers created')
  entityManager.setPaperLoaded(paper, true)
  if (members.length > 0) invite(paper, members, entityManager)
  if (source) importTemplate(paper, source, entityManager)
  else addCentralIdea(paper, entityManager)
  return paper
}

function addPaper(
  { name, type, style, source }: NewPaper,
  entityManager: EntityManager,
): PaperModel {
  const template = entityManager.getCollection('PAPER').get(source?.id)
  return entityManager.addEntity({
    entityType: 'PAPER',
    attributes: {
      name,
      type,
      ...getMakerAttributes(entityManager.user, 'PAPER'),
      thumbnailPalette: AvatarPalettes.getRandomAvatarPaletteId(),
      branchLabelColourMatch: PaperModel.getDefaultBranchLabelColourMatch(entityManager),
      ...(template ? copyStyle(template, entityManager) : getStyle(style, entityManager)),
    },
  })
}

const getStyle = (themeId: MapStyle, entityManager: EntityManager) => ({
  themeId,
  layoutType: PaperModel.getDefaultLayoutType(entityManager, themeId),
  depthSettings: PaperModel.GetDefaultDepthSettings(entityManager),
})

function copyStyle(template: PaperModel, entityManager: EntityManager) {
  const themeId = template.getThemeId()
  const layoutType = template.getLayoutType()
  // Organic branches can always be bent.
  const isStiff = themeId?.startsWith('organic') && layoutType === 'FULL'
  return {
    themeId,
    layoutType: isStiff ? 'PARTIAL' : layoutType,
    depthSettings: template.getDepthSettings(entityManager),
  }
}

function invite(
  paper: PaperModel,
  members: readonly MemberInvite[],
  entityManager: EntityManager,
): void {
  const name = paper.get('name')
  const processedCallback = markAsPreparing(paper, 'membersLoading', () =>
    i18n.t("Finished adding members to '{{name}}'", { name }),
  )
  const invitation = { messageType: 'ADD_PAPER_MEMBERS', members, processedCallback } as const
  queueInvites(paper, invitation, entityManager)
  markAsSeen(entityManager, SEEN.invitation)
  for (const { userId } of members) {
    const kind = userId ? 'Existing' : 'New'
    Analytics.trackEvent('Paper', `Create & Add Member - ${kind} Contact`)
  }
  const count = members.length
  Tracking.track('paper invite members', { count, duringPaperCreation: true })
  Tracking.increment('paper invited members', count)
}

function importTemplate(
  paper: PaperModel,
  { id, name }: NonNullable<NewPaper['source']>,
  entityManager: EntityManager,
): void {
  entityManager.queueCustomMessage({
    messageType: 'IMPORT_TEMPLATE_INTO_PAPER',
    data: { templatePaperId: id, destinationPaperId: paper.id },
    processedCallback: endImport(
      paper,
      markAsPreparing(paper, 'importLoading', () =>
        paper.get('type') === 'TEMPLATE'
          ? i18n.t('Finished creating template from {{projectName}}', { projectName: name })
          : i18n.t('Finished creating Mind Map from {{fromPaperName}}', { fromPaperName: name }),
      ),
      entityManager,
    ),
  })
}
