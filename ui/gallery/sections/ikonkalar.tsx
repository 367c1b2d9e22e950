/*
 * Draws each icon of the list in a wrapping row, keyed by its id. Sizes are capped at 40 so that
 * big drawings don't crowd the row: 24 stays 24, 96 becomes 40.
 */
import { View } from "react-native";
import { Namunalar } from "@/ui/gallery/namuna";
import { Ikonka } from "@/ui/icons/Ikonka";
import { IKONKALAR, type IkonkaId } from "@/ui/icons/ikonkalar";

/** The whole set at its own sizes. */
export default function Ikonkalar() {
  return (
    <Namunalar>
      <View style={{ flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 4 }}>
        {IKONKALAR.map(({ id, olcham, nom }) => (
          <Ikonka key={id} id={id as IkonkaId} olcham={Math.min(olcham, 40)} nom={nom} />
        ))}
      </View>
    </Namunalar>
  );
}
