import ExpoModulesCore
import Foundation

/** Puts a file in the place of another one, so that a loss of power leaves one of them whole. */
public class SafeFilesModule: Module {
  public func definition() -> ModuleDefinition {
    Name("SafeFiles")

    AsyncFunction("replace") { (file: URL, replaced: URL) in
      // Else the new name may reach the disk before the text does. Only the order counts, which costs far less
      // than to wait for the disk.
      let handle = try FileHandle(forUpdating: file)
      defer { try? handle.close() }
      if fcntl(handle.fileDescriptor, F_BARRIERFSYNC) != 0 {
        try handle.synchronize()
      }
      if rename(file.path, replaced.path) != 0 {
        throw POSIXError(POSIXErrorCode(rawValue: errno) ?? .EIO)
      }
    }
  }
}
