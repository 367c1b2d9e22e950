import type { TextStyle } from "react-native";
import { useFormaOlcham } from "@/ui/page/zichlik";
import { useTema } from "@/ui/theme/tema";
import { oraliq, shrift } from "@/ui/theme/tokenlar";

/** The text in a field's box; for inputs of a screen's own that must look like the fields. */
export function useKiritishUslubi(): TextStyle {
  const { r } = useTema();
  const { qutiIchki } = useFormaOlcham();
  return {
    flex: 1,
    minWidth: 0,
    fontSize: shrift.matn.olcham + 2,
    paddingHorizontal: oraliq.md,
    paddingVertical: qutiIchki,
    color: r.matn,
  };
}
