import { Pressable, StyleSheet } from "react-native";
import type { YuklashNatijasi } from "@/data/cache/yuklashTuri";
import { Ikonka } from "@/ui/icons/Ikonka";
import type { IkonkaId } from "@/ui/icons/ikonkalar";
import { Glif } from "@/ui/kit/Glif";
import { Text, useKattaShrift } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { kundalikPanel, oraliq, radius } from "@/ui/theme/tokenlar";
import type { PanelBlok } from "./KundalikPanel";
import { bosishKengaytmasi, useOlch } from "./olch";

const { broyler, shrift, belgi, ichki } = kundalikPanel;

interface Props {
  matn: string;
  onPress?: () => void;
  xato?: boolean;
  ikonka?: IkonkaId;
  ikkiQator?: boolean;
}

export function PanelOgoh({ matn, onPress, xato = false, ikonka, ikkiQator = false }: Props) {
  const { r, u } = useTema();
  const olch = useOlch();
  const katta = useKattaShrift();
  const rang = xato ? r.yomon : r.ogohKuchli;
  return (
    <Pressable
      accessibilityRole={onPress ? "button" : "text"}
      accessibilityLabel={matn}
      disabled={!onPress}
      hitSlop={bosishKengaytmasi(olch(broyler.ogoh))}
      onPress={onPress}
      style={({ pressed }) => [
        uslub.qator,
        {
          gap: olch(oraliq.sm),
          paddingHorizontal: olch(ichki.yonPadding),
          borderRadius: olch(radius.md),
          backgroundColor: xato ? r.yomonYumshoq : r.ogohYumshoq,
        },
        pressed && u.bosilgan,
      ]}
    >
      {ikonka ? (
        <Ikonka id={ikonka} olcham={olch(belgi.amal)} />
      ) : (
        <Glif nom="alert-circle" olcham={olch(belgi.ogoh)} rang={xato ? r.yomon : r.urgu} />
      )}
      <Text
        numberOfLines={katta ? undefined : ikkiQator ? 2 : 1}
        style={[
          uslub.matn,
          {
            fontSize: olch(shrift.ogoh - (ikkiQator ? 1 : 0)),
            fontWeight: ikkiQator ? "500" : "600",
            color: rang,
          },
        ]}
      >
        {matn}
      </Text>
      {onPress && <Glif nom="chevron-right" olcham={olch(belgi.chevron)} rang={rang} />}
    </Pressable>
  );
}

/** A strip for each of the server's warnings; it may send the same text twice. */
export function ogohBloklari(
  boshi: string,
  matnlar: readonly string[],
  h: number,
  korinish: Pick<Props, "xato" | "ikkiQator">,
): PanelBlok[] {
  return matnlar.map((matn, i) => {
    const nechanchi = matnlar.slice(0, i).filter((m) => m === matn).length;
    return {
      kalit: `${boshi}-${matn}${nechanchi ? ` ${nechanchi + 1}` : ""}`,
      h,
      chiz: <PanelOgoh matn={matn} {...korinish} />,
    };
  });
}

/** Stands over old data when the server refused to give new. */
export function yangilanmadiBloki({
  holat,
  data,
  qayta,
}: Pick<YuklashNatijasi<unknown>, "holat" | "data" | "qayta">): PanelBlok[] {
  if (holat !== "xato" || data == null) return [];
  const chiz = <PanelOgoh xato matn="Yangilab bo'lmadi — qayta urinish" onPress={qayta} />;
  return [{ kalit: "xato", h: broyler.ogoh, chiz }];
}

const uslub = StyleSheet.create({
  qator: { flex: 1, flexDirection: "row", alignItems: "center" },
  matn: { flex: 1 },
});
