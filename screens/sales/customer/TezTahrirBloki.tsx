import { StyleSheet, View } from "react-native";
import { somMatn } from "@/domain/core/pul";
import type { SanaKalit } from "@/domain/core/turlar";
import { BEKOR_SABAB_MAX } from "@/domain/trade/bekor";
import { ORTIQCHA_USUL_NOMI, ortiqchaSatri } from "@/domain/trade/ortiqchaPul";
import { MatnMaydon } from "@/ui/forms/MatnMaydon";
import { SegmentTanlov } from "@/ui/forms/SegmentTanlov";
import { TanlovMaydon } from "@/ui/forms/TanlovMaydon";
import { ElonMatni } from "@/ui/kit/ElonMatni";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { Yuklanmoqda } from "@/ui/kit/Yuklanmoqda";
import { PulCta } from "@/ui/money/tugmalar";
import { useNavbatsizAmalDarvozasi } from "@/ui/queue/darvoza";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq, radius } from "@/ui/theme/tokenlar";
import { QarzMuddati } from "@/ui/trade/QarzMuddati";
import type { TezTahrir } from "./useTezTahrir";

interface Props {
  t: TezTahrir;
  /** Of the sale. */
  sana: SanaKalit;
}

/** What a quick edit of a sale does, what it needs to know, and its buttons. */
export function TezTahrirBloki({ t, sana }: Props) {
  const { r, u } = useTema();
  const darvoza = useNavbatsizAmalDarvozasi("bekor");
  const { korinish: k, kiritma, ozgartir } = t;
  const ortiqcha = k?.ortiqcha ?? null;
  const kassaNomi = t.kassalar.find((y) => y.id === ortiqcha?.kassaId)?.nom ?? null;
  const farqli = k?.ozgardi && k.yangiJamiTiyin != null && k.yangiQarzTiyin != null;
  return (
    <View style={uslub.blok}>
      {!k && t.yuklashXatosi == null && !darvoza.nofaol && <Yuklanmoqda />}
      {t.yuklashXatosi != null && <XabarQatori turi="xato" matn={t.yuklashXatosi} />}
      {farqli && (
        <View style={[uslub.farqlar, { backgroundColor: r.pulYuza2 }]}>
          <FarqQatori nom="Summa" eski={somMatn(k.eskiJamiTiyin)} yangi={somMatn(k.yangiJamiTiyin)} />
          <FarqQatori nom="Qarz" eski={somMatn(k.eskiQarzTiyin)} yangi={somMatn(k.yangiQarzTiyin)} />
        </View>
      )}
      {ortiqcha && (
        <>
          <SegmentTanlov
            variantlar={ortiqcha.variantlar.map((kalit) => ({ kalit, nom: ORTIQCHA_USUL_NOMI[kalit] }))}
            tanlangan={ortiqcha.usul}
            onTanla={(ortiqchaUsul) => ozgartir({ ortiqchaUsul })}
          />
          <Text style={[u.izoh, uslub.markazda]}>{ortiqchaSatri(ortiqcha, kassaNomi)}</Text>
          {ortiqcha.kassaTanlov && (
            <TanlovMaydon
              sarlavha="Pul hisobi"
              majburiy
              belgi="money.bank"
              variantlar={t.kassalar.map(({ id, nom }) => ({ id, matn: nom }))}
              tanlangan={ortiqcha.kassaId}
              onTanla={(qaytarishKassaId) => ozgartir({ qaytarishKassaId })}
            />
          )}
        </>
      )}
      {k?.xato ? <XabarQatori turi="ogoh" matn={k.xato} /> : null}
      {k?.muddatKerak && (
        <QarzMuddati
          nom="Qarz muddati"
          kun={sana}
          qiymat={kiritma.muddat}
          onChange={(muddat) => ozgartir({ muddat })}
        />
      )}
      {k?.tosiq && k.tosiq.tur !== "muddat" && <XabarQatori turi="ogoh" matn={k.tosiq.matn} />}
      <MatnMaydon
        sarlavha="Sabab"
        majburiy
        maxUzunlik={BEKOR_SABAB_MAX}
        qiymat={kiritma.sabab}
        onChange={(sabab) => ozgartir({ sabab })}
      />
      {t.xato != null && <XabarQatori turi="xato" matn={t.xato} />}
      <View style={uslub.tugmalar}>
        <View style={uslub.tugma}>
          <PulCta ikkilamchi matn="Bekor" ochiq={!t.band} onPress={t.yop} />
        </View>
        <View style={uslub.tugma}>
          <PulCta
            matn="Saqlash"
            band={t.band}
            ochiq={!!k?.ozgardi && !k.tosiq && k.tana != null && !darvoza.nofaol}
            onPress={t.saqla}
          />
        </View>
      </View>
      <ElonMatni matn={darvoza.sabab} style={uslub.markazda} />
    </View>
  );
}

function FarqQatori({ nom, eski, yangi }: { nom: string; eski: string; yangi: string }) {
  const { r, u } = useTema();
  return (
    <View accessible role="group" aria-label={`${nom}: ${eski} → ${yangi}`} style={uslub.farq}>
      <Text style={u.izoh}>{nom}</Text>
      <Text style={[u.matn, uslub.qiymatlar]}>
        <Text style={[uslub.eski, { color: r.matn2 }]}>{eski}</Text>
        {" → "}
        <Text style={uslub.yangi}>{yangi}</Text>
      </Text>
    </View>
  );
}

const uslub = StyleSheet.create({
  blok: { gap: oraliq.md },
  farqlar: { gap: oraliq.xs, padding: oraliq.md, borderRadius: radius.md },
  farq: { flexDirection: "row", alignItems: "baseline", gap: oraliq.sm },
  qiymatlar: { flex: 1, textAlign: "right", fontVariant: ["tabular-nums"] },
  eski: { textDecorationLine: "line-through" },
  yangi: { fontWeight: "700" },
  markazda: { textAlign: "center" },
  tugmalar: { flexDirection: "row", gap: oraliq.sm },
  tugma: { flex: 1 },
});
