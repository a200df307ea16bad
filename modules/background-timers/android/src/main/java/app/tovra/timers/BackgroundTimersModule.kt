package app.tovra.timers

import android.os.Handler
import android.os.Looper
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/**
 * Countdowns that also end while the app is in the background. React Native's own timers wait for
 * the next frame, and a hidden app draws none.
 */
class BackgroundTimersModule : Module() {
  private val countdowns = Handler(Looper.getMainLooper()) { message ->
    sendEvent("end", mapOf("id" to message.what))
    true
  }

  override fun definition() = ModuleDefinition {
    Name("BackgroundTimers")

    Events("end")

    Function("start") { id: Int, delay: Double ->
      countdowns.sendEmptyMessageDelayed(id, delay.toLong())
    }

    Function("stop") { id: Int ->
      countdowns.removeMessages(id)
    }

    OnDestroy {
      countdowns.removeCallbacksAndMessages(null)
    }
  }
}
