import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { TextKey } from '../../../i18n/tables'
import { useTranslation } from '../../../i18n/useTranslation'
import { BoardColours, type BoardStyle } from '../../../models/whiteboards/boardColours'
import type { ProjectBoardItemModel } from '../../../models/whiteboards/ProjectBoardItemModel'
import type { ProjectBoardItemAttributes } from '../../../models/whiteboards/whiteboardItemAttributes'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useForceRender } from '../../../ui/base/useForceRender'
import { CircleButton } from '../../../ui/buttons/CircleButton'
import { WrapperIcon } from '../../../ui/icons/WrapperIcon'
import { skipDoublePress } from '../../../ui/kit/press/skipDoublePress'
import { space } from '../../../ui/kit/tokens'
import { mayEditItem } from '../../../ui/rights/whiteboardRights'
import { noteShapes, sectionShapes } from '../items/BoardItemShapes'

import { NothingToEdit } from './NothingToEdit'
import { ColorList, ShapeList } from './StyleLists'

type BoxShape = ProjectBoardItemAttributes['boxShape']

interface Choice<Value> {
  label: TextKey
  data: readonly Value[]
}

interface Choices {
  shapes?: Choice<BoxShape>
  colours: Choice<BoardStyle>
}

function getChoices(item: ProjectBoardItemModel): Choices | null {
  const { noteColours, listColours, sectionColours } = BoardColours
  switch (item.getType()) {
    case 'note':
      return {
        shapes: { label: 'Note shape', data: noteShapes },
        colours: { label: 'Note colour', data: noteColours },
      }
    case 'section':
      return {
        shapes: { label: 'Section shape', data: sectionShapes },
        colours: { label: 'Section color', data: sectionColours },
      }
    case 'list':
      return { colours: { label: 'List colour', data: listColours } }
    case 'image':
    case 'attachment':
    case 'link':
      return item.isGroup()
        ? { colours: { label: 'Collection color', data: sectionColours } }
        : null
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
  const { shapes, colours } = choices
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
      {shapes && (
        <ShapeList label={t(shapes.label)} data={shapes.data} shape={shape} onSelect={setShape} />
      )}
      <ColorList
        label={t(colours.label)}
        data={colours.data}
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

const SAVE = 64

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
