import type { EkranMarshruti } from "@/ui/nav/marshrut";
import { marshrutNomi } from "@/ui/nav/nomlar";
import { KeyingiBosqich } from "./KeyingiBosqich";

/** What a route draws until it has its page. */
export const qurilmagan = (m: EkranMarshruti) => (
  <KeyingiBosqich sarlavha={marshrutNomi(m)} bandlar={[]} qurilmagan />
);
