import type { ComponentType, PropsWithChildren } from 'react'
import { Defs } from 'react-native-svg'

/** What a drawing refers to. Its types for the browser don't know of its children. */
export const Definitions = Defs as ComponentType<PropsWithChildren>
