import { Fragment } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { UZILMAS_BOSHLIQ } from "@/domain/core/matn";
import { KALK_TOR_MAX_QATOR, type KalkTorBloki, kalkTorSkrollimi } from "@/domain/trade/kalkTor";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";

/** Height of a line of weighings. */
export const KALK_QATOR_H = 22.5;

interface Props {
  b: KalkTorBloki;
  /** With the name of the block. */
  sarlavhali: boolean;
}

/** The weighings of one line, numbered, those taken back struck through. */
export function KalkUrishlar({ b, sarlavhali }: Props) {
  const { u } = useTema();
  const lenta = <Lenta tortishlar={b.tortishlar} />;
  return (
    <View style={uslub.blok}>
      {sarlavhali && <Text style={u.matnQalin}>{`${b.sarlavha} · ${b.birlik}`}</Text>}
      {kalkTorSkrollimi(b) ? (
        <ScrollView nestedScrollEnabled style={uslub.aylanma}>
          {lenta}
        </ScrollView>
      ) : (
        lenta
      )}
    </View>
  );
}

function Lenta({ tortishlar }: Pick<KalkTorBloki, "tortishlar">) {
  const { r, u } = useTema();
  const raqam = { color: r.matn2 };
  const xira = { color: r.matn3 };
  return (
    <Text style={[u.matn, uslub.lenta]}>
      {tortishlar.map(({ had, ochirilgan }, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a sent sale's weighings never change
        <Fragment key={i}>
          {i > 0 && <Text style={xira}>{"  ·  "}</Text>}
          {/* a line never breaks between a weighing and its number */}
          <Text style={raqam}>{`${i + 1})${UZILMAS_BOSHLIQ}`}</Text>
          {ochirilgan ? (
            <Text accessibilityLabel={`${had}, o'chirilgan`} style={[xira, uslub.ochirilgan]}>
              {had}
            </Text>
          ) : (
            had
          )}
        </Fragment>
      ))}
    </Text>
  );
}

const uslub = StyleSheet.create({
  blok: { gap: oraliq.xs },
  aylanma: { maxHeight: KALK_TOR_MAX_QATOR * KALK_QATOR_H },
  lenta: { lineHeight: KALK_QATOR_H },
  ochirilgan: { textDecorationLine: "line-through" },
});
