import { useYuklash } from "@/data/cache/useYuklash";
import { useSessiya } from "@/data/session/turlar";
import type { OmborMalumotnomasi } from "@/data/warehouse/javoblar";
import type { KalitNom } from "@/domain/core/turlar";
import { birlikKasri, birlikNomi, manbaOmborlari } from "@/domain/trade/ombor";
import { BelgiKatak } from "@/ui/forms/BelgiKatak";
import { MatnMaydon } from "@/ui/forms/MatnMaydon";
import { SonMaydon } from "@/ui/forms/SonMaydon";
import { TanlovMaydon } from "@/ui/forms/TanlovMaydon";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { Info } from "@/ui/kit/Info";
import { SaqlashQismi } from "@/ui/kit/SaqlashQismi";
import { useJoyHolati, useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import { MAHSULOT_BOSH_FORMASI, type MahsulotFormasi, mahsulotHukmi } from "./mahsulotFormasi";
import { toifaBelgisi } from "./omborAmallari";

const SARLAVHA = "Mahsulot qo'shish";
const variantlari = (royxat: readonly KalitNom[]) =>
  royxat.map(({ kalit, nom }) => ({ id: kalit, matn: nom }));

/** A product that the warehouse doesn't know yet. */
export function MahsulotQoshish() {
  const { u } = useTema();
  const { api } = useSessiya();
  const { orqaga } = useNavAmallar();
  const y = useYuklash<OmborMalumotnomasi>("/ombor/malumotnoma");
  const [f, setF] = useJoyHolati("f", MAHSULOT_BOSH_FORMASI);
  const { band, xato, yoz } = useYozuvYuborish("qoshadi", { forma: true });
  if (!y.data) return <Yuklash sarlavha={SARLAVHA} {...yuklashHolati(y)} />;

  const { kataloglar, omborlar } = y.data;
  const h = mahsulotHukmi(f);
  const ozgar = (yangi: Partial<MahsulotFormasi>) => setF((eski) => ({ ...eski, ...yangi }));
  const oraliqlar = {
    birlik: f.birlik == null ? undefined : birlikNomi(f.birlik),
    kasr: f.birlik == null ? 3 : birlikKasri(f.birlik),
  };
  const saqla = () => {
    const yozuv = { yol: "/ombor/mahsulot", tana: h.tana };
    void yoz(yozuv, (kalit) => api("POST", yozuv.yol, yozuv.tana, kalit), {
      keyin: orqaga,
      kapsula: () => saqlashKapsulasi({ bolim: "Mahsulot", qisqa: h.tana.nom }),
    });
  };

  return (
    <Sahifa
      ichki
      sarlavha={SARLAVHA}
      cta={
        <SaqlashQismi
          xato={xato}
          matn="Mahsulotni saqlash"
          navbatsiz="ombor"
          ochiq={h.tayyor}
          yuklanmoqda={band}
          onPress={saqla}
        />
      }
    >
      <MatnMaydon
        sarlavha="Nomi"
        majburiy
        placeholder="Yem Starter"
        maxUzunlik={80}
        qiymat={f.nom}
        onChange={(nom) => ozgar({ nom })}
      />
      <TanlovMaydon
        sarlavha="Toifa"
        majburiy
        belgi={f.turi === "YEM" ? "feed.sack.burlap" : undefined}
        variantlar={kataloglar.toifalar.map(({ kalit, nom }) => ({
          id: kalit,
          matn: nom,
          belgi: toifaBelgisi(kalit),
        }))}
        tanlangan={f.turi}
        onTanla={(turi) => ozgar({ turi })}
      />
      <TanlovMaydon
        sarlavha="Asosiy birlik"
        majburiy
        variantlar={variantlari(kataloglar.birliklar)}
        tanlangan={f.birlik}
        onTanla={(birlik) => ozgar({ birlik })}
      />
      <TanlovMaydon
        sarlavha="Qadoq"
        variantlar={[{ id: "", matn: "Qadoqsiz" }, ...variantlari(kataloglar.qadoqlar)]}
        tanlangan={f.qadoq}
        onTanla={(qadoq) => ozgar({ qadoq })}
      />
      {f.qadoq !== "" && (
        <SonMaydon
          {...oraliqlar}
          sarlavha="Bir qadoqda"
          majburiy
          qiymat={f.sigim}
          xato={h.sigimXatosi}
          onChange={(sigim) => ozgar({ sigim })}
        />
      )}
      <SonMaydon
        {...oraliqlar}
        sarlavha="Minimal zaxira"
        qiymat={f.minimal}
        xato={h.minimalXatosi}
        onChange={(minimal) => ozgar({ minimal })}
      />
      <TanlovMaydon
        sarlavha="Standart ombor"
        belgi="warehouse.accent"
        placeholder="Asosiy ombor"
        variantlar={manbaOmborlari(omborlar).map(({ id, nom }) => ({ id, matn: nom }))}
        tanlangan={f.omborId}
        onTanla={(omborId) => ozgar({ omborId })}
      />
      <BelgiKatak belgilangan={f.lotHisobi} onChange={(lotHisobi) => ozgar({ lotHisobi })}>
        <Text style={u.matn}>Lot / muddat hisobi</Text>
        <Text style={u.izoh}>{f.lotHisobi ? "Yoqilgan — har kirim alohida lot" : "O'chirilgan"}</Text>
      </BelgiKatak>
      <Info matn="Asosiy birlik hujjatlarda o'zgarmaydi; qadoq faqat yordamchi (masalan qop 25 kg)." />
    </Sahifa>
  );
}
