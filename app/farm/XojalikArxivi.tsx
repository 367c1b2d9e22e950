import { useState } from "react";
import type { XojalikXulosasi } from "@/data/farms/javoblar";
import type { ApiSorov } from "@/data/net/sorov";
import { ApiXato, xatoMatni } from "@/data/net/xato";
import type { MenXojaligi, SessiyaQiymati } from "@/data/session/turlar";
import { vaqt } from "@/platform/vaqt";
import { useIdempotentKalit } from "@/ui/forms/yuborish";
import { Glif } from "@/ui/kit/Glif";
import { TasdiqOynasi } from "@/ui/kit/TasdiqOynasi";
import { useDoiraTema } from "./doiraTemasi";
import { MenyuQator } from "./MenyuQator";
import { arxivIzohi, arxivPulDialogi, arxivPulDialogiXatodan, type PulBorDialogi } from "./menyu";
import { PulBorOynasi } from "./PulBorOynasi";
import { xojalikYoli } from "./xojalikYoli";

interface Props {
  x: MenXojaligi;
  xulosa: XojalikXulosasi | null;
  nofaol: boolean;
  api: ApiSorov;
  menniYangila: SessiyaQiymati["menniYangila"];
  onArxivlandi: (id: string) => void;
}

/** The menu's last line, with the question that it asks and the refusal that it may meet. */
export function XojalikArxivi({ x, xulosa, nofaol, api, menniYangila, onArxivlandi }: Props) {
  const d = useDoiraTema();
  const kalit = useIdempotentKalit();
  const [soralmoqda, setSoralmoqda] = useState(false);
  const [xato, setXato] = useState<string | null>(null);
  const [pul, setPul] = useState<PulBorDialogi | null>(null);

  const sora = () => {
    const dialog = arxivPulDialogi(xulosa);
    if (dialog) return setPul(dialog);
    setXato(null);
    setSoralmoqda(true);
  };

  const radEtildi = (e: unknown) => {
    const rad = e instanceof ApiXato ? e : null;
    const dialog = rad && arxivPulDialogiXatodan(rad.status, rad.kod, rad.tafsilot);
    if (dialog) {
      setSoralmoqda(false);
      // The phone shows the second window only after the first one has gone
      vaqt.taymer(() => setPul(dialog), 0);
      return;
    }
    setXato(xatoMatni(e));
    // Someone else may have archived it already
    if (rad?.status === 404) void menniYangila().catch(() => {});
  };

  const arxivla = async () => {
    try {
      await api("POST", `${xojalikYoli(x.id)}/arxiv`, { tasdiq: true }, kalit.kalit());
      await menniYangila();
    } catch (e) {
      return radEtildi(e);
    }
    setSoralmoqda(false);
    onArxivlandi(x.id);
  };

  return (
    <>
      <MenyuQator
        matn="Arxivga olish"
        xavfli
        nofaol={nofaol}
        onPress={sora}
        ong={<Glif nom="archive-outline" olcham={22} rang={d.xavfli} />}
      />
      <TasdiqOynasi
        korinadi={soralmoqda}
        xavfli
        amal="Arxivga olinsinmi?"
        qatorlar={[]}
        tasdiqMatni="Arxivga olish"
        bekorMatni="Bekor qilish"
        varaq={{ ikonka: "archive-outline", ostki: x.nom, izoh: arxivIzohi(x.nom, xulosa) }}
        xato={xato}
        onTasdiq={arxivla}
        onBekor={() => setSoralmoqda(false)}
      />
      <PulBorOynasi dialog={pul} onYop={() => setPul(null)} />
    </>
  );
}
