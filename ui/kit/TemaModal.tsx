import { useContext } from "react";
import { Modal } from "react-native";
import { QulfKonteksti } from "@/data/lock/turlar";
import { navPanelQayta } from "@/ui/theme/navPanel";
import { FokusKonteksti } from "@/ui/theme/TextInput";
import { useTema } from "@/ui/theme/tema";
import { KapsulaQatlam } from "@/ui/toast/KapsulaQatlam";
import type { TemaModalProps } from "./oynaTurlari";
import { XatoChegarasi } from "./XatoChegarasi";
import { YopqichKontekst } from "./yopqich";

/** For a window that dims the page and shows its content at the bottom. */
export const PASTKI_OYNA = {
  transparent: true,
  statusBarTranslucent: true,
  navigationBarTranslucent: true,
  animationType: "fade",
} as const satisfies TemaModalProps;

/** A window of its own above the app, so it brings along what the app draws above its pages. */
export function TemaModal({ onShow, children, ...oyna }: TemaModalProps) {
  const { u } = useTema();
  const yopqich = useContext(YopqichKontekst);
  const qulf = useContext(QulfKonteksti);
  return (
    <Modal
      {...oyna}
      onShow={(hodisa) => {
        navPanelQayta();
        onShow?.(hodisa);
      }}
    >
      {/* A field in here moves nothing on the page below */}
      <FokusKonteksti value={null}>
        <XatoChegarasi style={u.ekran}>{children}</XatoChegarasi>
      </FokusKonteksti>
      {/* Only a shown window may hold the toast: in a browser a closing one still stands while it fades. */}
      {oyna.visible !== false && (
        <KapsulaQatlam
          oynaTiniq={oyna.statusBarTranslucent}
          yashirin={qulf != null && qulf.holat !== "ochiq"}
        />
      )}
      {yopqich}
    </Modal>
  );
}
