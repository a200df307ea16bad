// npm run bench: one line a measure, its name and a ratio.
export {}
