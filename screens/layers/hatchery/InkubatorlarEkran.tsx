import { useYuklash } from "@/data/cache/useYuklash";
import type { InkubatorlarJavobi, InkubatsiyaQatori } from "@/data/hatchery/javoblar";
import { INKUBATORLAR_YOLI } from "@/data/hatchery/yollar";
import { useQator } from "@/data/session/ruxsatlar";
import { sonMatn } from "@/domain/core/son";
import { Tablar } from "@/ui/forms/Tablar";
import { AmalKartasi } from "@/ui/kit/AmalKartasi";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { GuruhKarta } from "@/ui/kit/GuruhKarta";
import { GuruhQatori } from "@/ui/kit/GuruhQatori";
import { HolatChizigi } from "@/ui/kit/HolatChizigi";
import { Plitka } from "@/ui/kit/Plitka";
import { XatoKarta } from "@/ui/kit/XatoKarta";
import { useJoyHolati, useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { BolimSarlavha } from "./BolimSarlavha";
import { InkJamiKarta } from "./InkJamiKarta";
import { InkQatori } from "./InkQatori";
import { JarayonQatori } from "./JarayonQatori";

const SARLAVHA = "Inkubator";
const BOSHI = { kattaSarlavha: true, orqaMatn: "Yana" };

/** The hatchery: the eggs under way, the overdue first, and the machines. */
export function InkubatorlarEkran() {
  const { och } = useNavAmallar();
  const yuklash = useYuklash(INKUBATORLAR_YOLI);
  const [tab, setTab] = useJoyHolati<"FAOL" | "APPARAT">("tab", "FAOL");
  const qoyish = useQator("inkubator.yozish:qoyish");
  const k = yuklash.data;
  if (!k) return <Yuklash sarlavha={SARLAVHA} sahifa={BOSHI} {...yuklashHolati(yuklash)} />;
  return (
    <Sahifa
      ichki
      {...BOSHI}
      sarlavha={SARLAVHA}
      cta={
        qoyish && (
          <AsosiyTugma
            matn="Tuxum qo'yish"
            ikonka="egg-outline"
            onPress={() => och({ nom: "tuxumQoyish" })}
          />
        )
      }
    >
      {yuklash.holat === "xato" && <XatoKarta xabar={yuklash.xato ?? "Xato"} onQayta={yuklash.qayta} />}
      {k.jami && (
        <InkJamiKarta jami={k.jami} qoyishSoni={k.partiyalar.length} vazifaSoni={k.vazifalar.length} />
      )}
      <Tablar
        variantlar={[
          { kalit: "FAOL", nom: `Faol jarayon ${sonMatn(k.partiyalar.length)}` },
          { kalit: "APPARAT", nom: `Apparatlar ${sonMatn(k.apparatlar.length)}` },
        ]}
        tanlangan={tab}
        onTanla={setTab}
      />
      {tab === "FAOL" ? <Jarayonlar partiyalar={k.partiyalar} /> : <Apparatlar apparatlar={k.apparatlar} />}
      <BoshqaIshlar />
    </Sahifa>
  );
}

function Jarayonlar({ partiyalar }: Pick<InkubatorlarJavobi, "partiyalar">) {
  const { u } = useTema();
  if (partiyalar.length === 0) return <Text style={u.izoh}>Apparatda partiya yo'q.</Text>;
  return (
    <>
      <Guruh qizil matn="Muddati o'tgan" qatorlar={partiyalar.filter((p) => p.muddatiOtgan)} />
      <Guruh matn="Jarayonda" qatorlar={partiyalar.filter((p) => !p.muddatiOtgan)} />
    </>
  );
}

function Guruh(props: { matn: string; qizil?: boolean; qatorlar: InkubatsiyaQatori[] }) {
  const { och } = useNavAmallar();
  if (props.qatorlar.length === 0) return null;
  return (
    <>
      <BolimSarlavha matn={props.matn} qizil={props.qizil} />
      <GuruhKarta>
        {props.qatorlar.map((p, i) => (
          <JarayonQatori
            key={p.id}
            p={p}
            birinchi={i === 0}
            onPress={() => och({ nom: "inkubator", batchId: p.id })}
          />
        ))}
      </GuruhKarta>
    </>
  );
}

function Apparatlar({ apparatlar }: Pick<InkubatorlarJavobi, "apparatlar">) {
  const { r, u } = useTema();
  const { och } = useNavAmallar();
  const qoshish = useQator("inkubator.boshqarish:apparat");
  return (
    <>
      <BolimSarlavha matn="Apparatlar" />
      {apparatlar.length === 0 ? (
        <Text style={u.izoh}>Hali apparat qo'shilmagan.</Text>
      ) : (
        <GuruhKarta>
          {apparatlar.map(({ id, nom, joylashuv, band, sigim, holat }, i) => {
            const tayyor = holat === "TAYYOR";
            return (
              <InkQatori
                key={id}
                birinchi={i === 0}
                ikonka="utility.incubator"
                fon={tayyor ? r.urguYumshoq : r.oraliqFon}
                nomi={nom}
                izoh={joylashuv}
                son={`${sonMatn(band)} / ${sonMatn(sigim)}`}
                nishon={tayyor ? undefined : { turi: "neytral", matn: "Ishlamaydi" }}
                onPress={() => och({ nom: "inkubatorApparat", id })}
              />
            );
          })}
        </GuruhKarta>
      )}
      <AmalKartasi
        belgi="utility.incubator"
        matn="Apparat qo'shish"
        navbatsiz="yaratish"
        ochiq={qoshish}
        izoh={qoshish ? undefined : "Ruxsat yo'q"}
        onPress={() => och({ nom: "apparatQoshish" })}
      />
    </>
  );
}

function BoshqaIshlar() {
  const { r } = useTema();
  const { och } = useNavAmallar();
  return (
    <>
      <BolimSarlavha matn="Natijalar" />
      <GuruhKarta>
        <GuruhQatori
          birinchi
          chap={<Plitka ikonka="chart.bars.rising" fon={r.axborotYumshoq} />}
          sarlavha="Chiqish natijalari"
          izoh="Hisobotlar › Inkubator"
          onPress={() => och({ nom: "inkubatorNatijalari" })}
        />
      </GuruhKarta>
      <AmalKartasi
        belgi="expense.salary"
        matn="Mijoz tuxumini qabul"
        izoh="Xizmat sifatida inkubatsiya"
        ochiq={useQator("inkubator.boshqarish:mijoz-tuxum")}
        onPress={() => och({ nom: "mijozTuxum" })}
      />
      <HolatChizigi
        turi="axborot"
        matn="Sensor integratsiyasi yo'q: harorat/namlik qo'lda kiritilgan o'lchovlar sifatida ko'rsatiladi."
      />
    </>
  );
}
