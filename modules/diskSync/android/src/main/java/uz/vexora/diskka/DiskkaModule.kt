package uz.vexora.diskka

import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import java.io.File
import java.io.FileInputStream

/**
 * Has the system write a file of the documents folder out at once. By itself it keeps what was written in memory for
 * some seconds, and a power cut in that time leaves the file empty.
 */
class DiskkaModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("VexoraDiskka")

    Function("kutib") { nom: String -> diskka(nom) }

    AsyncFunction("fonda") { nom: String -> diskka(nom) }
  }

  private fun diskka(nom: String) {
    FileInputStream(File(appContext.persistentFilesDirectory, nom)).use { it.fd.sync() }
  }
}
