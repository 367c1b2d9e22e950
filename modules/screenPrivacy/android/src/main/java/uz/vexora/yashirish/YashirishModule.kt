package uz.vexora.yashirish

import android.app.Activity
import android.os.Build
import android.view.WindowManager.LayoutParams.FLAG_SECURE
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/**
 * Keeps the app's last picture out of the system's list of recent apps, and off the screen while the app comes back.
 * React can't do that: it draws nothing more once the app is paused.
 */
class YashirishModule : Module() {
  private var yashirin = false

  override fun definition() = ModuleDefinition {
    Name("VexoraYashirish")

    AsyncFunction("yashir") { yoqilsin: Boolean ->
      yashirin = yoqilsin
      qolla(orqada = false)
    }.runOnQueue(Queues.MAIN)

    OnActivityEntersForeground { qolla(orqada = false) }

    OnActivityEntersBackground { qolla(orqada = true) }
  }

  /** Older systems hide only secure windows; those refuse screenshots, so the window is one only while out of sight. */
  private fun qolla(orqada: Boolean) {
    val oyna: Activity = appContext.currentActivity ?: return
    if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.TIRAMISU) {
      oyna.setRecentsScreenshotEnabled(!yashirin)
    } else if (yashirin && orqada) {
      oyna.window.addFlags(FLAG_SECURE)
    } else {
      oyna.window.clearFlags(FLAG_SECURE)
    }
  }
}
