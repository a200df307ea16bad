export type SetOrientation = () => void
