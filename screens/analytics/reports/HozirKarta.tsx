import { Pressable, StyleSheet, View } from "react-native";
import type { HubPartiyasi } from "@/data/reports/javoblar";
import { hubFoydasi } from "@/data/reports/matnlar";
import { pulMatn } from "@/domain/core/pul";
import { foizMatn, sonMatn } from "@/domain/core/son";
import { massaMatn } from "@/domain/trade/goshtSamaradorligi";
import { foydaSababiKorinishi } from "@/domain/trade/umumiyOgoh";
import { Karta } from "@/ui/kit/Karta";
import { Nishon } from "@/ui/kit/Nishon";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq } from "@/ui/theme/tokenlar";

const RUXSAT_YOQ = "ruxsat yo'q";

/** A batch that nothing is known of: its card is as high as any. */
export const NAMUNA: HubPartiyasi = {
  partiyaId: "",
  kod: "",
  kun: 1,
  dastlabki: true,
  tirikBosh: null,
  tirikBoshYashirin: false,
  nobudBosh: null,
  nobudFoiz: null,
  nobudYashirin: false,
  yemMing: null,
  yemYashirin: false,
  sofSavdoTiyin: null,
  foydaTiyin: null,
  foydaSababi: null,
  pulYashirin: false,
};

function nobudMatni({ nobudBosh, nobudFoiz }: HubPartiyasi): string {
  const foiz = nobudFoiz == null ? "—" : foizMatn(nobudFoiz, 2);
  return `${sonMatn(nobudBosh)} · ${foiz}`;
}

/** The current batch at a glance. */
export function HozirKarta({ j, onNatija }: { j: HubPartiyasi; onNatija: () => void }) {
  const { r, u } = useTema();
  const sarlavha = `${j.kod} · ${j.kun == null ? "hali boshlanmagan" : `${sonMatn(j.kun)}-kun`}`;
  const foyda = hubFoydasi(j, foydaSababiKorinishi);
  const zarar = !j.pulYashirin && j.foydaTiyin != null && j.foydaTiyin < 0;
  return (
    <Karta style={uslub.karta}>
      <View role="group" aria-label={`Hozir: ${sarlavha}`} style={uslub.ichi}>
        <View style={uslub.bosh}>
          <Nishon matn="HOZIR" turi="muvaffaqiyat" />
          <Text style={[u.bolimSarlavha, uslub.partiya]}>{sarlavha}</Text>
          {j.dastlabki && <Nishon matn="Dastlabki" turi="axborot" />}
        </View>
        <View style={uslub.qator}>
          <HozirSon
            nom="Tirik"
            qiymat={
              j.tirikBoshYashirin ? RUXSAT_YOQ : j.tirikBosh == null ? "—" : `${sonMatn(j.tirikBosh)} bosh`
            }
            xira={j.tirikBosh == null}
          />
          <HozirSon
            nom="Nobud"
            qiymat={j.nobudYashirin ? RUXSAT_YOQ : nobudMatni(j)}
            xira={j.nobudYashirin}
          />
        </View>
        <View style={uslub.qator}>
          <HozirSon
            nom="Sarflangan yem"
            qiymat={j.yemYashirin ? RUXSAT_YOQ : j.yemMing == null ? "kiritilmagan" : massaMatn(j.yemMing)}
            xira={j.yemMing == null}
          />
          <HozirSon
            nom="Sof savdo"
            qiymat={j.pulYashirin ? RUXSAT_YOQ : pulMatn(j.sofSavdoTiyin)}
            xira={j.pulYashirin || j.sofSavdoTiyin == null}
          />
        </View>
      </View>
      <Pressable
        accessibilityRole="button"
        aria-label={`${foyda}. Natija`}
        onPress={onNatija}
        style={({ pressed }) => [uslub.foyda, { borderTopColor: r.chiziq }, pressed && u.bosilgan]}
      >
        <Text
          style={[
            u.matnQalin,
            uslub.natija,
            { color: zarar ? r.yomon : j.foydaTiyin == null ? r.matn2 : r.matn },
          ]}
        >
          {foyda}
        </Text>
        <Text style={[u.matnQalin, { color: r.urguMatn }]}>Natija ›</Text>
      </Pressable>
    </Karta>
  );
}

function HozirSon({ nom, qiymat, xira }: { nom: string; qiymat: string; xira: boolean }) {
  const { r, u } = useTema();
  return (
    <View accessible aria-label={`${nom}: ${qiymat}`} style={uslub.son}>
      <Text style={u.izoh}>{nom}</Text>
      <Text {...BITTA_QATOR} minimumFontScale={0.5} style={[u.matnQalin, { color: xira ? r.matn2 : r.matn }]}>
        {qiymat}
      </Text>
    </View>
  );
}

const uslub = StyleSheet.create({
  karta: { gap: oraliq.md },
  ichi: { gap: oraliq.md },
  bosh: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: oraliq.sm },
  partiya: { flexGrow: 1, flexShrink: 1 },
  // A long amount in large letters sends the link below it
  natija: { flex: 1, minWidth: "70%" },
  qator: { flexDirection: "row", gap: oraliq.md },
  son: { flex: 1, minWidth: 0 },
  foyda: {
    minHeight: ENG_KICHIK_BOSISH,
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    gap: oraliq.sm,
    borderTopWidth: StyleSheet.hairlineWidth,
  },
});
