import type { ComponentType } from 'react'

/** Gives the platform the component that fills its screen. */
export type RegisterRoot = (name: string, Root: ComponentType) => void

/** Keeps texts at their designed size, whatever font size the system is set to. */
export type FixFontSizes = () => void
