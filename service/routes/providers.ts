import {
  createAccessToken,
  identities,
  type Provider,
  providerNames,
  providers,
} from '../auth/identities'
import { signInWithProvider, signUpWithProvider } from '../auth/providerSignIn'
import { notFound } from '../http/answers'
import { type Handler, route } from '../http/router'
import { html, page } from '../pages/page'

/** Hands the choice to the app on this machine that has opened the window. */
const ANSWER = `
  const { provider } = document.querySelector('main [data-provider]').dataset
  const app = document.referrer && new URL(document.referrer)
  const isLocal = app && ['localhost', '127.0.0.1'].includes(app.hostname)
  for (const button of document.querySelectorAll('button')) {
    button.onclick = () => {
      const accessToken = button.value || null
      if (opener && isLocal) opener.postMessage({ type: 'tovra:provider', provider, accessToken }, app.origin)
      close()
    }
  }`

/** Stands in for the sign-in page of another service. */
const showStandIn: Handler = (call, context) => {
  const provider = providers.find((each) => each === call.parameters.provider)
  if (!provider) throw notFound()
  const choices = identities.map(
    (identity) => html`<button value="${createAccessToken(context, provider, identity)}">
      ${identity.fullname}<small>${identity.note}</small></button>`,
  )
  return page({
    title: `Sign in with ${providerNames[provider]}`,
    content: html`<p data-provider="${provider}">
      This page of the local service stands in for ${providerNames[provider]}. Who are you?</p>
      ${choices}<button class="quiet">Cancel</button>`,
    script: ANSWER,
  })
}

const routesOf = (provider: Provider) => [
  route('POST', `/auth/native-${provider}login`, (call, context) =>
    signInWithProvider(call, context, provider),
  ),
  route('POST', `/auth/native-${provider}signup`, (call, context) =>
    signUpWithProvider(call, context, provider),
  ),
]

export const providerRoutes = [
  route('GET', '/auth/stand-in/:provider', showStandIn),
  ...providers.flatMap(routesOf),
]
