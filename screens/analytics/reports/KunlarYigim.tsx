import { Pressable, StyleSheet, View } from "react-native";
import { useYuklash } from "@/data/cache/useYuklash";
import { sorovYoli, type TuxumKunlarJavobi } from "@/data/reports/javoblar";
import { useBugunKun } from "@/data/today/useBugun";
import { sanaMatn } from "@/domain/core/sana";
import { sonMatn } from "@/domain/core/son";
import type { SanaKalit } from "@/domain/core/turlar";
import { DavrOraligiMaydon } from "@/ui/forms/DavrOraligiMaydon";
import { HisobKarta } from "@/ui/forms/HisobKarta";
import { OqishMaydon } from "@/ui/forms/OqishMaydon";
import { Ikonka } from "@/ui/icons/Ikonka";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { useJoyTanlovi, useNavAmallar } from "@/ui/nav/nav";
import { OynaliQatorlar, useQatorShkalasi } from "@/ui/page/OynaliQatorlar";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";
import { HisobotSahifa } from "./HisobotSahifa";

export interface KunlarYigimProps {
  flockId: string;
  dan: SanaKalit;
  gacha: SanaKalit;
}

/** A flock's eggs day by day. */
export function KunlarYigim({ flockId, ...boshi }: KunlarYigimProps) {
  const { och } = useNavAmallar();
  const bugun = useBugunKun();
  const [{ dan, gacha }, setOraliq] = useJoyTanlovi("oraliq", boshi);
  const [kun, setKun] = useJoyTanlovi<SanaKalit | null>("kun", null);
  const y = useYuklash<TuxumKunlarJavobi>(sorovYoli("/hisobot/tuxum-kunlar", { poda: flockId, dan, gacha }));
  return (
    <HisobotSahifa
      y={y}
      sarlavha={(j) => (j ? `Kunlar bo'yicha · ${j.poda.kod}` : "Kunlar bo'yicha yig'im")}
      boshqaruv={() => (
        <DavrOraligiMaydon
          dan={dan}
          gacha={gacha}
          bugun={bugun}
          onChange={(yangiDan, yangiGacha) => setOraliq({ dan: yangiDan, gacha: yangiGacha })}
        />
      )}
      cta={(j) =>
        j &&
        (kun != null && j.qatorlar.some((q) => q.sana === kun) ? (
          <AsosiyTugma
            matn={`Kun qaydini ochish · ${sanaMatn(kun)}`}
            onPress={() => och({ nom: "tuxum", flockId, sana: kun })}
          />
        ) : (
          <AsosiyTugma matn="Kun qaydini ochish — kunni tanlang" ochiq={false} onPress={() => {}} />
        ))
      }
    >
      {(j) => <Kunlar j={j} kun={kun} onKun={setKun} />}
    </HisobotSahifa>
  );
}

interface KunlarProps {
  j: TuxumKunlarJavobi;
  kun: SanaKalit | null;
  onKun: (sana: SanaKalit) => void;
}

function Kunlar({ j, kun, onKun }: KunlarProps) {
  const { u } = useTema();
  const boy = Math.round(QATOR_BOYI * useQatorShkalasi());
  return (
    <>
      <OqishMaydon sarlavha="Poda" qiymat={j.poda.kod} />
      <OynaliQatorlar
        qatorlar={j.qatorlar.map(({ sana }) => ({ kalit: sana, boy }))}
        chiz={(i) => {
          const { sana, dona } = j.qatorlar[i]!;
          return <Kun sana={sana} dona={dona} tanlangan={sana === kun} onPress={() => onKun(sana)} />;
        }}
      />
      <HisobKarta sarlavha="Tanlangan kunlar jami" qiymat={`${sonMatn(j.jami)} dona`} belgi="eggs.group" />
      <OqishMaydon
        sarlavha="Qayd holati"
        qiymat={
          j.yozilmagan === 0
            ? `${j.yozilgan} kun to'liq`
            : `${j.yozilgan} kun yozilgan · ${j.yozilmagan} kun yozilmagan`
        }
      />
      <Text style={u.izoh}>
        Jami faqat tanlangan kunlardan. «—» — kun yozilmagan; 0 — tasdiqlangan nol. Kun qaydi o'qish rejimida
        ochiladi; tahrir — tuzatish oqimi orqali.
      </Text>
    </>
  );
}

interface KunProps {
  sana: SanaKalit;
  dona: number | null;
  tanlangan: boolean;
  onPress: () => void;
}

function Kun({ sana, dona, tanlangan, onPress }: KunProps) {
  const { r, u } = useTema();
  const matn = `${sanaMatn(sana)} · ${dona == null ? "— (yozilmagan)" : `${sonMatn(dona)} dona`}`;
  return (
    <Pressable
      accessibilityRole="button"
      aria-label={matn}
      aria-selected={tanlangan}
      onPress={onPress}
      style={({ pressed }) => [
        uslub.kun,
        { backgroundColor: tanlangan ? r.yaxshiYumshoq : r.karta, borderColor: r.chiziq },
        pressed && u.bosilgan,
      ]}
    >
      <View style={uslub.belgi}>
        {dona == null ? <Text style={u.matn}>·</Text> : <Ikonka id="egg.single" olcham={22} />}
      </View>
      <Text {...BITTA_QATOR} style={[u.matnQalin, uslub.matn, dona == null && { color: r.matn2 }]}>
        {matn}
      </Text>
    </Pressable>
  );
}

const ORA = 4;
const QATOR_BOYI = ENG_KICHIK_BOSISH + ORA;

const uslub = StyleSheet.create({
  kun: {
    flex: 1,
    marginBottom: ORA,
    flexDirection: "row",
    alignItems: "center",
    gap: oraliq.sm,
    paddingHorizontal: oraliq.md,
    borderWidth: 1,
    borderRadius: radius.md,
  },
  belgi: { width: 24, alignItems: "center" },
  matn: { flex: 1 },
});
