import { Switch, type SwitchProps } from '../../kit/Switch'
import { DetailsRow } from './DetailsRow'
import { DetailsSection, type DetailsSectionProps } from './DetailsSection'

/** Something that is on or off. */
export const SwitchRow = (props: SwitchProps) => (
  <DetailsRow label={props.label}>
    <Switch {...props} />
  </DetailsRow>
)

type SwitchSectionProps = Omit<DetailsSectionProps, 'children'> & SwitchProps

/** A `SwitchRow` as a section of its own. */
export const SwitchSection = ({ icon, kitIcon, iconSize, ...row }: SwitchSectionProps) => (
  <DetailsSection icon={icon} kitIcon={kitIcon} iconSize={iconSize}>
    <SwitchRow {...row} />
  </DetailsSection>
)
