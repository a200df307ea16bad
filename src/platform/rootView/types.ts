import type { ComponentType } from 'react'

/** Gives the platform the component that fills its screen. */
export type RegisterRoot = (name: string, Root: ComponentType) => void

/** Keeps texts at their designed size, whatever font size the system is set to. */
export type FixFontSizes = () => void

/**
 * Makes a style known to the browser when something is first drawn with it. That costs, and most styles
 * of what is loaded at the start aren't drawn then.
 */
export type PostponeStyles = () => void
