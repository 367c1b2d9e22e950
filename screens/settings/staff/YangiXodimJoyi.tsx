import { StyleSheet, View } from "react-native";
import { partiyaChipMatni } from "@/data/staff/joyTanlovi";
import {
  fermaPartiyaGuruhlari,
  formaPartiyaBos,
  guruhSarlavhasi,
  korishKafolatIzohi,
  type PartiyaVarianti,
  partiyaQatorOstki,
} from "@/data/staff/partiyaCheklovi";
import {
  partiyagaCheklanadi,
  type YangiXodimTanlovi,
  yangiHuquq,
  yangiPartiyalar,
} from "@/data/staff/yangiXodim";
import { AxborotKarta } from "@/ui/kit/AxborotKarta";
import { GuruhKarta, GuruhSarlavha } from "@/ui/kit/GuruhKarta";
import { Nishon } from "@/ui/kit/Nishon";
import { RadioQator } from "@/ui/kit/RadioQator";
import { XojalikChip } from "@/ui/kit/XojalikChip";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { forma, oraliq } from "@/ui/theme/tokenlar";

interface Props {
  f: YangiXodimTanlovi;
  xojaliklar: readonly { id: string; nom: string }[];
  /** Null until they have come. */
  variantlar: PartiyaVarianti[] | null;
  aktyorda: readonly string[];
  /** Sent as it is, and perhaps in force already. */
  qotgan: boolean;
  onFerma: (id: string) => void;
  onPartiyalar: (partiyalar: string[]) => void;
}

/** The farms of a new employee and, for a role that can be held to them, the batches. */
export function YangiXodimJoyi({
  f,
  xojaliklar,
  variantlar,
  aktyorda,
  qotgan,
  onFerma,
  onPartiyalar,
}: Props) {
  const { u } = useTema();
  const { kalitlar } = yangiHuquq(f);
  const cheklanadi = partiyagaCheklanadi(f);
  const partiyalar = yangiPartiyalar(f, variantlar ?? []);
  const guruhlar = fermaPartiyaGuruhlari(
    (variantlar ?? []).filter((v) => v.tur === "partiya"),
    xojaliklar,
    { farmIds: f.farmIds, bosh: true },
  );
  return (
    <View style={[uslub.ustun, qotgan && uslub.qotgan]}>
      <View style={uslub.bosh}>
        <GuruhSarlavha matn="Qayerda ishlaydi" />
        <Nishon matn="Yangi" turi="axborot" />
      </View>
      <GuruhKarta>
        <View style={uslub.fermalar}>
          <Text style={u.izoh}>Xo'jalik</Text>
          <View style={uslub.chiplar}>
            {xojaliklar.map(({ id, nom }) => (
              <XojalikChip key={id} matn={nom} on={f.farmIds.includes(id)} onPress={() => onFerma(id)} />
            ))}
          </View>
        </View>
      </GuruhKarta>
      {variantlar && !cheklanadi && (
        <Text style={u.izoh}>Bu rol hamma joyni ko'radi — partiyaga cheklab bo'lmaydi.</Text>
      )}
      {variantlar &&
        cheklanadi &&
        guruhlar.map((g, i) => (
          <GuruhKarta key={g.farmId} sarlavha={guruhSarlavhasi(g.nom, "partiya", true)}>
            {i === 0 && (
              <RadioQator
                birinchi
                sarlavha="Hamma partiya"
                ostki="Keyin ochiladiganlari ham ko'rinadi"
                on={f.partiyalar.length === 0}
                onPress={() => onPartiyalar([])}
              />
            )}
            {g.variantlar.length === 0 && <Text style={[u.izoh, uslub.yoq]}>Faol partiya yo'q.</Text>}
            {g.variantlar.map((v, j) => (
              <RadioQator
                key={v.id}
                birinchi={i > 0 && j === 0}
                sarlavha={partiyaChipMatni(v)}
                ostki={partiyaQatorOstki(v)}
                on={partiyalar.includes(v.id)}
                yopilgan={!v.faol}
                onPress={() => onPartiyalar(formaPartiyaBos(f.partiyalar, v.id, variantlar))}
              />
            ))}
          </GuruhKarta>
        ))}
      {korishKafolatIzohi(kalitlar, aktyorda, partiyalar) && (
        <AxborotKarta>
          <Text style={u.izoh}>
            Partiya tanlandi — <Text style={uslub.qalin}>«Partiyalar › Ko'rish»</Text> ruxsati o'zi yoqildi.
          </Text>
        </AxborotKarta>
      )}
    </View>
  );
}

const uslub = StyleSheet.create({
  ustun: { gap: forma.maydonOraliq },
  qotgan: { opacity: 0.45, pointerEvents: "none" },
  bosh: { flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
  fermalar: { padding: oraliq.lg, gap: oraliq.sm },
  chiplar: { flexDirection: "row", flexWrap: "wrap", gap: oraliq.sm },
  yoq: { padding: oraliq.lg },
  qalin: { fontWeight: "700" },
});
