import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useTranslation } from '../../../i18n/useTranslation'
import { WrapperIcon } from '../../../ui/icons/WrapperIcon'
import { useKeyboard } from '../../../ui/kit/window/useKeyboard'
import { TabView } from '../../../ui/pager/TabView'
import { PagerTabs, type PagerTabsHandle } from '../../../ui/sortable/PagerTabs'
import { Tab } from '../../../ui/sortable/Tab'
import { BranchTabContent } from './BranchTabContent'
import { type BranchTabKey, type BranchTabProps, branchTabs } from './branchTabs'

interface BranchDetailsProps extends Omit<BranchTabProps, 'isActive'> {
  /** Whether the user sees them, and not the children beside them. */
  isShown: boolean
  isReadOnly: boolean
  active: BranchTabKey
  onChange: (key: BranchTabKey) => void
}

/** All about a branch but its children, in tabs of their own. */
export function BranchDetails({ isShown, active, onChange, ...props }: BranchDetailsProps) {
  const { t } = useTranslation()
  const { bottom } = useSafeAreaInsets()
  const bar = useRef<PagerTabsHandle>(null)
  const isTyping = useKeyboard().height > 0
  return (
    <View style={styles.page}>
      <TabView
        tabs={branchTabs}
        active={active}
        // The pages around it are swiped.
        isSwipable={false}
        onChange={onChange}
        onScroll={(offset) => bar.current?.onScrollColumns(offset)}
        renderTab={(key) => (
          <BranchTabContent tab={key} isActive={isShown && key === active} {...props} />
        )}
      />
      {/* It keeps the place of its line while it is hidden. */}
      <View style={[{ paddingBottom: bottom }, isTyping && styles.hidden]}>
        <PagerTabs
          ref={bar}
          invert
          bottom
          activeKey={active}
          onPress={({ id }) => onChange(id as BranchTabKey)}
        >
          {branchTabs.map(({ key, icon, title }) => (
            <Tab
              key={key}
              id={key}
              aria-label={t(title)}
              label={<WrapperIcon name={icon} size={24} />}
            />
          ))}
        </PagerTabs>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({ page: { flex: 1 }, hidden: { display: 'none' } })
