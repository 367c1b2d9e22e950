import { StyleSheet, View } from "react-native";
import { useOziniYuklash, useYuklash } from "@/data/cache/useYuklash";
import type { OylikJavobi, XarajatStatJavobi } from "@/data/expenses/javoblar";
import { oylikYoli, xarajatStatYoli } from "@/data/expenses/yollar";
import { oylikYozishOyi, useDavr } from "@/data/period/davr";
import { useQator } from "@/data/session/ruxsatlar";
import { pulSom, pulSon } from "@/domain/trade/summa";
import { HisobKarta } from "@/ui/forms/HisobKarta";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { Glif } from "@/ui/kit/Glif";
import { Karta } from "@/ui/kit/Karta";
import { Nishon } from "@/ui/kit/Nishon";
import { SokinTugma } from "@/ui/kit/SokinTugma";
import { useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";

const SARLAVHA = "Oylik tafsiloti";

/** The wages of the period, employee by employee. */
export function OylikTafsilot({ bog }: { bog?: string }) {
  const { u } = useTema();
  const { och } = useNavAmallar();
  const davr = useDavr();
  const yozadi = useQator("xarajat.yozish:xarajat");
  const yuklash = useOziniYuklash<OylikJavobi>(oylikYoli({ davr, bog }));
  const stat = useYuklash<XarajatStatJavobi>(xarajatStatYoli({ davr, bog }, "HISOBLANGAN"));
  const otaId = stat.data?.oylikToifaId;
  const data = yuklash.data;
  if (!data) return <Yuklash sarlavha={SARLAVHA} {...yuklashHolati(yuklash)} />;
  const yozish = () =>
    och({
      nom: "oylikYozish",
      toifaId: null,
      davr: oylikYozishOyi(davr),
      ...(bog && bog !== "HAMMASI" && { bog }),
    });
  return (
    <Sahifa
      ichki
      oddiyScroll
      sarlavha={SARLAVHA}
      cta={yozadi && <AsosiyTugma matn="Oylik yozish" onPress={yozish} />}
    >
      <HisobKarta katta sarlavha="Hisoblangan" belgi="money.wallet" qiymat={pulSom(data.hisoblanganTiyin)} />
      <View style={uslub.yonma}>
        <View style={uslub.toliq}>
          <HisobKarta sarlavha="✓ To'langan" fon="oq" qiymat={pulSon(data.tolanganTiyin)} />
        </View>
        <View style={uslub.toliq}>
          <HisobKarta sarlavha="⏳ Qolgan" fon="oq" qiymat={pulSon(data.qolganTiyin)} />
        </View>
      </View>
      {data.qatorlar.length === 0 && <Text style={u.matn}>Bu davrda oylik hisoblanmagan.</Text>}
      {/* The only way to a wage that was written wrongly */}
      {data.qatorlar.length > 0 && otaId && (
        <SokinTugma
          tur="chetli"
          matn="Hujjatlarni ko'rish"
          onPress={() => och({ nom: "toifaTafsilot", otaId, nom2: "Oylik", bog, hujjatlar: true })}
        />
      )}
      {data.qatorlar.map((q) => (
        <XodimKartasi key={q.xodimUserId} q={q} />
      ))}
    </Sahifa>
  );
}

function XodimKartasi({ q }: { q: OylikJavobi["qatorlar"][number] }) {
  const { r, u } = useTema();
  const hujjatlar = q.hujjatlar.filter(Boolean).join(", ");
  const ustunlar = [
    ["Hisoblangan", q.hisoblanganTiyin],
    ["To'langan", q.tolanganTiyin],
    ["Qolgan", q.qolganTiyin],
  ] as const;
  return (
    <Karta style={uslub.karta}>
      <View style={uslub.boshi}>
        <Glif nom="account" olcham={22} rang={r.urgu} />
        <Text style={[u.matnQalin, uslub.toliq]}>{q.ism}</Text>
        {q.qolganTiyin === 0 ? (
          <Nishon matn="To'langan" turi="muvaffaqiyat" />
        ) : (
          <Nishon matn="Qarz bor" turi="ogohlantirish" />
        )}
      </View>
      <View style={uslub.ustunlar}>
        {ustunlar.map(([nom, tiyin]) => (
          <View key={nom} style={uslub.ustun}>
            <Text style={u.izoh}>{nom}</Text>
            <Text style={u.matnQalin}>{pulSon(tiyin)}</Text>
          </View>
        ))}
      </View>
      {q.avansTiyin > 0 && (
        <Text style={u.izoh}>{`Avans (oldindan to'langan): ${pulSom(q.avansTiyin)}`}</Text>
      )}
      {hujjatlar && <Text style={u.izoh}>{`Hujjatlar: ${hujjatlar}`}</Text>}
    </Karta>
  );
}

const uslub = StyleSheet.create({
  toliq: { flex: 1, minWidth: 0 },
  yonma: { flexDirection: "row", gap: oraliq.sm },
  karta: { gap: oraliq.sm },
  boshi: { flexDirection: "row", alignItems: "center", gap: oraliq.sm },
  // Sums of billions take a line of their own
  ustunlar: { flexDirection: "row", flexWrap: "wrap", columnGap: oraliq.md, rowGap: oraliq.xs },
  ustun: { flexGrow: 1 },
});
