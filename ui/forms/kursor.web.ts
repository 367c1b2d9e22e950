import type { TextInputChangeEvent } from "react-native";
import type { Kiritish } from "@/ui/theme/TextInput";

// The toolkit's events and inputs are the browser's own here.

export function kursorOl(hodisa: TextInputChangeEvent): number {
  const maydon = hodisa.target as unknown as HTMLInputElement;
  return maydon.selectionEnd ?? maydon.value.length;
}

export function kursorQoy(kiritish: Kiritish, joy: number): void {
  const maydon = kiritish as unknown as HTMLInputElement;
  // When an edit changes nothing but blanks, React puts the old text back only after the event.
  queueMicrotask(() => {
    // Setting a selection would bring the focus back to a field that has just lost it.
    if (maydon === document.activeElement) maydon.setSelectionRange(joy, joy);
  });
}
