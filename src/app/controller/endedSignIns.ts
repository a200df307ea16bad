import type { Service } from '../../api/Service'
import type { Done, EndedSignIn } from '../../api/types'
import { secureStore } from '../../platform/secureStore'
import { log } from '../log'
import { isUnanswered } from './isUnanswered'

const ENTRY = { service: 'tovra-ended-sign-ins', username: 'BriskoToken' }

const isAnswered = (send: (done: Done) => unknown): Promise<boolean> =>
  new Promise((resolve) => send((response) => resolve(!isUnanswered(response))))

/**
 * Who signs out doesn't wait for the service. What it hasn't been told of yet is kept here, also over
 * a restart, until it answers: a token that somebody may have copied mustn't outlive the sign-out.
 */
export class EndedSignIns {
  private stored: Promise<EndedSignIn[]> | null = null
  private isTelling = false

  constructor(private readonly service: Service) {}

  async add(signIn: EndedSignIn): Promise<void> {
    const others = (await this.read()).filter(({ clientId }) => clientId !== signIn.clientId)
    await this.keep([...others, signIn])
  }

  /** To be called at each contact with the service. What gets no answer waits for the next one. */
  async tellService(): Promise<void> {
    if (this.isTelling) return
    this.isTelling = true
    for (const signIn of await this.read()) {
      if (!(await this.tellOf(signIn))) break
      await this.keep((await this.read()).filter((each) => each !== signIn))
    }
    this.isTelling = false
  }

  private async tellOf(signIn: EndedSignIn): Promise<boolean> {
    const { service } = this
    const isEnded =
      signIn.authToken === null || (await isAnswered((done) => service.auth().logout(signIn, done)))
    return isEnded && isAnswered((done) => service.api().unregister(signIn, done))
  }

  private read(): Promise<EndedSignIn[]> {
    this.stored ??= secureStore
      .getPassword(ENTRY.service)
      .then((entry) => (entry ? (JSON.parse(entry.password) as EndedSignIn[]) : []))
      .catch((error) => {
        log('CTRL: could not read the ended sign-ins', error)
        return []
      })
    return this.stored
  }

  private async keep(signIns: EndedSignIn[]): Promise<void> {
    this.stored = Promise.resolve(signIns)
    const { service, username } = ENTRY
    try {
      if (signIns.length === 0) await secureStore.resetPassword(service)
      else await secureStore.setPassword(service, username, JSON.stringify(signIns))
    } catch (error) {
      log('CTRL: could not store the ended sign-ins', error)
    }
  }
}
