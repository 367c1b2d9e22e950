/*
 * Edits an optional end date for the ban on sale and slaughter. The parent holds the value: null
 * shows a picker with a single choice, a date shows the date field with a warning and a button
 * that sets it back to null.
 */
import { StyleSheet, View } from "react-native";
import { kunQosh, sanaMatn } from "@/domain/core/sana";
import type { SanaKalit } from "@/domain/core/turlar";
import { SanaMaydon } from "@/ui/forms/SanaMaydon";
import { TanlovMaydon } from "@/ui/forms/TanlovMaydon";
import { MatnTugma } from "@/ui/kit/MatnTugma";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq, radius } from "@/ui/theme/tokenlar";

interface Props {
  /** Day of the record. */
  sana: SanaKalit;
  /**
   * Null means that there is no ban, and it also decides which of the two forms is drawn.
   */
  tugashi: SanaKalit | null;
  onChange: (tugashi: SanaKalit | null) => void;
}

/**
 * Only a starting value for the date field, counted from the day of the record: 2026-03-14 gives
 * 2026-03-21, which the user can then change.
 */
const ODATIY_KUN = 7;

/** Until when the birds may be neither sold nor slaughtered, if the vet has said so. */
export function CheklovMaydoni({ sana, tugashi, onChange }: Props) {
  const { r, u } = useTema();
  if (tugashi == null)
    return (
      <TanlovMaydon
        sarlavha="Sotuv cheklovi"
        belgi="calendar.check.accent"
        placeholder="Cheklov yo'q"
        tanlangan={null}
        variantlar={[{ id: "sana", matn: "Mutaxassis belgilagan sanani kiritish" }]}
        onTanla={() => onChange(kunQosh(sana, ODATIY_KUN))}
      />
    );
  // The day of the record is passed as the earliest date, so that the ban doesn't end before the
  // record it belongs to.
  return (
    <View style={uslub.maydon}>
      <SanaMaydon
        sarlavha="Cheklov tugashi (shu kungacha sotilmaydi va so'yilmaydi)"
        qiymat={tugashi}
        engErta={sana}
        onChange={onChange}
      />
      <View style={[uslub.ogoh, { backgroundColor: r.ogohYumshoq }]}>
        <Text style={u.matn}>
          Sotuv va so'yish cheklovi <Text style={u.matnQalin}>{`${sanaMatn(tugashi)} gacha`}</Text>
        </Text>
        <MatnTugma matn="Olib tashlash" yorliq="Cheklovni olib tashlash" onPress={() => onChange(null)} />
      </View>
    </View>
  );
}

const uslub = StyleSheet.create({
  maydon: { gap: oraliq.sm },
  ogoh: { padding: oraliq.md, borderRadius: radius.md },
});
