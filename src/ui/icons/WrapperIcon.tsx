import { FontIcon, type FontIconProps } from './FontIcon'

/** An icon of the app's font in a designed size, on a line as high as itself. */
export function WrapperIcon({ size, style, ...rest }: FontIconProps) {
  const scaledSize = size ? size : undefined
  return <FontIcon {...rest} size={scaledSize} style={[style, { lineHeight: scaledSize }]} />
}
