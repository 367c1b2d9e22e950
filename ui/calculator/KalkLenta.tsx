import { FlatList, StyleSheet } from "react-native";
import { type KalkHolat, tortishHadi } from "@/domain/core/kalkulyator";
import { UZUN_ROYXAT } from "@/ui/kit/uzunRoyxat";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";

/** The weighings added so far, the last one in view. Drawn again only when they change, not at every digit. */
export function KalkLenta({ tortishlar }: Pick<KalkHolat, "tortishlar">) {
  const soni = tortishlar.length;
  return (
    // turned round, the list stands at its end by itself
    <FlatList
      horizontal
      inverted
      {...UZUN_ROYXAT}
      data={[...tortishlar].reverse()}
      keyExtractor={(_, i) => String(soni - i)}
      renderItem={({ item, index }) => <Had matn={tortishHadi(item)} oxirgi={index === 0} />}
      showsHorizontalScrollIndicator={false}
      style={uslub.lenta}
    />
  );
}

function Had({ matn, oxirgi }: { matn: string; oxirgi: boolean }) {
  const { r, u } = useTema();
  const urgu = { color: r.urguMatn };
  return (
    <Text style={[u.matn, { color: r.matn2 }, oxirgi && [uslub.oxirgi, { color: r.matn }]]}>
      {matn.split(/([−×÷])/).map((qism, i) =>
        i % 2 === 1 ? (
          // biome-ignore lint/suspicious/noArrayIndexKey: the pieces of one text, in their order
          <Text key={i} style={urgu}>
            {qism}
          </Text>
        ) : (
          qism
        ),
      )}
      <Text style={urgu}>{" + "}</Text>
    </Text>
  );
}

const uslub = StyleSheet.create({
  lenta: { flexGrow: 0, minHeight: 24 },
  oxirgi: { fontWeight: "700" },
});
