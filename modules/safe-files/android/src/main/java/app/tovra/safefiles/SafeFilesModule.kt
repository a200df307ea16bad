package app.tovra.safefiles

import android.net.Uri
import android.system.Os
import androidx.core.net.toFile
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import java.io.RandomAccessFile

/** Puts a file in the place of another one, so that a loss of power leaves one of them whole. */
class SafeFilesModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("SafeFiles")

    AsyncFunction("replace") { file: Uri, replaced: Uri ->
      // Else the new name may reach the disk before the text does.
      RandomAccessFile(file.toFile(), "rw").use { it.fd.sync() }
      Os.rename(file.toFile().path, replaced.toFile().path)
    }
  }
}
