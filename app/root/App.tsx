import { useEffect, useLayoutEffect, useState } from "react";
import { Dimensions } from "react-native";
import { initialWindowMetrics, SafeAreaProvider } from "react-native-safe-area-context";
import { QulfProvider } from "@/app/lock/QulfProvider";
import { YangilanishProvider } from "@/app/update/YangilanishProvider";
import { Keyinroq } from "@/app/waiting/Keyinroq";
import { Kutish } from "@/app/waiting/Kutish";
import { useQulf } from "@/data/lock/turlar";
import { tarmoqKuzatuvniUla } from "@/data/net/kuzatuv";
import { SessiyaProvider, sessiyaniUla } from "@/data/session/SessiyaProvider";
import { useSessiya } from "@/data/session/turlar";
import { hujjatlar } from "@/platform/hujjatlar";
import { kontekstKaliti } from "@/ui/nav/nav";
import { useShriftlar } from "@/ui/theme/shriftlar";
import { TemaProvider, TemaStatusBar } from "@/ui/theme/tema";
import { kapsulaYop } from "@/ui/toast/dokon";
import { KapsulaQatlam } from "@/ui/toast/KapsulaQatlam";
import { BoshqaOyna } from "./BoshqaOyna";
import { VersiyaDarvozasi } from "./Darvozalar";
import { TemaFon } from "./TemaFon";

const sessiyaniUz = sessiyaniUla();

/** Without first measures the provider draws nothing until it has taken its own. */
const BOSH_OLCHAM = initialWindowMetrics ?? {
  frame: { x: 0, y: 0, ...Dimensions.get("window") },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

export function App() {
  const [boshqaOynada, setBoshqaOynada] = useState(false);
  useEffect(
    () =>
      hujjatlar.boshqaOynada(() => {
        sessiyaniUz();
        setBoshqaOynada(true);
      }),
    [],
  );
  useEffect(() => tarmoqKuzatuvniUla(), []);
  return (
    <SafeAreaProvider initialMetrics={BOSH_OLCHAM}>
      <TemaProvider>
        <TemaStatusBar />
        {boshqaOynada ? (
          <BoshqaOyna />
        ) : (
          <SessiyaProvider>
            <QulfProvider>
              <YangilanishProvider>
                <ShriftDarvozasi />
                <Keyinroq>{() => <KapsulaIldiz />}</Keyinroq>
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
      <Kutish />
    </TemaFon>
  );
}

/** The toasts, above the screens; another user or farm sees none of the last one's. */
function KapsulaIldiz() {
  const { men, xojalikId } = useSessiya();
  const { holat, yopqich } = useQulf();
  const kalit = kontekstKaliti(men?.foydalanuvchi.id ?? "", xojalikId ?? "");
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs as an owner leaves
  useLayoutEffect(() => () => kapsulaYop({ darhol: true }), [kalit]);
  return <KapsulaQatlam yashirin={holat !== "ochiq" || yopqich} />;
}
