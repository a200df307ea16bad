import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { TextKey } from '../../../i18n/tables'
import { useTranslation } from '../../../i18n/useTranslation'
import { BoardColours, type BoardStyle } from '../../../models/whiteboards/boardColours'
import type { ProjectBoardItemModel } from '../../../models/whiteboards/ProjectBoardItemModel'
import type { ProjectBoardItemAttributes } from '../../../models/whiteboards/whiteboardItemAttributes'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useForceRender } from '../../../ui/base/useForceRender'
import { mayEditItem } from '../../../ui/base/whiteboardRights'
import { CircleButton } from '../../../ui/buttons/CircleButton'
import { WrapperIcon } from '../../../ui/icons/WrapperIcon'
import { scale } from '../../../ui/kit/scale'
import { skipDoublePress } from '../../../ui/kit/skipDoublePress'
import { space } from '../../../ui/kit/tokens'
import { noteShapes, sectionShapes } from '../items/BoardItemShapes'
import { ColorList } from './ColorList'
import { NothingToEdit } from './NothingToEdit'
import { ShapeList } from './ShapeList'

type BoxShape = ProjectBoardItemAttributes['boxShape']

interface Choices {
  colourLabel: TextKey
  colours: readonly BoardStyle[]
  shapeLabel?: TextKey
  shapes?: readonly BoxShape[]
}

function getChoices(item: ProjectBoardItemModel): Choices | null {
  const { noteColours, listColours, sectionColours } = BoardColours
  switch (item.getType()) {
    case 'note':
      return {
        ...{ shapeLabel: 'Note shape', shapes: noteShapes },
        ...{ colourLabel: 'Note colour', colours: noteColours },
      }
    case 'section':
      return {
        ...{ shapeLabel: 'Section shape', shapes: sectionShapes },
        ...{ colourLabel: 'Section color', colours: sectionColours },
      }
    case 'list':
      return { colourLabel: 'List colour', colours: listColours }
    case 'image':
    case 'attachment':
    case 'link':
      return item.isGroup() ? { colourLabel: 'Collection color', colours: sectionColours } : null
    default:
      return null
  }
}

interface StyleEditorProps {
  item: ProjectBoardItemModel
  /** Called once the choice is stored. */
  onClose: () => void
}

/** Colours and outlines for an item. Nothing changes before they are saved. */
export function StyleEditor({ item, onClose }: StyleEditorProps) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  useForceRender(item, 'change:fill change:stroke change:boxShape')
  // What isn't chosen here stays as others have it by then.
  const [newStyle, setStyle] = useState<BoardStyle>()
  const [newShape, setShape] = useState<BoxShape>()
  const style = newStyle ?? item.getBackgroundStyle()
  const shape = newShape ?? item.getBoxShape()
  const choices = getChoices(item)
  if (!choices) return <NothingToEdit />
  const { colourLabel, colours, shapeLabel, shapes } = choices
  const save = () => {
    // The whiteboard comes back to its place.
    skipDoublePress()
    // The right may have gone meanwhile.
    if (mayEditItem(item, 'edit', { entityManager, t })) {
      item.setBackgroundStyle(entityManager, style)
      if (shapes) item.updateProperty(entityManager, 'boxShape', shape)
    }
    onClose()
  }
  return (
    <View style={styles.content}>
      {shapes && shapeLabel && (
        <ShapeList label={t(shapeLabel)} data={shapes} shape={shape} onSelect={setShape} />
      )}
      <ColorList
        label={t(colourLabel)}
        data={colours}
        backgroundStyle={style}
        onSelect={setStyle}
      />
      <View style={styles.actions}>
        <CircleButton label={t('Save')} onPress={save} style={styles.save}>
          <WrapperIcon name="task_status_completed" size={32} color="#fff" />
        </CircleButton>
      </View>
    </View>
  )
}

const SAVE = scale(64)

const styles = StyleSheet.create({
  content: { flex: 1, justifyContent: 'space-evenly', paddingVertical: space.part },
  actions: { alignItems: 'flex-end', paddingHorizontal: space.edge },
  save: {
    width: SAVE,
    height: SAVE,
    borderRadius: SAVE / 2,
    backgroundColor: BoardColours.blueSelectionColor,
  },
})
