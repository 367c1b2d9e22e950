package uz.vexora.nusxa

import android.content.ClipData
import android.content.ClipboardManager
import android.content.Context
import android.os.PersistableBundle
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** Copies a text. The system shows what was copied, and keyboards remember it, unless it is marked as secret. */
class NusxaModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("VexoraNusxa")

    AsyncFunction("nusxala") { matn: String, maxfiy: Boolean ->
      val kontekst = appContext.reactContext ?: throw Exceptions.ReactContextLost()
      val nusxa = ClipData.newPlainText("", matn)
      if (maxfiy) {
        nusxa.description.extras = PersistableBundle().apply {
          // ClipDescription.EXTRA_IS_SENSITIVE, by its value: older systems lack the name
          putBoolean("android.content.extra.IS_SENSITIVE", true)
        }
      }
      (kontekst.getSystemService(Context.CLIPBOARD_SERVICE) as ClipboardManager).setPrimaryClip(nusxa)
    }.runOnQueue(Queues.MAIN)
  }
}
