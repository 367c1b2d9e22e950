import { View } from "react-native";
import { QADOQ_ASOSIY_BIRLIKLARI, qadoqXatosi } from "@/access/sozlamaQoidalari";
import { asosTekshiruvi } from "@/data/cache/asos";
import { useYuklash } from "@/data/cache/useYuklash";
import { useSessiya } from "@/data/session/turlar";
import {
  type QadoqlarJavobi,
  type QadoqTanasi,
  type QadoqYozuvi,
  SOZLAMA_YOLI,
} from "@/data/settings/javoblar";
import { MatnMaydon } from "@/ui/forms/MatnMaydon";
import { maydonniOqi } from "@/ui/forms/maydonniOqi";
import { OqishMaydon } from "@/ui/forms/OqishMaydon";
import { SonMaydon } from "@/ui/forms/SonMaydon";
import { Tablar } from "@/ui/forms/Tablar";
import { useMaydonlar } from "@/ui/forms/useMaydonlar";
import { Yorliq } from "@/ui/forms/Yorliq";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";

const HOLATLAR = [
  { kalit: "FAOL", nom: "Faol" },
  { kalit: "NOFAOL", nom: "Nofaol" },
] as const;

interface Maydonlar {
  nom: string;
  asosiyBirlik: string;
  sigim: string;
  faol: boolean;
  izoh: string;
}

/** A new package, or the one that `qadoq` was when the form opened. */
export function QadoqForma({ qadoq }: { qadoq?: QadoqYozuvi }) {
  const { api } = useSessiya();
  const { orqaga } = useNavAmallar();
  const { band, xato, yoz } = useYozuvYuborish(qadoq ? "qoyadi" : "qoshadi", { forma: true });
  const y = useYuklash(qadoq ? SOZLAMA_YOLI.qadoqlar : null);
  const ozi = ({ qadoqlar }: QadoqlarJavobi) => qadoqlar.find(({ id }) => id === qadoq?.id);
  const hozirgi = (y.data && ozi(y.data)) ?? qadoq;
  // Only what the user typed: the rest follows the package, which somebody else may change meanwhile
  const [yozilgan, qoy] = useMaydonlar<Partial<Maydonlar>>(() => ({}));
  const { nom, asosiyBirlik, sigim, faol, izoh }: Maydonlar = {
    nom: hozirgi?.nom ?? "",
    asosiyBirlik: hozirgi?.asosiyBirlik ?? "DONA",
    sigim: String(hozirgi?.sigim ?? "").replace(".", ","),
    faol: hozirgi?.faol ?? true,
    izoh: hozirgi?.izoh ?? "",
    ...yozilgan,
  };

  const kasr = asosiyBirlik === "KG" ? 3 : 0;
  const son = maydonniOqi(sigim, kasr);
  const hukm = son.ok ? qadoqXatosi({ nom, asosiyBirlik, sigim: son.qiymat }) : son.xato;
  const saqla = () => {
    const yol = SOZLAMA_YOLI.qadoq;
    const tana: QadoqTanasi = {
      ...(qadoq && { id: qadoq.id }),
      nom,
      asosiyBirlik,
      sigim,
      faol,
      izoh: izoh || null,
    };
    return yoz({ yol, tana }, (kalit) => api("POST", yol, tana, kalit), {
      asos: qadoq && asosTekshiruvi(api, SOZLAMA_YOLI.qadoqlar, y, ozi),
      keyin: orqaga,
      kapsula: () => saqlashKapsulasi({ bolim: "Qadoq", qisqa: nom.trim() }),
    });
  };
  return (
    <Sahifa
      ichki
      sarlavha={qadoq ? "Qadoqni tahrirlash" : "Qadoq qo'shish"}
      cta={
        <AsosiyTugma
          matn="Saqlash"
          navbatsiz="sozlama"
          ochiq={hukm == null}
          yuklanmoqda={band}
          onPress={saqla}
        />
      }
    >
      {xato && <XabarQatori turi="xato" matn={xato} />}
      <OqishMaydon sarlavha="Katalog turi" qiymat="Qadoq" />
      <MatnMaydon
        sarlavha="Nomi"
        majburiy
        placeholder="Lotok 30"
        qiymat={nom}
        onChange={(matn) => qoy({ nom: matn })}
      />
      <View>
        <Yorliq matn="Asosiy birlik" majburiy />
        <Tablar
          variantlar={QADOQ_ASOSIY_BIRLIKLARI}
          tanlangan={asosiyBirlik}
          onTanla={(kalit) => qoy({ asosiyBirlik: kalit })}
        />
      </View>
      <SonMaydon
        sarlavha="Bir qadoqdagi miqdor"
        majburiy
        tushuntirish="Hujjatlar asosiy birlikda saqlanadi — sig'im o'zgarsa tarixiy hujjat o'zgarmaydi."
        kasr={kasr}
        birlik={asosiyBirlik === "KG" ? "kg" : "dona"}
        qiymat={sigim}
        onChange={(matn) => qoy({ sigim: matn })}
        xato={hukm}
      />
      <View>
        <Yorliq matn="Holati" majburiy />
        <Tablar
          variantlar={HOLATLAR}
          tanlangan={faol ? "FAOL" : "NOFAOL"}
          onTanla={(kalit) => qoy({ faol: kalit === "FAOL" })}
        />
      </View>
      <MatnMaydon
        sarlavha="Izoh"
        placeholder="Tuxum lotogi"
        qiymat={izoh}
        onChange={(matn) => qoy({ izoh: matn })}
      />
    </Sahifa>
  );
}
