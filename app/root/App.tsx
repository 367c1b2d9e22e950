import { useEffect, useState } from "react";
import { SafeAreaProvider } from "react-native-safe-area-context";
import { QulfProvider } from "@/app/lock/QulfProvider";
import { YangilanishProvider } from "@/app/update/YangilanishProvider";
import { tarmoqKuzatuvniUla } from "@/data/net/kuzatuv";
import { useQulf } from "@/data/qulf/turlar";
import { SessiyaProvider } from "@/data/session/SessiyaProvider";
import { useSessiya } from "@/data/session/turlar";
import { hujjatlar } from "@/platform/hujjatlar";
import { Yuklanmoqda } from "@/ui/kit/Yuklanmoqda";
import { kontekstKaliti } from "@/ui/nav/nav";
import { useShriftlar } from "@/ui/theme/shriftlar";
import { TemaProvider, TemaStatusBar } from "@/ui/theme/tema";
import { kapsulaYop } from "@/ui/toast/dokon";
import { KapsulaQatlam } from "@/ui/toast/KapsulaQatlam";
import { BoshqaOyna } from "./BoshqaOyna";
import { VersiyaDarvozasi } from "./Darvozalar";
import { navbatniUla } from "./navbat";
import { TemaFon } from "./TemaFon";

navbatniUla();

export function App() {
  const [boshqaOynada, setBoshqaOynada] = useState(false);
  useEffect(() => hujjatlar.boshqaOynada(() => setBoshqaOynada(true)), []);
  useEffect(() => tarmoqKuzatuvniUla(), []);
  return (
    <SafeAreaProvider>
      <TemaProvider>
        <TemaStatusBar />
        {boshqaOynada ? (
          <BoshqaOyna />
        ) : (
          <SessiyaProvider>
            <QulfProvider>
              <YangilanishProvider>
                <ShriftDarvozasi />
                <KapsulaIldiz />
              </YangilanishProvider>
            </QulfProvider>
          </SessiyaProvider>
        )}
      </TemaProvider>
    </SafeAreaProvider>
  );
}

function ShriftDarvozasi() {
  const [tayyor, xato] = useShriftlar();
  if (tayyor || xato) return <VersiyaDarvozasi />;
  return (
    <TemaFon>
      <Yuklanmoqda />
    </TemaFon>
  );
}

/** The toasts, above the screens; another user or farm sees none of the last one's. */
function KapsulaIldiz() {
  const { men, xojalikId } = useSessiya();
  const { holat, yopqich } = useQulf();
  const kalit = kontekstKaliti(men?.foydalanuvchi.id ?? "", xojalikId ?? "");
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs for each new owner
  useEffect(() => kapsulaYop({ darhol: true }), [kalit]);
  return <KapsulaQatlam yashirin={holat !== "ochiq" || yopqich} />;
}
