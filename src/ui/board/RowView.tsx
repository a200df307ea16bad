import Animated from 'react-native-reanimated'

/** A view whose style may have transitions. */
export const RowView = Animated.View
