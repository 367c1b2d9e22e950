/*
 * Edits the visible name of a batch or a house in a sheet. The turi prop selects the texts from
 * MATNLAR and tells useNomYozuvi which kind of name to save. The draft lives here, and success is
 * reported through onSaqlandi. While a save is running, the field is locked and closing is
 * ignored.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import {
  NOM_TAHRIR_MAX,
  type NomTahrirAmali,
  nomTahrirOchiq,
  nomTahrirXatosi,
} from "@/data/batches/nomTahriri";
import { useNomYozuvi } from "@/ui/batches/useNomYozuvi";
import { MatnMaydon } from "@/ui/forms/MatnMaydon";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { Varaq } from "@/ui/kit/Varaq";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";

const MATNLAR: Record<NomTahrirAmali, { nom: string; izoh: string }> = {
  partiyaNom: {
    nom: "Partiya nomi",
    izoh: "Partiya kodi (B-raqam) o'zgarmaydi — faqat ko'rinadigan nom.",
  },
  xonaNom: { nom: "Xona nomi", izoh: "Xo'jalikda xona nomi takrorlanmaydi." },
};

interface Props {
  turi: NomTahrirAmali;
  id: string;
  asl: string | null;
  onYop: () => void;
  onSaqlandi: () => void;
}

/** A new name for a batch or its house. */
export function NomTahrirVaraq({ turi, id, asl, onYop, onSaqlandi }: Props) {
  const { u } = useTema();
  // asl seeds the draft on mount only; a later change of the prop does not overwrite what has been
  // typed.
  const [nom, setNom] = useState(asl ?? "");
  // Holds back the field's error until the first press on save. After that the error is worked out
  // anew from the draft at each render, so it follows the typing. The xato from useNomYozuvi is
  // separate and has its own row.
  const [bosildi, setBosildi] = useState(false);
  const { band, xato, saqla } = useNomYozuvi(turi, id, onSaqlandi);
  const matn = MATNLAR[turi];
  return (
    <Varaq
      korinadi
      // Once it is through, the name closes the sheet, and with it a second one that was begun meanwhile
      onYop={() => !band && onYop()}
      sarlavha={matn.nom}
      cta={
        <AsosiyTugma
          matn="Saqlash"
          navbatsiz="sozlama"
          ochiq={nomTahrirOchiq(nom, asl)}
          yuklanmoqda={band}
          onPress={() => {
            setBosildi(true);
            saqla(nom);
          }}
        />
      }
    >
      <View style={uslub.ustun}>
        <MatnMaydon
          majburiy
          sarlavha={matn.nom}
          maxUzunlik={NOM_TAHRIR_MAX}
          qotgan={band}
          qiymat={nom}
          onChange={setNom}
          xato={bosildi ? nomTahrirXatosi(nom) : null}
        />
        {xato != null && <XabarQatori turi="xato" matn={xato} />}
        <Text style={u.izoh}>{matn.izoh}</Text>
      </View>
    </Varaq>
  );
}

const uslub = StyleSheet.create({ ustun: { gap: oraliq.md } });
