import { Pressable, StyleSheet, View } from "react-native";
import { menXonaCheklanganmi, oflaynToplam05, oflaynToplam06 } from "@/data/cache/oflaynYollar";
import { useOflaynIsit } from "@/data/cache/useOflaynIsit";
import { useOziniYuklash } from "@/data/cache/useYuklash";
import type { HamkorKartasi, OchiqHujjatJavobi } from "@/data/money/hamkorJavoblari";
import { useQator, useQatorliRuxsat } from "@/data/session/ruxsatlar";
import { useSessiya } from "@/data/session/turlar";
import { pulMatn } from "@/domain/core/pul";
import {
  avansQatorIzohi,
  avansQaytarishIzohi,
  avansQaytarishKorinadimi,
} from "@/domain/trade/avansQaytarish";
import { PulKarta } from "@/ui/batchMoney/PulKarta";
import { Ikonka } from "@/ui/icons/Ikonka";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { type BoshqaAmal, BoshqaAmallar } from "@/ui/kit/BoshqaAmallar";
import { GuruhKarta } from "@/ui/kit/GuruhKarta";
import { Info } from "@/ui/kit/Info";
import { Nishon } from "@/ui/kit/Nishon";
import { hamkorTuriNishon } from "@/ui/money/hamkorHisobi";
import {
  Chiziq,
  HamkorRuxsatYoq,
  IkonkaPlitka,
  PulRoyxatQatori,
  useHamkorKartaKirish,
} from "@/ui/money/hamkorQismlari";
import { useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { UzunRoyxat } from "@/ui/page/UzunRoyxat";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { type HamkorManzili, hujjatManzili } from "./hamkorManzili";
import { tomonIzohi } from "./kartaMatnlari";
import {
  AvansQaytarishQatori,
  HujjatGuruhSarlavha,
  HujjatQatori,
  OxirgiTolovQatori,
  QarzHero,
  TolovlarTarixiQatori,
} from "./kartaQatorlari";

const SARLAVHA = "Hamkor";
const OXIRGILAR = 3;

/** One partner with what is owed on both sides. */
export function HamkorEkran({ kind, id }: HamkorManzili) {
  const kiradi = useHamkorKartaKirish();
  const y = useOziniYuklash<HamkorKartasi>(kiradi ? `/hamkor/${kind}/${id}` : null);
  if (!kiradi) return <HamkorRuxsatYoq sarlavha={SARLAVHA} />;
  if (!y.data) return <Yuklash sarlavha={SARLAVHA} {...yuklashHolati(y)} />;
  return <Karta k={y.data} />;
}

interface KartaProps {
  k: HamkorKartasi;
}

interface Hujjat {
  kalit: string;
  d: OchiqHujjatJavobi | null;
  jami: string | null;
}

const BOSH: Hujjat = { kalit: "", d: null, jami: null };
const hujjatlari = (
  hujjatlar: OchiqHujjatJavobi[],
  jami: (d: OchiqHujjatJavobi) => string | null,
): Hujjat[] =>
  hujjatlar.length === 0 ? [BOSH] : hujjatlar.map((d) => ({ kalit: `${d.tur}:${d.id}`, d, jami: jami(d) }));

function Karta({ k }: KartaProps) {
  const { och } = useNavAmallar();
  useTolovIsit(k);
  const ikkalasi = !!k.mijoz && !!k.taminotchi;
  const bolimlar = [
    ...(k.mijoz
      ? [
          {
            kalit: "m",
            sarlavha: ikkalasi ? "Olinadigan hujjatlar" : "Ochiq hujjatlar",
            qatorlar: hujjatlari(k.mijoz.hujjatlar, (d) => `hujjat ${pulMatn(d.summaTiyin ?? d.jamiTiyin)}`),
          },
        ]
      : []),
    ...(k.taminotchi
      ? [
          {
            kalit: "t",
            sarlavha: ikkalasi ? "Beriladigan hujjatlar" : "Ochiq hujjatlar",
            qatorlar: hujjatlari(k.taminotchi.hujjatlar, (d) =>
              d.summaTiyin === undefined ? null : `hujjat ${pulMatn(d.summaTiyin)}`,
            ),
          },
        ]
      : []),
  ];
  return (
    <Sahifa
      ichki
      scroll={false}
      sarlavha={k.nom}
      oxiri={<Nishon {...hamkorTuriNishon(k.turi)} />}
      cta={<Amallar k={k} />}
    >
      <UzunRoyxat
        karta
        bolimlar={bolimlar}
        kalit={({ kalit }) => kalit}
        chizBosh={({ sarlavha }) => <HujjatGuruhSarlavha matn={sarlavha} />}
        chiz={({ d, jami }, { birinchi }) => {
          const hujjat = hujjatManzili(d);
          return (
            <HujjatQatori
              d={d}
              jami={jami}
              birinchi={birinchi}
              onPress={hujjat ? () => och(hujjat) : undefined}
            />
          );
        }}
        boshi={<Qarzlar k={k} />}
        oxiri={
          <View style={uslub.guruhlar}>
            <Avanslar k={k} />
            <Tolovlar k={k} />
          </View>
        }
      />
    </Sahifa>
  );
}

/** The payment form that the card leads to has to open without a network, too. */
function useTolovIsit({ mijoz, taminotchi }: HamkorKartasi) {
  const { men } = useSessiya();
  const ruxsat = useQatorliRuxsat();
  useOflaynIsit(
    mijoz
      ? oflaynToplam05(ruxsat, mijoz.customerId)
      : taminotchi
        ? oflaynToplam06(ruxsat, menXonaCheklanganmi(men), taminotchi.supplierId)
        : [],
  );
}

function Amallar({ k: { kind, id, mijoz, taminotchi, manzil, masul } }: KartaProps) {
  const { och } = useNavAmallar();
  const oladi = useQator("pul.yozish:tolov");
  const beradi = useQator("taminotchi.tolov:pul-berish");
  const koradi = useQator("pul.korish:hamkor-karta");
  const eksport = useQator("hisobot.eksport:fayl");
  const tahrirlaydi = useQator("hamkor.boshqarish:qoshish");
  const amallar: BoshqaAmal[] = [];
  if (koradi)
    amallar.push({
      id: "sverka",
      matn: "Sverka",
      izoh: "Davr bo'yicha hisob-kitob",
      onPress: () => och({ nom: "sverka", kind, id }),
    });
  if (koradi && eksport)
    amallar.push({
      id: "eksport",
      matn: "Eksport",
      izoh: "Sverka · Excel (CSV)",
      onPress: () => och({ nom: "eksport", turi: "SVERKA", kind, id }),
    });
  if (tahrirlaydi)
    amallar.push({
      id: "tahrir",
      matn: "Tahrirlash",
      izoh: [manzil, masul].filter(Boolean).join(" · ") || "Rekvizitlar",
      onPress: () => och({ nom: "hamkorForma", kind, id }),
    });
  const asosiy =
    mijoz && oladi ? (
      <AsosiyTugma
        matn="Pul olish"
        ikonka="cash-plus"
        onPress={() => och({ nom: "tolov", mijozId: mijoz.customerId })}
      />
    ) : taminotchi && beradi ? (
      <AsosiyTugma
        matn="Pul berish"
        ikonka="cash-minus"
        onPress={() => och({ nom: "pulBerish", supplierId: taminotchi.supplierId })}
      />
    ) : null;
  if (!asosiy && amallar.length === 0) return null;
  return (
    <View style={uslub.amallar}>
      <View style={uslub.toliq}>{asosiy}</View>
      <BoshqaAmallar amallar={amallar} />
    </View>
  );
}

function Qarzlar({ k: { kind, id, mijoz, taminotchi, telefonYashirin: telefon } }: KartaProps) {
  const { och } = useNavAmallar();
  const { r, u } = useTema();
  const tahrirlaydi = useQator("hamkor.boshqarish:qoshish");
  return (
    <>
      <PulKarta>
        {mijoz && (
          <QarzHero
            yorliq="Olinadigan qarz — qoldiq"
            tiyin={mijoz.olinadiTiyin}
            rang={r.yaxshi}
            izoh={tomonIzohi(mijoz, "avans")}
            tomon={mijoz}
          />
        )}
        {mijoz && taminotchi && <Chiziq />}
        {taminotchi && (
          <QarzHero
            yorliq="Beriladigan qarz — qoldiq"
            tiyin={taminotchi.beriladiTiyin}
            rang={r.ogohMatn}
            izoh={tomonIzohi(taminotchi, "avans berilgan")}
            tomon={taminotchi}
          />
        )}
        <Chiziq />
        <View style={uslub.telefon}>
          <Ikonka id={telefon == null ? "contact.phone.muted" : "contact.phone"} olcham={22} />
          <Text style={[u.matn, uslub.toliq, telefon == null && { color: r.matn2 }]}>
            {telefon ?? "Telefon kiritilmagan"}
          </Text>
          {telefon == null && tahrirlaydi && (
            <Pressable
              accessibilityRole="button"
              accessibilityLabel="Telefon qo'shish"
              hitSlop={14}
              onPress={() => och({ nom: "hamkorForma", kind, id })}
            >
              <Text style={[u.matnQalin, { color: r.urguMatn }]}>Qo'shish ›</Text>
            </Pressable>
          )}
        </View>
      </PulKarta>
      {mijoz && taminotchi && (
        <Info matn="Olinadigan va beriladigan qoldiq avtomatik bir-biridan ayrilmaydi." />
      )}
    </>
  );
}

function Avanslar({ k: { kind, id, mijoz, taminotchi } }: KartaProps) {
  const { och } = useNavAmallar();
  const { r } = useTema();
  const { men } = useSessiya();
  const ruxsat = useQatorliRuxsat();
  const qaytariladi = avansQaytarishKorinadimi({ mijoz, ruxsat, xonaCheklangan: menXonaCheklanganmi(men) });
  const tanga = <IkonkaPlitka id="money.coins.flat" fon={r.axborotYumshoq} />;
  return (
    <>
      {mijoz && (mijoz.avansTiyin > 0 || qaytariladi) && (
        <GuruhKarta sarlavha="Avans">
          <PulRoyxatQatori
            birinchi
            chap={tanga}
            sarlavha="Mijoz avansi"
            izoh={avansQatorIzohi(mijoz, pulMatn)}
            son={pulMatn(mijoz.avansTiyin)}
            sonRang={r.axborot}
          />
          {qaytariladi && (
            <AvansQaytarishQatori
              izoh={avansQaytarishIzohi(mijoz, pulMatn)}
              onPress={() => och({ nom: "avansQaytarish", kind, id })}
            />
          )}
        </GuruhKarta>
      )}
      {taminotchi && taminotchi.avansTiyin > 0 && (
        <GuruhKarta sarlavha="Avans">
          <PulRoyxatQatori
            birinchi
            chap={tanga}
            sarlavha="Avans berilgan"
            izoh="Biz oldindan berganimiz"
            son={pulMatn(taminotchi.avansTiyin)}
            sonRang={r.axborot}
          />
        </GuruhKarta>
      )}
    </>
  );
}

function Tolovlar({ k: { kind, id, mijoz, taminotchi } }: KartaProps) {
  const { och } = useNavAmallar();
  const tarix = () => och({ nom: "hamkorTolovlar", kind, id });
  const tolovlar = [
    ...(mijoz?.tolovlar.slice(0, OXIRGILAR).map((t) => ({ t, tomon: "m" as const })) ?? []),
    ...(taminotchi?.tolovlar.slice(0, OXIRGILAR).map((t) => ({ t, tomon: "t" as const })) ?? []),
  ];
  return (
    <GuruhKarta sarlavha="To'lovlar">
      {tolovlar.map(({ t, tomon }, i) => (
        <OxirgiTolovQatori key={tomon + t.id} t={t} tomon={tomon} birinchi={i === 0} onPress={tarix} />
      ))}
      <TolovlarTarixiQatori birinchi={tolovlar.length === 0} onPress={tarix} />
    </GuruhKarta>
  );
}

const uslub = StyleSheet.create({
  toliq: { flex: 1, minWidth: 0 },
  amallar: { flexDirection: "row", alignItems: "center", gap: oraliq.sm },
  telefon: { flexDirection: "row", alignItems: "center", gap: oraliq.sm },
  guruhlar: { gap: oraliq.lg },
});
