import { useWindowDimensions, View } from "react-native";
import type { YuklashNatijasi } from "@/data/cache/yuklashTuri";
import { RoyxatSkelet } from "@/ui/kit/RoyxatSkelet";
import { XatoKarta } from "@/ui/kit/XatoKarta";
import { Yuklanmoqda } from "@/ui/kit/Yuklanmoqda";
import { Sahifa } from "./Sahifa";
import type { SahifaProps } from "./turlar";

interface TanaProps {
  /** Why the load failed; null while it runs. */
  xato: string | null;
  qayta: () => void;
  /** Grey rows in place of the spinner, for a page that will be a list. */
  skelet?: boolean;
  /**
   * Keeps what stands below off the screen: it would be pushed down by the data, under a thumb. For pages that scroll
   * at full size.
   */
  baland?: boolean;
}

interface Props extends TanaProps {
  sarlavha: string;
  /** What the page's own frame has besides its title, so that nothing jumps when the data comes. */
  sahifa?: Omit<SahifaProps, "sarlavha" | "children">;
}

/**
 * The page that stands in until a page has the data it can't do without:
 *
 *     if (!poda.data || !xonalar.data)
 *       return <Yuklash sarlavha="Poda harakati" {...yuklashHolati(poda, xonalar)} />;
 */
export function Yuklash({ sarlavha, sahifa, ...tana }: Props) {
  return (
    <Sahifa ichki {...sahifa} sarlavha={sarlavha}>
      <YuklashTanasi {...tana} />
    </Sahifa>
  );
}

/** The same inside a frame of another kind. */
export function YuklashTanasi({ xato, qayta, skelet = false, baland = false }: TanaProps) {
  const { height } = useWindowDimensions();
  if (xato != null) return <XatoKarta xabar={xato} onQayta={qayta} />;
  const belgi = skelet ? <RoyxatSkelet /> : <Yuklanmoqda />;
  return baland ? <View style={{ paddingBottom: height }}>{belgi}</View> : belgi;
}

type Manba = Pick<YuklashNatijasi<unknown>, "holat" | "data" | "xato" | "qayta">;

/** Stands in for a line that is on its way, so that what is pressed below it doesn't move when it comes. */
export const kutishMatni = ({ holat }: Pick<Manba, "holat">): string => (holat === "xato" ? "—" : "…");

/** Of several loads: the error of the first that failed with nothing to show, and a retry of all that lack data. */
export function yuklashHolati(...manbalar: Manba[]): Pick<TanaProps, "xato" | "qayta"> {
  const yoqlar = manbalar.filter((m) => m.data == null);
  const yiqilgan = yoqlar.find((m) => m.holat === "xato");
  return {
    xato: yiqilgan ? (yiqilgan.xato ?? "Xato") : null,
    qayta: () => {
      for (const m of yoqlar) m.qayta();
    },
  };
}
