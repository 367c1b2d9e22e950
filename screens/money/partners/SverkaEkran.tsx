import { StyleSheet, View } from "react-native";
import { useYuklash } from "@/data/cache/useYuklash";
import type { HamkorKartasi, HamkorSverkaQatori, HamkorSverkasiJavobi } from "@/data/money/hamkorJavoblari";
import { sorovMatni } from "@/data/money/yollar";
import { useBugunKun } from "@/data/today/useBugun";
import { MINUS } from "@/domain/core/matn";
import { pulMatn } from "@/domain/core/pul";
import { sanaMatn } from "@/domain/core/sana";
import type { SanaOraligi } from "@/domain/core/turlar";
import { DavrOraligiMaydon } from "@/ui/forms/DavrOraligiMaydon";
import { HisobKarta } from "@/ui/forms/HisobKarta";
import { OqishMaydon } from "@/ui/forms/OqishMaydon";
import { Tablar } from "@/ui/forms/Tablar";
import { Info } from "@/ui/kit/Info";
import { KartaQator } from "@/ui/kit/KartaQator";
import { useJoyTanlovi, useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { UzunRoyxat } from "@/ui/page/UzunRoyxat";
import { useOchilgan } from "@/ui/page/useOchilgan";
import { Yuklash, YuklashTanasi, yuklashHolati } from "@/ui/page/Yuklash";
import { useSozJoyi } from "@/ui/theme/sozJoyi";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import type { HamkorManzili } from "./hamkorManzili";

const SARLAVHA = "Sverka";
const TOMONLAR = [
  { kalit: "MIJOZ", nom: "Mijoz sifatida" },
  { kalit: "TAMINOTCHI", nom: "Ta'minotchi sifatida" },
] as const;
type Tomon = (typeof TOMONLAR)[number]["kalit"];

/** The statement that both sides sign: how a debt came about in a period. */
export function SverkaEkran({ kind, id }: HamkorManzili) {
  const { och } = useNavAmallar();
  const bugun = useBugunKun();
  const [davr, setDavr] = useJoyTanlovi<SanaOraligi | null>("davr", null);
  const [tomon, setTomon] = useJoyTanlovi<Tomon | null>("tomon", null);
  const sorov = sorovMatni({ ...davr, ...(tomon && { tomon }) });
  const y = useYuklash<HamkorSverkasiJavobi>(`/hamkor/${kind}/${id}/sverka${sorov && `?${sorov}`}`);
  const karta = useYuklash<HamkorKartasi>(`/hamkor/${kind}/${id}`).data;
  const ochilgan = useOchilgan(y.data != null);
  if (!ochilgan) return <Yuklash sarlavha={SARLAVHA} {...yuklashHolati(y)} />;

  const akt = y.begona ? null : y.data;
  const nom = y.data?.hamkor.nom ?? karta?.nom;
  // What was chosen, until the server has said what it took: the next choice builds on it
  const { dan, gacha } = akt ?? davr ?? y.data ?? { dan: bugun, gacha: bugun };
  return (
    <Sahifa ichki sarlavha={nom ? `${SARLAVHA} · ${nom}` : SARLAVHA} scroll={false}>
      <UzunRoyxat
        karta
        yon={oraliq.lg}
        bolimlar={akt && akt.qatorlar.length > 0 ? [{ kalit: "", qatorlar: akt.qatorlar.map(raqamla) }] : []}
        kalit={({ kalit }) => kalit}
        chiz={({ q }) => <Harakat q={q} />}
        boshi={
          <>
            {karta?.mijoz && karta.taminotchi && (
              <Tablar
                variantlar={TOMONLAR}
                tanlangan={akt?.tomon ?? tomon ?? y.data?.tomon ?? "MIJOZ"}
                onTanla={setTomon}
              />
            )}
            <DavrOraligiMaydon
              dan={dan}
              gacha={gacha}
              bugun={bugun}
              onChange={(boshi, oxiri) => setDavr({ dan: boshi, gacha: oxiri })}
            />
            {akt ? <Hisob akt={akt} /> : <YuklashTanasi {...yuklashHolati(y)} />}
          </>
        }
        bosh={akt ? <BoshMatn /> : undefined}
        oxiri={
          akt && (
            <KartaQator
              belgi="expense.receipt.reference"
              sarlavha="Sverkani eksport qilish"
              izoh="Excel (CSV) · ulashish sizning amalingiz bilan"
              onPress={() =>
                och({ nom: "eksport", turi: "SVERKA", kind, id, dan: akt.dan, gacha: akt.gacha })
              }
            />
          )
        }
      />
    </Sahifa>
  );
}

/** Movements have no id, and two may be alike. */
const raqamla = (q: HamkorSverkaQatori, i: number) => ({ q, kalit: String(i) });

function Hisob({ akt }: { akt: HamkorSverkasiJavobi }) {
  const { u } = useTema();
  const mijoz = akt.tomon === "MIJOZ";
  return (
    <>
      <Info matn={akt.yonalish} />
      <OqishMaydon sarlavha="Boshlang'ich qarz" qiymat={pulMatn(akt.boshlangichTiyin)} />
      <OqishMaydon sarlavha={mijoz ? "Sotuv" : "Qabul qilingan xarid"} qiymat={pulMatn(akt.hujjatlarTiyin)} />
      <OqishMaydon sarlavha="Qaytarish" qiymat={pulMatn(akt.qaytarishTiyin)} />
      <OqishMaydon sarlavha={mijoz ? "Olingan to'lov" : "Berilgan to'lov"} qiymat={pulMatn(akt.tolovTiyin)} />
      <HisobKarta
        sarlavha="Yakuniy qarz"
        belgi="expense.receipt.reference"
        qiymat={pulMatn(akt.yakuniyQarzTiyin)}
      />
      {akt.avansTiyin > 0 && (
        <HisobKarta sarlavha="Avans (alohida)" belgi="money.coins.flat" qiymat={pulMatn(akt.avansTiyin)} />
      )}
      <Text accessibilityRole="header" style={u.matnQalin}>
        Harakatlar
      </Text>
    </>
  );
}

function BoshMatn() {
  const { u } = useTema();
  return <Text style={u.izoh}>Bu davrda harakat yo'q.</Text>;
}

/** A payment lowers the debt; any other movement has a sign of its own. */
const harakatSummasi = ({ qarzgaTiyin, tolovTiyin }: HamkorSverkaQatori) =>
  (qarzgaTiyin > 0 ? "+" : MINUS) + pulMatn(Math.abs(qarzgaTiyin || tolovTiyin), "").trim();

function Harakat({ q }: { q: HamkorSverkaQatori }) {
  const { u } = useTema();
  const minWidth = useSozJoyi(q.matn, 16);
  return (
    <View accessible style={uslub.harakat}>
      <Text style={[u.izoh, uslub.sana]}>{sanaMatn(q.sana)}</Text>
      <Text style={[u.matn, uslub.matn, { minWidth }]}>{q.matn}</Text>
      <Text style={[u.matnQalin, uslub.summa]}>{harakatSummasi(q)}</Text>
    </View>
  );
}

const uslub = StyleSheet.create({
  // In large letters a long sum goes below
  harakat: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    columnGap: oraliq.sm,
    paddingVertical: oraliq.sm,
  },
  sana: { minWidth: 72 },
  matn: { flex: 1 },
  summa: { marginLeft: "auto" },
});
