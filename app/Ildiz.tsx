import { temaniOqi } from "@/ui/theme/tema";
import { App } from "./root/App";

// Written out so that the bundler leaves the gallery out of every other build.
const galereya =
  process.env.EXPO_PUBLIC_NAMUNA === "1" && globalThis.location?.hash.startsWith("#galereya")
    ? (require("@/ui/galereya/Galereya") as typeof import("@/ui/galereya/Galereya"))
    : null;

temaniOqi();

/** Chosen as the app loads: what `App` reads at its start is then under way before the first drawing. */
export const Ildiz = galereya ? () => <galereya.Galereya manzil={location.hash} /> : App;
