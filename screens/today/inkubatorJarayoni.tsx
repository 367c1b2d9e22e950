/*
 * Builds the panel of an incubation that is still running, as a list of blocks with a key, a
 * height and an element each. `jarayonBloklari` takes one view of the batch and hands its parts
 * down; the components below it read permissions and navigation themselves. The stored copy's mark
 * and time go to the state line alone, which names the day when the copy is an older one. The main
 * action is passed to two blocks, so that the pair of smaller buttons can offer something other
 * than the big one.
 */
import { StyleSheet, View } from "react-native";
import type { YuklashNatijasi } from "@/data/cache/yuklashTuri";
import type { InkubatsiyaKorinishi } from "@/data/layers/javoblar";
import { korsatilganKun } from "@/data/today/sana";
import { useBugunKun } from "@/data/today/useBugun";
import type { InkubatsiyaAmali, InkubatsiyaBosqichi } from "@/domain/core/inkubatsiya";
import { qisqaSana, sanaKaliti } from "@/domain/core/sana";
import { kiritilganmi, sonMatn } from "@/domain/core/son";
import { Ikonka } from "@/ui/icons/Ikonka";
import type { IkonkaId } from "@/ui/icons/ikonkalar";
import { useNavAmallar } from "@/ui/nav/nav";
import { HeroKarta, HeroSoni } from "@/ui/panel/HeroKarta";
import type { PanelBlok } from "@/ui/panel/KundalikPanel";
import { useOlch } from "@/ui/panel/olch";
import { YopiqIzohi } from "@/ui/panel/ostirish";
import { PanelAmal } from "@/ui/panel/PanelAmal";
import { PanelHolat } from "@/ui/panel/PanelHolat";
import { PanelJuft } from "@/ui/panel/PanelJuft";
import { PanelOgoh } from "@/ui/panel/PanelOgoh";
import { PanelTugma } from "@/ui/panel/PanelTugma";
import { ASOSIY_AMAL_MATNI, useInkAmalQatori } from "@/ui/records/qaydQatorlari";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { kundalikPanel, oraliq, radius } from "@/ui/theme/tokenlar";

const { inkubator, shrift, belgi, ichki } = kundalikPanel;

/**
 * A `Record` over the stage type, so a new stage doesn't compile until it has an icon here.
 */
const HERO_IKONKASI: Record<InkubatsiyaBosqichi, IkonkaId> = {
  INKUBATSIYA: "egg.single",
  TAYYORLOV: "egg.single",
  CHATNASH: "egg.cracking",
  OCHILISH: "chick.hatching",
  NATIJA: "chick",
};

type Jarayon = InkubatsiyaKorinishi["jarayon"];
type Nusxa = Pick<YuklashNatijasi<unknown>, "keshdan" | "olingan">;

/** While the eggs are in the machine. */
export function jarayonBloklari(k: InkubatsiyaKorinishi, batchId: string, nusxa: Nusxa): PanelBlok[] {
  const { jarayon } = k;
  return [
    {
      kalit: "holat",
      h: inkubator.holat,
      chiz: (
        <JarayonHolati jarayon={jarayon} batchId={batchId} keshdan={nusxa.keshdan} olingan={nusxa.olingan} />
      ),
    },
    { kalit: "hero", h: inkubator.jarayonHero, chiz: <JarayonHero k={k} /> },
    ...(jarayon.maslahat
      ? [
          {
            kalit: "maslahat",
            h: inkubator.maslahat,
            chiz: <PanelOgoh ikkiQator matn={jarayon.maslahat} />,
          },
        ]
      : []),
    {
      kalit: "tugma",
      h: inkubator.tugma,
      chiz: <JarayonTugmasi amal={jarayon.asosiyAmal} batchId={batchId} />,
    },
    {
      kalit: "amal",
      h: inkubator.jarayonAmal,
      chiz: <JarayonAmallari asosiy={jarayon.asosiyAmal} batchId={batchId} />,
    },
  ];
}

/** A stored copy of another day says which: every day of an incubation has its own work. */
function JarayonHolati({
  jarayon,
  batchId,
  keshdan,
  olingan,
}: Nusxa & { jarayon: Jarayon; batchId: string }) {
  const { och } = useNavAmallar();
  // `olingan` may be absent, and `sana` is then undefined instead of a day worked out from
  // nothing.
  const sana = olingan == null ? undefined : sanaKaliti(olingan);
  // The null stands for the chosen day: this panel has no choice of day, so the result depends on
  // the copy and on today.
  const eskiKun = korsatilganKun(null, { sana, keshdan }, useBugunKun());
  // Parts that are empty drop out before the joining, so no stray dot is left. A fresh copy on day
  // 12 gives "12-kun · " and the stage's name, and an older one adds its short date after that.
  const qismlar = [`${jarayon.kun}-kun`, jarayon.bosqichNomi, eskiKun && qisqaSana(eskiKun)];
  return (
    <PanelHolat
      matn={qismlar.filter(Boolean).join(" · ")}
      onPress={() => och({ nom: "inkubator", batchId })}
    />
  );
}

function JarayonHero({ k: { jarayon, sonlar } }: { k: InkubatsiyaKorinishi }) {
  const { r } = useTema();
  const olch = useOlch();
  // The share becomes a CSS width and a spoken percentage, so it is held within 0 and 100: 104
  // gives 100, -3 gives 0, and a missing share gives an empty bar.
  const ulush = kiritilganmi(jarayon.ulush) ? Math.max(0, Math.min(100, jarayon.ulush)) : 0;
  // A missing number becomes a dash without its unit: 5 with " kun" reads "5 kun", null reads "—"
  // and not "— kun".
  const son = (x: number | null, birlik: string) => (kiritilganmi(x) ? `${sonMatn(x)}${birlik}` : "—");
  // One height for both the track and its filled part, which therefore cover each other exactly.
  const boyi = olch(ichki.progress);
  return (
    <HeroKarta
      ulush={1.9}
      kataklar={[
        { qiymat: sonMatn(sonlar.qoyilgan), nom: "qo'yilgan" },
        { qiymat: sonMatn(jarayon.apparatdagi), nom: "apparatda" },
        { qiymat: son(jarayon.qolganKun, " kun"), nom: "chiqishgacha" },
      ]}
    >
      {/* It leaves large letters their room */}
      <Ikonka
        id={HERO_IKONKASI[jarayon.bosqich]}
        olcham={Math.min(olch(belgi.incBosqich), belgi.incBosqich * kundalikPanel.kMax)}
        nom={jarayon.bosqichNomi}
        style={{ marginRight: olch(oraliq.lg) }}
      />
      <View style={uslub.toliq}>
        <HeroSoni matn={son(jarayon.kun, "-kun")} />
        <Text style={{ fontSize: olch(shrift.birlik), color: r.matn2 }}>
          {son(jarayon.jamiKun, " kundan")}
        </Text>
        <View
          accessible
          role="progressbar"
          aria-label={`Jarayon: ${Math.round(ulush)} foiz`}
          style={[uslub.progress, { height: boyi, marginTop: olch(oraliq.sm), backgroundColor: r.oraliqFon }]}
        >
          <View style={[uslub.progress, { height: boyi, width: `${ulush}%`, backgroundColor: r.urgu }]} />
        </View>
      </View>
    </HeroKarta>
  );
}

interface AmalProps {
  batchId: string;
}

function JarayonTugmasi({ amal, batchId }: AmalProps & { amal: InkubatsiyaAmali | null }) {
  const { och } = useNavAmallar();
  const ruxsat = useInkAmalQatori();
  // Stands after the hooks, which React needs to run in the same order on each drawing. The block
  // keeps its height in the panel though nothing is drawn in it.
  if (amal == null) return null;
  return (
    <View style={uslub.markazda}>
      {ruxsat[amal] ? (
        <PanelTugma
          matn={ASOSIY_AMAL_MATNI[amal].matn}
          onPress={() => och({ nom: ASOSIY_AMAL_MATNI[amal].nom, batchId })}
        />
      ) : (
        <YopiqIzohi matn="Inkubatsiya amallari ruxsati yo'q" />
      )}
    </View>
  );
}

/**
 * Two buttons beside the main one: another action of the incubation, and the details, which need
 * no permission here.
 */
function JarayonAmallari({ asosiy, batchId }: AmalProps & { asosiy: InkubatsiyaAmali | null }) {
  const { och } = useNavAmallar();
  const ruxsat = useInkAmalQatori();
  // The opposite of the main action, so the panel doesn't offer the same thing twice: `MUHIT`
  // above gives `CHIQISH` here, while `CHIQISH` or null gives `MUHIT`.
  const amal = asosiy === "MUHIT" ? "CHIQISH" : "MUHIT";
  // Without the permission the button stays in its place and says why it is closed, so the pair
  // keeps its shape.
  const ochiq = ruxsat[amal];
  return (
    <PanelJuft>
      <PanelAmal
        ixcham
        ikonka={amal === "MUHIT" ? "record.clipboard" : "chick"}
        matn={amal === "MUHIT" ? "Muhit qaydi" : "Jo'ja chiqishi"}
        ochiq={ochiq}
        izoh={ochiq ? undefined : "Ruxsat yo'q"}
        onPress={() => och({ nom: ASOSIY_AMAL_MATNI[amal].nom, batchId })}
      />
      <PanelAmal
        ixcham
        ochiq
        ikonka="eggs.group"
        matn="Batafsil"
        onPress={() => och({ nom: "inkubator", batchId })}
      />
    </PanelJuft>
  );
}

const uslub = StyleSheet.create({
  toliq: { flex: 1 },
  markazda: { flex: 1, justifyContent: "center" },
  progress: { borderRadius: radius.toliq },
});
