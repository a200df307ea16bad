/** The web app's pages that the app shows too. */
const PAGES = ['branches', 'chat', 'mindmaps', 'paper', 'projects', 'tasks', 'whiteboards']

/** What makes the phones open links to the web app in this one. Its host has to name the app. */
function webLinks(host) {
  if (!host) return { android: {}, ios: {} }
  const data = PAGES.map((page) => ({ scheme: 'https', host, pathPrefix: `/${page}/` }))
  const filter = { action: 'VIEW', autoVerify: true, data, category: ['BROWSABLE', 'DEFAULT'] }
  return {
    android: { intentFilters: [filter] },
    ios: { associatedDomains: [`applinks:${host}`] },
  }
}

module.exports = { webLinks }
