/*
 * Draws two figures side by side: the feed in stock with how long it lasts, and the number of
 * products below zero. While `begona` is set, both figures turn into an ellipsis, and the note and
 * alarm colour go with them, so that another store's numbers aren't read as this one's.
 */
import { StyleSheet } from "react-native";
import type { OmborJamisi } from "@/data/warehouse/javoblar";
import { mingdanBirdanMiqdor } from "@/domain/core/miqdor";
import { sonMatn } from "@/domain/core/son";
import { yemKgMatn } from "@/domain/core/yemZaxira";
import { JamiUstun } from "@/ui/kit/JamiUstun";
import { Karta } from "@/ui/kit/Karta";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { omborKunSatri } from "./korinish";

/** The feed in stock, and how many products stand below zero. */
export function OmborJamiKartasi({ jami, begona }: { jami: OmborJamisi; begona: boolean }) {
  const { r } = useTema();
  const { yemZaxiraMing, manfiySoni } = jami;
  // Red and the request for a count appear together from one product on; a 0 is printed plainly.
  const manfiy = !begona && manfiySoni > 0;
  // Catches null and undefined, not 0: an empty stock is a known amount and is printed as a
  // number.
  const yemNomalum = yemZaxiraMing == null;
  return (
    <Karta style={uslub.qator}>
      <JamiUstun
        tepa="Yem zaxirasi"
        olcham={20}
        son={begona ? "…" : yemNomalum ? "— noma'lum" : yemKgMatn(mingdanBirdanMiqdor(yemZaxiraMing))}
        rang={begona || yemNomalum ? r.matn3 : undefined}
        izoh={(!begona && omborKunSatri(jami)) || undefined}
      />
      <JamiUstun
        chiziq
        tepa="Manfiy qoldiq"
        olcham={20}
        son={begona ? "…" : sonMatn(manfiySoni)}
        birlik="mahsulot"
        rang={manfiy ? r.yomon : undefined}
        izoh={manfiy ? "sanash kerak" : undefined}
        izohRang={r.yomon}
      />
    </Karta>
  );
}

const uslub = StyleSheet.create({ qator: { flexDirection: "row", gap: oraliq.md } });
