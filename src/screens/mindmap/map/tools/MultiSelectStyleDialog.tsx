import { type ReactNode, useState } from 'react'
import { useTranslation } from '../../../../i18n/useTranslation'
import type { PaperItemType } from '../../../../models/maps/branchAttributes'
import type { PaperModel } from '../../../../models/maps/PaperModel'
import { Dialog } from '../../../../ui/kit/Dialog'
import { DialogActions } from '../../../../ui/kit/DialogActions'
import { DialogContent } from '../../../../ui/kit/DialogContent'
import { Divider } from '../../../../ui/kit/Divider'
import { ExpandingItem } from '../../../../ui/kit/ExpandingItem'
import { PaperItemBoxStylePicker, PaperItemConnectorStylePicker } from '../../styles/ColourPickers'
import { PaperItemConnectorPicker } from '../../styles/PaperItemConnectorPicker'
import { PaperItemShapePicker } from '../../styles/PaperItemShapePicker'
import { PaperItemStickerPicker } from '../../styles/PaperItemStickerPicker'
import { PaperItemHeightPicker } from '../../styles/SizePickers'
import type { BatchStyles } from './batchStyles'

interface MultiSelectStyleDialogProps {
  paper: PaperModel
  isVisible: boolean
  /** Of the selected items. */
  selectedTypes: readonly PaperItemType[]
  /** Without styles the user has changed their mind. */
  onClose: (styles?: BatchStyles) => void
}

/** Chooses a look for several branches. What isn't touched stays as each of them has it. */
export function MultiSelectStyleDialog({
  isVisible,
  onClose,
  ...selection
}: MultiSelectStyleDialogProps) {
  const { t } = useTranslation()
  return (
    <Dialog isVisible={isVisible} onClose={() => onClose()} title={t('Styles')}>
      <Form onClose={onClose} {...selection} />
    </Dialog>
  )
}

/** Each opening begins anew. */
function Form({ paper, selectedTypes, onClose }: Omit<MultiSelectStyleDialogProps, 'isVisible'>) {
  const { t } = useTranslation()
  const [chosen, setChosen] = useState<BatchStyles>({})
  const choose = (styles: BatchStyles) => setChosen((before) => ({ ...before, ...styles }))
  const hasIdea = selectedTypes.includes('mainidea')
  return (
    <>
      <Divider />
      <DialogContent isPadded={false}>
        {hasIdea && selectedTypes.every((type) => type === 'mainidea') && (
          <Row title={t('Sticker')}>
            <PaperItemStickerPicker
              paperItemSticker={chosen.sticker ?? null}
              onChangeSticker={(sticker) => choose({ sticker })}
            />
          </Row>
        )}
        <Row title={t('Shape')}>
          <PaperItemShapePicker
            multi
            allowNone={paper.isOrganicTheme() && !hasIdea}
            paperItemShape={chosen.boxShape}
            onChangeShape={(boxShape) => choose({ boxShape })}
          />
        </Row>
        <Row title={t('Color')}>
          <PaperItemBoxStylePicker
            paperItemFillStart={chosen.fillStartColour}
            paperItemFillEnd={chosen.fillEndColour}
            paperItemStroke={chosen.strokeColour}
            onChangeBoxStyles={({ start, end, text, stroke }) =>
              choose({
                fillStartColour: start,
                fillEndColour: end,
                textColour: text,
                strokeColour: stroke,
              })
            }
          />
        </Row>
        {!hasIdea && (
          <>
            <Row title={t('Connector')}>
              <PaperItemConnectorPicker
                paperItemArrowStartStyle={chosen.arrowStartStyle}
                paperItemArrowEndStyle={chosen.arrowEndStyle}
                paperItemEdgeShape={chosen.edgeShape}
                paperItemEdgeStyle={chosen.edgeStyle}
                onChangeConnector={({ start, middle, end, shape }) =>
                  choose({
                    arrowStartStyle: start,
                    edgeStyle: middle,
                    arrowEndStyle: end,
                    edgeShape: shape,
                  })
                }
              />
            </Row>
            <Row title={t('Connector Color')}>
              <PaperItemConnectorStylePicker
                paperItemEdgeStart={chosen.edgeStartColour}
                paperItemEdgeEnd={chosen.edgeEndColour}
                onChangeConnectorStyles={({ start, end }) =>
                  choose({ edgeStartColour: start, edgeEndColour: end })
                }
              />
            </Row>
          </>
        )}
        <ExpandingItem title={t('Size')}>
          <PaperItemHeightPicker
            paperItemNodeHeight={chosen.nodeHeight}
            onChangeHeight={(nodeHeight) => choose({ nodeHeight })}
          />
        </ExpandingItem>
      </DialogContent>
      <DialogActions
        hasDivider
        actions={[
          { id: 'cancel', label: t('CANCEL'), align: 'left', onPress: () => onClose() },
          { id: 'save', label: t('Save changes'), onPress: () => onClose(chosen) },
        ]}
      />
    </>
  )
}

const Row = ({ title, children }: { title: string; children: ReactNode }) => (
  <>
    <ExpandingItem title={title}>{children}</ExpandingItem>
    <Divider />
  </>
)
