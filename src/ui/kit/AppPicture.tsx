import { Image, type ImageProps } from 'react-native'

type AppPictureProps = Pick<ImageProps, 'source' | 'style' | 'resizeMode' | 'tintColor'>

/** A picture that the code imports or the device holds. It says nothing to screen readers. */
export const AppPicture = (props: AppPictureProps) => <Image {...props} />
