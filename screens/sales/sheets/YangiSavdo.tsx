import { useLayoutEffect, useState } from "react";
import { useYuklash } from "@/data/cache/useYuklash";
import type { SavdoMalumotnomasi } from "@/data/sales/javoblar";
import { useVaraqDokoni } from "@/data/sales/sheets/useSavdoVaraqlari";
import { tahrirNomi } from "@/data/sales/sheets/varaq";
import { savdoDokoni } from "@/data/sales/sheets/varaqDokoni";
import { savdoJoriyVaraq, savdoVaraqQoshMumkinmi } from "@/data/sales/sheets/varaqToplami";
import { yangiQator } from "@/data/sales/sheets/yangiQator";
import { savdoMalumotnomaYoli } from "@/data/sales/yollar";
import { useJoriyXojalik } from "@/data/session/ruxsatlar";
import { useSessiya } from "@/data/session/turlar";
import { useIlova } from "@/data/today/ilova";
import { type SavdoTuri, savdoBoshTuri } from "@/domain/trade/savdoQatori";
import { useKetgan } from "@/ui/forms/ketgan";
import { useJoySaqlangani } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { YuklashTanasi, yuklashHolati } from "@/ui/page/Yuklash";
import { VaraqQoshTugmasi } from "./QatorlarSahifasi";
import { SavdoVaraqForma } from "./SavdoVaraqForma";
import { VaraqTablari } from "./VaraqTablari";

interface Props {
  tur?: SavdoTuri;
  manbaId?: string;
  miqdor?: string;
  /** Opened for the sale that was just put into a sheet. */
  tahrirga?: boolean;
  joriyId: string | null;
}

/**
 * The open sales of the farm, of which one is in front. Only its form is mounted: what the others hold stands in
 * the store.
 */
export function YangiSavdo({ tur, manbaId, miqdor, tahrirga, joriyId }: Props) {
  const { api, xojalikId } = useSessiya();
  const yonalishlar = useJoriyXojalik()?.yonalishlar ?? [];
  const boshQatorlar = () => [yangiQator(tur ?? savdoBoshTuri(yonalishlar), manbaId ?? null)];
  const joy = useJoySaqlangani();
  const [dokon] = useState(() => {
    const yangi = savdoDokoni(xojalikId);
    // Drawn anew behind the PIN lock, the page stays with the sheet that was in front; sold meanwhile, it gives way to
    // a new one, never to an edit that was left
    yangi.sahifaOchildi(
      () => boshQatorlar().map((q) => ({ ...q, miqdor: miqdor ?? "" })),
      joy?.has("varaq") ? joy.get("varaq") === yangi.holat().toplam.joriy : tahrirga,
    );
    return yangi;
  });
  const holat = useVaraqDokoni(dokon);
  useKetgan({ ahvol: () => (dokon.holat().yuborilmoqda.size > 0 ? "yolda" : null) });
  const varaq = savdoJoriyVaraq(holat.toplam);
  const varaqId = varaq?.id;
  useLayoutEffect(() => void joy?.set("varaq", varaqId), [joy, varaqId]);
  // an edited sale has the goods back that it holds itself
  const yol = savdoMalumotnomaYoli(varaq?.tahrir?.saleId);
  const yuklash = useYuklash(yol);
  const ilova = useIlova();
  if (!varaq) return null;

  const d = yuklash.begona ? null : yuklash.data;
  // Today's data names the batch: without it the sale would be booked to none
  if (!d || !ilova.data) {
    return (
      <Sahifa
        ichki
        sarlavha="Yangi savdo"
        ostki={tahrirNomi(varaq)}
        // An edited sale may be gone, or offline without its goods: the next one must not wait for it
        oxiri={
          varaq.tahrir && (
            <VaraqQoshTugmasi
              ochiq={savdoVaraqQoshMumkinmi(holat.toplam)}
              onPress={() => dokon.qosh(boshQatorlar)}
            />
          )
        }
      >
        <VaraqTablari
          dokon={dokon}
          joriyId={varaq.id}
          mijozlar={yuklash.data?.mijozlar ?? []}
          band={false}
          boshQatorlar={boshQatorlar}
        />
        <YuklashTanasi skelet {...yuklashHolati({ ...yuklash, data: d }, ilova)} />
      </Sahifa>
    );
  }
  return (
    <SavdoVaraqForma
      key={varaq.id}
      dokon={dokon}
      holat={holat}
      varaq={varaq}
      d={d}
      birliklar={ilova.data.birliklar}
      malumotnomaYangila={async () => {
        const yangi = await api<SavdoMalumotnomasi>("GET", yol);
        yuklash.ornat(yangi);
        return yangi;
      }}
      tur={tur}
      boshQatorlar={boshQatorlar}
      joriyId={joriyId}
    />
  );
}
