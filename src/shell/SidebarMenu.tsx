import { ComingScreen } from './ComingScreen'
import type { SharedScreenProps } from './navigation/screenProps'

export interface SidebarMenuProps {
  navigation: { closeDrawer(): void; navigate(to: { routeName: string; key?: string }): void }
  screenProps: SharedScreenProps
}

export function SidebarMenu(_: SidebarMenuProps) {
  return <ComingScreen />
}
