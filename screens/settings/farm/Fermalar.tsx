import { fermaIkonkasi, fermaIzohi, fermalarYoli } from "@/data/farms/fermalar";
import type { FermalarJavobi, FermaQatori } from "@/data/farms/javoblar";
import { xatoMatni } from "@/data/net/xato";
import { useQator } from "@/data/session/ruxsatlar";
import { type MenProfili, useSessiya } from "@/data/session/turlar";
import { useKontekst } from "@/data/today/kontekst";
import { QidiruvMaydon } from "@/ui/forms/QidiruvMaydon";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { BoshHolat } from "@/ui/kit/BoshHolat";
import { GuruhQatori } from "@/ui/kit/GuruhQatori";
import { Nishon } from "@/ui/kit/Nishon";
import { AJRATGICH_CHAP } from "@/ui/kit/olchamlar";
import { Plitka } from "@/ui/kit/Plitka";
import { useAmal } from "@/ui/kit/useAmal";
import { useKechikkan } from "@/ui/kit/useKechikkan";
import { useSahifaliRoyxat } from "@/ui/kit/useSahifaliRoyxat";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { XatoKarta } from "@/ui/kit/XatoKarta";
import { kontekstKaliti, useJoyTanlovi, useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { UzunRoyxat } from "@/ui/page/UzunRoyxat";
import { YanaYuklash } from "@/ui/page/YanaYuklash";
import { kutishMatni, YuklashTanasi, yuklashHolati } from "@/ui/page/Yuklash";

const qatorlari = (javob: FermalarJavobi) => javob.qatorlar;

/** The farms that the user can reach. */
export function Fermalar() {
  const [yozilgan, setYozilgan] = useJoyTanlovi("qidiruv", "");
  const sorov = useKechikkan(yozilgan).trim();
  const { y, qatorlar, ...sahifalar } = useSahifaliRoyxat<FermalarJavobi, FermaQatori>(
    fermalarYoli(sorov),
    qatorlari,
  );
  const { varaqOch } = useKontekst();
  const sozlaydi = useQator("xojalik.boshqarish:sozlama");
  const qoshadi = useQator("xojalik.boshqarish:yangi");
  const partiyaQoshish = useQator("broyler.boshqarish:ochish");
  const { xato, tanla } = useFermaTanlash();

  const javob = y.begona ? null : y.data;
  return (
    <Sahifa
      ichki
      kattaSarlavha
      scroll={false}
      sarlavha="Fermalar"
      orqaMatn="Sozlamalar"
      ostki={javob ? `${javob.jami.soni} ta${sorov ? " natija" : ""}` : kutishMatni(y)}
      cta={
        qoshadi && (
          <AsosiyTugma
            matn="Yangi ferma"
            ikonka="plus"
            onPress={() => varaqOch({ filtr: "hammasi", partiyaQoshish, yangiXojalik: true })}
          />
        )
      }
    >
      <UzunRoyxat
        karta
        boshi={
          <>
            {xato && <XabarQatori turi="xato" matn={xato} />}
            {javob && y.holat === "xato" && <XatoKarta xabar={y.xato ?? "Xato"} onQayta={y.qayta} />}
            <QidiruvMaydon qiymat={yozilgan} onChange={setYozilgan} placeholder="Ferma nomi" />
          </>
        }
        bolimlar={[{ kalit: "fermalar", qatorlar: javob ? qatorlar : [] }]}
        kalit={(f) => f.id}
        chiz={(f, { birinchi }) => (
          <GuruhQatori
            birinchi={birinchi}
            ajratgichChap={AJRATGICH_CHAP}
            chap={<Plitka ikonka={fermaIkonkasi(f.yonalish)} />}
            sarlavha={f.nom}
            sarlavhaQalin={f.joriy && "orta"}
            sarlavhaSatr={2}
            izoh={fermaIzohi(f)}
            izohSatr={2}
            ong={f.joriy && <Nishon matn="Joriy" turi="muvaffaqiyat" />}
            ongYorliq={f.joriy ? "Joriy" : undefined}
            onPress={sozlaydi ? () => tanla(f) : undefined}
          />
        )}
        bosh={
          javob ? (
            <BoshHolat
              ikonka="home-outline"
              sarlavha={sorov ? "Ferma topilmadi" : "Hali ferma yo'q"}
              izoh={
                sorov
                  ? "Boshqa nom bilan qidirib ko'ring."
                  : "Yangi fermani Bugun ekranidagi doirachalardan qo'shing."
              }
            />
          ) : (
            <YuklashTanasi {...yuklashHolati({ ...y, data: null })} />
          )
        }
        oxiri={javob && <YanaYuklash {...sahifalar} />}
      />
    </Sahifa>
  );
}

/** Opens a farm's settings, and makes it the current one first. */
function useFermaTanlash() {
  const { men, xojalikId, menniYangila, xojalikTanla } = useSessiya();
  const { och, keyingigaTopshir } = useNavAmallar();
  const { xato, bajar } = useAmal((sabab) => xatoMatni(sabab) ?? "Xato");
  const tanla = ({ id }: FermaQatori) =>
    bajar(async () => {
      if (id === xojalikId) return och({ nom: "xojalikSozlama" });
      // A farm that was opened on another phone is new to this one; no other farm's settings may open in its place
      const bormi = (m: MenProfili | null) => m?.xojaliklar.some((x) => x.id === id);
      const profil = bormi(men) ? men : await menniYangila();
      if (!profil || !bormi(profil)) return;
      const kutadi = keyingigaTopshir(kontekstKaliti(profil.foydalanuvchi.id, id), [
        { nom: "fermalar" },
        { nom: "xojalikSozlama" },
      ]);
      // Who has left the page meanwhile must not find himself writing into another farm
      if (kutadi) await xojalikTanla(id);
    });
  return { xato, tanla };
}
