/** On phones nobody can type before a field has the focus. */
export const keepTyped = (): void => {}

export const forgetTyped = (): void => {}

export const writeTyped = (): void => {}
