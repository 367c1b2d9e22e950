import { View } from "react-native";
import { useQator, useQatorliRuxsat } from "@/data/session/ruxsatlar";
import { useSessiya } from "@/data/session/turlar";
import { NAVBAT_GURUH_PUL } from "@/queue/marshrutlar";
import { pulQoralamaKalit } from "@/queue/pulQoralama";
import { navbatHolatSarlavha } from "@/queue/qatorlar";
import { navbatBelgiMatni } from "@/queue/royxatMatni";
import { usePulQoralamalar } from "@/queue/usePulQoralamalar";
import { PulGuruhKarta } from "@/ui/money/PulGuruhKarta";
import { PulQatorForma } from "@/ui/money/PulQatorForma";
import { PulAmalTugma, type PulAmalTugmaProps } from "@/ui/money/tugmalar";
import type { EkranMarshruti } from "@/ui/nav/marshrut";
import { useNavAmallar } from "@/ui/nav/nav";

type Amal = Pick<PulAmalTugmaProps, "ikonka" | "matn" | "ton" | "ochiq"> & { marshrut: EkranMarshruti };

/** What the user does most: a closed one stays in its place. */
export function AmalQatori() {
  const { och } = useNavAmallar();
  const ruxsat = useQatorliRuxsat();
  const amallar: Amal[] = [
    {
      ikonka: "add",
      matn: "Qabul qilish",
      ton: "urguTola",
      ochiq: useQator("pul.yozish:tolov"),
      marshrut: { nom: "tolov" },
    },
    {
      ikonka: "arrow-up",
      matn: "Toʻlash",
      ochiq: ruxsat("taminotchi.tolov:pul-berish"),
      marshrut: { nom: "pulBerish" },
    },
    {
      ikonka: "card-outline",
      matn: "Xarajat",
      ochiq: ruxsat("xarajat.yozish:xarajat"),
      marshrut: { nom: "xarajatYozish", hisoblash: "JAMI", korinish: "PUL" },
    },
    {
      ikonka: "swap-horizontal",
      matn: "Oʻtkazma",
      ochiq: useQator("pul.otkazma:otkazma"),
      marshrut: { nom: "pulHujjatForma", amal: "OTKAZMA" },
    },
  ];
  return (
    <View style={{ flexDirection: "row", gap: 4 }}>
      {amallar.map(({ marshrut, ...tugma }) => (
        <PulAmalTugma key={tugma.matn} {...tugma} sabab="Ruxsat yoʻq" onPress={() => och(marshrut)} />
      ))}
    </View>
  );
}

/** Money writes that still wait on the phone. */
export function QoralamaQatori() {
  const { api, men, xojalikId } = useSessiya();
  const { och } = useNavAmallar();
  const { royxat } = usePulQoralamalar(api, pulQoralamaKalit(men, xojalikId)).h;
  const belgi = navbatBelgiMatni(royxat);
  if (belgi == null) return null;
  // What was refused, and what waits behind it, doesn't leave by itself
  const holat = (["XATO", "BLOK"] as const).find((h) => royxat.some((q) => q.holat === h)) ?? "KUTMOQDA";
  return (
    <PulGuruhKarta>
      <PulQatorForma
        birinchi
        ikonka="cloud-offline-outline"
        yorliq={belgi}
        izoh={navbatHolatSarlavha(holat, Math.max(...royxat.map((q) => q.tekshiruv))).matn}
        a11y={`${belgi} qoralama`}
        // A sale, say, may hold these back: it stands in the whole list alone
        onPress={() => och({ nom: "pulQoralamalar", ...(holat !== "BLOK" && { guruh: NAVBAT_GURUH_PUL }) })}
      />
    </PulGuruhKarta>
  );
}
