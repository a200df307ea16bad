import type { CSSProperties } from 'react'
import type { ImageProps } from 'react-native'

/**
 * The toolkit's image measures itself and is drawn three times, which costs a list more than the rest
 * of its rows.
 */
export const AppPicture = ({ source, style }: Pick<ImageProps, 'source' | 'style'>) => (
  <img
    alt=""
    draggable={false}
    src={(source as { uri: string }).uri}
    style={style as CSSProperties}
  />
)
