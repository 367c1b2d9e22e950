import { useState } from "react";
import {
  NOM_TAHRIR_MAX,
  NOM_TAHRIR_YOLI,
  nomTahrirOchiq,
  nomTahrirTana,
  nomTahrirXatoMatni,
  nomTahrirXatosi,
} from "@/data/batches/nomTahriri";
import { ApiXato, yozuvRadEtildimi } from "@/data/net/xato";
import { RASM_YOLI } from "@/data/photos/yuborish";
import { useSessiya } from "@/data/session/turlar";
import { useIlova } from "@/data/today/ilova";
import { XatoMatni } from "@/ui/forms/qismlar";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { useProfilRasm } from "@/ui/photos/useRasm";
import { useNavbatsizAmalDarvozasi } from "@/ui/queue/darvoza";
import { Text } from "@/ui/theme/Text";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import { useDoiraTema } from "./doiraTemasi";
import { DoiraRasmi, KattaDoira } from "./ProfilBoshi";
import { AsosiyCta, MaydonYorliq, NomQutisi, VaraqForma } from "./VaraqForma";

interface Props {
  p: {
    id: string;
    kod: string;
    /** The display name; the code stands in for it. */
    nom: string | null;
    rasm: string | null;
    /** The farm's colour. */
    rang: string | null;
  };
  onOrtga: () => void;
  onSaqlandi: () => void;
  onRasm: () => void;
}

/** A broiler batch's photo and display name. */
export function PartiyaNomForma({ p, onOrtga, onSaqlandi, onRasm }: Props) {
  const d = useDoiraTema();
  const { api } = useSessiya();
  const { yangila } = useIlova();
  const boshlangich = p.nom ?? p.kod;
  const [nom, setNom] = useState(boshlangich);
  const darvoza = useNavbatsizAmalDarvozasi("sozlama");
  const { band, xato, yoz, kalitYangila } = useYozuvYuborish();
  const rasm = useProfilRasm(RASM_YOLI.partiya(p.id), onRasm);
  const tayyor = nomTahrirOchiq(nom, boshlangich) && !darvoza.nofaol;

  const saqla = () => {
    if (!tayyor) return;
    void yoz(
      async (kalit) => {
        try {
          await api("PATCH", NOM_TAHRIR_YOLI.partiyaNom(p.id), nomTahrirTana(nom), kalit);
        } catch (e) {
          const matn = nomTahrirXatoMatni(e);
          if (matn !== null || yozuvRadEtildimi(e)) kalitYangila();
          if (matn === null) throw e;
          const rad = e instanceof ApiXato ? e : null;
          throw new ApiXato(rad?.status ?? 409, rad?.kod ?? "XATO", matn);
        }
      },
      {
        keyin: () => {
          yangila();
          onSaqlandi();
        },
        kapsula: () => saqlashKapsulasi({ bolim: "Partiya", qisqa: nom.trim() }),
      },
    );
  };

  return (
    <VaraqForma
      sarlavha="Partiya profili"
      onOrtga={onOrtga}
      xato={xato ?? darvoza.sabab}
      cta={<AsosiyCta matn="Saqlash" nofaol={!tayyor} band={band} onPress={saqla} />}
    >
      <KattaDoira x={{ id: p.id, nom: p.kod, rang: p.rang, rasm: p.rasm }} shrift={24} />
      <DoiraRasmi {...rasm} bor={!!p.rasm} nom={p.kod} />
      <MaydonYorliq matn="Nomi" />
      <NomQutisi
        accessibilityLabel="Partiya nomi"
        placeholder={p.kod}
        maxLength={NOM_TAHRIR_MAX}
        selectTextOnFocus
        qiymat={nom}
        onChange={(yangi) => {
          setNom(yangi);
          kalitYangila();
        }}
        onSubmit={saqla}
      />
      <Text style={{ fontSize: 14, color: d.matn2 }}>Kod {p.kod} o'zgarmaydi — faqat ko'rinadigan nom.</Text>
      <XatoMatni xato={nom.trim() === "" ? null : nomTahrirXatosi(nom)} />
    </VaraqForma>
  );
}
