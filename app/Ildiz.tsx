import { Text } from "@/ui/theme/Text";
import { TemaProvider } from "@/ui/theme/tema";

// Written out so that the bundler leaves the gallery out of every other build.
const galereya =
  process.env.EXPO_PUBLIC_NAMUNA === "1" && globalThis.location?.hash.startsWith("#galereya")
    ? (require("@/ui/galereya/Galereya") as typeof import("@/ui/galereya/Galereya"))
    : null;

export function Ildiz() {
  if (galereya) return <galereya.Galereya manzil={location.hash} />;
  return (
    <TemaProvider>
      <Text>Salom</Text>
    </TemaProvider>
  );
}
