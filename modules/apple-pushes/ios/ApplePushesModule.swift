import ExpoModulesCore

/** Hands the pressed pushes to JavaScript. */
public class ApplePushesModule: Module {
  public func definition() -> ModuleDefinition {
    Name("ApplePushes")

    Events("press")

    OnStartObserving {
      DispatchQueue.main.async { [weak self] in
        PressedPushes.listener = { push in self?.sendEvent("press", ["push": push]) }
      }
    }

    AsyncFunction("takeFirst") { () -> String? in
      defer { PressedPushes.first = nil }
      return PressedPushes.first
    }.runOnQueue(.main)
  }
}
