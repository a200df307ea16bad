import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useLiveList } from '../../../ui/base/useLiveList'
import { FullScreenDialog } from '../../../ui/kit/FullScreenDialog'
import { TopBarWrapper } from '../../../ui/kit/TopBarWrapper'
import { space } from '../../../ui/kit/tokens'
import { BKTopBar } from '../../../ui/topbar/BKTopBar'
import { listTemplates } from './listTemplates'
import { NewPaperTemplateDialogListItem } from './NewPaperTemplateDialogListItem'
import { NewPaperTemplateInfoDialog } from './NewPaperTemplateInfoDialog'

interface NewPaperTemplateDialogProps {
  isVisible: boolean
  /** The id of the template that is chosen at first, empty for a blank map. */
  template: string
  /** Gets the id that the user has chosen, or nothing. */
  onClose: (template?: string) => void
}

/** Asks what a new mind map begins with. */
export function NewPaperTemplateDialog({ isVisible, ...rest }: NewPaperTemplateDialogProps) {
  const { t } = useTranslation()
  const [selected, setSelected] = useState<string | null>(null)
  const close = (template?: string) => {
    setSelected(null)
    rest.onClose(template)
  }
  const template = selected ?? rest.template
  return (
    <FullScreenDialog
      isVisible={isVisible}
      onClose={() => close()}
      label={t('Choose a template')}
      toolbar={
        <TopBarWrapper>
          <BKTopBar
            leftIcon="close"
            onPressLeftIcon={() => close()}
            label={t('Choose a template')}
            rightActions={[
              { key: 'done', label: t('Done'), show: 'always', onPress: () => close(template) },
            ]}
          />
        </TopBarWrapper>
      }
    >
      <Templates selected={template} onSelect={setSelected} onChoose={close} />
    </FullScreenDialog>
  )
}

const TYPES = ['PAPER'] as const

interface TemplatesProps {
  selected: string
  onSelect: (template: string) => void
  /** Takes it at once. */
  onChoose: (template: string) => void
}

function Templates({ selected, onSelect, onChoose }: TemplatesProps) {
  const entityManager = useEntityManager()
  const [service, people] = useLiveList(TYPES, listTemplates)
  const [infoId, setInfoId] = useState<string | null>(null)
  const tile = { selected, onPress: onSelect, onPressInfo: setInfoId }
  const ofService = service?.data ?? []
  return (
    <View role="radiogroup" style={styles.grid}>
      <NewPaperTemplateDialogListItem {...tile} />
      {ofService.map((paper) => (
        <NewPaperTemplateDialogListItem key={paper.id} {...tile} paper={paper} />
      ))}
      {/* The templates of people begin a row of their own. */}
      {ofService.length % 2 === 0 && <View style={styles.spacer} />}
      {people?.data.map((paper) => (
        <NewPaperTemplateDialogListItem key={paper.id} {...tile} paper={paper} />
      ))}
      <NewPaperTemplateInfoDialog
        isVisible={infoId !== null}
        paper={entityManager.getCollection('PAPER').get(infoId)}
        onClose={(template) => {
          setInfoId(null)
          if (template) onChoose(template)
        }}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', padding: space.part },
  spacer: { width: '50%' },
})
