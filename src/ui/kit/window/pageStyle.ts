/** Only browsers have a page around the app. */
export {}
