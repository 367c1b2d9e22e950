import { Pressable, StyleSheet, View } from "react-native";
import type { BirlikManbasi } from "@/data/cache/oflaynYollar";
import { useYuklash } from "@/data/cache/useYuklash";
import type { SarfTarixiJavobi } from "@/data/daily/javoblar";
import { useBugunKun, useKunAlmashsa } from "@/data/today/useBugun";
import { SUV_YOLI } from "@/data/water/sorovlar";
import { type TarixKuni, type TarixQatori, tarixKorinishi, tarixOstki } from "@/data/water/tarix";
import { useKunlikYuborildiQayta } from "@/queue/useNavbat";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { useNavAmallar } from "@/ui/nav/nav";
import { UzunRoyxat } from "@/ui/page/UzunRoyxat";
import { yuklashHolati } from "@/ui/page/Yuklash";
import { suvMatn, suvQator } from "@/ui/theme/suvYozuvi";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq } from "@/ui/theme/tokenlar";
import { SUV_ROYXAT } from "./joylashuv";
import { maketBoshliq } from "./matnlar";
import { kursRangi } from "./ranglar";
import { SuvEkran } from "./SuvEkran";
import { SuvYuklanishSahifa } from "./SuvYuklanishSahifa";
import { Tomchi } from "./Tomchi";

const SARLAVHA = "Suv tarixi";

/** All water that a unit was given, day by day: for a flock that is years of it. */
export function SuvTarixiSahifa({ manba }: { manba: BirlikManbasi }) {
  const { r } = useTema();
  const { och } = useNavAmallar();
  const bugun = useBugunKun();
  const tarix = useYuklash<SarfTarixiJavobi>(SUV_YOLI.tarix(manba));
  useKunAlmashsa(null, bugun, tarix.qayta);
  useKunlikYuborildiQayta(tarix.qayta);
  const { data } = tarix;
  if (!data) return <SuvYuklanishSahifa sarlavha={SARLAVHA} {...yuklashHolati(tarix)} />;

  const kunlar = tarixKorinishi({ ...data, bugun });
  const ochish = (id: string) =>
    och(
      manba.tur === "partiya"
        ? { nom: "sarfTafsiloti", batchId: manba.id, turi: "suv", id }
        : { nom: "podaSarfTafsiloti", flockId: manba.id, turi: "suv", id },
    );
  return (
    <SuvEkran sarlavha={SARLAVHA} ostki={tarixOstki(data)} scrollsiz>
      <UzunRoyxat
        {...SUV_ROYXAT}
        bolimlar={kunlar.map((kun) => ({ ...kun, kalit: kun.sana }))}
        kalit={(q) => q.kalit}
        chizBosh={(kun) => <KunBoshi kun={kun} />}
        chiz={(q, joy) => <Qator q={q} {...joy} onOch={ochish} />}
        bosh={<Text style={[suvQator("inter", 15), { color: r.matn2 }]}>Hali yozuv yo'q</Text>}
        oxiri={
          tarix.holat === "xato" &&
          kunlar.length > 0 && (
            <XabarQatori turi="xato" matn={`Tarix yangilanmadi — ${tarix.xato ?? "xato"}`} />
          )
        }
      />
    </SuvEkran>
  );
}

function KunBoshi({ kun }: { kun: TarixKuni }) {
  const { r } = useTema();
  return (
    <View style={uslub.kun}>
      <Text accessibilityRole="header" style={[suvMatn("manrope", 15), { color: r.matn }]}>
        {kun.sarlavha}
      </Text>
      <Text style={[suvQator("inter", 13), uslub.yosh, { color: r.matn2 }]}>{kun.yosh}</Text>
      <Text style={[suvMatn("manrope", 15), { color: r.matn }]}>{maketBoshliq(kun.jami)}</Text>
    </View>
  );
}

interface QatorProps {
  q: TarixQatori;
  birinchi: boolean;
  oxirgi: boolean;
  onOch: (id: string) => void;
}

/** The rows of a day look like one card, of which each draws its part. */
function Qator({ q, birinchi, oxirgi, onOch }: QatorProps) {
  const { r, rejim } = useTema();
  const { yozuvId, tomchilar } = q;
  const xira = q.bekor || q.uslub === "suvsiz";
  const aytiladi = [
    q.soat,
    q.matn,
    q.qoshimcha,
    q.bekor && "o'chirilgan",
    tomchilar.length > 0 && `${tomchilar.length} ta qo'shimcha`,
  ];
  return (
    <Pressable
      accessible
      accessibilityRole={yozuvId == null ? "text" : "button"}
      accessibilityLabel={aytiladi.filter(Boolean).join(", ")}
      disabled={yozuvId == null}
      onPress={() => yozuvId != null && onOch(yozuvId)}
      style={({ pressed }) => [
        uslub.qator,
        { backgroundColor: q.uslub === "vaksina" ? r.axborotYumshoq : r.karta, borderColor: r.chiziq },
        birinchi && uslub.birinchi,
        oxirgi && uslub.oxirgi,
        pressed && { backgroundColor: r.urguYumshoq },
      ]}
    >
      <Text style={[suvQator("inter", 14), uslub.soat, { color: r.matn2 }]}>{q.soat}</Text>
      <Text numberOfLines={1} style={[suvQator("inter", 15), uslub.matn, { color: r.matn2 }]}>
        <Text
          style={{
            fontWeight: q.uslub === "suvsiz" ? "500" : "700",
            color: xira ? r.matn2 : r.matn,
            textDecorationLine: q.bekor ? "line-through" : "none",
          }}
        >
          {maketBoshliq(q.matn)}
        </Text>
        {q.qoshimcha && <Text style={uslub.qoshimcha}>{`  ${q.qoshimcha}`}</Text>}
      </Text>
      {tomchilar.map((rang, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two additives may share a colour
        <Tomchi key={i} rang={kursRangi(rejim, rang).c} olcham={15} />
      ))}
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  kun: {
    flexDirection: "row",
    alignItems: "baseline",
    gap: oraliq.sm,
    paddingTop: oraliq.md,
    paddingBottom: oraliq.sm,
  },
  yosh: { flex: 1 },
  qator: {
    minHeight: ENG_KICHIK_BOSISH,
    flexDirection: "row",
    alignItems: "center",
    gap: oraliq.xs,
    paddingHorizontal: oraliq.md,
    borderWidth: 1,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderBottomWidth: 0,
  },
  birinchi: { borderTopWidth: 1, borderTopLeftRadius: 14, borderTopRightRadius: 14 },
  oxirgi: { borderBottomWidth: 1, borderBottomLeftRadius: 14, borderBottomRightRadius: 14 },
  soat: { minWidth: 48, fontVariant: ["tabular-nums"] },
  matn: { flex: 1 },
  qoshimcha: { fontSize: 13 },
});
