/*
 * Draws a sheet in which an employee's working places are ticked and handed back as one choice.
 * Presses build a draft inside `JoyVaraq`, and the saved choice stays untouched until the save
 * button passes the draft to `onTanla`. `Xonalar` and `Birliklar` draw the draft and report the
 * pressed id upwards; they keep no state of their own. When `joyCheklanadi` is false the same
 * sheet turns read-only: "Hamma joy" is shown as on, nothing else is ticked, and a close button
 * replaces the save button.
 */
import { type ReactNode, useState } from "react";
import { Pressable, ScrollView, StyleSheet, View } from "react-native";
import {
  hammaJoymi,
  joyChipBos,
  joylarChipHolati,
  partiyaChipBos,
  partiyaChipMatni,
  partiyaGuruhlari,
  sarlavhaKerak,
  type XonaVarianti,
  xonalarGuruhi,
  xonaOrqalimi,
} from "@/data/staff/joyTanlovi";
import {
  type CheklanmaslikSababi,
  fermaPartiyaGuruhlari,
  guruhSarlavhasi,
  type JoyTanlovi,
  type PartiyaVarianti,
  partiyaQatorOstki,
  saqlashMatni,
} from "@/data/staff/partiyaCheklovi";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { ChetTugma } from "@/ui/kit/ChetTugma";
import { Glif } from "@/ui/kit/Glif";
import { GuruhKarta } from "@/ui/kit/GuruhKarta";
import { MatnTugma } from "@/ui/kit/MatnTugma";
import { RadioQator } from "@/ui/kit/RadioQator";
import { RasmliQuti } from "@/ui/kit/RasmliQuti";
import { Varaq } from "@/ui/kit/Varaq";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq } from "@/ui/theme/tokenlar";

const HAMMA_JOY_OSTKI = "Xodim xo'jaliklaridagi barcha partiyalar";
/**
 * Stands in the footer only when places aren't limited and no `sabab` is given. With a `sabab` the
 * card above the list explains it, and the footer keeps its usual line.
 */
const JOY_CHEKLANMAYDI_IZOH = "Bu xodim cheklanmaydi (boshqaruv ruxsati bor).";

interface Props {
  korinadi: boolean;
  tanlov: JoyTanlovi;
  xonalar: readonly XonaVarianti[];
  variantlar: readonly PartiyaVarianti[];
  xojaliklar: readonly { id: string; nom: string }[];
  joyCheklanadi: boolean;
  ostki?: string;
  /** Why the employee can't be held to places. */
  sabab?: CheklanmaslikSababi | null;
  /** Where that could be changed. */
  onRuxsatlar?: () => void;
  /**
   * Gets the complete choice, not a difference, and is called from the save button alone.
   */
  onTanla: (tanlov: JoyTanlovi) => void;
  /**
   * Saving doesn't call this, so the owner has to hide the sheet itself after `onTanla`.
   */
  onYop: () => void;
}

/** Chooses the rooms, batches and flocks that an employee works with. */
export function JoyVaraq(props: Props) {
  const { korinadi, tanlov, xonalar, variantlar, xojaliklar, joyCheklanadi, ostki, sabab } = props;
  const { r, u } = useTema();
  // Null means untouched, and the sheet follows the `tanlov` prop. The first press stores a whole
  // choice here, which then covers any later change of the prop until the sheet is saved or
  // closed.
  const [kutayotgan, setKutayotgan] = useState<JoyTanlovi | null>(null);
  const ish = kutayotgan ?? tanlov;
  // An undefined list means that kind isn't offered, while an empty one is offered with nothing
  // picked. Every edit has to keep that difference: "Hamma joy" turns rooms ["a"] and batches
  // ["p1"] into two empty lists and leaves an absent `podalar` absent, so the sections don't
  // change under the user. The rooms test below reads the saved `tanlov`, not the draft, so taking
  // off the last room doesn't make the chips vanish before saving.
  const partiyali = ish.partiyalar !== undefined || ish.podalar !== undefined;
  // Rooms once chosen stay in sight, so that they can be taken off
  const xonali = !partiyali || tanlov.xonalar.length > 0;
  const { partiyalar, podalar } = partiyaGuruhlari(variantlar, ish);
  const yop = () => {
    // The component may stay mounted while hidden, so the draft is dropped here; otherwise
    // abandoned ticks would be back at the next opening.
    setKutayotgan(null);
    props.onYop();
  };
  const bandlar = { ish, xojaliklar, joyCheklanadi };
  // One handler serves batches and flocks: `partiyaChipBos` gets the whole draft and the options,
  // and its result replaces the draft.
  const bos = (id: string) => setKutayotgan(partiyaChipBos(ish, id, variantlar));

  return (
    <Varaq
      katta
      korinadi={korinadi}
      onYop={yop}
      sarlavha="Qayerda ishlaydi"
      ostki={ostki ?? `Xodim faqat tanlangan ${partiyali ? "partiyalarni" : "xonalarni"} ko'radi.`}
      cta={
        joyCheklanadi ? (
          <AsosiyTugma
            matn={saqlashMatni(ish)}
            onPress={() => {
              // `ish` belongs to this render, so clearing the draft first doesn't alter what is
              // sent. With no press made, the `tanlov` prop itself is sent.
              setKutayotgan(null);
              props.onTanla(ish);
            }}
          />
        ) : (
          <ChetTugma matn="Yopish" onPress={yop} />
        )
      }
    >
      <ScrollView style={uslub.royxat} contentContainerStyle={uslub.ichi}>
        {!joyCheklanadi && sabab && <SababKarta {...sabab} onRuxsatlar={props.onRuxsatlar} />}
        <GuruhKarta>
          <RadioQator
            birinchi
            sarlavha="Hamma joy"
            ostki={HAMMA_JOY_OSTKI}
            on={!joyCheklanadi || hammaJoymi(ish)}
            nofaol={!joyCheklanadi}
            onPress={() =>
              setKutayotgan({
                xonalar: [],
                ...(ish.partiyalar && { partiyalar: [] }),
                ...(ish.podalar && { podalar: [] }),
              })
            }
          />
        </GuruhKarta>
        {xonali && (
          <Xonalar
            {...bandlar}
            xonalar={xonalar}
            sarlavha={partiyali ? "Xonalar" : null}
            onBos={(id) => setKutayotgan({ ...ish, xonalar: joyChipBos(ish.xonalar, id, xonalar) })}
          />
        )}
        {ish.partiyalar &&
          (partiyalar.length > 0 ? (
            <Birliklar {...bandlar} tur="partiya" birliklar={partiyalar} onBos={bos} />
          ) : (
            <Text style={u.izoh}>Faol partiya yo'q.</Text>
          ))}
        {ish.podalar && <Birliklar {...bandlar} tur="poda" birliklar={podalar} onBos={bos} />}
      </ScrollView>
      <View style={uslub.past}>
        <Glif nom="information-outline" olcham={18} rang={r.matn2} />
        <Text style={[u.izoh, uslub.matn]}>
          {joyCheklanadi || sabab
            ? `Hech ${partiyali ? "narsa" : "bir xona"} tanlanmasa — hamma joy.`
            : JOY_CHEKLANMAYDI_IZOH}
        </Text>
      </View>
    </Varaq>
  );
}

interface BandProps {
  ish: JoyTanlovi;
  xojaliklar: Props["xojaliklar"];
  joyCheklanadi: boolean;
  onBos: (id: string) => void;
}

/**
 * Groups the room chips by farm; farm names appear only when `sarlavhaKerak` asks for them.
 */
function Xonalar({
  ish,
  xojaliklar,
  joyCheklanadi,
  xonalar,
  sarlavha,
  onBos,
}: BandProps & { xonalar: Props["xonalar"]; sarlavha: string | null }) {
  const { u } = useTema();
  const guruhlar = xonalarGuruhi(xonalar, xojaliklar);
  // The lookup gives undefined for an id that isn't in the map, hence the strict test against
  // true: such a chip is drawn as off.
  const { tanlangan } = joylarChipHolati(ish.xonalar, xonalar);
  return (
    <View style={uslub.guruh}>
      {sarlavha && <Text style={u.izoh}>{sarlavha}</Text>}
      {xonalar.length === 0 && <Text style={u.izoh}>Xodim fermalarida xona yo'q.</Text>}
      {guruhlar.map((g) => (
        <View key={g.farmId} style={uslub.guruh}>
          {sarlavhaKerak(guruhlar) && <Text style={u.matnQalin}>{g.nom}</Text>}
          <View style={uslub.chiplar}>
            {g.xonalar.map(({ id, nom }) => (
              <Chip
                key={id}
                matn={nom}
                on={joyCheklanadi && tanlangan.get(id) === true}
                nofaol={!joyCheklanadi}
                onPress={() => onBos(id)}
              />
            ))}
          </View>
        </View>
      ))}
    </View>
  );
}

function Birliklar({
  ish,
  xojaliklar,
  joyCheklanadi,
  tur,
  birliklar,
  onBos,
}: BandProps & { tur: PartiyaVarianti["tur"]; birliklar: PartiyaVarianti[] }) {
  const tanlangan = (tur === "partiya" ? ish.partiyalar : ish.podalar) ?? [];
  return fermaPartiyaGuruhlari(birliklar, xojaliklar).map((g) => (
    <GuruhKarta key={g.farmId} sarlavha={guruhSarlavhasi(g.nom, tur, false)}>
      {g.variantlar.map((v, i) => {
        const shu = tanlangan.includes(v.id);
        // A row can be on in two ways. If its own id is picked, it can be pressed. If only a
        // chosen room brings it in, it is on but disabled and marked "xona orqali", because there
        // is no pick of its own to take off. An own pick wins when both hold, so it can still be
        // pressed.
        const xonadan = !shu && xonaOrqalimi(v, ish.xonalar);
        return (
          <RadioQator
            key={v.id}
            birinchi={i === 0}
            sarlavha={partiyaChipMatni(v)}
            ostki={partiyaQatorOstki(v) + (xonadan ? " · xona orqali" : "")}
            on={joyCheklanadi && (shu || xonadan)}
            nofaol={!joyCheklanadi || xonadan}
            yopilgan={!v.faol}
            onPress={() => onBos(v.id)}
          />
        );
      })}
    </GuruhKarta>
  ));
}

interface ChipProps {
  matn: string;
  on: boolean;
  nofaol: boolean;
  onPress: () => void;
}

/**
 * The state is shown by the "✓ " prefix as well as by colour. The spoken label stays the plain
 * name, as `aria-checked` already carries the state.
 */
function Chip({ matn, on, nofaol, onPress }: ChipProps) {
  const { r, u } = useTema();
  return (
    <Pressable
      accessibilityRole="checkbox"
      accessibilityLabel={matn}
      aria-checked={on}
      disabled={nofaol}
      onPress={onPress}
      style={({ pressed }) => [
        uslub.chip,
        on
          ? { borderColor: r.urgu, backgroundColor: r.urguYumshoq }
          : { borderColor: r.chiziq, backgroundColor: r.karta },
        pressed && u.bosilgan,
      ]}
    >
      <Text style={[uslub.chipMatni, { color: nofaol ? r.matn3 : on ? r.urguMatn : r.matn }]}>
        {on ? `✓ ${matn}` : matn}
      </Text>
    </Pressable>
  );
}

/**
 * The link needs both `ruxsatYoli` in the reason and a handler from the owner; with either one
 * lacking, only the text is shown.
 */
function SababKarta({
  qalin,
  matn,
  ruxsatYoli,
  onRuxsatlar,
}: CheklanmaslikSababi & { onRuxsatlar?: () => void }): ReactNode {
  const { r, u } = useTema();
  return (
    <RasmliQuti
      rasm={<Glif nom="lock-outline" olcham={22} rang={r.ogohMatn} />}
      style={{ backgroundColor: r.ogohYumshoq }}
    >
      <Text style={[u.izoh, { color: r.ogohMatn }]}>
        <Text style={uslub.qalin}>{qalin}</Text> {matn}
      </Text>
      {ruxsatYoli && onRuxsatlar && <MatnTugma matn="Ruxsatlarni ochish" onPress={onRuxsatlar} />}
    </RasmliQuti>
  );
}

/**
 * `royxat` doesn't grow but may shrink, so a short list takes its own height and a long one
 * scrolls with the footer note still in view. A chip's radius is half its least height, which
 * gives a one-line chip fully round ends.
 */
const uslub = StyleSheet.create({
  royxat: { flexGrow: 0, flexShrink: 1 },
  ichi: { gap: oraliq.md },
  guruh: { gap: oraliq.sm },
  chiplar: { flexDirection: "row", flexWrap: "wrap", gap: oraliq.sm },
  chip: {
    minHeight: ENG_KICHIK_BOSISH,
    maxWidth: "100%",
    justifyContent: "center",
    paddingHorizontal: oraliq.lg,
    borderRadius: ENG_KICHIK_BOSISH / 2,
    borderWidth: 1.5,
  },
  chipMatni: { fontSize: 16, fontWeight: "600" },
  past: { flexDirection: "row", alignItems: "center", gap: oraliq.sm, marginTop: oraliq.md },
  matn: { flex: 1 },
  qalin: { fontWeight: "700" },
});
