import Foundation

/** The pushes that the user has pressed, as JSON. Only the main thread comes here. */
enum PressedPushes {
  static var listener: ((String) -> Void)?
  /// The push that started the app, from before there was a listener.
  static var first: String?

  static func add(_ push: [AnyHashable: Any]) {
    guard JSONSerialization.isValidJSONObject(push),
      let json = try? JSONSerialization.data(withJSONObject: push) else {
      return
    }
    let text = String(decoding: json, as: UTF8.self)
    if let listener {
      listener(text)
    } else {
      first = text
    }
  }
}
