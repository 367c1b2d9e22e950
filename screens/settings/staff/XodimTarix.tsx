import { auditMatni } from "@/access/audit";
import { useOziniYuklash } from "@/data/cache/useYuklash";
import { XODIM_YOLI, type XodimHodisasi, type XodimTarixJavobi } from "@/data/staff/javoblar";
import { qoshGuruhlar } from "@/data/staff/tarixGuruhlari";
import { soatMatni } from "@/domain/core/lahza";
import { OZBEKISTON_SILJISH_DAQIQA, sanaMatn } from "@/domain/core/sana";
import { SegmentTanlov } from "@/ui/forms/SegmentTanlov";
import type { GlifNomi } from "@/ui/icons/glif";
import { Glif } from "@/ui/kit/Glif";
import { GuruhQatori } from "@/ui/kit/GuruhQatori";
import { useSahifaliRoyxat } from "@/ui/kit/useSahifaliRoyxat";
import { useJoyTanlovi } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { UzunRoyxat } from "@/ui/page/UzunRoyxat";
import { YanaYuklash } from "@/ui/page/YanaYuklash";
import { kutishMatni, YuklashTanasi, yuklashHolati } from "@/ui/page/Yuklash";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import type { RangNomi } from "@/ui/theme/tokenlar";

const FILTRLAR = [
  { kalit: "hammasi", nom: "Barchasi" },
  { kalit: "kirish", nom: "Kirishlar" },
  { kalit: "ozgarish", nom: "O'zgarishlar" },
] as const;
type Filtr = (typeof FILTRLAR)[number]["kalit"];

const QAYTA_FAOL = auditMatni("XODIM_HOLAT", null, { active: true });

type Belgi = readonly [GlifNomi, RangNomi];
const PAROL: Belgi = ["key-outline", "matn"];
const YANGI: Belgi = ["account-plus-outline", "matn"];
const BELGILAR: Readonly<Record<string, Belgi>> = {
  KIRISH: ["login", "matn"],
  KIRISH_XATO: ["alert-circle-outline", "yomon"],
  PAROL_YANGILANDI: PAROL,
  PAROL,
  XODIM_YARATILDI: YANGI,
  TAKLIF_QABUL: YANGI,
  XODIM_RUXSAT: ["shield-check-outline", "matn"],
};

function belgisi({ turi, matn }: XodimHodisasi): Belgi {
  if (turi === "XODIM_HOLAT")
    return matn === QAYTA_FAOL ? ["play-circle-outline", "yaxshi"] : ["pause-circle-outline", "yomon"];
  return Object.hasOwn(BELGILAR, turi) ? (BELGILAR[turi] as Belgi) : ["pencil-outline", "matn"];
}

/** Entry by entry, each with its day: a page may begin or end in the middle of one. */
const hodisalari = (javob: XodimTarixJavobi) =>
  javob.guruhlar.flatMap((kun) => kun.qatorlar.map((h) => ({ ...kun, id: h.id, qatorlar: [h] })));

/** What happened to an employee's account. */
export function XodimTarix({ id }: { id: string }) {
  const yozuv = useOziniYuklash(XODIM_YOLI.xodim(id));
  const [filtr, setFiltr] = useJoyTanlovi<Filtr>("filtr", "hammasi");
  const { y, qatorlar, ...sahifalar } = useSahifaliRoyxat(XODIM_YOLI.tarix(id, filtr), hodisalari);
  const { u } = useTema();
  // Another filter's entries aren't this one's
  const kunlar = y.begona ? [] : qoshGuruhlar([], qatorlar);
  return (
    <Sahifa
      ichki
      kattaSarlavha
      scroll={false}
      sarlavha="Faollik tarixi"
      orqaMatn="Xodim"
      ostki={yozuv.data?.xodim.ism ?? kutishMatni(yozuv)}
    >
      <UzunRoyxat
        karta
        boshi={<SegmentTanlov katta variantlar={FILTRLAR} tanlangan={filtr} onTanla={setFiltr} />}
        bolimlar={kunlar.map((g) => ({
          kalit: g.sana,
          sarlavha: (g.sarlavha === g.sana ? sanaMatn(g.sana) : g.sarlavha).toLocaleUpperCase("uz"),
          qatorlar: g.qatorlar,
        }))}
        kalit={(h) => h.id}
        chiz={(h, { birinchi }) => <Hodisa h={h} birinchi={birinchi} />}
        bosh={
          y.data && !y.begona ? (
            <Text style={u.matn}>Hozircha yozuv yo'q.</Text>
          ) : (
            <YuklashTanasi {...yuklashHolati({ ...y, data: null })} />
          )
        }
        oxiri={
          kunlar.length > 0 && (
            <>
              <YanaYuklash {...sahifalar} matn="Yana ko'rsatish" />
              <Text style={u.izoh}>Xodimga oid kirishlar va o'zgarishlar.</Text>
            </>
          )
        }
      />
    </Sahifa>
  );
}

function Hodisa({ h, birinchi }: { h: XodimHodisasi; birinchi: boolean }) {
  const { r } = useTema();
  const [glif, rang] = belgisi(h);
  return (
    <GuruhQatori
      birinchi={birinchi}
      chap={<Glif nom={glif} olcham={28} rang={r[rang]} />}
      sarlavha={h.matn}
      sarlavhaQalin
      sarlavhaSatr={3}
      izoh={`${soatMatni(h.vaqt, OZBEKISTON_SILJISH_DAQIQA)} · ${h.kim}`}
    />
  );
}
