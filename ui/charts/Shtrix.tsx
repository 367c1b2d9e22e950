/*
 * Defines a square tile of pastel with one darker stripe, turned by 45 degrees; a shape in the
 * same Svg fills itself with it through `url(#id)`, so the id must be unique.
 */
import { Pattern, Rect } from "react-native-svg";
import { maketOlcham } from "@/ui/theme/olchamlar";
import type { UstunPalitrasi } from "./ranglar";

/** The hatch of a day that is still being filled. */
export function Shtrix({
  id,
  rang,
  qadam,
  eni,
}: {
  id: string;
  rang: UstunPalitrasi;
  qadam: number;
  eni: number;
}) {
  return (
    <Pattern id={id} width={qadam} height={qadam} patternUnits="userSpaceOnUse" patternTransform="rotate(45)">
      <Rect width={qadam} height={qadam} fill={rang.pastel} />
      <Rect width={eni} height={qadam} fill={rang.to} fillOpacity={maketOlcham.grafik.shtrixShaffof} />
    </Pattern>
  );
}
