import { useEffect, useState, useSyncExternalStore } from "react";
import { Image, StyleSheet } from "react-native";
import {
  keshdagiRasm,
  rasmKaliti,
  rasmUnutishlari,
  rasmUnutishObuna,
  rasmYukla,
} from "@/data/cache/rasmKeshi";
import { useSessiya } from "@/data/session/turlar";

interface Props {
  /** Path on the server. */
  rasm?: string | null;
  /** A picture on the phone; wins over `rasm`. */
  uri?: string | null;
}

/** Covers its parent with a picture. Without one, or until it has come, what lies beneath stays in sight. */
export function RasmQoplama({ rasm, uri }: Props) {
  const { men, xojalikId } = useSessiya();
  const unutishlar = useSyncExternalStore(rasmUnutishObuna, rasmUnutishlari, rasmUnutishlari);
  if (uri) return <Qoplama uri={uri} />;
  if (!rasm || !men) return null;
  const kalit = rasmKaliti({ foydalanuvchiId: men.foydalanuvchi.id, xojalikId }, rasm);
  return <ServerRasmi key={`${kalit} ${unutishlar}`} kalit={kalit} yol={rasm} />;
}

function ServerRasmi({ kalit, yol }: { kalit: string; yol: string }) {
  const { rasmManbasi } = useSessiya();
  const [uri, setUri] = useState(() => keshdagiRasm(kalit));
  useEffect(() => {
    // Runs again with a new token, in case the old one was refused
    if (uri) return;
    let korinadi = true;
    rasmYukla(kalit, rasmManbasi(yol)).then(
      (yangi) => {
        if (korinadi) setUri(yangi);
      },
      () => {},
    );
    return () => {
      korinadi = false;
    };
  }, [uri, kalit, yol, rasmManbasi]);
  return uri ? <Qoplama uri={uri} /> : null;
}

const Qoplama = ({ uri }: { uri: string }) => (
  <Image
    source={{ uri }}
    resizeMode="cover"
    accessibilityIgnoresInvertColors
    style={StyleSheet.absoluteFill}
  />
);
