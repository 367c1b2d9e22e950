import { useYuklash } from "@/data/cache/useYuklash";
import { sorovYoli, type TuxumchilikHisobotiJavobi } from "@/data/reports/javoblar";
import { useBugunKun } from "@/data/today/useBugun";
import { davrOraligi } from "@/domain/core/davr";
import { pulMatn } from "@/domain/core/pul";
import { foizMatn, sonMatn } from "@/domain/core/son";
import type { DavrKalit } from "@/domain/core/turlar";
import { DavrTanlov } from "@/ui/forms/DavrTanlov";
import { HisobKarta } from "@/ui/forms/HisobKarta";
import { OqishMaydon } from "@/ui/forms/OqishMaydon";
import { TanlovMaydon } from "@/ui/forms/TanlovMaydon";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { useNavAmallar } from "@/ui/nav/nav";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { HisobotSahifa } from "./HisobotSahifa";

export interface TuxumchilikHisobotiProps {
  flockId?: string;
  davr?: DavrKalit;
  xona?: string;
}

/** A layer flock's month. */
export function TuxumchilikHisoboti(p: TuxumchilikHisobotiProps) {
  const { u } = useTema();
  const { och, almashtir } = useNavAmallar();
  const bugun = useBugunKun();
  const y = useYuklash<TuxumchilikHisobotiJavobi>(
    sorovYoli("/hisobot/tuxumchilik", { davr: p.davr, poda: p.flockId, xona: p.xona }),
  );
  const boshqasi = (yangi: TuxumchilikHisobotiProps) =>
    almashtir({ nom: "tuxumchilikHisoboti", ...p, ...yangi });
  return (
    <HisobotSahifa
      y={y}
      sarlavha="Tuxumchilik hisoboti"
      boshqaruv={(javob) => (
        <>
          <TanlovMaydon
            sarlavha="Poda"
            belgi="egg.single"
            variantlar={((javob ?? y.data)?.podalar ?? []).map(({ id, kod }) => ({ id, matn: kod }))}
            tanlangan={javob?.poda?.id ?? p.flockId ?? null}
            placeholder={javob ? "Tuxumchi poda yo'q" : y.holat === "xato" ? "—" : "Yuklanmoqda…"}
            onTanla={(flockId) => boshqasi({ flockId })}
          />
          <DavrTanlov
            bugun={bugun}
            davr={javob?.davr ?? p.davr ?? bugun.slice(0, 7)}
            onTanla={(davr) => boshqasi({ davr })}
          />
        </>
      )}
      cta={(javob) => {
        const flockId = javob?.poda?.id;
        if (!javob) return null;
        if (flockId === undefined)
          return <AsosiyTugma matn="Kunlar bo'yicha ochish — poda yo'q" ochiq={false} onPress={() => {}} />;
        const { dan, gacha: oxiri } = davrOraligi(javob.davr);
        const gacha = javob.davr === bugun.slice(0, 7) ? bugun : oxiri;
        return (
          <AsosiyTugma
            matn="Kunlar bo'yicha ochish"
            onPress={() => och({ nom: "kunlarYigim", flockId, dan, gacha })}
          />
        );
      }}
    >
      {(javob) => {
        const { natija, usul } = javob;
        return natija && usul ? (
          <Natija natija={natija} usul={usul} pulYopiq={javob.summalarYopiq === true} />
        ) : (
          <Text style={u.matn}>Tuxumchi poda yo'q.</Text>
        );
      }}
    </HisobotSahifa>
  );
}

interface NatijaProps {
  natija: NonNullable<TuxumchilikHisobotiJavobi["natija"]>;
  usul: NonNullable<TuxumchilikHisobotiJavobi["usul"]>;
  pulYopiq: boolean;
}

function Natija({ natija: n, usul, pulYopiq }: NatijaProps) {
  const { u } = useTema();
  const narxYoq = pulYopiq ? "—" : "Ma'lumot yo'q — yem narxi yoki tuxum yo'q";
  return (
    <>
      <OqishMaydon sarlavha="Jami yig'im" qiymat={`${sonMatn(n.jami)} dona`} />
      <OqishMaydon sarlavha="Sotishga yaroqli" qiymat={`${sonMatn(n.yaroqli)} dona`} />
      <OqishMaydon sarlavha="Singan / brak" qiymat={`${sonMatn(n.singanBrak)} dona`} />
      <HisobKarta
        sarlavha={`Davr tuxumdorligi · ${sonMatn(n.kunlar)} kun`}
        qiymat={foizMatn(n.tuxumdorlik)}
        belgi="egg.single"
      />
      <Text style={u.izoh}>{usul.tuxumdorlik}</Text>
      <OqishMaydon
        sarlavha="10 tuxumga yem"
        qiymat={n.yem10 == null ? "Ma'lumot yo'q" : `${sonMatn(n.yem10, 3)} kg`}
      />
      <Text style={u.izoh}>{usul.yem10}</Text>
      <OqishMaydon
        sarlavha="Tannarx / dona"
        qiymat={n.tannarxDona == null ? narxYoq : pulMatn(n.tannarxDona)}
      />
      <Text style={u.izoh}>{usul.tannarx}</Text>
    </>
  );
}
