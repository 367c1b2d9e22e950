import { Fragment } from "react";
import type { TannarxKuni } from "@/domain/trade/partiyaPuli";
import { bugungiXarajat, hisobPulMatni, xarajatTafsilotiQatorlari } from "@/domain/trade/pulKunlari";
import { Karta } from "@/ui/kit/Karta";
import { Varaq } from "@/ui/kit/Varaq";
import { Ajratgich, HisobQatori } from "./kunQismlari";

/** What the day's money went on. */
export function XarajatTafsilotiOynasi({ q, onYop }: { q: TannarxKuni | null; onYop: () => void }) {
  return (
    <Varaq korinadi={q != null} onYop={onYop} sarlavha={q ? `${q.kun}-kun · Bugungi xarajat` : ""}>
      {q && (
        <Karta>
          <Qatorlar q={q} />
          <Ajratgich />
          <HisobQatori qalin nom="Jami" qiymat={hisobPulMatni(bugungiXarajat(q))} />
        </Karta>
      )}
    </Varaq>
  );
}

function Qatorlar({ q }: { q: TannarxKuni }) {
  const qatorlar = xarajatTafsilotiQatorlari(q);
  if (qatorlar.length === 0) return <HisobQatori nom="Xarajat yo'q" qiymat={hisobPulMatni(0)} />;
  return qatorlar.map(({ kalit, nom, tiyin }, i) => (
    <Fragment key={kalit}>
      {i > 0 && <Ajratgich />}
      <HisobQatori nom={tiyin == null ? `${nom} — noma'lum` : nom} qiymat={hisobPulMatni(tiyin)} />
    </Fragment>
  ));
}
