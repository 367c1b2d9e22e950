import { useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useYuklash } from "@/data/cache/useYuklash";
import type { HamkorlarJavobi, HamkorQatori } from "@/data/money/hamkorJavoblari";
import { sorovMatni } from "@/data/money/yollar";
import { useQator } from "@/data/session/ruxsatlar";
import { PulKarta } from "@/ui/batchMoney/PulKarta";
import { MatnMaydon } from "@/ui/forms/MatnMaydon";
import { Tablar } from "@/ui/forms/Tablar";
import { TanlovMaydon } from "@/ui/forms/TanlovMaydon";
import { Ikonka } from "@/ui/icons/Ikonka";
import { useKlaviatura } from "@/ui/keyboard/klaviatura";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { AvatarInitsial } from "@/ui/kit/AvatarInitsial";
import { useKechikkan } from "@/ui/kit/useKechikkan";
import { pulJamiOlchami } from "@/ui/money/hamkorHisobi";
import {
  Chiziq,
  HamkorRuxsatYoq,
  IkonkaPlitka,
  KichikNishon,
  PulJamiUstun,
  PulRoyxatQatori,
  useHamkorKartaKirish,
} from "@/ui/money/hamkorQismlari";
import { useJoyHolati, useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { UzunRoyxat } from "@/ui/page/UzunRoyxat";
import { useOchilgan } from "@/ui/page/useOchilgan";
import { Yuklash, YuklashTanasi, yuklashHolati } from "@/ui/page/Yuklash";
import { useFormaOlcham, ZichlikKonteksti } from "@/ui/page/zichlik";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { hamkorKorinishi, muddatiOtganMatni } from "./hamkorQatori";

const SARLAVHA = "Hamkorlar";
const TURLAR = [
  { kalit: "HAMMASI", nom: "Hammasi" },
  { kalit: "MIJOZ", nom: "Mijozlar" },
  { kalit: "TAMINOTCHI", nom: "Ta'minotchilar" },
] as const;
type Tur = (typeof TURLAR)[number]["kalit"];
const SARALASHLAR = [
  { id: "MUDDAT", matn: "Muddati yaqin" },
  { id: "QARZ", matn: "Qarz bo'yicha" },
  { id: "NOM", matn: "Nomi bo'yicha" },
];

export interface HamkorlarProps {
  tur?: Tur;
}

/** Customers and suppliers with what they owe and are owed. */
export function HamkorlarEkran(props: HamkorlarProps) {
  return useHamkorKartaKirish("taminotchi.tolov:royxat") ? (
    <Royxat {...props} />
  ) : (
    <HamkorRuxsatYoq sarlavha={SARLAVHA} />
  );
}

function Royxat({ tur: boshi = "HAMMASI" }: HamkorlarProps) {
  const { och } = useNavAmallar();
  const { ochiq: terilmoqda } = useKlaviatura();
  const hammasiniKoradi = useQator("pul.korish:hamkor-karta");
  const qoshadi = useQator("hamkor.boshqarish:qoshish");
  const [tanlangan, setTanlangan] = useJoyHolati<Tur>("tur", boshi);
  const [qidiruv, setQidiruv] = useJoyHolati("qidiruv", "");
  const q = useKechikkan(qidiruv).trim();
  const [saralash, setSaralash] = useJoyHolati("saralash", "MUDDAT");
  const zichlik = useZichlashish();
  const tur = hammasiniKoradi ? tanlangan : "TAMINOTCHI";
  const sorov = sorovMatni({ ...(tur !== "HAMMASI" && { tur }), ...(q !== "" && { q }), saralash });
  const y = useYuklash<HamkorlarJavobi>(`/hamkorlar?${sorov}`);
  const ochilgan = useOchilgan(y.data != null);
  if (!ochilgan) return <Yuklash sarlavha={SARLAVHA} {...yuklashHolati(y)} />;

  const mijozYashirin = y.data?.mijozYashirin === true;
  return (
    <Sahifa
      ichki
      sarlavha={SARLAVHA}
      scroll={false}
      cta={
        // While the user searches, the rows have the room of this button and of the order
        qoshadi &&
        !terilmoqda && (
          <AsosiyTugma matn="Yangi hamkor" ikonka="plus" onPress={() => och({ nom: "hamkorForma" })} />
        )
      }
    >
      <UzunRoyxat
        {...zichlik.olchash}
        joyida
        qidiruvTepasi={oraliq.sm}
        bolimlar={[{ kalit: "", qatorlar: y.data?.hamkorlar ?? [] }]}
        kalit={(h) => `${h.kind}:${h.id}`}
        chiz={(h, { birinchi, oxirgi }) => (
          <HamkorRoyxatQatori
            h={h}
            mijozYashirin={mijozYashirin}
            birinchi={birinchi}
            oxirgi={oxirgi}
            onPress={() => och({ nom: "hamkor", kind: h.kind, id: h.id })}
          />
        )}
        boshi={
          <ZichlikKonteksti value={zichlik.zich}>
            <RoyxatUstun>
              {/* In its place while a search loads, or the field would jump under the thumb */}
              {y.data && (
                <View style={y.begona && uslub.eski}>
                  <HamkorlarJami javob={y.data} />
                </View>
              )}
              <MatnMaydon
                sarlavha="Qidiruv"
                belgi="action.search"
                placeholder="Ism yoki telefon"
                qiymat={qidiruv}
                onChange={setQidiruv}
              />
              {hammasiniKoradi && <Tablar variantlar={TURLAR} tanlangan={tur} onTanla={setTanlangan} />}
              {!terilmoqda && (
                <TanlovMaydon
                  sarlavha="Saralash"
                  belgi="calendar.accent"
                  variantlar={SARALASHLAR}
                  tanlangan={saralash}
                  onTanla={setSaralash}
                />
              )}
            </RoyxatUstun>
          </ZichlikKonteksti>
        }
        bosh={
          y.data && !y.begona ? (
            <Izoh matn={q === "" ? "Hali hamkor yo'q." : "Hamkor topilmadi."} />
          ) : (
            <YuklashTanasi {...yuklashHolati(y)} />
          )
        }
      />
    </Sahifa>
  );
}

/** Once the list is longer than the screen, the fields above it become denser, and stay so. */
function useZichlashish() {
  const olchov = useRef({ joy: 0, mazmun: 0 });
  const [zich, setZich] = useState(false);
  // Either may be told first. Left to the next answer, the fields would move under a thumb
  const olchandi = (yangi: Partial<typeof olchov.current>) => {
    const { joy, mazmun } = Object.assign(olchov.current, yangi);
    if (joy > 0 && mazmun > joy + 0.5) setZich(true);
  };
  return {
    zich,
    olchash: {
      onLayout: (e: { nativeEvent: { layout: { height: number } } }) =>
        olchandi({ joy: e.nativeEvent.layout.height }),
      onContentSizeChange: (_: number, mazmun: number) => olchandi({ mazmun }),
    },
  };
}

function RoyxatUstun({ children }: { children: React.ReactNode }) {
  return <View style={{ gap: useFormaOlcham().maydonOraliq }}>{children}</View>;
}

function Izoh({ matn }: { matn: string }) {
  const { u } = useTema();
  return <Text style={u.izoh}>{matn}</Text>;
}

function HamkorlarJami({ javob }: { javob: HamkorlarJavobi }) {
  const { r } = useTema();
  const { jami } = javob;
  const [mijozYashirin, yopiq] = [javob.mijozYashirin === true, javob.summalarYopiq === true];
  const olinadi = mijozYashirin ? null : jami.olinadiTiyin;
  const olcham = pulJamiOlchami([olinadi, jami.beriladiTiyin]);
  const otganMatni = muddatiOtganMatni(javob);
  return (
    <PulKarta>
      <View style={uslub.ustunlar}>
        <PulJamiUstun
          yorliq="Olinadi"
          tiyin={olinadi}
          rang={r.yaxshi}
          yashirin={mijozYashirin || yopiq}
          olcham={olcham}
        />
        <PulJamiUstun
          yorliq="Beriladi"
          tiyin={jami.beriladiTiyin}
          rang={r.ogohMatn}
          yashirin={yopiq}
          olcham={olcham}
        />
      </View>
      {jami.muddatiOtganSoni !== undefined && <Chiziq />}
      {jami.muddatiOtganSoni === 0 && <Text style={{ color: r.matn2 }}>Muddati o'tgan qarz yo'q</Text>}
      {!!jami.muddatiOtganSoni && (
        <View style={uslub.otgan}>
          <Ikonka id="status.warning" olcham={20} rang={r.yomon} />
          <View style={uslub.otganMatni}>
            <Text style={[uslub.qalin, { color: r.yomon }]}>
              {`Muddati o'tgan: ${jami.muddatiOtganSoni} hamkor`}
            </Text>
            {otganMatni != null && <Text style={{ color: r.matn2 }}>{otganMatni}</Text>}
          </View>
        </View>
      )}
    </PulKarta>
  );
}

interface QatorProps {
  h: HamkorQatori;
  mijozYashirin: boolean;
  birinchi: boolean;
  oxirgi: boolean;
  onPress: () => void;
}

function HamkorRoyxatQatori({ h, mijozYashirin, birinchi, oxirgi, onPress }: QatorProps) {
  const { r } = useTema();
  const { asosiy, ikkinchi, otgan, izoh } = hamkorKorinishi(h, mijozYashirin);
  const ikkinchiMatni = ikkinchi && `beriladi ${ikkinchi.matn}`;
  return (
    <PulRoyxatQatori
      chap={
        h.kind === "m" ? (
          <AvatarInitsial ism={h.nom} kalit={h.id} olcham={36} />
        ) : (
          <IkonkaPlitka id="supplier.building" />
        )
      }
      sarlavha={h.nom}
      nomAlohida
      izoh={izoh}
      izohXavf={otgan}
      son={asosiy?.matn ?? "—"}
      sonRang={r[asosiy?.rang ?? "matn3"]}
      ostida={
        asosiy && {
          matn: [asosiy.yorliq, ikkinchiMatni].filter(Boolean).join(", "),
          korinish: (
            <View style={uslub.ostida}>
              <KichikNishon matn={asosiy.yorliq} ton={asosiy.ton} />
              {ikkinchi && (
                <Text numberOfLines={1} style={[uslub.ikkinchi, { color: r[ikkinchi.rang] }]}>
                  {ikkinchiMatni}
                </Text>
              )}
            </View>
          ),
        }
      }
      xavf={otgan}
      birinchi={birinchi}
      yuqori={birinchi}
      past={oxirgi}
      onPress={onPress}
    />
  );
}

const uslub = StyleSheet.create({
  eski: { opacity: 0.4 },
  ustunlar: { flexDirection: "row", gap: oraliq.md },
  otgan: { flexDirection: "row", gap: oraliq.sm },
  otganMatni: { flex: 1, minWidth: 0 },
  qalin: { fontWeight: "600" },
  ostida: { alignItems: "flex-end", gap: 2 },
  ikkinchi: { fontSize: 12.5, fontWeight: "600" },
});
