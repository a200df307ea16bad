/** Only in browsers can parts of a text be copied. */
export {}
