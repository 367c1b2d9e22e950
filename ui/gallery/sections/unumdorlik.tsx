/*
 * Draws a list of 1000 rows and a picker with 500 options while the network watch runs, as a load
 * for measuring render cost.
 */
import { useEffect, useState } from "react";
import { FlatList } from "react-native";
import { tarmoqKuzatuvniUla } from "@/data/net/kuzatuv";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { GuruhQatori } from "@/ui/kit/GuruhQatori";
import { TanlovOynasi } from "@/ui/kit/TanlovOynasi";
import { UZUN_ROYXAT } from "@/ui/kit/uzunRoyxat";
import { Sahifa } from "@/ui/page/Sahifa";

/**
 * Must equal the real height of a row, since getItemLayout uses it in place of measuring: row 10
 * is taken to start at 600. A wrong value shifts the rows that the list thinks are visible.
 */
const QATOR_BOYI = 60;
const mijozlar = (soni: number) =>
  Array.from({ length: soni }, (_, i) => ({
    id: `${i}`,
    matn: `${i + 1}-mijoz`,
    izoh: "Qoʻqon, 1 240 000 soʻm",
  }));
/**
 * Both lists are made at load, so building them is not part of a render and their identity stays
 * stable between renders.
 */
const BESH_YUZ = mijozlar(500);
const MING = mijozlar(1000);

/** Long lists under a live network state, for `npm run bench`. */
export default function Unumdorlik() {
  const [korinadi, setKorinadi] = useState(false);
  const yop = () => setKorinadi(false);
  // The returned function stops the watch on unmount.
  useEffect(() => tarmoqKuzatuvniUla(), []);
  return (
    <Sahifa scroll={false} sarlavha="Mijozlar">
      <AsosiyTugma matn="Tanlash" onPress={() => setKorinadi(true)} />
      <FlatList
        {...UZUN_ROYXAT}
        data={MING}
        keyExtractor={({ id }) => id}
        getItemLayout={(_, index) => ({ length: QATOR_BOYI, offset: QATOR_BOYI * index, index })}
        renderItem={({ item }) => (
          <GuruhQatori ikonka="account-outline" sarlavha={item.matn} izoh={item.izoh} onPress={yop} />
        )}
      />
      <TanlovOynasi
        korinadi={korinadi}
        sarlavha="Mijozni tanlang"
        variantlar={BESH_YUZ}
        tanlangan={null}
        onTanla={yop}
        onYop={yop}
      />
    </Sahifa>
  );
}
