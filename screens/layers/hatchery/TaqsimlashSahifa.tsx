import { BoshqaAmallar } from "@/ui/kit/BoshqaAmallar";
import { useJoyHolati } from "@/ui/nav/nav";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { BroylerTaqsimoti } from "./BroylerTaqsimoti";
import { JojaChiqimi } from "./JojaChiqimi";
import { type TaqsimotMatnlari, useTaqsimot } from "./taqsimot";
import { useInkubatsiya } from "./useInkubatsiya";

export type TaqsimotTuri = "BROYLER_PARTIYASIGA" | "MIJOZGA" | "NOBUD";

/** Hands out healthy chicks: to a batch and to sale, back to the customer who owns them, or as lost. */
export function TaqsimlashSahifa({ batchId, tur }: { batchId: string; tur: TaqsimotTuri }) {
  const yuklash = useInkubatsiya(batchId);
  const [tanlangan, setTuri] = useJoyHolati("tanlangan", tur);
  // The counts stay when the kind is changed
  const [matnlar, setMatnlar] = useJoyHolati<TaqsimotMatnlari>("matnlar", {
    soni: "",
    partiyaga: "",
    sotishga: "",
  });
  // Each kind is a write of its own: a lost answer of one must not hold the key of the other
  const taqsimot = useTaqsimot(batchId, "taqsimot");
  const chiqim = useTaqsimot(batchId, "chiqim");

  const k = yuklash.data;
  if (!k) return <Yuklash sarlavha="Jo'jalarni taqsimlash" {...yuklashHolati(yuklash)} />;

  const asosiy = k.mijozniki ? "MIJOZGA" : "BROYLER_PARTIYASIGA";
  const turi = tanlangan === "NOBUD" ? "NOBUD" : k.mijozniki ? "MIJOZGA" : tanlangan;
  const nobud = turi === "NOBUD";
  const qaytish = k.mijozniki ? "Mijozga topshirish" : "Partiyaga va sotishga";
  const umumiy = {
    k,
    keshdan: yuklash.keshdan,
    matnlar,
    yoz: (yangi: Partial<TaqsimotMatnlari>) => setMatnlar((oldin) => ({ ...oldin, ...yangi })),
    yozuv: nobud ? chiqim : taqsimot,
    boshqa: (
      <BoshqaAmallar
        amallar={[
          {
            id: "tur",
            matn: nobud ? qaytish : "Chiqim bo'ldi",
            belgi: "chick",
            onPress: () => setTuri(nobud ? asosiy : "NOBUD"),
          },
        ]}
      />
    ),
  };
  return turi === "BROYLER_PARTIYASIGA" ? (
    <BroylerTaqsimoti {...umumiy} batchId={batchId} />
  ) : (
    <JojaChiqimi {...umumiy} turi={turi} />
  );
}
