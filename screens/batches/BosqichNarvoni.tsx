/*
 * Draws a vertical ladder of a batch's stages inside a card, with a button below for entering the
 * next stage. BosqichNarvoni walks the stages in the order given, numbers them from 1 and puts a
 * short connector before each row but the first. Pogona draws one row and takes its word and
 * colour from HOLATLAR. The component keeps no state of its own: pressing the button just calls
 * back to the parent.
 */
import { StyleSheet, View } from "react-native";
import type { PartiyaKorinishi } from "@/data/batches/javoblar";
import { type BosqichHolati, partiyaHolatMatni } from "@/domain/core/partiya";
import { Glif } from "@/ui/kit/Glif";
import { Karta } from "@/ui/kit/Karta";
import { MatnTugma } from "@/ui/kit/MatnTugma";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, type RangNomi } from "@/ui/theme/tokenlar";

/**
 * The Record type makes the compiler ask for an entry here when a new stage state is added. fon is
 * a colour name, turned into a real colour at render through the current theme.
 */
const HOLATLAR: Record<BosqichHolati, { soz: string; fon: RangNomi }> = {
  BAJARILDI: { soz: "bajarildi", fon: "yaxshi" },
  JORIY: { soz: "joriy", fon: "urgu" },
  KUTILMOQDA: { soz: "kutilmoqda", fon: "ustun" },
};

interface Props {
  bosqichlar: PartiyaKorinishi["bosqichlar"];
  /** The stage that may be entered now. */
  keyingi?: string | null;
  onKeyingi: () => void;
}

/** Where a batch stands between its arrival and its settlement. */
export function BosqichNarvoni({ bosqichlar, keyingi, onKeyingi }: Props) {
  const { r } = useTema();
  // A connector takes its colour from the stage above it, so with stage 1 done and stage 2
  // current, the line between them is in the done colour and the line from 2 to 3 is plain. An
  // empty list draws no rows, yet the button still appears if keyingi is set.
  return (
    <Karta>
      {bosqichlar.map((b, i) => (
        <View key={b.kalit}>
          {i > 0 && (
            <View
              style={[
                uslub.ulagich,
                { backgroundColor: bosqichlar[i - 1]?.holat === "BAJARILDI" ? r.yaxshi : r.chiziq },
              ]}
            />
          )}
          <Pogona raqam={i + 1} nom={b.nom} holat={b.holat} />
        </View>
      ))}
      {keyingi ? (
        <MatnTugma matn={`Keyingi bosqich: ${partiyaHolatMatni(keyingi) ?? ""} →`} onPress={onKeyingi} />
      ) : null}
    </Karta>
  );
}

function Pogona({ raqam, nom, holat }: { raqam: number; nom: string; holat: BosqichHolati }) {
  const { r, u } = useTema();
  const { soz, fon } = HOLATLAR[holat];
  const kutilmoqda = holat === "KUTILMOQDA";
  // The row is one accessible element whose label joins number, name and state, for example
  // "2-bosqich: Name, joriy", so the state is not carried by colour alone.
  return (
    <View accessible accessibilityLabel={`${raqam}-bosqich: ${nom}, ${soz}`} style={uslub.pogona}>
      <View style={[uslub.doira, { backgroundColor: r[fon] }]}>
        <Text style={[uslub.raqam, { color: kutilmoqda ? r.matnOrta : r.karta }]}>{raqam}</Text>
      </View>
      <Text style={[u.matnQalin, uslub.nom, kutilmoqda && { color: r.matn2 }]}>{nom}</Text>
      {holat === "BAJARILDI" && <Glif nom="check-circle" olcham={20} rang={r.yaxshi} />}
      <Text style={u.izoh}>{soz}</Text>
    </View>
  );
}

/**
 * ULAGICH is subtracted before halving so that the connector's middle meets the circle's middle: a
 * circle of 40 would give a left margin of (40 - 3) / 2 = 18.5.
 */
const DOIRA = ENG_KICHIK_BOSISH - 8;
const ULAGICH = 3;

const uslub = StyleSheet.create({
  pogona: { flexDirection: "row", alignItems: "center", gap: oraliq.sm },
  doira: {
    width: DOIRA,
    height: DOIRA,
    borderRadius: DOIRA / 2,
    alignItems: "center",
    justifyContent: "center",
  },
  raqam: { fontSize: 16, fontWeight: "700" },
  nom: { flex: 1 },
  ulagich: { width: ULAGICH, height: 16, marginLeft: (DOIRA - ULAGICH) / 2 },
});
