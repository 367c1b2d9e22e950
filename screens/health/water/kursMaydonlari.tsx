import { Pressable, ScrollView, StyleSheet, View } from "react-native";
import { kursDoriBirligi } from "@/domain/core/suvKursi";
import { TanlovChip } from "@/ui/forms/TanlovChip";
import { suvQator } from "@/ui/theme/suvYozuvi";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";
import { doriTanla, type KursFormasi, type OmborDorisi } from "./kursFormasi";
import { dozaMaydonBirligi, KURS_TURI_CHIPLARI, omborNomiMosmi } from "./matnlar";
import { kursRangi } from "./ranglar";
import { Kiritish, Qator } from "./SuvMaydoni";
import { Tomchi } from "./Tomchi";

// The fields of the sheet that starts an additive.

/** The kinds of additives, in a strip. */
export function Turlar({
  tanlangan,
  onTanla,
}: {
  tanlangan: KursFormasi["turi"];
  onTanla: (turi: KursFormasi["turi"]) => void;
}) {
  const { r, u, rejim } = useTema();
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={uslub.yol}
      contentContainerStyle={uslub.chiplar}
    >
      {KURS_TURI_CHIPLARI.map(({ kalit, nom, rang }) => {
        const shu = kalit === tanlangan;
        const tus = kursRangi(rejim, rang);
        return (
          <Pressable
            key={kalit}
            accessibilityRole="button"
            accessibilityLabel={nom}
            aria-selected={shu}
            hitSlop={{ top: KENGAYTMA, bottom: KENGAYTMA }}
            onPress={() => onTanla(kalit)}
            style={({ pressed }) => [
              uslub.chip,
              { backgroundColor: shu ? tus.y : r.karta, borderColor: shu ? tus.c : r.chiziq },
              pressed && u.bosilgan,
            ]}
          >
            {kalit !== "BOSHQA" && <Tomchi rang={tus.c} olcham={15} />}
            <Text style={[suvQator("inter", 15), uslub.qalin, { color: r.matn }]}>{nom}</Text>
          </Pressable>
        );
      })}
    </ScrollView>
  );
}

interface NomProps {
  f: KursFormasi;
  setF: (ozgarish: (eski: KursFormasi) => KursFormasi) => void;
  dorilar: readonly OmborDorisi[];
}

/** The name, which may come from the medicines in stock. */
export function Nomi({ f, setF, dorilar }: NomProps) {
  const { r } = useTema();
  const yaroqli = f.turi === "DORI" ? dorilar.filter((d) => kursDoriBirligi(d.birlik) != null) : [];
  const chip = KURS_TURI_CHIPLARI.find((c) => c.kalit === f.turi)!;
  const mos = f.dori
    ? null
    : omborNomiMosmi(
        f.nom,
        yaroqli.map((d) => d.nom),
      );
  return (
    <>
      <Qator nom="Nomi">
        <Kiritish
          nom="Nomi"
          qiymat={f.nom}
          placeholder={f.turi === "BOSHQA" ? "Nomini yozing" : chip.nom}
          onChange={(nom) => setF((eski) => ({ ...eski, nom, dori: null }))}
          keng
        />
      </Qator>
      {yaroqli.length > 0 && (
        <View style={uslub.dorilar}>
          {yaroqli.map((dori) => (
            <TanlovChip
              key={dori.id}
              matn={dori.nom}
              label={`Ombordan: ${dori.nom}`}
              tanlangan={f.dori?.id === dori.id}
              onPress={() => setF((eski) => doriTanla(eski, dori))}
            />
          ))}
        </View>
      )}
      {mos && (
        <Text style={[suvQator("inter", 14), { color: r.ogohMatn }]}>
          {`Ombordagi ${mos} — ombordan tanlaysizmi?`}
        </Text>
      )}
      {f.dori && (
        <Text style={[suvQator("inter", 14), { color: r.matn2 }]}>
          {`Ombordan: ${f.dori.nom} — har suv yozuvida zaxiradan chiqadi`}
        </Text>
      )}
    </>
  );
}

export function Doza({ f, ozgar }: { f: KursFormasi; ozgar: (yangi: Partial<KursFormasi>) => void }) {
  const { r } = useTema();
  const birlik = dozaMaydonBirligi(f.asos, f.birlik);
  return (
    <Qator nom="Doza">
      <Kiritish nom="Doza" son qiymat={f.doza} onChange={(doza) => ozgar({ doza })} />
      {f.asos === "KG" ? (
        <>
          <Text style={[suvQator("inter", 15), { color: r.matn2 }]}>{birlik}</Text>
          <Kiritish nom="Preparat kuchi" son qiymat={f.kuch} onChange={(kuch) => ozgar({ kuch })} />
          <Text style={[suvQator("inter", 15), { color: r.matn2 }]}>%</Text>
        </>
      ) : (
        <Qiymat
          nom={`Birlik: ${birlik}, almashtirish`}
          matn={birlik}
          onPress={() => ozgar({ birlik: f.birlik === "g" ? "ml" : "g" })}
        />
      )}
    </Qator>
  );
}

/** A value that a press changes. */
export function Qiymat({ nom, matn, onPress }: { nom?: string; matn: string; onPress: () => void }) {
  const { r, u } = useTema();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={nom ?? matn}
      aria-valuetext={nom?.includes(matn) === false ? matn : undefined}
      onPress={onPress}
      style={({ pressed }) => [uslub.tugma, pressed && u.bosilgan]}
    >
      <Text style={[suvQator("inter", 16), uslub.qalin, { color: r.urguMatn }]}>{matn}</Text>
    </Pressable>
  );
}

const CHIP_H = 44;
const KENGAYTMA = (ENG_KICHIK_BOSISH - CHIP_H) / 2;

const uslub = StyleSheet.create({
  yol: { marginVertical: -KENGAYTMA },
  // A strip that scrolls takes no touch outside itself
  chiplar: { gap: oraliq.sm, paddingVertical: KENGAYTMA },
  chip: {
    minHeight: CHIP_H,
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderRadius: radius.toliq,
  },
  dorilar: { flexDirection: "row", flexWrap: "wrap", gap: oraliq.sm },
  tugma: {
    minHeight: ENG_KICHIK_BOSISH,
    minWidth: ENG_KICHIK_BOSISH,
    alignItems: "center",
    justifyContent: "center",
  },
  qalin: { fontWeight: "600" },
});
