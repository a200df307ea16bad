// The last writes of a client may end after the last test, when Jest has taken back what a test put in
// place of the log. By then they have nothing to tell.
afterAll(() => {
  Object.defineProperty(console, 'log', { get: () => () => {}, set() {} })
})
