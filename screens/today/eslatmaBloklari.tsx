/*
 * Draws three notices that take no props: each reads what it needs from hooks, so a parent can
 * place them in any order. The first turns reminders on, the second tells of queued records and
 * leads to their list, the third shows the queue of the two task routes. The first two draw
 * nothing when there is nothing to say, while the third leaves that to the block it wraps.
 */
import { StyleSheet, View } from "react-native";
import { useSessiya } from "@/data/session/turlar";
import { useVazifalar } from "@/data/tasks/vazifalar";
import { navbatKalit } from "@/queue/ega";
import { navbatBelgiMatni } from "@/queue/royxatMatni";
import { useNavbatBirinchiUrinish, useNavbatRoyxati } from "@/queue/useNavbat";
import { KunlikNavbatBlok } from "@/ui/forms/kunlikNavbat";
import { Glif } from "@/ui/kit/Glif";
import { MatnTugma } from "@/ui/kit/MatnTugma";
import { useNavAmallar } from "@/ui/nav/nav";
import { MenyuKarta } from "@/ui/panel/korsatkichlar";
import { useSozJoyi } from "@/ui/theme/sozJoyi";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq, radius } from "@/ui/theme/tokenlar";

// What stands above the tasks, for whoever looks at them.

const OCHIQ = "Bildirishnoma o'chiq";

/** While the phone may not remind. */
export function RuxsatQatori() {
  const { r, u } = useTema();
  const { holat, berilgan, yoq } = useVazifalar().ruxsat;
  const flexBasis = useSozJoyi(OCHIQ, 16);
  // An unknown state draws nothing as well, so the row doesn't flash up before the permission has
  // been read.
  if (!holat || berilgan) return null;
  return (
    <View style={[uslub.ruxsat, { backgroundColor: r.karta, borderColor: r.chiziq }]}>
      <Glif nom="bell-off-outline" olcham={22} rang={r.matn2} />
      <Text style={[u.matn, uslub.matn, { flexBasis }]}>{OCHIQ}</Text>
      <MatnTugma matn="Yoqish" onPress={() => void yoq().catch(() => {})} />
    </View>
  );
}

export function YuborilmaganKarta() {
  const { men, xojalikId } = useSessiya();
  const { och } = useNavAmallar();
  // The key joins the user and the farm, so the queue read here is that of the present session.
  const navbat = useNavbatRoyxati(navbatKalit(men, xojalikId));
  const yuborilmoqda = useNavbatBirinchiUrinish();
  // The record now on its first try is left out, so one that is just being sent isn't announced as
  // unsent. With that record alone in the queue the list is empty, as it is while the queue is
  // still null.
  const matn = navbatBelgiMatni(navbat?.royxat.filter((y) => y.id !== yuborilmoqda) ?? []);
  if (!matn) return null;
  return (
    <MenyuKarta
      ikonka="time.clock"
      plitka="kulrang"
      sarlavha="Yuborilmagan yozuvlar"
      izoh={matn}
      onPress={() => och({ nom: "pulQoralamalar" })}
    />
  );
}

/**
 * Route patterns, with `:id` standing in the place of a task's id.
 */
const VAZIFA_MARSHRUTLARI = ["/vazifa", "/vazifa/:id/bajarildi"];

export function VazifaNavbatBlok() {
  const { yangila } = useVazifalar();
  return <KunlikNavbatBlok filtr={{ marshrutlar: VAZIFA_MARSHRUTLARI }} qayta={yangila} />;
}

const uslub = StyleSheet.create({
  ruxsat: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    gap: oraliq.sm,
    paddingHorizontal: oraliq.md,
    borderWidth: 1,
    borderRadius: radius.md,
  },
  // Beside very large letters the button has no room
  matn: { flexGrow: 1, flexShrink: 1 },
});
