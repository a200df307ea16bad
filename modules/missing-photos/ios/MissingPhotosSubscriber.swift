import ExpoModulesCore
import Foundation

/**
 The photo picker, `react-native-image-crop-picker`, can't get a photo that lies only in iCloud while there
 is no network. Of several chosen ones, the first that it can't store makes it stop with a lock in its hands,
 and the next one waits for that lock on the main thread: the app hangs for good. Here such a photo counts as
 stored, without a path.
 */
public class MissingPhotosSubscriber: ExpoAppDelegateSubscriber {
  private typealias Store = @convention(c) (AnyObject, Selector, NSData?) -> NSString?
  private typealias StoreOrSkip = @convention(block) (AnyObject, NSData?) -> NSString

  public func application(
    _ application: UIApplication,
    didFinishLaunchingWithOptions launchOptions: [UIApplication.LaunchOptionsKey: Any]? = nil
  ) -> Bool {
    let name = NSSelectorFromString("persistFile:")
    if let picker: AnyClass = NSClassFromString("ImageCropPicker"),
      let method = class_getInstanceMethod(picker, name) {
      let store = unsafeBitCast(method_getImplementation(method), to: Store.self)
      let storeOrSkip: StoreOrSkip = { picker, data in store(picker, name, data) ?? "" }
      let block = unsafeBitCast(storeOrSkip, to: AnyObject.self)
      method_setImplementation(method, imp_implementationWithBlock(block))
    }
    return true
  }
}
