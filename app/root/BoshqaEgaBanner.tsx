import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import {
  BOSHQA_EGA_IZOH,
  BOSHQA_XOJALIK_IZOH,
  boshqaEgaMatni,
  boshqaEgaSoni,
  boshqaXojalikMatni,
} from "@/data/session/chiqishOldi";
import { useSessiya } from "@/data/session/turlar";
import { ozYozuvlariSoni } from "@/queue/boshqaEga";
import { navbatKalit } from "@/queue/ega";
import type { NavbatKaliti } from "@/queue/turlar";
import { useNavbatRoyxati } from "@/queue/useNavbat";
import { yozuvNavbati } from "@/queue/yozuvNavbati";
import { useKlaviatura } from "@/ui/keyboard/klaviatura";
import { Glif } from "@/ui/kit/Glif";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";

/**
 * Tells of unsent records on this phone that don't leave as things stand: another user's, and the user's own on a
 * farm that isn't chosen. Nothing here can be pressed: a stray touch would throw away a half-filled form.
 */
export function BoshqaEgaBanner() {
  const { holat, men, xojalikId } = useSessiya();
  if (holat !== "kirilgan" || !men) return null;
  const { id } = men.foydalanuvchi;
  return (
    <>
      <BoshqaFoydalanuvchi key={id} userId={id} />
      {men.xojaliklar
        .filter((x) => x.id !== xojalikId)
        .map((x) => (
          <BoshqaXojalik key={x.id} nom={x.nom} ega={navbatKalit(men, x.id)} />
        ))}
      <YopiqXojalik
        egalar={men.xojaliklar.flatMap((x) => navbatKalit(men, x.id) ?? [])}
        joriy={navbatKalit(men, xojalikId)}
      />
    </>
  );
}

function BoshqaFoydalanuvchi({ userId }: { userId: string }) {
  const [soni, setSoni] = useState(0);
  useEffect(() => {
    let tirik = true;
    void boshqaEgaSoni({ tenantId: null, userId }).then((n) => {
      if (tirik) setSoni(n);
    });
    return () => {
      tirik = false;
    };
  }, [userId]);
  return <Banner matn={boshqaEgaMatni(soni)} izoh={BOSHQA_EGA_IZOH} />;
}

function BoshqaXojalik({ nom, ega }: { nom: string; ega: NavbatKaliti | null }) {
  const soni = useNavbatRoyxati(ega)?.royxat.length ?? 0;
  return <Banner matn={boshqaXojalikMatni(nom, soni)} izoh={BOSHQA_XOJALIK_IZOH} />;
}

/** Of farms that the user may no longer enter: nothing else shows these. */
function YopiqXojalik({ egalar, joriy }: { egalar: NavbatKaliti[]; joriy: NavbatKaliti | null }) {
  // Counted anew whenever the queue changes
  useNavbatRoyxati(joriy);
  const ochiqlarda = egalar.reduce((jami, ega) => jami + yozuvNavbati.royxat(ega).royxat.length, 0);
  const soni = joriy ? ozYozuvlariSoni(joriy) - ochiqlarda : 0;
  return (
    <Banner
      matn={boshqaXojalikMatni("Sizga yopilgan xoʻjalik", soni)}
      izoh="Xoʻjalik qayta ochilsagina yuborish mumkin — rahbaringizga ayting."
    />
  );
}

function Banner({ matn, izoh }: { matn: string | null; izoh: string }) {
  const { r, u } = useTema();
  const { ochiq: yozilyapti } = useKlaviatura();
  // Above the keyboard the room belongs to the form
  if (!matn || yozilyapti) return null;
  const yozuv = [u.matn, { color: r.pulOgohMatn }];
  return (
    <View
      accessible
      accessibilityLabel={`${matn}. ${izoh}`}
      style={[uslub.banner, { backgroundColor: r.pulOgohFon }]}
    >
      <Glif nom="account-clock-outline" olcham={18} rang={r.pulOgohMatn} />
      <View style={uslub.matnlar}>
        <Text style={yozuv}>{matn}</Text>
        <Text style={[yozuv, uslub.izoh]}>{izoh}</Text>
      </View>
    </View>
  );
}

const uslub = StyleSheet.create({
  banner: {
    flexDirection: "row",
    alignItems: "center",
    gap: oraliq.sm,
    paddingHorizontal: oraliq.md,
    paddingVertical: oraliq.sm,
  },
  matnlar: { flex: 1 },
  izoh: { opacity: 0.85 },
});
