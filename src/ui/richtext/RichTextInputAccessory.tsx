import { useEffect, useState } from 'react'
import type { Events } from '../../basics/events'
import { InputAccessory } from '../widgets/InputAccessory'
import { AlignmentBar } from './AlignmentBar'
import { ColourBar } from './ColourBar'
import { toggleStyle } from './changeStyles'
import { FontPickerDialog } from './FontPickerDialog'
import { isFontSize } from './fontSizes'
import type { CursorChange } from './RichTextEditor'
import { StyleBar } from './StyleBar'

export type TextAlignment = 'left' | 'center' | 'right'

interface RichTextInputAccessoryProps {
  /** Of the editor, which the input shares. */
  eventEmitter: Events
  /** The `inputAccessoryViewID` of the input. */
  nativeID: string
  /** Of what has no size of its own. */
  usualFontSize?: number
  showTextAlignmentControl?: boolean
  richTextAlignment?: TextAlignment
  onChangeTextAlignment?: (alignment: TextAlignment) => void
}

/** The bar above the keyboard that shows and sets the styles at the cursor. */
export function RichTextInputAccessory({
  eventEmitter,
  nativeID,
  usualFontSize = 18,
  showTextAlignmentControl = false,
  richTextAlignment,
  onChangeTextAlignment,
}: RichTextInputAccessoryProps) {
  const stylesAtCursor = useStylesAtCursor(eventEmitter)
  const [openBar, setOpenBar] = useState<'colours' | 'alignment' | null>(null)
  const [isChoosingSize, setChoosingSize] = useState(false)
  const size = stylesAtCursor.findLast(isFontSize) ?? `fontsize-${usualFontSize}`

  const toggle = (name: string) =>
    eventEmitter.trigger('change:styles', toggleStyle(stylesAtCursor, name))
  const closeBar = () => setOpenBar(null)

  return (
    <>
      <InputAccessory nativeID={nativeID}>
        {openBar === 'colours' && (
          <ColourBar stylesAtCursor={stylesAtCursor} onToggle={toggle} onClose={closeBar} />
        )}
        {openBar === 'alignment' && (
          <AlignmentBar
            alignment={richTextAlignment}
            onChange={onChangeTextAlignment}
            onClose={closeBar}
          />
        )}
        {openBar === null && (
          <StyleBar
            stylesAtCursor={stylesAtCursor}
            fontSize={size}
            onToggle={toggle}
            onOpenSizes={() => setChoosingSize(true)}
            onOpenColours={() => setOpenBar('colours')}
            onOpenAlignment={showTextAlignmentControl ? () => setOpenBar('alignment') : undefined}
          />
        )}
      </InputAccessory>
      {/* Beside the bar, which goes when the dialog takes the focus of the input. */}
      <FontPickerDialog
        key={`${isChoosingSize}`}
        fontSize={size}
        isVisible={isChoosingSize}
        onClose={() => setChoosingSize(false)}
        onSave={(name) => {
          toggle(name)
          setChoosingSize(false)
        }}
      />
    </>
  )
}

function useStylesAtCursor(emitter: Events): readonly string[] {
  const [styles, setStyles] = useState<readonly string[]>([])
  useEffect(() => {
    const follow = ({ stylesAtCursor }: CursorChange) => setStyles(stylesAtCursor)
    emitter.on('change:selection', follow)
    return () => {
      emitter.off('change:selection', follow)
    }
  }, [emitter])
  return styles
}
