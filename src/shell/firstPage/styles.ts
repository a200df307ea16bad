import { StyleSheet } from 'react-native'

export const colours = {
  ground: '#f4f5f8',
  card: '#ffffff',
  text: '#1f2433',
  quiet: '#5d6579',
  line: '#d9dde6',
  accent: '#3b5bdb',
  problem: '#b42318',
}

export const shared = StyleSheet.create({
  title: { color: colours.text, fontSize: 28, fontWeight: '700' },
  card: { backgroundColor: colours.card, borderRadius: 12, padding: 16, gap: 8 },
  input: {
    ...{
      borderWidth: 1,
      borderColor: colours.line,
      borderRadius: 8,
      backgroundColor: colours.card,
    },
    ...{ color: colours.text, fontSize: 16, paddingHorizontal: 12, paddingVertical: 10 },
  },
  button: { backgroundColor: colours.accent, borderRadius: 8, padding: 14, alignItems: 'center' },
  buttonText: { color: '#ffffff', fontSize: 16, fontWeight: '600' },
})
