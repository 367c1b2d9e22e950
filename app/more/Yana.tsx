import { StyleSheet, View } from "react-native";
import { ROL_NOMLARI } from "@/access/ruxsat";
import { TAB_FILTRLI_ROL } from "@/access/tablar";
import { useBandKorinishi, useJoriyXojalik, useQatorliRuxsat } from "@/data/session/ruxsatlar";
import { useSessiya } from "@/data/session/turlar";
import { navbatKalit } from "@/queue/ega";
import { navbatBelgiMatni } from "@/queue/royxatMatni";
import { useNavbatRoyxati } from "@/queue/useNavbat";
import { AvatarInitsial } from "@/ui/kit/AvatarInitsial";
import { GuruhKarta } from "@/ui/kit/GuruhKarta";
import { GuruhQatori } from "@/ui/kit/GuruhQatori";
import { IlovaIzi } from "@/ui/kit/IlovaIzi";
import { AJRATGICH_CHAP } from "@/ui/kit/olchamlar";
import { Plitka } from "@/ui/kit/Plitka";
import { useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq, shrift } from "@/ui/theme/tokenlar";
import { guruhBandlari, ISHCHI_SOZLAMALARI, YANA_GURUHLARI, type YanaBandi } from "./bandlar";

/** The way into the sections that have no tab of their own. */
export function Yana() {
  return (
    <Sahifa sarlavha="Yana">
      <View>
        <ProfilKartasi />
        <YuborilmaganKarta />
        {YANA_GURUHLARI.map((g) => (
          <Guruh key={g.sarlavha} {...g} />
        ))}
        <IlovaIzi />
      </View>
    </Sahifa>
  );
}

function ProfilKartasi() {
  const { men } = useSessiya();
  const xojalik = useJoriyXojalik();
  const { och } = useNavAmallar();
  const { id, ism, rol } = men?.foydalanuvchi ?? { id: "", ism: "", rol: "" };
  const rolNomi = (ROL_NOMLARI as Record<string, string>)[rol] ?? rol;
  return (
    <GuruhKarta>
      <GuruhQatori
        birinchi
        chap={<AvatarInitsial ism={ism} kalit={id} olcham={56} />}
        sarlavha={ism}
        sarlavhaSatr={2}
        sarlavhaQalin
        izoh={xojalik ? `${rolNomi} · ${xojalik.nom}` : rolNomi}
        onPress={() => och({ nom: "profil" })}
      />
    </GuruhKarta>
  );
}

function YuborilmaganKarta() {
  const { r } = useTema();
  const { men, xojalikId } = useSessiya();
  const { och } = useNavAmallar();
  const navbat = useNavbatRoyxati(navbatKalit(men, xojalikId));
  const matn = navbatBelgiMatni(navbat?.royxat ?? []);
  if (!matn) return null;
  return (
    <GuruhKarta style={uslub.yuborilmagan}>
      <GuruhQatori
        birinchi
        chap={<Plitka ikonka="time.clock" fon={r.pulOgohFon} />}
        sarlavha="Yuborilmagan yozuvlar"
        sarlavhaQalin="orta"
        ostida={<Text style={[uslub.izoh, { color: r.pulOgohMatn }]}>{matn}</Text>}
        onPress={() => och({ nom: "pulQoralamalar" })}
      />
    </GuruhKarta>
  );
}

function Guruh({ sarlavha, bandlar }: { sarlavha: string; bandlar: readonly YanaBandi[] }) {
  const rol = useSessiya().men?.foydalanuvchi.rol;
  const mumkin = useQatorliRuxsat();
  const korinishi = useBandKorinishi();
  const { och } = useNavAmallar();
  const qatorlar = guruhBandlari(bandlar, ({ qator }) => korinishi(!qator || mumkin(qator)));
  if (qatorlar.length === 0) return null;

  const izoh = ({ marshrut, izoh: odatiy }: YanaBandi) =>
    marshrut.nom === "sozlamalar" && rol === TAB_FILTRLI_ROL ? ISHCHI_SOZLAMALARI : odatiy;
  return (
    <GuruhKarta sarlavha={sarlavha} style={uslub.guruh}>
      {qatorlar.map(({ band, ochiq }, i) => (
        <GuruhQatori
          key={band.matn}
          birinchi={i === 0}
          ajratgichChap={AJRATGICH_CHAP}
          chap={<Plitka ikonka={band.ikonka} />}
          sarlavha={band.matn}
          izoh={ochiq ? izoh(band) : "Ruxsat yo'q"}
          ochiq={ochiq}
          onPress={() => och(band.marshrut)}
        />
      ))}
    </GuruhKarta>
  );
}

const uslub = StyleSheet.create({
  yuborilmagan: { marginTop: oraliq.md },
  guruh: { marginTop: oraliq.lg },
  izoh: { fontSize: shrift.izoh.olcham },
});
