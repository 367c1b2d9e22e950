import { useState } from "react";
import { RASM_YOLI } from "@/data/photos/yuborish";
import { type MenXojaligi, useSessiya } from "@/data/session/turlar";
import { XatoMatni } from "@/ui/forms/qismlar";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { useProfilRasm } from "@/ui/photos/useRasm";
import { useNavbatsizAmalDarvozasi } from "@/ui/queue/darvoza";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import { DoiraRasmi, KattaDoira } from "./ProfilBoshi";
import { AsosiyCta, MaydonYorliq, NomMaydon, VaraqForma } from "./VaraqForma";
import { xojalikYoli } from "./xojalikYoli";
import { xojalikNomiBand } from "./yangiXojalik";

interface Props {
  x: MenXojaligi;
  xojaliklar: readonly MenXojaligi[];
  onOrtga: () => void;
}

/** A farm's photo and name. */
export function NomForma({ x, xojaliklar, onOrtga }: Props) {
  const { api, menniYangila } = useSessiya();
  const [nom, setNom] = useState(x.nom);
  const darvoza = useNavbatsizAmalDarvozasi("sozlama");
  const { band, xato, yoz } = useYozuvYuborish("qoyadi", { radYangilar: true });
  const rasm = useProfilRasm(RASM_YOLI.xojalik(x.id), menniYangila);

  const toza = nom.trim();
  const nomBand = xojalikNomiBand(nom, xojaliklar, x.id);
  const tayyor = toza !== "" && toza !== x.nom && !nomBand && !darvoza.nofaol;

  const saqla = () => {
    if (!tayyor) return;
    const yozuv = { yol: xojalikYoli(x.id), tana: { nom: toza } };
    void yoz(yozuv, (kalit) => api("PATCH", yozuv.yol, yozuv.tana, kalit), {
      keyin: async () => {
        await menniYangila().catch(() => {});
        onOrtga();
      },
      kapsula: () => saqlashKapsulasi({ bolim: "Xo'jalik", qisqa: toza }),
    });
  };

  return (
    <VaraqForma
      sarlavha="Xo'jalik profili"
      onOrtga={onOrtga}
      xato={xato ?? darvoza.sabab}
      cta={<AsosiyCta matn="Saqlash" nofaol={!tayyor} band={band} onPress={saqla} />}
    >
      <KattaDoira x={{ ...x, nom: toza || x.nom }} />
      <DoiraRasmi {...rasm} bor={!!x.rasm} nom={x.nom} />
      <MaydonYorliq matn="Nomi" />
      <NomMaydon qiymat={nom} onChange={setNom} onSubmit={saqla} band={band} />
      <XatoMatni xato={nomBand ? "Bu nomli xo'jalik bor" : null} />
    </VaraqForma>
  );
}
