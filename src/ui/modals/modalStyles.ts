import { StyleSheet } from 'react-native'
import { elevation } from '../kit/motion/elevation'

const box = {
  backgroundColor: 'white',
  borderRadius: 2,
  ...elevation(20),
  paddingTop: 16,
  paddingBottom: 0,
  overflow: 'hidden',
  // A phone held sideways and a browser's window can be as wide as a tablet.
  width: '100%',
  maxWidth: 460,
  alignSelf: 'center',
} as const

/** The looks that the contents of dialogs share. */
export const modalStyles = StyleSheet.create({
  modalContent: { ...box, paddingHorizontal: 24 },
  modalContentTablet: { ...box, paddingHorizontal: 16 },
  modalContentNoScroll: { maxHeight: '100%' },
  modalTitle: {
    color: '#1c1c1c',
    fontWeight: 'bold',
    fontSize: 20,
    lineHeight: 28,
    textAlign: 'left',
  },
  textInput: {
    fontSize: 16,
    lineHeight: 20,
    marginTop: 8,
    paddingVertical: 12,
    color: '#3C3F43',
  },
  errorMessage: {
    color: '#d32f2f',
    fontWeight: 'bold',
    fontSize: 12,
    marginHorizontal: 8,
  },
})
