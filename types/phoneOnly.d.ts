/** Takes the place of each package that the code of a type-check run must not reach. */
export {}
