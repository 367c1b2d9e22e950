import { useState } from "react";
import { useYuklash } from "@/data/cache/useYuklash";
import type { OmborJavobi } from "@/data/warehouse/javoblar";
import { QidiruvMaydon } from "@/ui/forms/QidiruvMaydon";
import { TanlovMaydon } from "@/ui/forms/TanlovMaydon";
import { BoshHolat } from "@/ui/kit/BoshHolat";
import { GuruhKarta } from "@/ui/kit/GuruhKarta";
import { GuruhQatori } from "@/ui/kit/GuruhQatori";
import { AJRATGICH_CHAP } from "@/ui/kit/olchamlar";
import { Plitka } from "@/ui/kit/Plitka";
import { useKechikkan } from "@/ui/kit/useKechikkan";
import type { EkranMarshruti } from "@/ui/nav/marshrut";
import { useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { UzunRoyxat } from "@/ui/page/UzunRoyxat";
import { YuklashTanasi, yuklashHolati } from "@/ui/page/Yuklash";
import { oraliq } from "@/ui/theme/tokenlar";
import { AmalPlitkalari } from "./AmalPlitkalari";
import { HAMMASI, omborYoli } from "./korinish";
import { OmborJamiKartasi } from "./OmborJamiKartasi";
import { OmborMahsulotQatori } from "./OmborMahsulotQatori";
import { OMBOR_BOSHQA_AMALLAR } from "./omborAmallari";

export interface OmborEkranProps {
  /** How the user left the page to look at a product. */
  korinish?: { omborId: string | null; qidiruv: string };
}

const BOSHQALAR = OMBOR_BOSHQA_AMALLAR.map((a) => a.matn.toLowerCase()).join(" · ");

/** All that lies in the farm's stores. */
export function OmborEkran({ korinish }: OmborEkranProps) {
  const { och, almashtir } = useNavAmallar();
  const [omborId, setOmborId] = useState(korinish?.omborId ?? null);
  const [qidiruv, setQidiruv] = useState(korinish?.qidiruv ?? "");
  const q = useKechikkan(qidiruv).trim();
  const y = useYuklash<OmborJavobi>(omborYoli(omborId, q));
  // Of an earlier answer only the stores outlive a failure: another store's balances are none of this one
  const [omborlar, setOmborlar] = useState(y.data?.omborlar ?? null);
  if (y.data && y.data.omborlar !== omborlar) setOmborlar(y.data.omborlar);
  const javob = y.data;

  /** The page below is taken down: what was chosen waits in its route. */
  const ichkariga = (marshrut: EkranMarshruti) => {
    almashtir({ nom: "ombor", korinish: { omborId, qidiruv } });
    och(marshrut);
  };

  const tana = <YuklashTanasi {...yuklashHolati(y)} />;
  return (
    <Sahifa ichki scroll={false} sarlavha="Yem va ombor">
      <UzunRoyxat
        karta
        joyida
        qidiruvTepasi={oraliq.sm}
        boshi={
          <>
            <AmalPlitkalari och={ichkariga} />
            <GuruhKarta>
              <GuruhQatori
                birinchi
                chap={<Plitka ikonka="doc.list" />}
                sarlavha="Boshqa amallar"
                izoh={BOSHQALAR}
                qiymat={String(OMBOR_BOSHQA_AMALLAR.length)}
                onPress={() => ichkariga({ nom: "omborAmallar" })}
              />
            </GuruhKarta>
            {javob?.jami && <OmborJamiKartasi jami={javob.jami} begona={y.begona} />}
            {omborlar && omborlar.length > 1 && (
              <TanlovMaydon
                sarlavha="Ombor"
                belgi="warehouse.accent"
                variantlar={[
                  { id: HAMMASI, matn: "Barcha ruxsatli omborlar" },
                  ...omborlar.map(({ id, nom, turi, asosiy }) => ({
                    id,
                    matn: nom,
                    izoh: turi === "XONA" ? "Xona zaxirasi" : asosiy ? "Asosiy" : null,
                  })),
                ]}
                tanlangan={omborId ?? HAMMASI}
                onTanla={(id) => setOmborId(id === HAMMASI ? null : id)}
              />
            )}
            {/* Next to the rows: on a small phone the keyboard leaves room for little else */}
            {omborlar && <QidiruvMaydon placeholder="Mahsulot nomi" qiymat={qidiruv} onChange={setQidiruv} />}
          </>
        }
        bolimlar={[{ kalit: "mahsulotlar", qatorlar: javob?.mahsulotlar ?? [] }]}
        kalit={(m) => m.id}
        chiz={(m, { birinchi }) => (
          <OmborMahsulotQatori
            m={m}
            birinchi={birinchi}
            ajratgichChap={AJRATGICH_CHAP}
            begona={y.begona}
            onPress={() =>
              ichkariga({ nom: "mahsulotHarakat", productId: m.id, ...(omborId != null && { omborId }) })
            }
          />
        )}
        bosh={
          javob && !y.begona ? (
            <BoshHolat belgi="warehouse.accent" sarlavha={q ? "Topilmadi." : "Bu omborda mahsulot yo'q."} />
          ) : (
            tana
          )
        }
      />
    </Sahifa>
  );
}
