import { StyleSheet } from "react-native";
import type { InkubatsiyaKorinishi } from "@/data/layers/javoblar";
import type { InkubatsiyaAmali } from "@/domain/core/inkubatsiya";
import { sanaMatn } from "@/domain/core/sana";
import { sonMatn } from "@/domain/core/son";
import { OqishMaydon } from "@/ui/forms/OqishMaydon";
import type { IkonkaId } from "@/ui/icons/ikonkalar";
import { AmalKartasi } from "@/ui/kit/AmalKartasi";
import { Karta } from "@/ui/kit/Karta";
import { useNavAmallar } from "@/ui/nav/nav";
import { ASOSIY_AMAL_MATNI, useInkAmalQatori } from "@/ui/records/qaydQatorlari";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { BolimSarlavha } from "./BolimSarlavha";
import { apparatMatni, hodisaMatni, vaqtMatn } from "./jarayon";

interface Props {
  k: InkubatsiyaKorinishi;
  batchId: string;
  /** Without the summary, and without the action that the progress page has a button for. */
  ixcham?: boolean;
}

const AMALLAR: readonly {
  amal: InkubatsiyaAmali;
  matn: string;
  belgi: IkonkaId;
  izoh?: string;
  /** Only until the eggs have gone on to the hatcher. */
  kochguncha?: boolean;
}[] = [
  { amal: "TEKSHIRUV", matn: "Tekshiruv yozish", belgi: "candling.bulb", kochguncha: true },
  { amal: "MUHIT", matn: "Muhit qaydi", belgi: "utility.temperature", izoh: "Qo'lda o'lchov" },
  { amal: "KOCHIRISH", matn: "Chiqarishga ko'chirish", belgi: "action.swap", kochguncha: true },
  { amal: "CHIQISH", matn: "Jo'ja chiqishi", belgi: "chick" },
];

/** What can be done with a setting of eggs, and what has been. */
export function InkubatsiyaBolimi({ k, batchId, ixcham = false }: Props) {
  const { u } = useTema();
  const { och } = useNavAmallar();
  const ruxsat = useInkAmalQatori();
  const { jarayon, mijozQabulId } = k;
  const kochmagan = k.partiya.holat === "QOYILDI" || k.partiya.holat === "TEKSHIRILDI";
  const apparatda = kochmagan || k.partiya.holat === "KOCHIRILDI";
  const asosiyAmal = ixcham ? jarayon.asosiyAmal : null;
  const amallar = AMALLAR.filter((a) => (a.kochguncha ? kochmagan : apparatda) && a.amal !== asosiyAmal);
  return (
    <>
      {ixcham ? <BolimSarlavha matn="Boshqa amallar" /> : <Xulosa k={k} />}
      {amallar.map(({ amal, matn, belgi, izoh }) => (
        <AmalKartasi
          key={amal}
          belgi={belgi}
          matn={matn}
          izoh={izoh}
          ochiq={ruxsat[amal]}
          onPress={() => och({ nom: ASOSIY_AMAL_MATNI[amal].nom, batchId })}
        />
      ))}
      <AmalKartasi matn="Kelib chiqish zanjiri" onPress={() => och({ nom: "inkZanjir", batchId })} />
      {mijozQabulId != null && (
        <AmalKartasi
          belgi="expense.receipt.reference"
          matn="Xizmat hisob-kitobi"
          onPress={() => och({ nom: "xizmatHujjati", id: mijozQabulId })}
        />
      )}
      {jarayon.hodisalar.length > 0 && (
        <Karta style={uslub.karta}>
          <Text style={u.matnQalin}>Hodisalar</Text>
          {jarayon.hodisalar.map((h) => (
            <Text key={h.id} style={u.izoh}>{`${vaqtMatn(h.vaqt)} · ${hodisaMatni(h)}`}</Text>
          ))}
        </Karta>
      )}
    </>
  );
}

function Xulosa({ k }: { k: InkubatsiyaKorinishi }) {
  const { u } = useTema();
  const { jarayon } = k;
  const { apparatdagi, ajratilgan, lotoklar, keyingiVazifa } = jarayon;
  return (
    <Karta style={uslub.karta}>
      <Text style={u.matnQalin}>{`Inkubatsiya · ${jarayon.kun}-kun`}</Text>
      <OqishMaydon sarlavha="Apparat" qiymat={[apparatMatni(k), lotoklar].filter(Boolean).join(" · ")} />
      <OqishMaydon
        sarlavha="Apparatda hozir"
        qiymat={`${sonMatn(apparatdagi)} tuxum${ajratilgan > 0 ? ` · ajratilgan ${sonMatn(ajratilgan)}` : ""}`}
      />
      {jarayon.manbalar.map((m) => {
        const manba = m.mijozLot
          ? `mijoz loti ${m.mijozLot}`
          : `${m.onaPoda ?? "—"} · ${m.tuxumPartiya ?? "—"}`;
        return (
          <Text
            key={m.id}
            style={u.izoh}
          >{`Manba: ${manba} · ${sonMatn(m.miqdor)} dona · ${m.lotoklar}`}</Text>
        );
      })}
      {jarayon.bosqichlar.map(({ nom, fakt, reja }) => (
        <Text key={nom} style={u.matn}>
          {`${fakt ? "✅" : "⏳"} ${nom}: ${fakt ? sanaMatn(fakt) : "—"}${reja ? ` (reja ${sanaMatn(reja)})` : ""}`}
        </Text>
      ))}
      {keyingiVazifa ? <Text style={u.matn}>{`Keyingi: ${keyingiVazifa}`}</Text> : null}
    </Karta>
  );
}

const uslub = StyleSheet.create({ karta: { gap: oraliq.sm } });
