import * as ImagePicker from "expo-image-picker";
import type { RasmNatijasi, RasmSozlamasi, RasmTanlash } from "./turlar";

const sozlama = (s: RasmSozlamasi): ImagePicker.ImagePickerOptions => ({
  mediaTypes: "images",
  quality: s.sifat,
  base64: true,
  exif: false,
  ...(s.kvadrat && { allowsEditing: true, aspect: [1, 1] }),
});

function natija(r: ImagePicker.ImagePickerResult): RasmNatijasi {
  const rasm = r.assets?.[0];
  if (r.canceled || !rasm) return { tur: "bekor" };
  return { tur: "ok", uri: rasm.uri, base64: rasm.base64 ?? null, mime: rasm.mimeType ?? null };
}

export const rasmTanlash: RasmTanlash = {
  kameraSora: async () => (await ImagePicker.requestCameraPermissionsAsync()).granted,
  galereyaSora: async () => (await ImagePicker.requestMediaLibraryPermissionsAsync()).granted,
  kamera: async (s) => natija(await ImagePicker.launchCameraAsync(sozlama(s))),
  galereya: async (s) => natija(await ImagePicker.launchImageLibraryAsync(sozlama(s))),
};
