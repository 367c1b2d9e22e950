import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";

/** A heading between the blocks of a page. */
export function Bolim({ matn }: { matn: string }) {
  const { u } = useTema();
  return (
    <Text accessibilityRole="header" style={u.bolimSarlavha}>
      {matn}
    </Text>
  );
}
