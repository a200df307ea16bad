import type { ComponentType } from 'react'

/** Gives the platform the component that fills its screen. */
export type RegisterRoot = (name: string, Root: ComponentType) => void

/** Keeps texts at their designed size, whatever font size the system is set to. */
export type FixFontSizes = () => void

/**
 * The browser gets to know a style when something is first drawn with it. That takes time, and a start
 * loads many more styles than it draws.
 */
export type PostponeStyles = () => void
