// Phones have no keys to press things with.
export {}
