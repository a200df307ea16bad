import type { ComponentType } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import type { EntityManager } from '../../../src/entities/EntityManager'
import { Divider } from '../../../src/ui/kit/Divider'
import { KitProvider } from '../../../src/ui/kit/KitProvider'
import { theme } from '../../../src/ui/kit/theme'
import { typography } from '../../../src/ui/kit/typography'
import { signIn } from './createStore'

export interface Section {
  title: string
  Example: ComponentType
  /** Covers the page (an open dialog, a whole screen), so it is only drawn on a page of its own. */
  isAlone?: boolean
  /** What its views find as the store of the running app. */
  store?: EntityManager
}

/** Every area has its own, and they stand on one page. */
export const withStore = (store: EntityManager, sections: readonly Section[]): Section[] =>
  sections.map((section) => ({ ...section, store }))

export type Areas = Record<string, readonly Section[]>

/** `/` shows all areas, `/kit` one area and `/kit/Buttons` one section. */
export function Gallery({ areas, path }: { areas: Areas; path: string }) {
  const [area, title] = path.split('/').filter(Boolean).map(decodeURIComponent)
  const shown = Object.entries(areas)
    .filter(([name]) => !area || name === area)
    .flatMap(([name, sections]) => sections.map((section) => ({ name, ...section })))
    .filter((section) => !title || section.title === title)
  return (
    <KitProvider>
      <ScrollView testID="gallery" style={styles.page} keyboardShouldPersistTaps="handled">
        {shown.map((section) => (
          <SectionView
            key={`${section.name}/${section.title}`}
            section={section}
            isAlone={title !== undefined}
          />
        ))}
      </ScrollView>
    </KitProvider>
  )
}

function SectionView({
  section,
  isAlone,
}: {
  section: Section & { name: string }
  isAlone: boolean
}) {
  const { name, title, Example, store } = section
  if (store) signIn(store)
  if (isAlone) return <Example />
  return (
    <View role="region" aria-label={title} style={styles.section}>
      <Text style={[typography.subtitle2, styles.title]}>{title}</Text>
      {section.isAlone ? (
        <Text role="link" {...{ href: `/${name}/${encodeURIComponent(title)}` }}>
          Open alone: {title}
        </Text>
      ) : (
        <Example />
      )}
      <Divider />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: theme.colors.background },
  section: { padding: 16, gap: 16 },
  title: { color: theme.colors.quiet },
})
