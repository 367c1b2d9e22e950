import { type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import { asosYoli, type BirlikManbasi } from "@/data/cache/oflaynYollar";
import { useOziniYuklash } from "@/data/cache/useYuklash";
import type { SarfAmalJavobi, SarfTafsiloti } from "@/data/daily/javoblar";
import { useQator } from "@/data/session/ruxsatlar";
import { useIlova } from "@/data/today/ilova";
import { aralashmaQatorlari, suvTurQatorlari } from "@/data/water/tarix";
import { yaxlitMiqdorMatn } from "@/domain/core/miqdor";
import { sanaMatn } from "@/domain/core/sana";
import { kunlikJamiMatn, yoshMatni, zaxiraSaqlanganMatni } from "@/domain/core/sarf";
import { yozuvIzKorinishi, yozuvVakolatBor } from "@/domain/core/yozuvAmali";
import { Ikonka } from "@/ui/icons/Ikonka";
import type { IkonkaId } from "@/ui/icons/ikonkalar";
import { Karta } from "@/ui/kit/Karta";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { Pastsarlavha } from "@/ui/page/Pastsarlavha";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { FotoQatori } from "@/ui/photos/FotoQatori";
import { YozuvAmallari } from "@/ui/records/YozuvAmallari";
import { type YozuvFakti, YozuvFaktlari } from "@/ui/records/YozuvFaktlari";
import { YozuvTarixi } from "@/ui/records/YozuvTarixi";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { sarfAmalMatnlari } from "./sarfTasiri";
import { qatorMiqdori, SARF_TURLARI, type SarfTuri } from "./sarfTurlari";

interface Props {
  manba: BirlikManbasi;
  turi: SarfTuri;
  id: string;
}

/** One saved giving of feed or water: what is known of it, and the way to correct it or take it back. */
export function SarfTafsilotiSahifa({ manba, turi, id }: Props) {
  const { r } = useTema();
  const { nom, birlik, belgi } = SARF_TURLARI[turi];
  const yoli = `${asosYoli(manba)}/${turi}/${id}`;
  const yuklash = useOziniYuklash<SarfTafsiloti>(yoli);
  const { yangila } = useIlova();
  const huquq = {
    yem: { tahrir: useQator("yem.tahrir:yozuv"), bekor: useQator("yem.bekor:yozuv") },
    suv: { tahrir: useQator("suv.tahrir:yozuv"), bekor: useQator("suv.bekor:yozuv") },
  }[turi];
  const [ogoh, setOgoh] = useState<string | null>(null);

  const { data } = yuklash;
  if (!data) return <Yuklash sarlavha={nom} {...yuklashHolati(yuklash)} />;

  const { qator, kunJami, holat, partiya, poda } = data;
  const { tuzatish, izoh } = qator;
  const fotolar = qator.fotolar ?? [];
  const joriy = data.joriy ?? qator.miqdor;
  const miqdor = qatorMiqdori(qator, turi);
  const qiymatMatni = (x: number) => `${yaxlitMiqdorMatn(x)} ${birlik}`;
  const bekor = holat === "BEKOR";
  const vakolat = tuzatish ? { tahrir: false, bekor: false } : huquq;
  const ochiq = poda?.ochiq ?? partiya?.kunlikQaydKutiladi ?? false;
  const yozilgan = `${sanaMatn(qator.yozilganSana)} ${qator.yozilganSoat}`;

  const faktlar: (YozuvFakti | false)[] = [
    {
      belgi,
      nom: tuzatish ? "Tuzatish farqi" : "Miqdor",
      qiymat: miqdor,
      katta: true,
      ...(bekor && { rang: r.matn2 }),
    },
    bekor && {
      belgi: "doc.closed",
      nom: "Holat",
      qiymat: "O'chirilgan — kunlik jamiga kirmaydi",
      rang: r.yomon,
    },
    qator.asliMiqdor != null && {
      belgi: "action.edit",
      nom: "Asl qiymat",
      qiymat: qiymatMatni(qator.asliMiqdor),
    },
    !!qator.yemTuri && { belgi: "feed.sacks", nom: "Yem turi", qiymat: qator.yemTuri },
    !!tuzatish && {
      belgi: "doc.outline",
      nom: "Tuzatish",
      qiymat: tuzatish.raqam || "hujjat raqami yo'q",
    },
    ...(turi === "suv" ? [...suvTurQatorlari(qator), ...aralashmaQatorlari(qator)] : []).map((q) => ({
      ...q,
      belgi,
    })),
    {
      belgi: "calendar.accent",
      nom: "Kun",
      qiymat: [sanaMatn(qator.sana), yoshMatni(qator.yosh ?? qator.partiyaKuni, data.yoshBirlik)]
        .filter(Boolean)
        .join(" · "),
    },
    { belgi: "time.clock", nom: "Qachon yozildi", qiymat: yozilgan },
    { belgi: "people.accent", nom: "Kim yozdi", qiymat: qator.kim || "noma'lum" },
    { belgi, nom: "Shu kun jami", qiymat: kunlikJamiMatn(kunJami, birlik, yaxlitMiqdorMatn) },
  ];

  return (
    <Sahifa ichki oddiyScroll sarlavha={`${nom} · ${miqdor}`}>
      <Pastsarlavha
        matn={(poda ? [poda.kod, poda.xona, poda.turiMatni] : [partiya?.kod, partiya?.xona, "Broyler"])
          .filter(Boolean)
          .join(" · ")}
      />
      {tuzatish?.sabab ? (
        <MatnKartasi belgi="doc.outline" sarlavha="Tuzatish sababi" matn={tuzatish.sabab} />
      ) : null}
      {(izoh || fotolar.length > 0) && (
        <MatnKartasi
          belgi="note.chat"
          sarlavha={fotolar.length > 0 ? "Izoh va rasm" : "Izoh"}
          ong={fotolar.length > 0 ? `${fotolar.length} ta rasm` : null}
          matn={izoh}
        >
          {fotolar.length > 0 && (
            <FotoQatori
              fotolar={fotolar}
              yoli={(foto) => `${asosYoli(manba)}/sarf-foto/${foto}`}
              nom="rasm"
            />
          )}
        </MatnKartasi>
      )}
      <YozuvFaktlari faktlar={faktlar.filter((f) => f !== false)} />
      {ogoh != null && <XabarQatori turi="xato" matn={ogoh} />}
      <YozuvTarixi
        izlar={data.tuzatishlar.map((iz) => ({
          ...yozuvIzKorinishi(iz, qiymatMatni),
          id: iz.id,
          bekor: iz.turi === "BEKOR",
        }))}
      />
      <YozuvAmallari<SarfAmalJavobi>
        yoli={yoli}
        vakolat={vakolat}
        ochiq={ochiq}
        holat={holat}
        joriy={joriy}
        kasr={3}
        birlik={birlik}
        qiymatMatni={qiymatMatni}
        nom={nom}
        tavsif={[qator.yemTuri, yozilgan].filter(Boolean).join(" · ")}
        belgi={belgi}
        matnlar={sarfAmalMatnlari(turi, kunJami, joriy)}
        onTayyor={({ tafsilot, ogohlantirish }) => {
          yuklash.ornat(tafsilot);
          setOgoh(ogohlantirish ? zaxiraSaqlanganMatni(ogohlantirish) : null);
          yangila();
        }}
      />
      <Saqlangan bekor={bekor} ochiq={ochiq || !yozuvVakolatBor(vakolat)} />
    </Sahifa>
  );
}

interface KartaProps {
  belgi: IkonkaId;
  sarlavha: string;
  ong?: string | null;
  matn: string | null;
  children?: ReactNode;
}

function MatnKartasi({ belgi, sarlavha, ong, matn, children }: KartaProps) {
  const { u } = useTema();
  return (
    <Karta style={uslub.karta}>
      <View style={uslub.boshi}>
        <Ikonka id={belgi} olcham={18} />
        <Text accessibilityRole="header" style={[u.izoh, uslub.sarlavha]}>
          {sarlavha}
        </Text>
        {ong ? <Text style={u.izoh}>{ong}</Text> : null}
      </View>
      {matn ? <Text style={u.matn}>{matn}</Text> : null}
      {children}
    </Karta>
  );
}

/** `ochiq` is of interest only to who may change the record. */
function Saqlangan({ bekor, ochiq }: { bekor: boolean; ochiq: boolean }) {
  const { u } = useTema();
  const matn = () => {
    if (bekor) return "Yozuv o'chirilgan. Kunlik jami — shu kundagi amaldagi yozuvlar yig'indisi.";
    return ochiq
      ? "Yozuv saqlangan. Kunlik jami shu yozuvlardan hisoblanadi."
      : "Yozuv saqlangan. Yozuv yopiq — tahrirlab bo'lmaydi.";
  };
  return (
    <View style={uslub.boshi}>
      <Ikonka id="security.lock" olcham={16} />
      <Text style={[u.izoh, uslub.kichik]}>{matn()}</Text>
    </View>
  );
}

const uslub = StyleSheet.create({
  karta: { gap: oraliq.sm },
  boshi: { flexDirection: "row", alignItems: "center", gap: oraliq.sm },
  sarlavha: { flex: 1, fontWeight: "600" },
  kichik: { flex: 1, fontSize: 12 },
});
