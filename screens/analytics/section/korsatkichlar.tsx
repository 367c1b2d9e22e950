/*
 * Two small blocks for figures: one writes a value under its title, the other sets a value against
 * a limit on a bar. The texts come formatted, while the bar works from separate raw numbers, so
 * the caller has to keep the two in step.
 */
import { StyleSheet, View } from "react-native";
import { chiroyliYuqori } from "@/ui/charts/oq";
import { maketOlcham, oraliq } from "@/ui/theme/olchamlar";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import { maketMatn, useTema } from "@/ui/theme/tema";
import { Yolak } from "./Yolak";

interface KvBlokProps {
  sarlavha: string;
  qiymat: string;
  /**
   * Tested for truth, so an empty text draws no line either.
   */
  izoh?: string | null;
  /** The most lines of the title. */
  sarlavhaQator?: number;
}

/** A figure under its name. */
export function KvBlok({ sarlavha, qiymat, izoh, sarlavhaQator = 1 }: KvBlokProps) {
  const { r } = useTema();
  return (
    <View style={uslub.blok}>
      <Text numberOfLines={sarlavhaQator} style={[maketMatn("kvNom"), { color: r.matn2 }]}>
        {sarlavha}
      </Text>
      <Text {...BITTA_QATOR} style={[maketMatn("kvSon"), { color: r.matn }]}>
        {qiymat}
      </Text>
      {izoh ? (
        <Text {...BITTA_QATOR} style={[maketMatn("kvIzoh"), { color: r.matn2 }]}>
          {izoh}
        </Text>
      ) : null}
    </View>
  );
}

interface ProgressProps {
  /**
   * Also makes the key of the norm tick, so two bars on one page need different titles or their
   * labels would open together.
   */
  sarlavha: string;
  qiymatMatni: string;
  /**
   * Null drops the part after the slash; a tick that is still drawn then gets Yolak's default
   * label.
   */
  chegaraMatni: string | null;
  /**
   * Null draws no filling. The scale starts from the larger of value and limit: 80 against 100
   * passes 1.25 * 100 = 125 to chiroyliYuqori, which leaves room past the limit.
   */
  qiymat: number | null;
  chegara: number | null;
}

const p = maketOlcham.progress;

/** A figure against its limit. */
export function Progress({ sarlavha, qiymatMatni, chegaraMatni, qiymat, chegara }: ProgressProps) {
  const { r } = useTema();
  return (
    <View style={uslub.progress}>
      <View style={uslub.bosh}>
        <Text numberOfLines={1} style={[maketMatn("kvNom"), uslub.nom, { color: r.matn2 }]}>
          {sarlavha}
        </Text>
        <Text numberOfLines={1} style={[maketMatn("kvNom"), { color: r.matn2 }]}>
          <Text style={[maketMatn("ustunQiymat"), { color: r.matn }]}>{qiymatMatni}</Text>
          {chegaraMatni == null ? null : ` / ${chegaraMatni}`}
        </Text>
      </View>
      <Yolak
        kalit={`progress-${sarlavha}`}
        qiymat={qiymat}
        max={chiroyliYuqori(1.25 * Math.max(0, qiymat ?? 0, chegara ?? 0))}
        meyor={chegara}
        meyorIzoh={chegaraMatni ?? undefined}
        meyorRang={r.meyorKul}
        rangi={r.ustun}
        trek={r.chiziq}
        balandlik={p.h}
        burchak={{ radius: p.radius, hammasi: true }}
        chiqish={p.tikchaChiqish}
      />
    </View>
  );
}

/**
 * The tick is placed absolutely and takes up no room, so progress pads its bottom by as much as
 * the tick stands out.
 */
const uslub = StyleSheet.create({
  blok: { flex: 1, minWidth: 0 },
  progress: { gap: oraliq.sm, paddingBottom: p.tikchaChiqish },
  // Both whole: where they don't fit side by side, the value goes below
  bosh: { flexDirection: "row", flexWrap: "wrap", alignItems: "baseline", columnGap: oraliq.sm },
  nom: { flexGrow: 1, flexShrink: 1 },
});
