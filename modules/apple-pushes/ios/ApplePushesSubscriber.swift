import ExpoModulesCore
import UserNotifications

/**
 Hears when the user presses a push. The service sends them to iPhones through Apple alone, and
 Firebase's package passes over all that it hasn't sent itself.
 */
public class ApplePushesSubscriber: ExpoAppDelegateSubscriber, UNUserNotificationCenterDelegate {
  public func application(
    _ application: UIApplication,
    didFinishLaunchingWithOptions launchOptions: [UIApplication.LaunchOptionsKey: Any]? = nil
  ) -> Bool {
    // Both notification packages put themselves in front later, and leave to this one what isn't theirs.
    UNUserNotificationCenter.current().delegate = self
    return true
  }

  public func userNotificationCenter(
    _ center: UNUserNotificationCenter,
    didReceive response: UNNotificationResponse,
    withCompletionHandler completionHandler: @escaping () -> Void
  ) {
    let push = response.notification.request.content.userInfo
    let isOurs = push["aps"] != nil && push["gcm.message_id"] == nil
    if isOurs, response.actionIdentifier == UNNotificationDefaultActionIdentifier {
      PressedPushes.add(push)
    }
    completionHandler()
  }
}
