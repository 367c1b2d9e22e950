import { useState } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { davrChipi, useDavr } from "@/data/period/davr";
import { davrSoroviAniq } from "@/data/period/sorovlar";
import type { XaridlarJavobi, XaridRoyxatBandi } from "@/data/purchases/javoblar";
import { useQator } from "@/data/session/ruxsatlar";
import { useBugunKun } from "@/data/today/useBugun";
import { davrMatn } from "@/domain/core/davr";
import type { DavrKalit } from "@/domain/core/turlar";
import { XARID_HOLAT_FILTRI } from "@/domain/trade/xaridQoldigi";
import { DavrChip } from "@/ui/forms/DavrChip";
import { TanlovChip } from "@/ui/forms/TanlovChip";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { BoshHolat } from "@/ui/kit/BoshHolat";
import { useSahifaliRoyxat } from "@/ui/kit/useSahifaliRoyxat";
import { useJoyTanlovi, useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { UzunRoyxat } from "@/ui/page/UzunRoyxat";
import { YanaYuklash } from "@/ui/page/YanaYuklash";
import { YuklashTanasi, yuklashHolati } from "@/ui/page/Yuklash";
import { ENG_KICHIK_BOSISH, oraliq } from "@/ui/theme/tokenlar";
import { xaridlarYangiXaridManzili } from "./manzillar";
import { XaridlarJami } from "./XaridlarJami";
import { XaridRoyxatQatori } from "./XaridRoyxatQatori";

export const XARID_SAHIFA_HAJMI = 50;

const HAMMASI = "HAMMASI";
export const XARID_CHIPLARI = [HAMMASI, "OCHIQ", "QABUL", "BEKOR"] as const;
type Chip = (typeof XARID_CHIPLARI)[number];

const chipNomi = (kalit: Chip): string =>
  kalit === HAMMASI ? "Hammasi" : (XARID_HOLAT_FILTRI.find((h) => h.kalit === kalit)?.nom ?? kalit);

interface Props {
  /** Purchases of one batch. */
  bogBatchId?: string;
  kod?: string;
  /** "UMUMIY": of no batch; "HAMMASI": all. Without either the list goes by months. */
  kolam?: string;
}

const xaridlari = (javob: XaridlarJavobi): XaridRoyxatBandi[] => javob.xaridlar;

export function XaridlarEkran({ bogBatchId, kod, kolam }: Props) {
  const { och } = useNavAmallar();
  const bugun = useBugunKun();
  const davr = useDavr();
  const koradi = useQator("pul.korish:xaridlar");
  const yozadi = useQator("xarid.yozish:xarid");
  const [tanlanganOy, setOy] = useJoyTanlovi<DavrKalit | null>("oy", null);
  const [chip, setChip] = useJoyTanlovi<Chip>("chip", HAMMASI);

  const oylik = !bogBatchId && !kolam;
  const oy = tanlanganOy ?? bugun.slice(0, 7);
  const doira = oylik
    ? `davr=${oy}`
    : `${bogBatchId ? `bogTuri=BROYLER&bogId=${encodeURIComponent(bogBatchId)}` : `bogTuri=${kolam}`}&${davrSoroviAniq(davr)}`;
  const holat = chip === HAMMASI ? "" : `&holat=${chip}`;
  const yol = koradi ? `/xaridlar?${doira}${holat}&limit=${XARID_SAHIFA_HAJMI}` : null;
  const royxat = useSahifaliRoyxat(yol, xaridlari);
  const { y, qatorlar } = royxat;
  // Sums of one month never stand under the name of another
  const data = y.begona ? null : y.data;
  // The counts are of all chips, so they stay while the purchases of another chip load
  const [oxirgi, setOxirgi] = useState({ doira, sonlar: data?.jami?.holatSonlari });
  if (data?.jami && data.jami.holatSonlari !== oxirgi.sonlar)
    setOxirgi({ doira, sonlar: data.jami.holatSonlari });

  if (!koradi)
    return (
      <Sahifa ichki sarlavha="Xaridlar">
        <BoshHolat
          ikonka="lock-outline"
          sarlavha="Ruxsat yo'q"
          izoh="Xaridlar ro'yxati pul ko'rish ruxsati bilan ochiladi."
        />
      </Sahifa>
    );

  const davrMatni = davrChipi(davr).matn;
  const sonlar = oxirgi.doira === doira ? oxirgi.sonlar : undefined;
  // A count makes its chip wider, and moves the next ones
  const chiplar = data || sonlar || y.holat === "xato" ? XARID_CHIPLARI : [];

  const bosh = () => {
    if (!data) return <YuklashTanasi skelet {...yuklashHolati({ ...y, data })} />;
    return (
      <BoshHolat
        ikonka="cart-outline"
        sarlavha="Xarid yo'q"
        izoh={chip === HAMMASI ? "Bu davrda xarid yo'q." : "Bu holatda xarid yo'q."}
      />
    );
  };

  return (
    <Sahifa
      ichki
      scroll={false}
      sarlavha="Xaridlar"
      kunChipiYoq={oylik}
      oxiri={oylik && <DavrChip bugun={bugun} davr={oy} onTanla={setOy} />}
      ostki={oylik ? undefined : [kod, davrMatni].filter(Boolean).join(" · ")}
      cta={
        yozadi && (
          <AsosiyTugma
            matn="Yangi xarid"
            ikonka="plus"
            onPress={() => och(xaridlarYangiXaridManzili(bogBatchId, kolam))}
          />
        )
      }
    >
      <UzunRoyxat
        karta
        bolimlar={[{ kalit: "xaridlar", qatorlar: data ? qatorlar : [] }]}
        kalit={(b) => b.id}
        chiz={(b, { birinchi }) => <XaridRoyxatQatori xarid={b} birinchi={birinchi} />}
        boshi={
          <>
            {(data || y.holat !== "xato") && (
              <XaridlarJami
                nom={oylik ? `${davrMatn(oy).split(" ")[0]} xaridi` : `Xarid · ${davrMatni}`}
                oylik={oylik}
                yuklanmoqda={!data}
                jami={data?.jami}
              />
            )}
            <ScrollView
              horizontal
              showsHorizontalScrollIndicator={false}
              style={uslub.yol}
              contentContainerStyle={uslub.chiplar}
            >
              {chiplar.map((kalit) => {
                const nom = chipNomi(kalit);
                const soni = sonlar?.[kalit];
                return (
                  <TanlovChip
                    key={kalit}
                    px={oraliq.md}
                    tanlangan={kalit === chip}
                    matn={soni === undefined ? nom : `${nom} ${soni}`}
                    label={soni === undefined ? nom : `${nom}, ${soni} ta`}
                    onPress={() => setChip(kalit)}
                  />
                );
              })}
            </ScrollView>
          </>
        }
        bosh={bosh()}
        oxiri={data && <YanaYuklash {...royxat} />}
      />
    </Sahifa>
  );
}

const uslub = StyleSheet.create({
  // Up to the edges of the page, under which the last one goes on
  yol: { marginHorizontal: -oraliq.lg, marginVertical: -oraliq.xs },
  // A strip that scrolls takes no touch outside itself, and its chips are lower than a thumb needs
  chiplar: {
    gap: oraliq.sm,
    minHeight: ENG_KICHIK_BOSISH,
    paddingHorizontal: oraliq.lg,
    paddingVertical: oraliq.xs,
  },
});
