import { useState } from "react";
import { ActivityIndicator, Pressable, StyleSheet, View } from "react-native";
import { PARTIYA_YOLI, type PartiyaPulJavobi } from "@/data/batches/javoblar";
import { useYuklash } from "@/data/cache/useYuklash";
import { useBugunKun } from "@/data/today/useBugun";
import { sonMatn } from "@/domain/core/son";
import type { TannarxKuni } from "@/domain/trade/partiyaPuli";
import { bugungiKun, hodisaTeglari, pulKunlari, yangidanEskiga } from "@/domain/trade/pulKunlari";
import { PulOgohlari, PulYoqKarta } from "@/ui/batchMoney/PulBolimi";
import { usePulKunlarEksporti } from "@/ui/batchMoney/pulKunlarXlsx";
import { ElonMatni } from "@/ui/kit/ElonMatni";
import { Glif } from "@/ui/kit/Glif";
import { useOrqagaQoriqchi } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { UzunRoyxat } from "@/ui/page/UzunRoyxat";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, maketOlcham, oraliq } from "@/ui/theme/tokenlar";
import { KunKartasi } from "./KunKartasi";
import { Ajratgich, kunSanasi, Narx, narxQismlari, Teg } from "./kunQismlari";

/** The cost of one live bird at the end of every day, and how it came about on the chosen one. */
export function PulKunmaKunSahifa({ batchId }: { batchId: string }) {
  const { r } = useTema();
  const yuklash = useYuklash<PartiyaPulJavobi>(PARTIYA_YOLI.pul(batchId));
  const eksport = usePulKunlarEksporti();
  const [kun, setKun] = useState<number | null>(null);
  const royxatga = () => setKun(null);
  useOrqagaQoriqchi(
    kun == null
      ? null
      : () => {
          royxatga();
          return true;
        },
  );

  const { data } = yuklash;
  const kunlar = pulKunlari(data?.pul) ?? [];
  const bugun = bugungiKun(kunlar, useBugunKun());
  const sahifa = {
    ichki: true,
    oxiri: (
      <YuklabOlish
        ochiq={kunlar.length > 0}
        band={eksport.band}
        onPress={() => eksport.ulash(kunlar, data?.partiya?.kod)}
      />
    ),
  };
  if (!data) return <Yuklash sarlavha="Kunma-kun" sahifa={sahifa} {...yuklashHolati(yuklash)} />;

  const ogohlar = (
    <>
      {data.pul && <PulOgohlari pul={data.pul} muhrsiz={kun != null} />}
      <ElonMatni matn={eksport.xato} style={{ color: r.pulQizil }} />
    </>
  );
  if (kun != null) {
    return (
      <Sahifa {...sahifa} oddiyScroll sarlavha={`${kun}-kun`} onOrtga={royxatga}>
        {ogohlar}
        <KunKartasi kunlar={kunlar} kun={kun} bugun={bugun} onTanla={setKun} />
      </Sahifa>
    );
  }
  return (
    <Sahifa {...sahifa} scroll={false} sarlavha="Kunma-kun" ostki="Har kun oxirida 1 tirik jo'ja narxi">
      <UzunRoyxat
        karta
        bolimlar={[{ kalit: "kunlar", qatorlar: yangidanEskiga(kunlar) }]}
        kalit={(q) => String(q.kun)}
        chiz={(q, { birinchi }) => (
          <KunQatori q={q} sana={kunSanasi(q, bugun)} birinchi={birinchi} onPress={() => setKun(q.kun)} />
        )}
        boshi={ogohlar}
        bosh={<PulYoqKarta />}
      />
    </Sahifa>
  );
}

interface QatorProps {
  q: TannarxKuni;
  sana: string;
  birinchi: boolean;
  onPress: () => void;
}

function KunQatori({ q, sana, birinchi, onPress }: QatorProps) {
  const { r, u } = useTema();
  const teglar = hodisaTeglari(q.hodisa).map(({ tur, son, fel }) => ({
    tur,
    matn: `${sonMatn(son)} ${fel}`,
  }));
  const { son: narxi, birlik } = narxQismlari(q.tannarxTiyin, q.taxminiy);
  const narx = `${narxi} ${birlik}`.trimEnd();
  return (
    <View style={uslub.joy}>
      {!birinchi && <Ajratgich />}
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`${q.kun}-kun`}
        aria-valuetext={[...teglar.map(({ matn }) => matn), sana, narx].join(", ")}
        onPress={onPress}
        style={({ pressed }) => [uslub.qator, pressed && u.bosilgan]}
      >
        <View style={uslub.chap}>
          <View>
            <Text style={[uslub.kun, { color: q.taxminiy ? r.matn2 : r.matn }]}>{`${q.kun}-kun`}</Text>
            <Text style={[uslub.sana, { color: r.matn2 }]}>{sana}</Text>
          </View>
          {teglar.map((teg) => (
            <Teg key={teg.tur} {...teg} />
          ))}
        </View>
        <Narx tiyin={q.tannarxTiyin} taxminiy={q.taxminiy} />
      </Pressable>
    </View>
  );
}

const { yuklashTugma, yuklashRadius, yuklash: YUKLASH_BELGISI } = maketOlcham.jadval;

function YuklabOlish({ ochiq, band, onPress }: { ochiq: boolean; band: boolean; onPress: () => void }) {
  const { r, u } = useTema();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="Excel yuklab olish"
      aria-busy={band}
      disabled={!ochiq || band}
      hitSlop={(ENG_KICHIK_BOSISH - yuklashTugma) / 2}
      onPress={onPress}
      style={({ pressed }) => [
        uslub.yuklash,
        { backgroundColor: r.urguYumshoq },
        !ochiq && uslub.xira,
        pressed && u.bosilgan,
      ]}
    >
      {band ? (
        <ActivityIndicator size="small" color={r.urgu} />
      ) : (
        <Glif nom="tray-arrow-down" olcham={YUKLASH_BELGISI} rang={r.urgu} />
      )}
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  joy: { paddingHorizontal: oraliq.lg },
  qator: {
    flexDirection: "row",
    alignItems: "center",
    gap: oraliq.sm,
    minHeight: ENG_KICHIK_BOSISH,
    paddingVertical: oraliq.sm,
  },
  chap: { flex: 1, minWidth: 0, flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 6 },
  kun: { fontSize: 16, fontWeight: "600" },
  sana: { fontSize: 13 },
  yuklash: {
    width: yuklashTugma,
    height: yuklashTugma,
    borderRadius: yuklashRadius,
    alignItems: "center",
    justifyContent: "center",
  },
  xira: { opacity: 0.4 },
});
