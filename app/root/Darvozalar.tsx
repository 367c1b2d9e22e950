import type { ReactNode } from "react";
import { bolimKorinishi } from "@/access/tablar";
import { IlovaProvider } from "@/app/context/IlovaProvider";
import { KontekstProvider } from "@/app/context/KontekstProvider";
import { KontekstVaraqUyasi } from "@/app/farm/KontekstVaraqUyasi";
import { XojalikMalumoti } from "@/app/farmChoice/XojalikMalumoti";
import { XojalikTanlash } from "@/app/farmChoice/XojalikTanlash";
import { Yonalishlar } from "@/app/farmChoice/Yonalishlar";
import { QulfDarvozasi } from "@/app/lock/QulfDarvozasi";
import { Qobiq } from "@/app/shell/Qobiq";
import { Kirish } from "@/app/signin/Kirish";
import { VazifalarProvider } from "@/app/tasks/VazifalarProvider";
import { MajburiyYangilash } from "@/app/update/MajburiyYangilash";
import { Keyinroq } from "@/app/waiting/Keyinroq";
import { Kutish } from "@/app/waiting/Kutish";
import { useQulf } from "@/data/lock/turlar";
import { TARMOQ_XATO_XABARI } from "@/data/net/xato";
import { useSessiya } from "@/data/session/turlar";
import { StatistikaKolamProvider } from "@/data/today/statistikaKolam";
import { useYangilanish } from "@/data/update/turlar";
import { ParolMajburiy } from "@/screens/settings/ParolMajburiy";
import { kontekstKaliti, NavProvider, useNavHolati } from "@/ui/nav/nav";
import { KapsulaPartiyaKuzatuv } from "@/ui/toast/KapsulaPartiyaKuzatuv";
import { BoshqaEgaBanner } from "./BoshqaEgaBanner";
import { NavbatAvto } from "./navbat";
import { TemaFon } from "./TemaFon";
import { UlanmadiEkran } from "./UlanmadiEkran";

/** A forced update stands before everything else. */
export function VersiyaDarvozasi() {
  if (useYangilanish().versiya.tur !== "majburiy") return <SessiyaDarvozasi />;
  return (
    <TemaFon>
      <MajburiyYangilash />
    </TemaFon>
  );
}

/** The way in, one gate after another; the first that is closed shows its screen. */
function SessiyaDarvozasi() {
  const s = useSessiya();
  if (s.holat === "yuklanmoqda") {
    return (
      <TemaFon>
        <Kutish />
      </TemaFon>
    );
  }
  if (s.holat === "ulanmadi") {
    return (
      <UlanmadiEkran xabar={s.boshlashXatosi || TARMOQ_XATO_XABARI} onQayta={s.qaytaUlan} chiq={s.chiq} />
    );
  }
  if (s.holat === "chiqilgan") {
    return (
      <TemaFon>
        <Kirish />
      </TemaFon>
    );
  }
  if (s.parolKerak) {
    return (
      <AlohidaStek kalit="parol">
        <ParolMajburiy />
      </AlohidaStek>
    );
  }
  if (s.tanlovKerak || s.xojalikId == null) {
    return (
      <AlohidaStek kalit="tanlov">
        <TanlovStek />
      </AlohidaStek>
    );
  }
  return <AsosiyDaraxt />;
}

/** Pages before the app proper, with a navigator of their own. */
function AlohidaStek({ kalit, children }: { kalit: string; children: ReactNode }) {
  return (
    <TemaFon>
      <NavProvider kalit={kalit}>
        <QulfDarvozasi>{children}</QulfDarvozasi>
      </NavProvider>
    </TemaFon>
  );
}

function TanlovStek() {
  const { joriy } = useNavHolati();
  if (joriy.nom === "yonalishlar") return <Yonalishlar />;
  if (joriy.nom === "xojalikMalumoti") return <XojalikMalumoti yonalishlar={joriy.yonalishlar} />;
  return <XojalikTanlash />;
}

/**
 * What lives outside the PIN lock keeps working behind it: the queue, the day's data, the stacks, the selection and
 * the answers to reminders. A farm switch keeps all of that and rebuilds only the keyed group.
 */
function AsosiyDaraxt() {
  const { men, xojalikId } = useSessiya();
  const qulf = useQulf();
  const kalit = kontekstKaliti(men?.foydalanuvchi.id ?? "", xojalikId ?? "");
  const tablar = men ? bolimKorinishi({ rol: men.foydalanuvchi.rol, amaldagi: men.ruxsatlar }) : undefined;
  return (
    <TemaFon>
      <Keyinroq>
        {() => (
          <>
            <NavbatAvto />
            {qulf.holat === "ochiq" && <BoshqaEgaBanner />}
          </>
        )}
      </Keyinroq>
      <NavProvider kalit={kalit} tablar={tablar}>
        <IlovaProvider kalit={kalit}>
          <KontekstProvider kalit={kalit}>
            <Keyinroq>{() => <KapsulaPartiyaKuzatuv />}</Keyinroq>
            <VazifalarProvider>
              <QulfDarvozasi>
                <StatistikaKolamProvider key={kalit}>
                  <Qobiq />
                </StatistikaKolamProvider>
                <Keyinroq>{() => <KontekstVaraqUyasi />}</Keyinroq>
              </QulfDarvozasi>
            </VazifalarProvider>
          </KontekstProvider>
        </IlovaProvider>
      </NavProvider>
    </TemaFon>
  );
}
