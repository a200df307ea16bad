import type { Ref } from 'react'
import { Permissions } from '../../entities/Permissions'
import { useTranslation } from '../../i18n/useTranslation'
import type { PaperModel } from '../../models/maps/PaperModel'
import { useEntityManager } from '../base/useEntityManager'
import { useForceRender } from '../base/useForceRender'
import { Picker, type PickerItem, type PickerProps } from './Picker'

interface LinkPaperPickerProps
  extends Omit<PickerProps<string | null>, 'items' | 'placeholder' | 'label'> {
  papers: readonly PaperModel[]
  ref?: Ref<Picker<string | null>>
}

/** Chooses the mind map that something is linked to. Those that the user can't change come last. */
export function LinkPaperPicker({ papers, ...picker }: LinkPaperPickerProps) {
  const { t } = useTranslation()
  const held = useEntityManager().getCollection('PAPER')
  useForceRender(held, 'change:name change:permissions')
  const maps = papers.map((paper): PickerItem<string | null> => {
    const mayEdit = Permissions.hasPermission('paper/paperItem/update', paper.get('permissions'))
    return { value: paper.id, label: paper.get('name'), disabled: !mayEdit }
  })
  const items = [
    { value: null, label: t('None') },
    ...maps.filter(({ disabled }) => !disabled),
    ...maps.filter(({ disabled }) => disabled),
  ]
  // An archived map can't be chosen, but what is linked to it stays so.
  const linked = held.get(picker.selectedValue)?.get('name')
  return (
    <Picker {...picker} label={t('Mind Map')} items={items} placeholder={linked ?? t('Not set')} />
  )
}
