import { useEffect, useState } from "react";
import type { PulAmallariJavobi, PulAmalYozuvi } from "@/data/money/javoblar";
import type { ApiSorov } from "@/data/net/sorov";
import { ApiXato, xatoMatni } from "@/data/net/xato";
import { useSessiya } from "@/data/session/turlar";
import { sahifaQosh } from "./amallar";

const SAHIFADA = 30;

type Amallar =
  | { tur: "yuklanmoqda" }
  /** The server doesn't show them to this user. */
  | { tur: "rad"; xabar: string }
  | { tur: "xato"; xabar: string }
  /** `band` and `xato` are the next page's. */
  | { tur: "tayyor"; qatorlar: PulAmalYozuvi[]; kursor: string | null; band: boolean; xato: string | null };

const YUKLANMOQDA: Amallar = { tur: "yuklanmoqda" };

const sahifaOl = (api: ApiSorov, kursor: string | null) =>
  api<PulAmallariJavobi>(
    "GET",
    `/pul/amallar-tarixi?limit=${SAHIFADA}${kursor == null ? "" : `&kursor=${encodeURIComponent(kursor)}`}`,
  );

const matni = (x: unknown) => xatoMatni(x) || "Xato";

/** What was done to the farm's money, always fresh from the server: no copy of it stays on the phone. */
export function usePulAmallari(): { amallar: Amallar; qayta: () => void; yana: () => void } {
  const { api } = useSessiya();
  const [amallar, setAmallar] = useState<Amallar>(YUKLANMOQDA);
  const [urinish, setUrinish] = useState(0);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a retry loads again
  useEffect(() => {
    let joriy = true;
    const qoy = (yangi: Amallar) => {
      if (joriy) setAmallar(yangi);
    };
    qoy(YUKLANMOQDA);
    sahifaOl(api, null).then(
      ({ qatorlar, kursor }) => qoy({ tur: "tayyor", qatorlar, kursor, band: false, xato: null }),
      (x) =>
        qoy(
          x instanceof ApiXato && x.status === 403
            ? { tur: "rad", xabar: x.message }
            : { tur: "xato", xabar: matni(x) },
        ),
    );
    return () => {
      joriy = false;
    };
  }, [api, urinish]);

  const yana = () => {
    if (amallar.tur !== "tayyor" || amallar.kursor == null || amallar.band) return;
    const kutish = { ...amallar, band: true, xato: null };
    setAmallar(kutish);
    // Once the list was loaded anew, this page no longer follows on from it
    const yakunla = (yangi: Partial<typeof kutish> | { xato: string }) =>
      setAmallar((hozir) => (hozir === kutish ? { ...kutish, band: false, ...yangi } : hozir));
    sahifaOl(api, amallar.kursor).then(
      ({ qatorlar, kursor }) => yakunla({ qatorlar: sahifaQosh(kutish.qatorlar, qatorlar), kursor }),
      (x) => yakunla({ xato: matni(x) }),
    );
  };
  return { amallar, qayta: () => setUrinish((n) => n + 1), yana };
}
