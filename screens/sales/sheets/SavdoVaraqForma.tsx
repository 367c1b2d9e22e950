import { useDeferredValue, useEffect, useState } from "react";
import { savdoPartiyasi, varaqPartiyasi } from "@/data/sales/savdoPartiyasi";
import { tahrirNomi } from "@/data/sales/sheets/varaq";
import { varaqBirligi, varaqHisobi } from "@/data/sales/sheets/varaqHisobi";
import { faqatYozildimi, qatorlarniToldir } from "@/data/sales/sheets/varaqQatorlari";
import { savdoVaraqMazmuni, savdoVaraqQoshMumkinmi } from "@/data/sales/sheets/varaqToplami";
import { useIlova } from "@/data/today/ilova";
import type { XojalikBirligi } from "@/data/today/javoblar";
import { useBugunKun } from "@/data/today/useBugun";
import { qatorBoshmi } from "@/domain/trade/savdoQatori";
import { QatorlarSahifasi } from "./QatorlarSahifasi";
import { TolovSahifasi } from "./TolovSahifasi";
import { QadamKonteksti, type VaraqFormaProps, type VaraqQadami } from "./varaqQadami";

const BIRLIKSIZ: readonly XojalikBirligi[] = [];

/** By itself: beside what is reckoned anew at every key the compiler would keep nothing of the page. */
function useQadam(props: VaraqFormaProps): VaraqQadami {
  const { dokon, varaq, d, holat, joriyId } = props;
  const bugun = useBugunKun();
  const ilova = useIlova().data;
  const birliklar = ilova?.birliklar ?? BIRLIKSIZ;
  const partiya = varaqPartiyasi(varaq, birliklar, joriyId);
  const birlik = varaqBirligi(birliklar, varaq, partiya.id, joriyId);
  // What is typed is sold from the batch shown, whichever is selected elsewhere before the sale is done
  const qoladi = varaq.partiya == null && !varaq.tahrir && savdoVaraqMazmuni(varaq) ? partiya.id : null;
  useEffect(() => {
    if (qoladi != null) dokon.ozgartir(varaq.id, { partiya: qoladi });
  }, [dokon, varaq.id, qoladi]);
  // Also where the batch that it was typed for is closed by now, and the selected one takes its place
  const almashdi = varaq.partiya != null && varaq.partiya !== partiya.id;
  const boshqasiniki =
    !varaq.tahrir && (almashdi || partiya.id !== savdoPartiyasi(birliklar, null, joriyId).id);
  const hisob = varaqHisobi(varaq, d.manbalar, birlik, partiya);
  // Nor does the only source that is left take the place of one sold out elsewhere, under figures typed for it
  const manbasiz =
    !!ilova && hisob.qatorlar.some((q, i) => q.manbaId !== varaq.qatorlar[i]?.manbaId && !qatorBoshmi(q));
  useEffect(() => {
    if (manbasiz) dokon.ozgartir(varaq.id, (v) => qatorlarniToldir(v, d.manbalar, birlik));
  }, [dokon, varaq.id, manbasiz, d.manbalar, birlik]);
  return {
    ...props,
    birliklar,
    birlik,
    partiyaId: partiya.id,
    boshqaPartiya: boshqasiniki ? birliklar.find((b) => b.id === partiya.id)?.kod : undefined,
    hisob,
    sana: varaq.sana || bugun,
    bugun,
    band: holat.yuborilmoqda.has(varaq.id),
  };
}

/**
 * One open sale: what is sold to whom, then how it is paid. A key is on the screen before the rest of the page has
 * followed it, which can take some frames in a long sale; the payment always goes by what stands in the sheet now.
 */
export function SavdoVaraqForma(props: VaraqFormaProps) {
  const [tolovda, setTolovda] = useState(false);
  const oldingi = useDeferredValue(props);
  const qadam = useQadam(!tolovda && faqatYozildimi(oldingi.varaq, props.varaq) ? oldingi : props);
  const { varaq, holat, hisob } = qadam;
  if (tolovda) {
    return (
      <QadamKonteksti value={qadam}>
        <TolovSahifasi onOrtga={() => setTolovda(false)} />
      </QadamKonteksti>
    );
  }
  return (
    <QadamKonteksti value={qadam}>
      <QatorlarSahifasi
        faqatTirik={props.tur === "TIRIK" && hisob.qatorlar.every((q) => q.turi === "TIRIK")}
        tahrirNomi={tahrirNomi(varaq)}
        tozalanadi={holat.tiklangan.has(varaq.id) || varaq.jurnal.length > 0}
        chegirmali={varaq.chegirma.trim() !== "" || [undefined, "TUXUM", "GOSHT"].includes(props.tur)}
        qoshMumkin={savdoVaraqQoshMumkinmi(holat.toplam)}
        partiyaYoq={hisob.partiyaYoq}
        qoldiqXato={hisob.qoldiqXato}
        tayyor={hisob.tayyor}
        band={qadam.band}
        dokon={props.dokon}
        boshQatorlar={props.boshQatorlar}
        onTolov={() => {
          // The payment's page doesn't say what is sold: it stays what the lines said
          props.dokon.ozgartir(varaq.id, (v) => qatorlarniToldir(v, props.d.manbalar, qadam.birlik));
          setTolovda(true);
        }}
      />
    </QadamKonteksti>
  );
}
