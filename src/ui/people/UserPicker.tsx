/** What can be chosen instead of a person. */
export const specialSelectors = {
  ASSIGNED_ANYBODY: 'ASSIGNED_ANYBODY',
  ASSIGNED_NOBODY: 'ASSIGNED_NOBODY',
} as const
