export { View as RowView } from 'react-native'
