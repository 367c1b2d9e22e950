/*
 * Leads from a tap on an expense category to the form that books it on the batch. A category with
 * a clear target opens at once; otherwise a window asks for the sub-category, and a second one can
 * create a new one. Both windows are returned in oynalar, which the page must render, or the
 * questions never appear.
 */
import { type ReactNode, useState } from "react";
import type { YuklashNatijasi } from "@/data/cache/yuklashTuri";
import type { XarajatKatalogi, XarajatToifaGuruhi } from "@/data/expenses/javoblar";
import { katalogQosh } from "@/data/expenses/katalog";
import { TOIFA_DOIRA_VARAQ, ToifaIkonkasi } from "@/ui/expenses/ToifaIkonkasi";
import { type ToifaMaqsadi, ToifaQoshOyna } from "@/ui/expenses/ToifaQoshOyna";
import { TanlovOynasi } from "@/ui/kit/TanlovOynasi";
import { useNavAmallar } from "@/ui/nav/nav";
import { xarajatPlitkaManzili, xarajatQuyiManzili, yangiQuyiManzili } from "./manzillar";

interface XarajatPlitkasi {
  /** Books an expense of a top category on the batch; asks for the sub-category where there are several. */
  och: (toifa: XarajatToifaGuruhi) => void;
  /** Creates a top category. */
  yangiOta: () => void;
  /** The page shows it. */
  oynalar: ReactNode;
}

export function useXarajatPlitkasi(
  batchId: string,
  katalog: YuklashNatijasi<XarajatKatalogi>,
): XarajatPlitkasi {
  // Renamed because the hook returns an och of its own.
  const { och: marshrutOch } = useNavAmallar();
  const [ota, setOta] = useState<XarajatToifaGuruhi | null>(null);
  const [oyna, setOyna] = useState(false);
  // Null keeps the creation window without a purpose, {} asks for a top category, and { ota } for
  // a sub-category of ota.
  const [maqsad, setMaqsad] = useState<ToifaMaqsadi | null>(null);
  return {
    yangiOta: () => setMaqsad({}),
    och: (toifa) => {
      const manzil = xarajatPlitkaManzili(toifa, batchId);
      // Wages or a lone sub-category need no question and leave here.
      if (manzil.nom !== "quyiTanlov") return marshrutOch(manzil);
      setOta(toifa);
      setOyna(true);
    },
    oynalar: (
      <>
        {/* The category stays while the window fades out */}
        {ota && (
          <TanlovOynasi
            korinadi={oyna}
            sarlavha={ota.nom}
            variantlar={ota.quyi.map((q) => ({
              id: q.id,
              matn: q.nom,
              chap: <ToifaIkonkasi {...q} otaKalit={ota.templateKey} olcham={TOIFA_DOIRA_VARAQ} />,
            }))}
            tanlangan={null}
            onTanla={(id) => {
              setOyna(false);
              marshrutOch(xarajatQuyiManzili(id, batchId));
            }}
            onYop={() => setOyna(false)}
            amal={{
              matn: "Yangi toifa",
              onPress: () => {
                // The choice window is closed as the creation window gets its purpose, so the two
                // don't compete for the screen.
                setOyna(false);
                setMaqsad({ ota });
              },
            }}
          />
        )}
        <ToifaQoshOyna
          maqsad={maqsad}
          onYop={() => setMaqsad(null)}
          onQoshildi={(javob) => {
            // The maqsad read below is still this render's value, so clearing the state first
            // doesn't lose the parent category.
            setMaqsad(null);
            // The new category joins the catalogue only if one is loaded; navigation doesn't
            // depend on it.
            if (katalog.data) katalog.ornat(katalogQosh(katalog.data, javob));
            const manzil = yangiQuyiManzili(maqsad, javob, batchId);
            // Null after a new top category, so the user stays on the page.
            if (manzil) marshrutOch(manzil);
          }}
        />
      </>
    ),
  };
}
