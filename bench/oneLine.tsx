import { Text } from 'react-native'
import { registerRoot } from '../src/platform/rootView'

/** The least that the toolkit can show: what the app's own start is measured against. */
registerRoot('tovra', () => <Text>One line of text</Text>)
