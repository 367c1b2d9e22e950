import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { OFLAYN_YOL } from "@/data/cache/oflaynYollar";
import { useYuklash } from "@/data/cache/useYuklash";
import type { PulJurnaliJavobi, PulJurnalQatori, PulPaneliJavobi } from "@/data/money/javoblar";
import { usePulPartiyalar } from "@/data/money/useHisobot";
import { jurnalYoli } from "@/data/money/yollar";
import { useJoriyXojalik } from "@/data/session/ruxsatlar";
import { useSessiya } from "@/data/session/turlar";
import { useBugunKun } from "@/data/today/useBugun";
import { davrOraligi } from "@/domain/core/davr";
import type { SanaKalit } from "@/domain/core/turlar";
import {
  davrniQolla,
  type JurnalFiltri,
  jurnalBoshFiltri,
  jurnalDavri,
  jurnalDavrMatni,
  qoshimchaSoni,
} from "@/domain/trade/jurnalFiltri";
import { pulQoralamaKalit } from "@/queue/pulQoralama";
import { usePulQoralamalar } from "@/queue/usePulQoralamalar";
import type { KeyingiSahifalar } from "@/ui/kit/sahifalar";
import { TanlovOynasi } from "@/ui/kit/TanlovOynasi";
import { useKechikkan } from "@/ui/kit/useKechikkan";
import { useSahifaliRoyxat } from "@/ui/kit/useSahifaliRoyxat";
import { PulQidiruv, PulSegmentV2, PulTanlovChip } from "@/ui/money/boshqaruv";
import { KeshHolatIzohi } from "@/ui/money/KeshHolatIzohi";
import { PulBoshHolat } from "@/ui/money/ogohlar";
import { PulDavrTanlov } from "@/ui/money/PulDavrTanlov";
import { PulFormaSarlavha } from "@/ui/money/PulFormaSarlavha";
import { PulSahifa } from "@/ui/money/PulSahifa";
import { useJoyHolati, useJoyTanlovi, useNavAmallar } from "@/ui/nav/nav";
import { YanaYuklash } from "@/ui/page/YanaYuklash";
import { YuklashTanasi } from "@/ui/page/Yuklash";
import { FiltrTugma } from "./FiltrTugma";
import { JurnalRoyxati } from "./JurnalRoyxati";
import { PulJurnalFiltr } from "./PulJurnalFiltr";
import { PulQoralamaRoyxati } from "./PulQoralamaRoyxati";

const TABLAR = [
  { kalit: "BARCHASI", nom: "Barchasi" },
  { kalit: "QORALAMA", nom: "Qoralama" },
  { kalit: "TAYYOR", nom: "Tayyor" },
] as const;
const HAMMASI = { id: "HAMMASI", matn: "Barcha hisoblar" };

interface Korinish {
  tab: (typeof TABLAR)[number]["kalit"];
  filtr: JurnalFiltri;
  qidiruv: string;
}

export interface PulJurnalProps {
  /** Both or neither. */
  dan?: SanaKalit | null;
  gacha?: SanaKalit | null;
  /** A key of `CHIP_NOMI`. */
  tur?: string | null;
  orqaMatn?: string;
}

/** Every movement of the farm's money, day by day. */
export function PulJurnal(p: PulJurnalProps) {
  const { api, men, xojalikId } = useSessiya();
  const xojalik = useJoriyXojalik();
  const bugun = useBugunKun();
  const { och, orqaga } = useNavAmallar();
  const [k, setK] = useJoyTanlovi<Korinish>("korinish", () => ({
    tab: "BARCHASI",
    filtr: jurnalBoshFiltri(p.dan, p.gacha, p.tur),
    qidiruv: "",
  }));
  const [oyna, setOyna] = useState<"hisob" | "filtr" | null>(null);
  const { filtr, tab, qidiruv } = k;
  const setFiltr = (yangi: JurnalFiltri) => setK({ ...k, filtr: yangi });
  const q = useKechikkan(qidiruv);

  const panel = useYuklash<PulPaneliJavobi>(OFLAYN_YOL.panel);
  const kassalar = panel.data?.kassalar ?? [];
  const { partiyalar } = usePulPartiyalar();
  const qoralamalar = usePulQoralamalar(api, pulQoralamaKalit(men, xojalikId)).h.royxat;

  const oraliq = filtr.oraliq ?? davrOraligi(bugun.slice(0, 7));
  const faqatTayyor = tab === "TAYYOR";
  const royxat = useSahifaliRoyxat<PulJurnaliJavobi, PulJurnalQatori>(
    tab === "QORALAMA" ? null : jurnalYoli(filtr, { oraliq, faqatTayyor, q }),
    (javob) => javob.qatorlar,
    useJoyHolati<KeyingiSahifalar<PulJurnalQatori> | null>("sahifalar", null),
  );
  const { y, qatorlar } = royxat;

  const bosh =
    y.data && !y.begona ? (
      <PulBoshHolat sarlavha="Hujjat topilmadi" matn={boshMatni(filtr, q, jurnalDavrMatni(oraliq, bugun))} />
    ) : (
      <YuklashTanasi xato={y.holat === "xato" ? (y.xato ?? "Xato") : null} qayta={y.qayta} />
    );

  return (
    <>
      <PulSahifa
        sarlavha={
          <PulFormaSarlavha
            katta
            sarlavha="Hujjatlar"
            orqa={{ matn: p.orqaMatn ?? "Pul", onPress: orqaga }}
          />
        }
        royxat={(xususiyatlar) =>
          tab === "QORALAMA" ? (
            <PulQoralamaRoyxati
              xususiyatlar={xususiyatlar}
              royxat={qoralamalar}
              bosh={
                <PulBoshHolat
                  ikonka="document-text-outline"
                  sarlavha="Qoralama yoʻq"
                  matn="Internet boʻlmaganda saqlangan hujjatlar shu yerda koʻrinadi."
                />
              }
            />
          ) : (
            <JurnalRoyxati
              xususiyatlar={xususiyatlar}
              qatorlar={qatorlar}
              bugun={bugun}
              onOch={och}
              bosh={bosh}
              oxiri={qatorlar.length > 0 && <YanaYuklash {...royxat} />}
            />
          )
        }
      >
        <PulQidiruv
          placeholder="Ism, summa yoki hujjat"
          qiymat={qidiruv}
          onChange={(yangi) => setK({ ...k, qidiruv: yangi })}
        />
        <View style={uslub.chiplar}>
          <PulDavrTanlov
            qiymat={jurnalDavri(filtr.partiya, oraliq)!}
            onChange={(davr) => setFiltr(davrniQolla(filtr, davr, partiyalar))}
            partiyalar={partiyalar}
            bugun={bugun}
          />
          <View style={uslub.hisob}>
            <PulTanlovChip
              matn={
                filtr.hisobId == null
                  ? HAMMASI.matn
                  : (kassalar.find(({ id }) => id === filtr.hisobId)?.nom ?? "…")
              }
              onPress={() => setOyna("hisob")}
            />
          </View>
          <FiltrTugma soni={qoshimchaSoni(filtr)} onPress={() => setOyna("filtr")} />
        </View>
        <PulSegmentV2 variantlar={TABLAR} tanlangan={tab} onTanla={(yangi) => setK({ ...k, tab: yangi })} />
        {tab !== "QORALAMA" && <KeshHolatIzohi y={y} />}
      </PulSahifa>

      <TanlovOynasi
        korinadi={oyna === "hisob"}
        sarlavha="Hisob"
        variantlar={[HAMMASI, ...kassalar.map(({ id, nom }) => ({ id, matn: nom }))]}
        tanlangan={filtr.hisobId ?? HAMMASI.id}
        onTanla={(id) => {
          setOyna(null);
          setFiltr({ ...filtr, hisobId: id === HAMMASI.id ? null : id });
        }}
        onYop={() => setOyna(null)}
      />
      <PulJurnalFiltr
        korinadi={oyna === "filtr"}
        joriy={{ ...filtr, oraliq }}
        hisoblar={kassalar}
        xodimlar={y.data?.variantlar?.xodimlar ?? []}
        ferma={xojalik?.nom ?? null}
        partiyalar={partiyalar}
        bugun={bugun}
        onQolla={(yangi) => {
          setOyna(null);
          setFiltr(yangi);
        }}
        onYop={() => setOyna(null)}
      />
    </>
  );
}

function boshMatni(filtr: JurnalFiltri, q: string, davr: string): string {
  if (q.trim() !== "" || qoshimchaSoni(filtr) > 0) return "Qidiruv yoki filtrni oʻzgartirib koʻring.";
  if (filtr.partiya) return `${filtr.partiya.nom} partiyasida pul hujjati yoʻq.`;
  return `${davr} davrida pul hujjati yoʻq.`;
}

const uslub = StyleSheet.create({
  chiplar: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 8 },
  hisob: { flexGrow: 1, alignItems: "flex-start" },
});
