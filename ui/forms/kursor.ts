import type { TextInputChangeEvent } from "react-native";
import type { Kiritish } from "@/ui/theme/TextInput";

/** Where the caret stood after an edit. The platform tells it, though its types don't say so. */
export function kursorOl({ nativeEvent }: TextInputChangeEvent): number {
  const { text, selection } = nativeEvent as typeof nativeEvent & { selection?: { end: number } };
  return selection?.end ?? text.length;
}

export function kursorQoy(maydon: Kiritish, joy: number): void {
  maydon.setSelection(joy, joy);
}
