/*
 * Shows a text input that offers people once a mention is typed. The input reports the typed
 * keyword, `offer` filters the names by it, and `choose` puts the tapped name in the keyword's
 * place. Text, keyword and suggestions are kept here, so the input only displays them.
 */
import { useRef, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { Button } from '../../../src/ui/kit/Button'
import { Touchable } from '../../../src/ui/kit/Touchable'
import { typography } from '../../../src/ui/kit/typography'
import { type MentionsInput, MentionsTextInput } from '../../../src/ui/mentions/MentionsTextInput'

const PEOPLE = ['Ann Smith', 'Anna Kowalska', 'Andrés Maximiliano Fernández de la Vega', 'Bob Lee']

/** A small composer: it finds the people, and puts the chosen name into the text. */
export function CommentField() {
  const input = useRef<MentionsInput<string>>(null)
  const [text, setText] = useState('')
  const [keyword, setKeyword] = useState('')
  const [people, setPeople] = useState<string[]>([])
  const offer = (typed: string) => {
    setKeyword(typed)
    const start = typed.slice(1).toLowerCase()
    setPeople(PEOPLE.filter((name) => name.toLowerCase().startsWith(start)))
  }
  const choose = (name: string) => setText(text.replace(keyword, `@${name} `))
  return (
    <View style={{ gap: 8, paddingTop: 110 }}>
      <MentionsTextInput
        ref={input}
        trigger="@"
        triggerLocation="new-word-only"
        triggerCallback={offer}
        suggestionsData={people}
        keyExtractor={(name) => name}
        suggestionRowHeight={35}
        renderSuggestionsRow={({ item }, stopTracking) => (
          <Touchable
            onPress={() => {
              stopTracking()
              choose(item)
            }}
            style={styles.person}
          >
            <Text numberOfLines={1} style={typography.body2}>
              {item}
            </Text>
          </Touchable>
        )}
        value={text}
        onChangeText={setText}
        textInputMaxHeight={150}
      />
      <View style={{ flexDirection: 'row', gap: 8 }}>
        <Button label="Send" onPress={() => setText('')} />
        <Button
          label="Mention"
          kind="outlined"
          onPress={() => {
            // The space is needed because the trigger counts only at the start of a new word.
            const longer = `${text} @`
            setText(longer)
            // Setting `value` from code does not fire the input's change event, so its handler is
            // called by hand. Waiting for a frame lets React render the longer text first.
            requestAnimationFrame(() => input.current?.onChangeText(longer))
          }}
        />
      </View>
    </View>
  )
}

/**
 * The height must equal `suggestionRowHeight` above.
 */
const styles = StyleSheet.create({
  person: { height: 35, justifyContent: 'center', paddingHorizontal: 12 },
})
