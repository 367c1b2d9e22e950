import { lazy, Suspense } from "react";
import { temaniOqi } from "@/ui/theme/tema";
import { App } from "./root/App";

// Written out so that the bundler leaves the gallery out of every other build.
const Galereya =
  process.env.EXPO_PUBLIC_NAMUNA === "1" && globalThis.location?.hash.startsWith("#galereya")
    ? lazy(async () => ({ default: (await import("@/ui/gallery/Galereya")).Galereya }))
    : null;

temaniOqi();

/** Chosen as the app loads: what `App` reads at its start is then under way before the first drawing. */
export const Ildiz = Galereya
  ? () => (
      <Suspense>
        <Galereya manzil={location.hash} />
      </Suspense>
    )
  : App;
