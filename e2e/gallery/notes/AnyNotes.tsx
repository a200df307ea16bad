/*
 * Runs the HTML editor and a plain text field on one string of state. Both write through `setHtml`
 * and get the result back as their value, so a save in the editor appears as markup in the field,
 * and markup typed there goes to the editor.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { TextField } from '../../../src/ui/kit/TextField'
import { HtmlEditor } from '../../../src/ui/notes/HtmlEditor'

/** Shows and edits whatever stands in the field below. */
export function AnyNotes() {
  const [html, setHtml] = useState('')
  return (
    <View style={styles.page}>
      <HtmlEditor
        html={html}
        placeholder="Add notes here"
        disabled={false}
        userIdEditing={null}
        getImageUploadParams={() => ({ authToken: '', entityType: 'TASK', entityId: 'task' })}
        imageUploadURL="http://localhost:4400/pictures"
        onSave={setHtml}
      />
      <TextField kind="outlined" label="HTML" value={html} onChangeText={setHtml} multiline />
    </View>
  )
}

const styles = StyleSheet.create({ page: { height: 700, gap: 16, padding: 16 } })
