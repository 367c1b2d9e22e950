import { type ReactElement, type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useOziniYuklash, useYuklash } from "@/data/cache/useYuklash";
import type { Yol } from "@/data/cache/yuklashTuri";
import { useDavr } from "@/data/period/davr";
import type {
  SavdoKunHujjati,
  SavdoKunJavobi,
  SavdoMijozQatori,
  SavdoXulosaJavobi,
} from "@/data/sales/javoblar";
import { sarlavhaOsti } from "@/data/sales/savdoMatnlari";
import { useSavdoVaraqlarSoni } from "@/data/sales/sheets/useSavdoVaraqlari";
import { savdoKunKaliti, savdoKunSorovi, savdoXulosaSorovi } from "@/data/sales/yollar";
import { useQator, useQatorliRuxsat } from "@/data/session/ruxsatlar";
import { useSessiya } from "@/data/session/turlar";
import { xaridTabPartiyasi } from "@/data/today/birlik";
import { useIlova } from "@/data/today/ilova";
import { useKontekst } from "@/data/today/kontekst";
import { UrguSegment } from "@/ui/forms/UrguSegment";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { KeyingiBosqich } from "@/ui/kit/KeyingiBosqich";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { XatoKarta } from "@/ui/kit/XatoKarta";
import { useNavAmallar } from "@/ui/nav/nav";
import { KunChipi } from "@/ui/page/KunChipi";
import type { RoyxatBolimi } from "@/ui/page/royxatElementlari";
import { Sahifa } from "@/ui/page/Sahifa";
import { UzunRoyxat } from "@/ui/page/UzunRoyxat";
import { YuklashTanasi, yuklashHolati } from "@/ui/page/Yuklash";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { SavdoKunlar } from "../SavdoKunlar";
import { BolimSarlavha } from "./BolimSarlavha";
import { KunHujjatQatori } from "./KunHujjatQatori";
import { MijozQatori } from "./MijozQatori";
import { SavdoAnalitikaBloki } from "./SavdoAnalitikaBloki";
import { SEGMENTLAR, tabXotirasi } from "./tabXotirasi";
import { useKunTanlovi } from "./useKunTanlovi";
import { SavdoXulosaKartasi, SavdoXulosaYopiqKartasi } from "./XulosaKartalari";

/** The root of the sales tab. */
export function SavdoEkran({ tanlanganId }: { tanlanganId: string | null }) {
  if (!useQator("savdo.yozish:sotuv"))
    return <KeyingiBosqich sarlavha="Savdo" bandlar={["Sotuv uchun ruxsat yo'q"]} />;
  return <Savdolar tanlanganId={tanlanganId} />;
}

type Qator = { id: string; chiz: (birinchi: boolean) => ReactElement };
type Bolim = RoyxatBolimi<Qator> & { boshi: ReactElement };

function Savdolar({ tanlanganId }: { tanlanganId: string | null }) {
  const { xojalikId } = useSessiya();
  const { data: bugun } = useIlova();
  const { varaqOch } = useKontekst();
  const davr = useDavr();
  const ruxsat = useQatorliRuxsat();
  const xulosaKoradi = ruxsat("savdo.yozish:xulosa");
  const summaKoradi = ruxsat("pul.korish:summalar");
  const [segment, setSegment] = useState(tabXotirasi.segment);
  const davrMatni = davr.tur === "butun" ? "butun" : `${davr.dan}..${davr.gacha}`;
  const [kun, kunTanla] = useKunTanlovi(savdoKunKaliti(xojalikId, tanlanganId, davrMatni));
  const partiyaId = xaridTabPartiyasi(bugun?.birliklar ?? [], tanlanganId)?.id ?? null;

  const xulosa = useYuklash(xulosaKoradi ? savdoXulosaSorovi(partiyaId, davr) : null);
  const x = xulosa.data;
  const savdoda = segment === "SAVDO";
  const kunQatori = x?.kunlar.find((k) => k.sana === kun) ?? null;
  const hujjatlar = useSavdoKunHujjatlar(
    xulosaKoradi && savdoda && kun != null ? savdoKunSorovi(partiyaId, kun) : null,
    xulosa.qayta,
  );
  const mijozlar = useSavdoMijozlar(x, partiyaId, summaKoradi);

  if (!xulosaKoradi)
    return (
      <SavdoSahifasi>
        <XatoKarta xabar="Savdo xulosasini koʻrishga ruxsat yoʻq" />
      </SavdoSahifasi>
    );
  if (!x)
    return (
      <SavdoSahifasi>
        <YuklashTanasi skelet {...yuklashHolati(xulosa)} />
      </SavdoSahifasi>
    );

  const jami = kunQatori ?? x.jami;
  const Karta = jami.olindiTiyin == null || !summaKoradi ? SavdoXulosaYopiqKartasi : SavdoXulosaKartasi;
  const bolim = kunQatori ? hujjatlar : mijozlar;
  return (
    <SavdoSahifasi ostki={sarlavhaOsti(x.partiya, x.oraliq, kunQatori)}>
      <UzunRoyxat<Qator, Bolim>
        karta
        boshi={
          <>
            <UrguSegment
              variantlar={SEGMENTLAR}
              tanlangan={segment}
              onTanla={(yangi) => {
                tabXotirasi.segment = yangi;
                setSegment(yangi);
              }}
            />
            {savdoda && (
              <View style={xulosa.begona && uslub.xira}>
                <Karta jami={jami} kunMi={kunQatori != null} />
              </View>
            )}
            <SavdoKunlar
              // Whether a day is paid is about money too
              kunlar={summaKoradi ? x.kunlar : x.kunlar.map((k) => ({ ...k, belgi: "YOQ" }))}
              tanlangan={kun}
              onTanla={kunTanla}
              partiyaKod={x.partiya?.kod}
              onPartiya={() => varaqOch({ filtr: "broyler" })}
            />
            {!savdoda && <SavdoAnalitikaBloki partiyaId={partiyaId} sana={kun} />}
          </>
        }
        bolimlar={savdoda && bolim ? [bolim] : []}
        kalit={(q) => q.id}
        chizBosh={(b) => b.boshi}
        chiz={(q, { birinchi }) => q.chiz(birinchi)}
      />
    </SavdoSahifasi>
  );
}

function SavdoSahifasi({ ostki, children }: { ostki?: string; children: ReactNode }) {
  const { xojalikId } = useSessiya();
  const { och } = useNavAmallar();
  const soni = useSavdoVaraqlarSoni(xojalikId);
  return (
    <Sahifa
      scroll={false}
      sarlavha="Savdo"
      ostki={ostki}
      kunChipiYoq
      oxiri={
        <>
          <KunChipi />
          <AsosiyTugma ixcham matn="+ Yangi" sanoq={soni} onPress={() => och({ nom: "yangiSavdo" })} />
        </>
      }
    >
      {children}
    </Sahifa>
  );
}

/** The customers of the period; null for those who may not see them. */
function useSavdoMijozlar(
  x: SavdoXulosaJavobi | null,
  partiya: string | null,
  summaKoradi: boolean,
): Bolim | null {
  const { och } = useNavAmallar();
  if (!useQator("savdo.yozish:mijozlar") || !x || x.mijozlarYopiq) return null;
  const qatori = (m: SavdoMijozQatori): Qator => ({
    id: m.id,
    chiz: (birinchi) => (
      <MijozQatori
        m={m}
        birinchi={birinchi}
        summaKoradi={summaKoradi}
        onPress={() => och({ nom: "savdoMijoz", id: m.id, partiya })}
      />
    ),
  });
  return {
    kalit: "mijozlar",
    qatorlar: x.mijozlar.map(qatori),
    boshi: (
      <BolimBoshi
        nom="MIJOZLAR"
        soni={x.mijozlar.length}
        bosh={x.mijozlar.length === 0 ? "Bu davrda savdo yo'q." : null}
      />
    ),
  };
}

/** The sales of the chosen day, of which one may be unfolded. */
function useSavdoKunHujjatlar(yol: Yol<SavdoKunJavobi> | null, xulosaniYangila: () => void): Bolim {
  const { och } = useNavAmallar();
  const { yangila } = useIlova();
  const amalli = useQator("savdo.bekor:sotuv");
  const yuklash = useOziniYuklash(yol);
  const [ochiqId, setOchiqId] = useState<string | null>(null);
  const [ogoh, setOgoh] = useState<{ yol: string | null; matn: string } | null>(null);
  const { data } = yuklash;
  if (!data)
    return {
      kalit: "hujjatlar",
      qatorlar: [],
      boshi: <YuklashTanasi {...yuklashHolati(yuklash)} />,
    };

  const bajarildi = (matn: string | null) => {
    setOgoh(matn == null ? null : { yol, matn });
    setOchiqId(null);
    yuklash.qayta();
    xulosaniYangila();
    yangila();
  };
  const qatori = (h: SavdoKunHujjati): Qator => ({
    id: h.id,
    chiz: (birinchi) => (
      <KunHujjatQatori
        h={h}
        birinchi={birinchi}
        amalli={amalli}
        ochiq={h.id === ochiqId}
        onOch={(ochiq) => setOchiqId(ochiq ? h.id : null)}
        onPress={() => och({ nom: "savdoHujjat", id: h.id })}
        onBajarildi={bajarildi}
      />
    ),
  });
  return {
    kalit: "hujjatlar",
    qatorlar: data.hujjatlar.map(qatori),
    boshi: (
      <BolimBoshi
        nom="HUJJATLAR"
        soni={data.jami.hujjat}
        ogoh={ogoh?.yol === yol ? ogoh.matn : null}
        bosh={data.hujjatlar.length === 0 ? "Bu kunda savdo yo'q." : null}
      />
    ),
  };
}

interface BolimBoshiProps {
  nom: string;
  soni: number;
  ogoh?: string | null;
  /** Stands in for rows. */
  bosh: string | null;
}

function BolimBoshi({ nom, soni, ogoh, bosh }: BolimBoshiProps) {
  const { u } = useTema();
  return (
    <View style={uslub.boshi}>
      <BolimSarlavha nom={nom} soni={soni} />
      {ogoh ? <XabarQatori turi="ogoh" matn={ogoh} /> : null}
      {bosh != null && <Text style={u.izoh}>{bosh}</Text>}
    </View>
  );
}

const uslub = StyleSheet.create({
  xira: { opacity: 0.5 },
  boshi: { gap: oraliq.sm, paddingBottom: oraliq.sm },
});
