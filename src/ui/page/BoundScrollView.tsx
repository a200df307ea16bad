import { Children, Fragment, isValidElement, type ReactNode, type Ref } from 'react'
import { ScrollView, type ScrollViewProps } from 'react-native'
import { Boundary } from '../base/Boundary'
import { brokenRow } from '../lists/brokenRow'

interface BoundScrollViewProps extends ScrollViewProps {
  ref?: Ref<ScrollView>
  /** The record that it shows. */
  of: unknown
}

/** Each of its children has a boundary of its own, and keeps its key. */
export const BoundScrollView = ({ of, children, ...props }: BoundScrollViewProps) => (
  <ScrollView {...props}>{bind(children, of)}</ScrollView>
)

const bind = (parts: ReactNode, of: unknown): ReactNode =>
  Children.map(parts, (part) =>
    isValidElement<{ children: ReactNode }>(part) && part.type === Fragment ? (
      bind(part.props.children, of)
    ) : (
      <Boundary place="part of a page" of={of} instead={brokenRow}>
        {part}
      </Boundary>
    ),
  )
