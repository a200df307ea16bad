import { Image, type ImageProps } from 'react-native'

/** A small picture that the code imports. It says nothing to screen readers. */
export const AppPicture = (props: Pick<ImageProps, 'source' | 'style'>) => <Image {...props} />
