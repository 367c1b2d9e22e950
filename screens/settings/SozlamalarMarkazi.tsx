import { ROL_NOMLARI } from "@/access/ruxsat";
import { useYuklash } from "@/data/cache/useYuklash";
import { useBandKorinishi, useJoriyXojalik, useQatorliRuxsat } from "@/data/session/ruxsatlar";
import { useSessiya } from "@/data/session/turlar";
import { SOZLAMA_YOLI } from "@/data/settings/javoblar";
import { AvatarInitsial } from "@/ui/kit/AvatarInitsial";
import { GuruhKarta } from "@/ui/kit/GuruhKarta";
import { GuruhQatori } from "@/ui/kit/GuruhQatori";
import { IlovaIzi } from "@/ui/kit/IlovaIzi";
import { AJRATGICH_CHAP } from "@/ui/kit/olchamlar";
import { Plitka } from "@/ui/kit/Plitka";
import { useNav } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { KorinishTanlovi } from "./KorinishTanlovi";

const PROFIL_IZOHI = "Profil va xavfsizlik";
const RUXSATSIZ = "Ruxsat yo'q";

/** The way into everything that can be set. */
export function SozlamalarMarkazi() {
  const { men } = useSessiya();
  const xojalik = useJoriyXojalik();
  const { och, chuqurlik } = useNav();
  const mumkin = useQatorliRuxsat();
  const korinishi = useBandKorinishi();
  const xodimlarOchiq = mumkin("xodim.boshqarish:qoshish");
  const sanoq = useYuklash(xodimlarOchiq ? SOZLAMA_YOLI.xodimSanogi : null).data;

  const { id, ism, rol, rasm } = men?.foydalanuvchi ?? { id: "", ism: "", rol: "", rasm: null };
  const rolNomi = (ROL_NOMLARI as Record<string, string>)[rol] ?? rol;
  const sozlama = korinishi(mumkin("xojalik.boshqarish:sozlama"));
  const xodimlar = korinishi(xodimlarOchiq);
  const eslatmalar = korinishi(mumkin("xojalik.boshqarish:eslatma"));
  const taklif = sanoq && sanoq.kutilmoqda > 0 ? `${sanoq.kutilmoqda} taklif kutilmoqda` : null;

  return (
    <Sahifa ichki={chuqurlik > 1} kattaSarlavha oddiyScroll sarlavha="Sozlamalar" orqaMatn="Orqaga">
      <GuruhKarta>
        <GuruhQatori
          birinchi
          chap={<AvatarInitsial ism={ism} kalit={id} rasm={rasm} olcham={56} />}
          sarlavha={ism}
          sarlavhaSatr={2}
          sarlavhaQalin
          izohSatr={2}
          izoh={rolNomi ? `${PROFIL_IZOHI} · ${rolNomi}` : PROFIL_IZOHI}
          onPress={() => och({ nom: "profil" })}
        />
      </GuruhKarta>
      <GuruhKarta sarlavha="Xo'jalik">
        <GuruhQatori
          birinchi
          ajratgichChap={AJRATGICH_CHAP}
          chap={<Plitka ikonka="revavez.hen.flat" />}
          sarlavha="Fermalar"
          izoh={xojalik && `Joriy: ${xojalik.nom}`}
          qiymat={`${men?.xojaliklar.length ?? 0} ta`}
          onPress={() => och({ nom: "fermalar" })}
        />
        {sozlama !== "yashirin" && (
          <GuruhQatori
            ajratgichChap={AJRATGICH_CHAP}
            chap={<Plitka ikonka="settings.gear" />}
            sarlavha={xojalik ? `${xojalik.nom} sozlamasi` : "Xo'jalik sozlamasi"}
            sarlavhaSatr={2}
            izoh={sozlama === "ochiq" ? "Qadoqlar · eslatma · yo'nalish" : RUXSATSIZ}
            ochiq={sozlama === "ochiq"}
            onPress={() => och({ nom: "xojalikSozlama" })}
          />
        )}
        {xodimlar !== "yashirin" && (
          <GuruhQatori
            ajratgichChap={AJRATGICH_CHAP}
            chap={<Plitka ikonka="people.accent" />}
            sarlavha="Xodimlar"
            izoh={xodimlarOchiq ? (taklif ?? "Rollar va ruxsatlar") : RUXSATSIZ}
            qiymat={xodimlarOchiq && sanoq ? `${sanoq.jami} ta` : null}
            ochiq={xodimlarOchiq}
            onPress={() => och({ nom: "xodimlar" })}
          />
        )}
      </GuruhKarta>
      {eslatmalar !== "yashirin" && (
        <GuruhKarta sarlavha="Bildirishnoma">
          <GuruhQatori
            birinchi
            chap={<Plitka ikonka="notify.bell" />}
            sarlavha="Eslatmalar"
            izoh={eslatmalar === "ochiq" ? "Yem · emlash · tarozi" : RUXSATSIZ}
            ochiq={eslatmalar === "ochiq"}
            onPress={() => och({ nom: "eslatmaSozlama" })}
          />
        </GuruhKarta>
      )}
      <GuruhKarta sarlavha="Ilova">
        <GuruhQatori birinchi sarlavha="Ko'rinish" ong={<KorinishTanlovi />} />
        <GuruhQatori
          sarlavha="Yordam va aloqa"
          izohSatr={2}
          izoh="Murojaat · hisobni o'chirish so'rovi"
          onPress={() => och({ nom: "yordam" })}
        />
      </GuruhKarta>
      <IlovaIzi />
    </Sahifa>
  );
}
