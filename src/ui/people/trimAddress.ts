/** Without the signs that mail programs put around an address. */
export const trimAddress = (text: string): string => text.replace(/^[\s<('"]+|[\s>)'",;]+$/g, '')
