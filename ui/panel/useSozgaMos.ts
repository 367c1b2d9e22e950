import { useLayoutEffect, useRef, useState } from "react";
import type { View } from "react-native";
import { engUzunSoz } from "@/ui/theme/sozJoyi";
import { useKattaShrift } from "@/ui/theme/Text";

/**
 * In large letters the texts of a card's column take more lines instead of shrinking: there they are only set so small
 * that no word is broken.
 */
export function useSozgaMos() {
  const katta = useKattaShrift();
  const ref = useRef<View>(null);
  const [eni, setEni] = useState(0);
  const onLayout = () => setEni((katta && ref.current?.offsetWidth) || 0);
  // Before the first drawing reaches the screen
  useLayoutEffect(onLayout);
  return {
    ustun: { ref, onLayout },
    sozgaMos: (matn: string, fontSize: number) =>
      eni > 0 ? Math.min(fontSize, (eni - 1) / engUzunSoz(matn, "inter700")) : fontSize,
  };
}
