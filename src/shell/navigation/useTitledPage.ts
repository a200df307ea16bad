const ignore = (): void => {}

/** Phones tell by themselves that another screen has come. */
export const useTitledPage = (_screen: unknown): ((title: string) => void) => ignore
