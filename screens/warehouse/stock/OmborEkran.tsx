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
import { useJoyTanlovi, useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { UzunRoyxat } from "@/ui/page/UzunRoyxat";
import { YuklashTanasi, yuklashHolati } from "@/ui/page/Yuklash";
import { oraliq } from "@/ui/theme/tokenlar";
import { AmalPlitkalari } from "./AmalPlitkalari";
import { HAMMASI, omborYoli } from "./korinish";
import { OmborJamiKartasi } from "./OmborJamiKartasi";
import { OmborMahsulotQatori } from "./OmborMahsulotQatori";
import { OMBOR_BOSHQA_AMALLAR } from "./omborAmallari";

const BOSHQALAR = OMBOR_BOSHQA_AMALLAR.map((a) => a.matn.toLowerCase()).join(" · ");

/** All that lies in the farm's stores. */
export function OmborEkran() {
  const { och } = useNavAmallar();
  const [omborId, setOmborId] = useJoyTanlovi<string | null>("ombor", null);
  const [qidiruv, setQidiruv] = useJoyTanlovi("qidiruv", "");
  const q = useKechikkan(qidiruv).trim();
  const y = useYuklash<OmborJavobi>(omborYoli(omborId, q));
  // Of an earlier answer only the stores outlive a failure: another store's balances are none of this one
  const [omborlar, setOmborlar] = useState(y.data?.omborlar ?? null);
  if (y.data && y.data.omborlar !== omborlar) setOmborlar(y.data.omborlar);
  const javob = y.data;

  const tana = <YuklashTanasi {...yuklashHolati(y)} />;
  return (
    <Sahifa ichki scroll={false} sarlavha="Yem va ombor">
      <UzunRoyxat
        karta
        joyida
        qidiruvTepasi={oraliq.sm}
        boshi={
          <>
            <AmalPlitkalari och={och} />
            <GuruhKarta>
              <GuruhQatori
                birinchi
                chap={<Plitka ikonka="doc.list" />}
                sarlavha="Boshqa amallar"
                izoh={BOSHQALAR}
                qiymat={String(OMBOR_BOSHQA_AMALLAR.length)}
                onPress={() => och({ nom: "omborAmallar" })}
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
              och({ nom: "mahsulotHarakat", productId: m.id, ...(omborId != null && { omborId }) })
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
