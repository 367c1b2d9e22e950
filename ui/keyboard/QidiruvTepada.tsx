import { type ReactNode, useRef } from "react";
import { View } from "react-native";
import { FokusKonteksti } from "@/ui/theme/TextInput";
import { type fokusdagiMaydon, useFokusTinchigach, useKlaviatura } from "./klaviatura";
import { ekrandaOlcha } from "./olchash";

interface Props {
  /** Scrolls the list to this offset. */
  sur: (y: number) => void;
  /** Room kept above the field. */
  tepa: number;
  children: ReactNode;
}

/**
 * The head of a list, with the search field in it. While the user types, the field stands at the list's top: brought
 * into view only, it would leave the room above the keyboard to totals and tabs, and none to what was found.
 */
export function QidiruvTepada({ sur, tepa, children }: Props) {
  const boshi = useRef<View>(null);
  // The keyboard may come for a field of a sheet, too
  const qidiruv = useRef<ReturnType<typeof fokusdagiMaydon>>(null);
  // Browsers name the focused field only after they have told of its focus
  const yangi = useRef(false);
  const kotar = useFokusTinchigach((maydon, klaviaturaTepa) => {
    if (yangi.current) qidiruv.current = maydon;
    yangi.current = false;
    if (klaviaturaTepa == null || maydon !== qidiruv.current) return;
    // Both at once: the list may still be scrolling
    let boshiTepa = 0;
    ekrandaOlcha(boshi.current, (joyi) => {
      boshiTepa = joyi;
    });
    ekrandaOlcha(maydon, (maydonTepa) => sur(Math.max(0, maydonTepa - boshiTepa - tepa)));
  }, useKlaviatura());
  return (
    <FokusKonteksti
      value={() => {
        yangi.current = true;
        kotar();
      }}
    >
      <View ref={boshi}>{children}</View>
    </FokusKonteksti>
  );
}
