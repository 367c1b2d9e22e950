import { StyleSheet } from "react-native";
import type { TuxumPartiyaKorinishi } from "@/data/layers/javoblar";
import { useQator } from "@/data/session/ruxsatlar";
import { sanaMatn } from "@/domain/core/sana";
import { sonMatn } from "@/domain/core/son";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { Karta } from "@/ui/kit/Karta";
import { KartaQator } from "@/ui/kit/KartaQator";
import { Nishon } from "@/ui/kit/Nishon";
import { useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { QiymatQator } from "../QiymatQator";
import { lotManbasi } from "./lotManbasi";

interface Props {
  k: TuxumPartiyaKorinishi;
  naslli: NonNullable<TuxumPartiyaKorinishi["naslli"]>;
}

/** Hatching eggs, from the collection to their places in the incubator. */
export function NaslliTuxum({ k, naslli }: Props) {
  const { u } = useTema();
  const { och } = useNavAmallar();
  const rezerv = useQator("inkubator.taqsimlash:rezerv");
  const { qoyilishgaTayyor, rezervlar } = naslli;
  const tayyor = qoyilishgaTayyor > 0;
  const qoldi = `${sonMatn(qoyilishgaTayyor)} dona`;
  return (
    <Sahifa
      ichki
      sarlavha={`${k.kod} · Naslli tuxum`}
      cta={
        rezerv && (
          <AsosiyTugma
            matn="Inkubatorga ajratish"
            ochiq={tayyor}
            onPress={() => och({ nom: "rezerv", lotId: k.id })}
          />
        )
      }
    >
      <KartaQator belgi="chick" sarlavha="Manba" izoh={lotManbasi(k)} />
      <QiymatQator
        belgi="egg.single"
        nom="Yig'ildi"
        izoh="Inkubatsion tuxum"
        qiymat={`${sonMatn(k.butunKirim)} dona`}
      />
      <KartaQator
        belgi="warehouse.accent"
        sarlavha="Saqlash joyi"
        izoh={k.joylashuv ?? "Inkubatsion tuxum ombori"}
      />
      <KartaQator
        belgi={tayyor ? "✅" : "⏸️"}
        sarlavha="Qo'yilishga tayyor"
        izoh={qoldi}
        urgu={tayyor ? "muvaffaqiyat" : undefined}
        nishon={
          <Nishon turi={tayyor ? "muvaffaqiyat" : "axborot"} matn={tayyor ? "Tayyor" : "To'liq ajratilgan"} />
        }
      />
      {rezervlar.length > 0 && (
        <Karta style={uslub.rezervlar}>
          <Text style={u.matnQalin}>Inkubatorga ajratilgan (reja)</Text>
          {rezervlar.map(({ id, miqdor, apparat, rejaSana, lotokGuruhi }) => (
            <Text key={id} style={u.matn}>
              {`${sonMatn(miqdor)} dona · ${apparat} · ${sanaMatn(rejaSana)} · ${lotokGuruhi}`}
            </Text>
          ))}
          <Text style={u.izoh}>Reja ombordan chiqim emas — tuxum qo'yilganda bir marta chiqadi.</Text>
        </Karta>
      )}
      <KartaQator
        belgi="expense.receipt.reference"
        sarlavha="Harakatlar"
        izoh={`Yig'im ✓ · Saqlash ✓ · Jo'natish ${rezervlar.length > 0 ? "(reja)" : ""}`.trim()}
      />
      <KartaQator
        belgi="expense.receipt.reference"
        sarlavha="Manba kuzatuvi"
        izoh={`Ona poda ${k.manba.podaKod ?? ""}`}
        onPress={() => och({ nom: "tuxum", flockId: k.manba.flockId })}
      />
    </Sahifa>
  );
}

const uslub = StyleSheet.create({ rezervlar: { gap: oraliq.xs } });
