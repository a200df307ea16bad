import type { ReactElement, ReactNode, Ref } from 'react'
import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native'
import { type Translation, withTranslation } from '../../i18n/useTranslation'
import type { ProjectModel } from '../../models/boards/ProjectModel'
import { compose } from '../base/compose'
import {
  BasePicker,
  type BasePickerProps,
  type BasePickerState,
  closedPicker,
  type PickerHandle,
} from './BasePicker'
import { type BoardKind, listBoards } from './listBoards'
import { PickerLabel } from './PickerLabel'
import { PickerRow } from './PickerRow'
import { pickerStyles } from './pickerStyles'

export interface ProjectPickerProps extends BasePickerProps {
  projectType?: BoardKind
  selectedValue?: string | null
  /** Offers an entry for no board. */
  showClearOption?: boolean
  /** The text of that entry, and of the row while nothing is chosen. */
  noValueLabel?: string
  labelStyle?: StyleProp<TextStyle>
  small?: boolean
  /** Offers the user's inbox as "No Task Board". */
  defaultToInbox?: boolean
  inboxProjectId?: string | null
  /** Also offers the boards that belong to another document. */
  includeProjectsWithParentBoard?: boolean
  onChange?: (projectId: string | null) => void
  ref?: Ref<PickerHandle>
}

interface BoardEntry {
  id: string | null
  label: string
}

interface State extends BasePickerState {
  projects: readonly ProjectModel[]
}

const describe = (boards: readonly ProjectModel[]): string =>
  JSON.stringify(boards.map((board) => [board.id, board.get('name')]))

class BoardPicker extends BasePicker<BoardEntry, ProjectPickerProps & Translation, State> {
  static override readonly defaultProps = {
    ...BasePicker.defaultProps,
    projectType: 'NORMAL',
    selectedValue: null,
    showClearOption: false,
    labelStyle: null,
    small: false,
    defaultToInbox: false,
    inboxProjectId: null,
    includeProjectsWithParentBoard: false,
  }

  override state: State = { ...closedPicker, projects: this.findProjects() }

  override flatListProps = { keyExtractor: ({ id }: BoardEntry) => String(id) }

  override componentDidMount(): void {
    super.componentDidMount()
    const boards = this.entityManager?.getCollection('PROJECT')
    let shown = describe(this.state.projects)
    // A board changes along with each of its tasks.
    this.listenToSafe(boards, 'add remove change', () => {
      const projects = this.findProjects()
      if (describe(projects) === shown) return
      shown = describe(projects)
      this.setState({ projects })
    })
  }

  private findProjects(): readonly ProjectModel[] {
    const { projectType = 'NORMAL', includeProjectsWithParentBoard = false } = this.props
    return listBoards(projectType, includeProjectsWithParentBoard, this.entityManager)
  }

  private get noValueLabel(): string {
    return this.props.noValueLabel ?? this.props.t('No Task Board')
  }

  override getPickerListItems(): BoardEntry[] {
    const { t, showClearOption, defaultToInbox, inboxProjectId } = this.props
    const entries = this.state.projects.map((board) => ({ id: board.id, label: board.get('name') }))
    return [
      ...(showClearOption ? [{ id: null, label: this.noValueLabel }] : []),
      ...(defaultToInbox && inboxProjectId
        ? [{ id: inboxProjectId, label: t('No Task Board') }]
        : []),
      ...entries,
    ]
  }

  override onChange(id: string | null): void {
    this.onClosePicker()
    this.props.onChange?.(id)
  }

  override renderSelectedOption(): ReactNode {
    const { selectedValue = null, small, labelStyle } = this.props
    const chosen = this.getPickerListItems().find(({ id }) => id === selectedValue)
    return (
      <PickerLabel
        text={chosen?.label ?? this.noValueLabel}
        small={small}
        isPlaceholder={!chosen}
        style={labelStyle}
      />
    )
  }

  override renderPickerListItem({ item }: { item: BoardEntry }): ReactElement {
    const { selectedValue = null, small, labelStyle } = this.props
    const label = small ? pickerStyles.smallItemLabel : pickerStyles.itemLabel
    return (
      <PickerRow isActive={item.id === selectedValue} onPress={() => this.onChange(item.id)}>
        <Text numberOfLines={1} style={[label, styles.name, labelStyle]}>
          {item.label}
        </Text>
      </PickerRow>
    )
  }
}

const styles = StyleSheet.create({ name: { flexShrink: 1 } })

/** Chooses a task board. */
export const ProjectPicker = compose<ProjectPickerProps>(withTranslation)(BoardPicker)
