import { warn } from '../../app/log'

type SignOut = () => unknown

const signOuts = new Set<SignOut>()

/** Each sign-in service says how to leave it when it is set up. */
export function registerSocialSignOut(signOut: SignOut): void {
  signOuts.add(signOut)
}

/** So that the next user can choose another account there. Nobody waits for it. */
export function signOutOfSocialAccounts(): void {
  for (const signOut of signOuts) {
    Promise.resolve()
      .then(signOut)
      .catch((error) => warn('Sign-out: a social account could not be left', error))
  }
}
