import { demoLogin, secondLogin } from '../../service/demoLogin'
import { add, expectEverywhere, rename, type Scenarios, signIn, startTeam } from './team'

export const signOut: Scenarios = {
  'who signs out with unsent changes decides about them': async (world) => {
    const { ellen } = await startTeam(world)
    ellen.setNetwork(false)
    rename(ellen, 'Oak', 'Smoked oak')
    ellen.controller?.logout()
    ellen.press('Cancel')
    ellen.setNetwork(true)
    await expectEverywhere(world, ['Smoked oak', 'Ash', 'Elm'])

    ellen.setNetwork(false)
    rename(ellen, 'Ash', 'Smoked ash')
    ellen.controller?.logout()
    ellen.press('Discard Changes')
    await world.time.runUntil(() => ellen.isSignedOut)
    ellen.setNetwork(true)
    await signIn(world, ellen, demoLogin)
    await expectEverywhere(world, ['Smoked oak', 'Ash', 'Elm'])
  },

  'unsent changes outlive a forced sign-out and wait for their user alone': async (world) => {
    const { ellen } = await startTeam(world)
    ellen.setNetwork(false)
    rename(ellen, 'Oak', 'Smoked oak')
    add(ellen, 'Beech')
    await ellen.revokeSignIn()
    ellen.setNetwork(true)
    await world.time.runUntil(() => ellen.isSignedOut)

    // Priya borrows the device.
    await signIn(world, ellen, secondLogin)
    await expectEverywhere(world, ['Oak', 'Ash', 'Elm'])
    rename(ellen, 'Elm', 'Old elm')
    await expectEverywhere(world, ['Oak', 'Ash', 'Old elm'])
    ellen.controller?.logout()
    await world.time.runUntil(() => ellen.isSignedOut)

    await signIn(world, ellen, demoLogin)
    await expectEverywhere(world, ['Smoked oak', 'Ash', 'Old elm', 'Beech'])
  },
}
