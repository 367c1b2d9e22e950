import { useState } from "react";
import { Pressable, ScrollView, StyleSheet, View } from "react-native";
import type { XarajatKatalogi } from "@/data/expenses/javoblar";
import { type TanlanganToifa, toifaGuruhlari } from "@/domain/trade/toifaTanlovi";
import { ToifaAmallarQatori } from "@/ui/expenses/ToifaAmallarQatori";
import { ToifaDoira } from "@/ui/expenses/ToifaBelgisi";
import { QidiruvMaydon } from "@/ui/forms/QidiruvMaydon";
import { Glif } from "@/ui/kit/Glif";
import { GuruhKarta } from "@/ui/kit/GuruhKarta";
import { Varaq } from "@/ui/kit/Varaq";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";

export const toifaYoli = (t: Pick<TanlanganToifa, "otaNom" | "nom">): string => `${t.otaNom} › ${t.nom}`;

interface PanjaraProps {
  chiplar: readonly TanlanganToifa[];
  tanlangan: string | null;
  onTanla: (toifa: TanlanganToifa) => void;
}

/** The categories in frequent use, three in a row. */
export function KopChipPanjara({ chiplar, tanlangan, onTanla }: PanjaraProps) {
  const { r, u } = useTema();
  return (
    <View style={uslub.panjara}>
      {chiplar.map((t) => {
        const shu = t.id === tanlangan;
        return (
          <Pressable
            key={t.id}
            accessibilityRole="button"
            aria-selected={shu}
            accessibilityLabel={toifaYoli(t)}
            onPress={() => onTanla(t)}
            style={({ pressed }) => [
              uslub.chip,
              {
                borderColor: shu ? r.urgu : r.chiziq,
                backgroundColor: shu ? r.urguYumshoq : r.karta,
              },
              pressed && u.bosilgan,
            ]}
          >
            <ToifaDoira t={t} olcham={30} />
            <Text numberOfLines={2} style={[u.izoh, uslub.chipMatni, { color: r.matn }]}>
              {t.nom}
            </Text>
          </Pressable>
        );
      })}
    </View>
  );
}

interface BarchaProps {
  soni: number;
  /** Only one that no chip shows. */
  tanlangan: TanlanganToifa | null;
  onPress: () => void;
}

export function BarchaToifalarQatori({ soni, tanlangan, onPress }: BarchaProps) {
  const { r, u } = useTema();
  const yol = tanlangan && toifaYoli(tanlangan);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={yol ? `Toifa: ${yol}. Barcha toifalar` : `Barcha toifalar, ${soni} ta`}
      onPress={onPress}
      style={({ pressed }) => [
        uslub.barcha,
        { borderColor: yol ? r.urgu : r.chiziq, backgroundColor: yol ? r.urguYumshoq : r.karta },
        pressed && u.bosilgan,
      ]}
    >
      {tanlangan ? (
        <ToifaDoira t={tanlangan} olcham={28} />
      ) : (
        <Glif nom="view-grid-outline" olcham={22} rang={r.urgu} />
      )}
      <Text numberOfLines={2} style={[u.matnQalin, uslub.toliq]}>
        {yol ?? "Barcha toifalar"}
      </Text>
      <Text style={u.izoh}>{soni}</Text>
      <Glif nom="chevron-right" olcham={22} rang={r.matn2} />
    </Pressable>
  );
}

interface VaraqProps {
  korinadi: boolean;
  katalog: XarajatKatalogi;
  tanlangan: string | null;
  onTanla: (toifa: TanlanganToifa) => void;
  onYop: () => void;
  yangi: (() => void) | null;
  sozlash: (() => void) | null;
}

/** All categories under their groups, with a search. */
export function BarchaToifalarVaraq({ korinadi, katalog, tanlangan, onTanla, onYop, ...v }: VaraqProps) {
  const { r, u } = useTema();
  const [qidiruv, setQidiruv] = useState("");
  const bilan = (ish: () => void) => () => {
    setQidiruv("");
    ish();
  };
  const guruhlar = toifaGuruhlari(katalog, qidiruv);
  return (
    <Varaq katta korinadi={korinadi} sarlavha="Barcha toifalar" fon={r.sahifa} onYop={bilan(onYop)}>
      <View style={uslub.varaq}>
        <QidiruvMaydon qiymat={qidiruv} onChange={setQidiruv} placeholder="Toifa qidirish" />
        <ScrollView
          keyboardShouldPersistTaps="handled"
          style={uslub.royxat}
          contentContainerStyle={{ gap: oraliq.md }}
        >
          {guruhlar.length === 0 && (
            <Text style={[u.matn, uslub.bosh]}>
              {qidiruv.trim() ? "Topilmadi — qidiruvni o‘zgartiring" : "Ro'yxat bo'sh"}
            </Text>
          )}
          {guruhlar.map(({ ota, quyi }) => (
            <GuruhKarta key={ota.id} sarlavha={ota.nom}>
              {quyi.map((t, i) => (
                <Pressable
                  key={t.id}
                  accessibilityRole="button"
                  aria-selected={t.id === tanlangan}
                  accessibilityLabel={toifaYoli(t)}
                  onPress={bilan(() => onTanla(t))}
                  style={({ pressed }) => [
                    uslub.qator,
                    i > 0 && { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: r.chiziq },
                    pressed && u.bosilgan,
                  ]}
                >
                  <ToifaDoira t={t} olcham={32} />
                  <Text numberOfLines={2} style={[u.matn, uslub.toliq]}>
                    {t.nom}
                  </Text>
                  {t.id === tanlangan && <Glif nom="check" olcham={22} rang={r.urgu} />}
                </Pressable>
              ))}
            </GuruhKarta>
          ))}
        </ScrollView>
        {v.sozlash && (
          <ToifaAmallarQatori
            yangi={v.yangi && bilan(v.yangi)}
            onSozlash={bilan(v.sozlash)}
            yashirin={katalog.yashirinSoni}
          />
        )}
      </View>
    </Varaq>
  );
}

const uslub = StyleSheet.create({
  toliq: { flex: 1, minWidth: 0 },
  panjara: { flexDirection: "row", flexWrap: "wrap", gap: oraliq.sm },
  chip: {
    flexBasis: "31.5%",
    flexGrow: 1,
    minHeight: 80,
    alignItems: "center",
    justifyContent: "center",
    gap: oraliq.xs,
    padding: oraliq.xs,
    borderWidth: 1.5,
    borderRadius: radius.md,
  },
  chipMatni: { textAlign: "center" },
  barcha: {
    minHeight: ENG_KICHIK_BOSISH,
    flexDirection: "row",
    alignItems: "center",
    gap: oraliq.sm,
    paddingHorizontal: oraliq.md,
    paddingVertical: oraliq.xs,
    borderWidth: 1.5,
    borderRadius: radius.md,
  },
  varaq: { flexShrink: 1, gap: oraliq.md },
  royxat: { flexGrow: 0, flexShrink: 1, maxHeight: 460 },
  bosh: { textAlign: "center", paddingVertical: oraliq.lg },
  qator: {
    minHeight: 52,
    flexDirection: "row",
    alignItems: "center",
    gap: oraliq.md,
    paddingHorizontal: oraliq.md,
    paddingVertical: oraliq.xs,
  },
});
