export const warmUp = (): void => {}
