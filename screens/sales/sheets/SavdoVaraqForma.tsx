import { useDeferredValue, useState } from "react";
import { savdoPartiyasi, varaqPartiyasi } from "@/data/sales/savdoPartiyasi";
import { tahrirNomi } from "@/data/sales/sheets/varaq";
import { varaqBirligi, varaqHisobi } from "@/data/sales/sheets/varaqHisobi";
import { faqatYozildimi, korsatilgani } from "@/data/sales/sheets/varaqQatorlari";
import { savdoVaraqQoshMumkinmi } from "@/data/sales/sheets/varaqToplami";
import { useBugunKun } from "@/data/today/useBugun";
import { QatorlarSahifasi } from "./QatorlarSahifasi";
import { TolovSahifasi } from "./TolovSahifasi";
import { QadamKonteksti, type VaraqFormaProps, type VaraqQadami } from "./varaqQadami";

/** The payment as it was opened. */
type Tolov = Pick<VaraqQadami, "partiyaId" | "sana">;

/** By itself: beside what is reckoned anew at every key the compiler would keep nothing of the page. */
function useQadam(props: VaraqFormaProps, tolov: Tolov | null): VaraqQadami {
  const { varaq, d, birliklar, holat, joriyId } = props;
  const bugun = useBugunKun();
  const partiya = varaqPartiyasi(varaq, d.manbalar, birliklar, joriyId);
  const birlik = varaqBirligi(birliklar, varaq, partiya.id, joriyId);
  const tanlangani = savdoPartiyasi(birliklar, null, joriyId).id;
  const boshqasiniki = !varaq.tahrir && (varaq.partiya ?? partiya.id) !== tanlangani;
  // Closed under the payment's page, a batch isn't replaced there: the page of the lines names the other one first
  const almashdi = tolov != null && tolov.partiyaId !== partiya.id;
  const hisob = varaqHisobi(varaq, d.manbalar, birlik, almashdi ? { ...partiya, id: null } : partiya);
  return {
    ...props,
    birlik,
    partiyaId: partiya.id,
    boshqaPartiya: boshqasiniki ? birliklar.find((b) => b.id === partiya.id)?.kod : undefined,
    toldiruvchi: { manbalar: d.manbalar, birlik, partiyaId: partiya.id, partiyaYoq: hisob.partiyaYoq },
    hisob,
    // The payment's page names no day: past midnight, too, it is the one that the lines named
    sana: tolov?.sana ?? (varaq.sana || bugun),
    bugun,
    band: holat.yuborilmoqda.has(varaq.id),
  };
}

/**
 * One open sale: what is sold to whom, then how it is paid. A key is on the screen before the rest of the page has
 * followed it, which can take some frames in a long sale; the payment always goes by what stands in the sheet now.
 */
export function SavdoVaraqForma(props: VaraqFormaProps) {
  const [tolov, setTolov] = useState<Tolov | null>(null);
  const oldingi = useDeferredValue(props);
  const qadam = useQadam(!tolov && faqatYozildimi(oldingi.varaq, props.varaq) ? oldingi : props, tolov);
  const { varaq, holat, hisob, partiyaId, toldiruvchi } = qadam;
  if (tolov) {
    return (
      <QadamKonteksti value={qadam}>
        <TolovSahifasi onOrtga={() => setTolov(null)} />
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
          props.dokon.ozgartir(varaq.id, (v) => korsatilgani(v, toldiruvchi));
          setTolov({ partiyaId, sana: qadam.sana });
        }}
      />
    </QadamKonteksti>
  );
}
