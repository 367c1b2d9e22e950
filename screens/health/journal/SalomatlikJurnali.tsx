import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { OFLAYN_YOL } from "@/data/cache/oflaynYollar";
import { useYuklash } from "@/data/cache/useYuklash";
import type { VetJurnalJavobi, VetMalumotnomasi } from "@/data/health/javoblar";
import { useQator } from "@/data/session/ruxsatlar";
import { useBugunKun } from "@/data/today/useBugun";
import { DavrChip } from "@/ui/forms/DavrChip";
import { KunlikNavbatBlok } from "@/ui/forms/kunlikNavbat";
import { SegmentTanlov } from "@/ui/forms/SegmentTanlov";
import { TanlovMaydon } from "@/ui/forms/TanlovMaydon";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { Info } from "@/ui/kit/Info";
import { useJoyTanlovi, useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { UzunRoyxat } from "@/ui/page/UzunRoyxat";
import { Yuklash, YuklashTanasi, yuklashHolati } from "@/ui/page/Yuklash";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { JurnalQatori } from "./JurnalQatori";
import { type JurnalFiltri, type JurnalTuri, jurnalMarshruti, serverTurlari } from "./jurnal";

export const MUTAXASSIS_IZOHI =
  "Tashxis va tavsiya — mutaxassis kiritgan ma'lumot; ilova dori yoki doza tavsiya qilmaydi.";

const HAMMASI = "HAMMASI";
const BARCHA_PODALAR = "__hammasi__";

/** A month of the vet's journal. Month and kind stand in the route, so that they outlive a new record. */
export function SalomatlikJurnali({ tur, davr }: JurnalFiltri) {
  const { u } = useTema();
  const { och, almashtir } = useNavAmallar();
  const yozadi = useQator("salomatlik.yozish:davolash");
  const bugun = useBugunKun();
  const oy = davr ?? bugun.slice(0, 7);
  const [poda, setPoda] = useJoyTanlovi<string | null>("poda", null);
  const [ochiq, setOchiq] = useState<string | null>(null);
  const malumotnoma = useYuklash<VetMalumotnomasi>(OFLAYN_YOL.vetMalumotnoma);
  const jurnal = useYuklash<VetJurnalJavobi>(
    `/veterinariya?davr=${oy}${poda == null ? "" : `&poda=${encodeURIComponent(poda)}`}`,
  );
  if (!malumotnoma.data)
    return (
      <Yuklash
        sarlavha="Salomatlik jurnali"
        sahifa={{ kattaSarlavha: true, orqaMatn: "Salomatlik" }}
        {...yuklashHolati(jurnal, malumotnoma)}
      />
    );

  const yozuvlar = (jurnal.data?.yozuvlar ?? []).filter((y) => tur == null || y.turi === tur);
  const turlar: { kalit: JurnalTuri | typeof HAMMASI; nom: string }[] = [
    { kalit: HAMMASI, nom: "Hammasi" },
    ...serverTurlari(malumotnoma.data),
  ];
  return (
    <Sahifa
      ichki
      kattaSarlavha
      sarlavha="Salomatlik jurnali"
      orqaMatn="Salomatlik"
      scroll={false}
      oxiri={<DavrChip bugun={bugun} davr={oy} onTanla={(yangi) => almashtir(jurnalMarshruti(tur, yangi))} />}
      cta={
        yozadi && (
          <AsosiyTugma ikonka="plus" matn="Yangi yozuv" onPress={() => och({ nom: "salomatlikYozuv" })} />
        )
      }
    >
      <UzunRoyxat
        karta
        bolimlar={[{ kalit: "yozuvlar", qatorlar: yozuvlar }]}
        kalit={(y) => y.id}
        chiz={(y, { birinchi }) => (
          <View style={jurnal.begona && uslub.eski}>
            <JurnalQatori
              y={y}
              birinchi={birinchi}
              ochiq={ochiq === y.id}
              onPress={() => setOchiq(ochiq === y.id ? null : y.id)}
            />
          </View>
        )}
        boshi={
          <>
            <SegmentTanlov
              variantlar={turlar}
              tanlangan={tur ?? HAMMASI}
              onTanla={(yangi) => {
                setOchiq(null);
                almashtir(jurnalMarshruti(yangi === HAMMASI ? null : yangi, davr));
              }}
            />
            <TanlovMaydon
              sarlavha="Poda"
              belgi="revavez.hen.hero"
              tanlangan={poda ?? BARCHA_PODALAR}
              variantlar={[
                { id: BARCHA_PODALAR, matn: "Barcha podalar" },
                ...malumotnoma.data.podalar.map(({ id, kod, xona }) => ({ id, matn: kod, izoh: xona })),
              ]}
              onTanla={(id) => setPoda(id === BARCHA_PODALAR ? null : id)}
            />
            <KunlikNavbatBlok
              filtr={{ marshrutlar: ["/veterinariya"], ...(poda != null && { tana: { poda } }) }}
              qayta={jurnal.qayta}
            />
          </>
        }
        bosh={
          jurnal.data && !jurnal.begona ? (
            <Text style={u.izoh}>Bu davrda yozuv yo'q.</Text>
          ) : (
            <YuklashTanasi skelet {...yuklashHolati(jurnal)} />
          )
        }
        oxiri={<Info matn={MUTAXASSIS_IZOHI} />}
      />
    </Sahifa>
  );
}

const uslub = StyleSheet.create({ eski: { opacity: 0.5 } });
