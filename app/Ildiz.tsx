import { App } from "./root/App";

// Written out so that the bundler leaves the gallery out of every other build.
const galereya =
  process.env.EXPO_PUBLIC_NAMUNA === "1" && globalThis.location?.hash.startsWith("#galereya")
    ? (require("@/ui/galereya/Galereya") as typeof import("@/ui/galereya/Galereya"))
    : null;

export function Ildiz() {
  return galereya ? <galereya.Galereya manzil={location.hash} /> : <App />;
}
