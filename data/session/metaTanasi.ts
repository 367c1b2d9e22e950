import { qurilmaMalumoti } from "@/platform/qurilmaMalumoti";
import { qurilmaMetaYasa, sessiyaTanasi } from "./qurilmaMeta";

/** This phone's description for a new device session; a phone that can't tell sends none. */
export async function sessiyaMetaTanasi(): Promise<object | null> {
  const { os, konstantalar, osVersiya, userAgent, ilovaVersiya } = qurilmaMalumoti;
  return sessiyaTanasi(
    qurilmaMetaYasa({ os, constants: konstantalar, version: osVersiya, userAgent, ilovaVersiya }),
  );
}
