import { StyleSheet, View } from "react-native";
import { useQator } from "@/data/session/ruxsatlar";
import type { OmborAmalTuri } from "@/domain/trade/omborHujjati";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { type BoshqaAmal, BoshqaAmallar } from "@/ui/kit/BoshqaAmallar";
import type { EkranMarshruti } from "@/ui/nav/marshrut";
import { useNavbatsizAmalDarvozasi } from "@/ui/queue/darvoza";
import { oraliq } from "@/ui/theme/tokenlar";

interface Props {
  yemmi: boolean;
  productId: string;
  /** The store that the page tells of. */
  omborId: string | null;
  och: (marshrut: EkranMarshruti) => void;
}

/** What can be done with the product from here; nothing of it waits for the network. */
export function MahsulotAmallari({ yemmi, productId, omborId, och }: Props) {
  const { nofaol } = useNavbatsizAmalDarvozasi("ombor");
  const xonaga = useQator("ombor.yozish:xonaga");
  const kochirish = useQator("ombor.yozish:kochirish");
  const sanash = useQator("ombor.yozish:sanash");
  const chiqarish = useQator("ombor.yozish:chiqarish");
  const amal = (tur: OmborAmalTuri) => () =>
    och({ nom: "omborAmal", amal: tur, productId, ...(omborId != null && { omborId }) });

  const boshqalar: (BoshqaAmal | false)[] = [
    sanash && {
      id: "STOCK_COUNT",
      matn: "Sanash",
      izoh: "Farq alohida tuzatish hujjati bilan",
      onPress: amal("STOCK_COUNT"),
    },
    yemmi &&
      kochirish && {
        id: "TRANSFER",
        matn: "Ko'chirish",
        izoh: "Lot saqlanadi",
        onPress: amal("TRANSFER"),
      },
    chiqarish && {
      id: "WRITE_OFF",
      matn: "Hisobdan chiqarish",
      izoh: "Buzilish yoki yo'qotish",
      onPress: amal("WRITE_OFF"),
    },
  ];
  const amallar = boshqalar.filter((a) => a !== false);
  const asosiy = yemmi ? xonaga : kochirish;
  if (nofaol || (!asosiy && amallar.length === 0)) return null;
  return (
    <View style={uslub.qator}>
      {asosiy && (
        <View style={uslub.asosiy}>
          {yemmi ? (
            <AsosiyTugma
              matn="Xonaga yem"
              grafik="feed.bowl"
              navbatsiz="ombor"
              onPress={amal("ROOM_ISSUE")}
            />
          ) : (
            <AsosiyTugma
              matn="Ko'chirish"
              ikonka="swap-horizontal"
              navbatsiz="ombor"
              onPress={amal("TRANSFER")}
            />
          )}
        </View>
      )}
      <BoshqaAmallar amallar={amallar} />
    </View>
  );
}

const uslub = StyleSheet.create({
  qator: { flexDirection: "row", alignItems: "center", justifyContent: "flex-end", gap: oraliq.sm },
  asosiy: { flex: 1 },
});
