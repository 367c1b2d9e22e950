import { useState } from "react";
import { NOM_TAHRIR_MAX, nomTahrirOchiq, nomTahrirXatosi } from "@/data/batches/nomTahriri";
import { RASM_YOLI } from "@/data/photos/yuborish";
import { useNomYozuvi } from "@/ui/batches/useNomYozuvi";
import { XatoMatni } from "@/ui/forms/qismlar";
import { useProfilRasm } from "@/ui/photos/useRasm";
import { useNavbatsizAmalDarvozasi } from "@/ui/queue/darvoza";
import { Text } from "@/ui/theme/Text";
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
  const boshlangich = p.nom ?? p.kod;
  const [nom, setNom] = useState(boshlangich);
  const darvoza = useNavbatsizAmalDarvozasi("sozlama");
  const nomlash = useNomYozuvi("partiyaNom", p.id, onSaqlandi);
  const rasm = useProfilRasm(RASM_YOLI.partiya(p.id), onRasm);
  const tayyor = nomTahrirOchiq(nom, boshlangich) && !darvoza.nofaol;

  const saqla = () => {
    if (tayyor) nomlash.saqla(nom);
  };

  return (
    <VaraqForma
      sarlavha="Partiya profili"
      onOrtga={onOrtga}
      xato={nomlash.xato ?? darvoza.sabab}
      cta={<AsosiyCta matn="Saqlash" nofaol={!tayyor} band={nomlash.band} onPress={saqla} />}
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
        onChange={setNom}
        onSubmit={saqla}
        band={nomlash.band}
      />
      <Text style={{ fontSize: 14, color: d.matn2 }}>Kod {p.kod} o'zgarmaydi — faqat ko'rinadigan nom.</Text>
      <XatoMatni xato={nom.trim() === "" ? null : nomTahrirXatosi(nom)} />
    </VaraqForma>
  );
}
