import { StyleSheet, View } from "react-native";
import { initsiallar } from "@/access/ism";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import type { RangNomi } from "@/ui/theme/tokenlar";
import { avatarRangi } from "./avatarRangi";
import { RasmQoplama } from "./RasmQoplama";
import type { AvatarInitsialProps, AvatarRangi } from "./turlar";

const RANGLAR: Record<AvatarRangi, { fon: RangNomi; harf: RangNomi }> = {
  binafsha: { fon: "binafshaYumshoq", harf: "binafsha" },
  axborot: { fon: "axborotYumshoq", harf: "axborot" },
  urgu: { fon: "urguYumshoq", harf: "urguTiniq" },
};

/** A person's photo, and their initials until it has come. The name always stands beside it. */
export function AvatarInitsial({ ism, kalit, olcham = 46, rasm, uri }: AvatarInitsialProps) {
  const { r } = useTema();
  const { fon, harf } = RANGLAR[avatarRangi(kalit)];
  return (
    <View
      aria-hidden
      style={[
        uslub.doira,
        { width: olcham, height: olcham, borderRadius: olcham / 2, backgroundColor: r[fon] },
      ]}
    >
      <Text
        allowFontScaling={false}
        style={[uslub.harf, { fontSize: Math.round(olcham * 0.4), color: r[harf] }]}
      >
        {initsiallar(ism)}
      </Text>
      {(rasm || uri) && <RasmQoplama rasm={rasm} uri={uri} />}
    </View>
  );
}

const uslub = StyleSheet.create({
  doira: { overflow: "hidden", alignItems: "center", justifyContent: "center" },
  harf: { fontWeight: "500" },
});
