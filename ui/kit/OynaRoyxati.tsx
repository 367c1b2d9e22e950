import { type ReactElement, useDeferredValue } from "react";
import { FlatList, type StyleProp, StyleSheet, useWindowDimensions, type ViewStyle } from "react-native";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { UZUN_ROYXAT } from "./uzunRoyxat";

const BOSH_ROYXAT: never[] = [];

/** Up to here every row is drawn at once and takes the height that its text needs. */
const HAMMASI = 50;
const ENG_BALAND = 420;

interface Props<T> {
  qatorlar: readonly T[];
  /** `balandlik` is given in a long list: a row must keep to it. */
  chiz: (qator: T, i: number, balandlik: number | undefined) => ReactElement;
  /** Inner space of a row, above and below together. */
  ichki: number;
  /** How many rows there are room for, however few are left after a search. */
  joy?: number;
  bosh: string;
  boshUslubi?: StyleProp<ViewStyle>;
  oxiri?: ReactElement;
  style?: StyleProp<ViewStyle>;
}

/** The options of a sheet. In a long list all rows are equally high, so that only the visible ones are drawn. */
export function OynaRoyxati<T extends { id: string }>(props: Props<T>) {
  const { chiz, ichki, bosh, oxiri, style } = props;
  const { u } = useTema();
  const { fontScale } = useWindowDimensions();
  const qatorBoyi = ichki + Math.ceil(MATN_BOYI * fontScale);
  const uzun = props.qatorlar.length > HAMMASI;
  // A long list follows its window, and what is typed into the search: neither waits for the rows
  const joy = props.joy ?? (uzun ? props.qatorlar.length : undefined);
  const qatorlar = useDeferredValue(props.qatorlar, uzun ? BOSH_ROYXAT : props.qatorlar);
  return (
    <FlatList
      data={qatorlar}
      keyExtractor={(q) => q.id}
      renderItem={({ item, index }) => chiz(item, index, uzun ? qatorBoyi : undefined)}
      getItemLayout={
        uzun ? (_, index) => ({ length: qatorBoyi, offset: qatorBoyi * index, index }) : undefined
      }
      initialNumToRender={uzun ? Math.ceil(ENG_BALAND / qatorBoyi) : HAMMASI}
      {...UZUN_ROYXAT}
      keyboardShouldPersistTaps="handled"
      ListEmptyComponent={uzun ? null : <Text style={[u.izoh, props.boshUslubi]}>{bosh}</Text>}
      ListFooterComponent={oxiri}
      style={[uslub.royxat, joy !== undefined && { height: joy * qatorBoyi }, style]}
    />
  );
}

/** Two lines of text, of one size or of two. */
const MATN_BOYI = 40;

const uslub = StyleSheet.create({ royxat: { flexGrow: 0, flexShrink: 1, maxHeight: ENG_BALAND } });
