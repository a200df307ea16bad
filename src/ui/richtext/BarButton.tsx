import type { IconName } from '../icons/BKIcons'
import { WrapperIcon } from '../icons/WrapperIcon'
import { IconButton, type IconButtonProps } from '../kit/IconButton'

const COLOUR = '#3c3f43'

/** A round button of the bar above the keyboard. */
export const BarButton = (props: IconButtonProps) => <IconButton color={COLOUR} {...props} />

/** A `BarButton` with an icon of the app's font. */
export function BarIconButton({
  name,
  ...rest
}: Omit<IconButtonProps, 'icon'> & { name: IconName }) {
  return <BarButton {...rest} icon={<WrapperIcon name={name} size={24} color={COLOUR} />} />
}
