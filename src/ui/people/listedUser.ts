import { specialSelectors } from './userEntries'

const NAMES: Readonly<Record<string, string>> = {
  [specialSelectors.ASSIGNED_ANYBODY]: 'anybody',
  [specialSelectors.ASSIGNED_NOBODY]: 'nobody',
}

/** Whose tasks a choice of the `UserPicker` means, as filters of tasks name them. */
export const getListedUser = (selectedValue: string): string =>
  NAMES[selectedValue] ?? selectedValue
