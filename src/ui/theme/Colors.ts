import { ThemeRegistry } from './ThemeRegistry'

const BLUE = '#0d84f6'

/** Fixed colours that a few places rely on. All others come from `kit/theme`. */
export const Colors = {
  background: '#F8FAFB',
  text: '#5e5e5e',
  toolbar: BLUE,
  toolbarText: '#fff',
  toolbarIcons: '#063D71',
  toolbarNavIcon: 'rgba(0,0,0,0.54)',
  statusBar: BLUE,
  button: '#7ab3ff',
  darkBackground: BLUE,
  mediumBackground: `${BLUE}aa`,
  lightBackground: `${BLUE}66`,
  darkBorder: '#999',
  lightBorder: '#ccc',
  darkProgressIcons: '#757575',
  lightProgressIcons: '#fff',
  actionBackground: '#019cff',
  lightActionBackground: '#fff',
  themes: ThemeRegistry,
} as const
