import { StyleSheet, Text } from 'react-native'
import { named, Trans } from '../../../i18n/Trans'
import { useTranslation } from '../../../i18n/useTranslation'
import type { PaperItemModel } from '../../../models/maps/PaperItemModel'
import { useEntityValue } from '../../../ui/base/useEntityValue'
import { EmptyState } from '../../../ui/kit/EmptyState'
import { partHeading } from '../../../ui/kit/heading'
import { typography } from '../../../ui/kit/typography'

interface NoChildrenProps {
  item: PaperItemModel
  mayCreate: boolean
}

/** In the place of the children that an item doesn't have yet. */
export function NoChildren({ item, mayCreate }: NoChildrenProps) {
  const { t } = useTranslation()
  const name = useEntityValue(item, 'change:text', () => item.getText().trim())
  return (
    <EmptyState
      drawing="mindMaps"
      text={
        <>
          <Text {...partHeading} style={typography.subtitle1}>
            {t('Add a branch')}
          </Text>
          {mayCreate && '\n'}
          {mayCreate && <Hint name={name} />}
        </>
      }
    />
  )
}

const Hint = ({ name }: { name: string }) => (
  <Text>
    {name ? (
      <Trans>
        {'Tap '}
        <Text style={styles.strong}>+</Text>
        {' to add a branch to '}
        {''}
        <Text style={styles.strong}>{named({ name })}</Text>, or swipe left to edit details.
      </Trans>
    ) : (
      <Trans>
        {'Tap '}
        <Text style={styles.strong}>+</Text> to add a branch to this branch, or swipe left to edit
        details.
      </Trans>
    )}
  </Text>
)

const styles = StyleSheet.create({ strong: { fontWeight: 'bold' } })
