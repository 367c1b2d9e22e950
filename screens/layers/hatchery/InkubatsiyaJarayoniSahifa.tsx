import { StyleSheet, View } from "react-native";
import type { InkubatsiyaKorinishi } from "@/data/layers/javoblar";
import { sonMatn } from "@/domain/core/son";
import { Ikonka } from "@/ui/icons/Ikonka";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { Karta } from "@/ui/kit/Karta";
import { XatoKarta } from "@/ui/kit/XatoKarta";
import { useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { ASOSIY_AMAL_MATNI, useInkAmalQatori } from "@/ui/records/qaydQatorlari";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq, radius } from "@/ui/theme/tokenlar";
import { apparatMatni, manbalarMatni } from "./jarayon";
import { MaydonKarta, Qiymat } from "./MaydonKarta";
import { Zanjir } from "./Zanjir";

interface Props {
  k: InkubatsiyaKorinishi;
  batchId: string;
  /** A reload that failed while the page is shown. */
  xato: string | null;
  qayta: () => void;
}

/** A setting whose eggs are still in the machines. */
export function InkubatsiyaJarayoniSahifa({ k, batchId, xato, qayta }: Props) {
  const { r, u } = useTema();
  const { och } = useNavAmallar();
  const ruxsat = useInkAmalQatori();
  const { jarayon } = k;
  const { asosiyAmal, keyingiVazifa, maslahat } = jarayon;
  const amal = asosiyAmal && ASOSIY_AMAL_MATNI[asosiyAmal];
  const amalOch =
    asosiyAmal && amal && ruxsat[asosiyAmal] ? () => och({ nom: amal.nom, batchId }) : undefined;
  const holat = `${jarayon.kun}-kun · ${jarayon.bosqichNomi}`;
  const qoyilgan = `${sonMatn(k.sonlar.qoyilgan)} tuxum`;
  const manbalar = manbalarMatni(jarayon.manbalar);
  const vazifa = keyingiVazifa ?? maslahat ?? jarayon.bosqichNomi;
  return (
    <Sahifa
      ichki
      sarlavha={`${k.partiya.kod} · Inkubatsiya`}
      cta={amal && <AsosiyTugma matn={amal.matn} ochiq={amalOch !== undefined} onPress={() => amalOch?.()} />}
    >
      {xato != null && <XatoKarta xabar={xato} onQayta={qayta} />}
      <MaydonKarta
        ikonka="status.timer"
        nom="Holat"
        qiymat={holat}
        onPress={() => och({ nom: "inkTarix", batchId })}
      >
        <View style={[uslub.holat, { backgroundColor: r.urguYumshoq }]}>
          <Ikonka id="chick" olcham={24} />
          <Text style={[u.matnQalin, uslub.toliq]}>{holat}</Text>
        </View>
      </MaydonKarta>
      <MaydonKarta ikonka="utility.incubator" nom="Apparat" qiymat={apparatMatni(k)}>
        <Qiymat matn={apparatMatni(k)} />
      </MaydonKarta>
      <MaydonKarta ikonka="egg.single" nom="Qo'yilgan" qiymat={qoyilgan}>
        <Qiymat matn={qoyilgan} />
      </MaydonKarta>
      <MaydonKarta
        ikonka="eggs.group"
        nom="Manbalar"
        qiymat={manbalar}
        onPress={() => och({ nom: "inkZanjir", batchId })}
      >
        <Text style={u.matn}>{manbalar}</Text>
      </MaydonKarta>
      <Karta style={uslub.bosqichlar}>
        <View style={uslub.sarlavha}>
          <Ikonka id="doc.list" olcham={34} />
          <Text style={u.matnQalin}>Bosqichlar</Text>
        </View>
        <Zanjir j={jarayon} />
      </Karta>
      <MaydonKarta
        ikonka="record.clipboard"
        nom="Keyingi vazifa"
        qiymat={vazifa}
        fon={r.ogohYumshoq}
        onPress={amalOch}
      >
        <Text style={[u.matn, { fontSize: u.matn.fontSize + 1 }]}>{vazifa}</Text>
      </MaydonKarta>
      {maslahat && keyingiVazifa ? <Text style={[u.matn, { color: r.ogohKuchli }]}>{maslahat}</Text> : null}
    </Sahifa>
  );
}

const uslub = StyleSheet.create({
  toliq: { flex: 1 },
  holat: {
    flexDirection: "row",
    alignItems: "center",
    gap: oraliq.sm,
    padding: oraliq.sm,
    borderRadius: radius.sm,
  },
  bosqichlar: { gap: oraliq.md },
  sarlavha: { flexDirection: "row", alignItems: "center", gap: oraliq.md },
});
