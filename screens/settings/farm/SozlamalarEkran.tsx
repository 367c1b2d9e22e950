import { asosTekshiruvi } from "@/data/cache/asos";
import { useYuklash } from "@/data/cache/useYuklash";
import type { YuklashNatijasi } from "@/data/cache/yuklashTuri";
import { hududTanlovlari, xojalikSozlamaTana } from "@/data/farms/sozlama";
import { useQator, useQatorliRuxsat } from "@/data/session/ruxsatlar";
import { useSessiya } from "@/data/session/turlar";
import { SOZLAMA_YOLI, type XojalikSozlamasi } from "@/data/settings/javoblar";
import { korinishSozlamaMumkin } from "@/data/staff/joyTanlovi";
import { BelgiKatak } from "@/ui/forms/BelgiKatak";
import { MatnMaydon } from "@/ui/forms/MatnMaydon";
import { OqishMaydon } from "@/ui/forms/OqishMaydon";
import { TanlovMaydon } from "@/ui/forms/TanlovMaydon";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { GuruhKarta } from "@/ui/kit/GuruhKarta";
import { GuruhQatori } from "@/ui/kit/GuruhQatori";
import { XatoKarta } from "@/ui/kit/XatoKarta";
import { useJoyHolati, useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import { Bolim } from "../Bolim";
import { XatoliTugma } from "../XatoliTugma";
import { XodimKorinishi } from "./XodimKorinishi";

interface Tahrir {
  nom?: string;
  vaqtMintaqasi?: string;
  hudud?: string;
  /** Directions that were switched, not the whole list: another phone may have changed the others. */
  yonalishlar?: Readonly<Record<string, boolean>>;
}

const tanlovlar = (matnlar: readonly string[]) => matnlar.map((matn) => ({ id: matn, matn }));

/** The settings of the chosen farm. */
export function SozlamalarEkran() {
  const y = useYuklash(SOZLAMA_YOLI.sozlamalar);
  if (!y.data) return <Yuklash sarlavha="Sozlamalar" {...yuklashHolati(y)} />;
  return <Sozlamalar y={y} s={y.data} />;
}

function Sozlamalar({ y, s }: { y: YuklashNatijasi<XojalikSozlamasi>; s: XojalikSozlamasi }) {
  const { api, menniYangila } = useSessiya();
  const mumkin = useQatorliRuxsat();
  const { u } = useTema();
  const { band, xato, yoz } = useYozuvYuborish("qoyadi", { forma: true, yopadi: false });
  const [tahrir, setTahrir] = useJoyHolati<Tahrir>("tahrir", {});
  const qoy = (yangi: Tahrir) => setTahrir((eski) => ({ ...eski, ...yangi }));

  const { xojalik, xodim } = s;
  const nom = tahrir.nom ?? xojalik.nom;
  const vaqtMintaqasi = tahrir.vaqtMintaqasi ?? xojalik.vaqtMintaqasi;
  const hudud = tahrir.hudud ?? xojalik.hudud ?? null;
  const hududlar = hududTanlovlari(s.tanlovlar);
  const almashgan = tahrir.yonalishlar ?? {};
  const yonalishlar = [
    ...xojalik.yonalishlar.filter((kalit) => almashgan[kalit] !== false),
    ...Object.keys(almashgan).filter((kalit) => almashgan[kalit] && !xojalik.yonalishlar.includes(kalit)),
  ];

  const saqla = () => {
    const yol = SOZLAMA_YOLI.xojalik;
    const tana = xojalikSozlamaTana({ nom, vaqtMintaqasi, yonalishlar, hudud: tahrir.hudud ?? null });
    return yoz({ yol, tana }, (kalit) => api("POST", yol, tana, kalit), {
      asos: asosTekshiruvi(api, SOZLAMA_YOLI.sozlamalar, y, (x) => x.xojalik),
      keyin: () => {
        // What was sent stands: should the reload fail, the next save must not bring the old values back
        y.ornat({ ...s, xojalik: { ...xojalik, ...tana } });
        // What was edited while it was on its way isn't saved yet
        setTahrir((hozir) => (hozir === tahrir ? {} : hozir));
        y.qayta();
        return menniYangila();
      },
      kapsula: () => saqlashKapsulasi({ bolim: "Sozlamalar" }),
    });
  };
  return (
    <Sahifa
      ichki
      oddiyScroll
      sarlavha="Xo'jalik sozlamalari"
      cta={
        <XatoliTugma xato={xato}>
          <AsosiyTugma
            matn="Sozlamalarni saqlash"
            navbatsiz="sozlama"
            // The whole record is written back, so it has to be the server's own
            ochiq={
              Object.keys(tahrir).length > 0 && nom.trim() !== "" && yonalishlar.length > 0 && !y.keshdan
            }
            yuklanmoqda={band}
            onPress={saqla}
          />
        </XatoliTugma>
      }
    >
      {y.holat === "xato" && <XatoKarta xabar={y.xato ?? "Xato"} onQayta={y.qayta} />}
      <MatnMaydon
        sarlavha="Xo'jalik nomi"
        majburiy
        qiymat={nom}
        onChange={(matn) => qoy({ nom: matn })}
        xato={nom.trim() === "" ? "Nomini kiriting" : null}
      />
      <OqishMaydon
        sarlavha="Asosiy valyuta"
        qiymat={`${xojalik.valyuta} · moliyaviy tarixga ta'sir qiladi — oddiy forma bilan o'zgarmaydi`}
      />
      {hududlar && (
        <>
          <TanlovMaydon
            sarlavha="Hudud"
            variantlar={tanlovlar(hududlar)}
            tanlangan={hudud}
            onTanla={(id) => qoy({ hudud: id })}
          />
          {xojalik.lokatsiyaBor && (
            <Text style={u.izoh}>
              Joylashuv saqlangan — hudud ro'yxatda avtomatik aniqlangan, xato bo'lsa shu yerda tuzating.
            </Text>
          )}
        </>
      )}
      <TanlovMaydon
        sarlavha="Vaqt mintaqasi"
        variantlar={tanlovlar(s.tanlovlar.vaqtMintaqalari)}
        tanlangan={vaqtMintaqasi}
        onTanla={(id) => qoy({ vaqtMintaqasi: id })}
      />
      <Bolim matn="Yo'nalishlar" />
      {s.tanlovlar.yonalishlar.map((v) => (
        <BelgiKatak
          key={v.kalit}
          belgilangan={yonalishlar.includes(v.kalit)}
          onChange={(belgilandi) => qoy({ yonalishlar: { ...almashgan, [v.kalit]: belgilandi } })}
        >
          <Text style={u.matn}>{v.nom}</Text>
        </BelgiKatak>
      ))}
      <Text style={u.izoh}>Faol partiya/podasi bor yo'nalish o'chirilmaydi (server tekshiradi).</Text>
      <BogliqSozlamalar s={s} />
      {xodim && (
        <XodimKorinishi
          qiymat={xodim.cheklanganSavdoKorinadi}
          mumkin={korinishSozlamaMumkin(mumkin)}
          onYangila={y.qayta}
        />
      )}
    </Sahifa>
  );
}

function BogliqSozlamalar({ s: { sonlar, eslatma, tanlovlar: t } }: { s: XojalikSozlamasi }) {
  const { och } = useNavAmallar();
  const qadoqOchiq = useQator("ombor.korish:qadoq");
  const chegara = eslatma.yemChegaraKun;
  return (
    <GuruhKarta sarlavha="Bog'liq sozlamalar">
      <GuruhQatori
        birinchi
        sarlavha="Birlik va qadoqlar"
        izoh={qadoqOchiq ? `${sonlar.qadoqlar} ta faol qadoq` : "Ruxsat yo'q"}
        ochiq={qadoqOchiq}
        onPress={() => och({ nom: "qadoqlar" })}
      />
      <GuruhQatori
        sarlavha="Eslatma sozlamalari"
        izoh={`Yem chegarasi ${chegara == null ? `standart (${t.standartYemChegara} kun)` : `${chegara} kun`}`}
        onPress={() => och({ nom: "eslatmaSozlama" })}
      />
    </GuruhKarta>
  );
}
