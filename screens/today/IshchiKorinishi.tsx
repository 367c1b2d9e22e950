/*
 * Draws the task page of a worker. The loaded tasks go through ishchiVazifalari with the user's
 * id, are put into groups, and reach the list, which gets chiz to draw the row of a task. A row's
 * button calls bajarish.sora; the same bajarish object feeds the error line above the list and the
 * confirmation below it, so the press, the question and its failure share one state.
 */
import { Pressable, StyleSheet, View } from "react-native";
import { useQator } from "@/data/session/ruxsatlar";
import { useSessiya } from "@/data/session/turlar";
import type { VazifaYozuvi } from "@/data/tasks/javoblar";
import {
  ishchiVazifalari,
  kechikkanChip,
  royxatGuruhlari,
  soatMatni,
  type VazifaGuruhi,
} from "@/data/tasks/royxat";
import { useVazifalar } from "@/data/tasks/vazifalar";
import { useBugunKun } from "@/data/today/useBugun";
import { Glif } from "@/ui/kit/Glif";
import { HolatChizigi } from "@/ui/kit/HolatChizigi";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { Sahifa } from "@/ui/page/Sahifa";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";
import { RuxsatQatori, VazifaNavbatBlok, YuborilmaganKarta } from "./eslatmaBloklari";
import { BajarishTasdigi, useBajarish, vazifaVaqtiKeldimi } from "./useBajarish";
import { useTortish, VazifaRoyxati } from "./VazifaRoyxati";
import { BajarilganQator, Chip, HalqaQator, Meta } from "./vazifaQatorlari";

/** A worker's own tasks and everybody's. */
export function IshchiKorinishi() {
  const bugun = useBugunKun();
  const menId = useSessiya().men?.foydalanuvchi.id ?? null;
  const { royxat, korishMumkin } = useVazifalar();
  const belgilaydi = useQator("broyler.qayd:vazifa-bajarish");
  const bajarish = useBajarish();
  // An empty array, not a missing value, stands for having no right to see tasks: it is truthy, so
  // it is still grouped below. Data that has not come yet is falsy and goes to VazifaRoyxati as it
  // is.
  const vazifalar = korishMumkin ? royxat.data : [];

  // The order of the tests matters: a done task gets its finished row in whatever group it stands,
  // and only the open ones are then told apart by group.
  const chiz = (v: VazifaYozuvi, guruh: VazifaGuruhi) => {
    if (v.holat === "BAJARILDI") return <BajarilganQator v={v} />;
    // A group that is neither overdue nor keyed by today is only for reading: keldi is false and
    // onBajar null, whatever rights the user has.
    if (!guruh.kechikkan && guruh.kalit !== bugun)
      return (
        <HalqaQator
          v={v}
          keldi={false}
          onBajar={null}
          meta={<Meta v={v} menId={menId} soat kim="hammaga" />}
        />
      );
    // Marking needs both the right and the task's time having come, and overdue tasks go through
    // the same test. The null that follows otherwise takes the button out of KattaQator
    // altogether, instead of leaving a dead one.
    const bajaradi = belgilaydi && vazifaVaqtiKeldimi(v, bugun);
    return (
      <KattaQator
        v={v}
        menId={menId}
        bugun={bugun}
        kechikkan={guruh.kechikkan}
        onBajar={bajaradi ? bajarish.sora : null}
      />
    );
  };

  return (
    <Sahifa ichki scroll={false} tortish={useTortish()} sarlavha="Mening vazifalarim">
      <VazifaRoyxati
        guruhlar={vazifalar && royxatGuruhlari(ishchiVazifalari(vazifalar, menId), bugun, null)}
        boshi={
          <>
            <RuxsatQatori />
            <YuborilmaganKarta />
            <VazifaNavbatBlok />
            {bajarish.xato && <XabarQatori turi="xato" matn={bajarish.xato} />}
          </>
        }
        bosh={<HolatChizigi turi="muvaffaqiyat" matn="Sizga vazifa yo'q" />}
        chiz={chiz}
      />
      <BajarishTasdigi holat={bajarish} />
    </Sahifa>
  );
}

interface KattaProps {
  v: VazifaYozuvi;
  menId: string | null;
  bugun: string;
  /**
   * Comes from the group and not from the task, so a row agrees with the group it stands in.
   */
  kechikkan: boolean;
  /** Null where the task can't be marked. */
  onBajar: ((v: VazifaYozuvi) => void) | null;
}

/** What is to be done now, with a button that wet hands don't miss. */
function KattaQator({ v, menId, bugun, kechikkan, onBajar }: KattaProps) {
  // An overdue task has a red chip worked out from today, so its day and hour go to the Meta line.
  // Any other task has its hour in the chip already, so Meta is given xona instead of soat.
  const { r, u } = useTema();
  return (
    <View style={uslub.qator}>
      <View style={uslub.bosh}>
        <Text style={[u.bolimSarlavha, uslub.nom]}>{v.nom}</Text>
        {kechikkan ? (
          <Chip tur="qizil" matn={kechikkanChip(v, bugun)} />
        ) : (
          <Chip tur="urgu" matn={soatMatni(v.muddat)} />
        )}
      </View>
      <Meta
        v={v}
        menId={menId}
        katta
        kim="hammaga"
        {...(kechikkan ? { kun: true, soat: true } : { xona: true })}
      />
      {onBajar && (
        <Pressable
          accessibilityRole="button"
          aria-label={`${v.nom}: bajarildi`}
          onPress={() => onBajar(v)}
          style={({ pressed }) => [
            uslub.tugma,
            { backgroundColor: r.yaxshiYumshoq, borderColor: r.yaxshi },
            pressed && u.bosilgan,
          ]}
        >
          <Glif nom="check" olcham={22} rang={r.yaxshiMatn} />
          <Text style={[uslub.tugmaMatni, { color: r.yaxshiMatn }]}>Bajarildi</Text>
        </Pressable>
      )}
    </View>
  );
}

/**
 * The button has a least height and not a fixed one, so it can grow with its letters but never
 * falls below the smallest touch size. The name takes the free width, which makes a long one wrap
 * beside the chip.
 */
const uslub = StyleSheet.create({
  qator: { gap: oraliq.xs, padding: oraliq.md },
  bosh: { flexDirection: "row", alignItems: "flex-start", gap: oraliq.sm },
  nom: { flex: 1 },
  tugma: {
    minHeight: ENG_KICHIK_BOSISH,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: oraliq.sm,
    marginTop: oraliq.sm,
    borderWidth: 1,
    borderRadius: radius.md,
  },
  tugmaMatni: { fontSize: 17, fontWeight: "700" },
});
