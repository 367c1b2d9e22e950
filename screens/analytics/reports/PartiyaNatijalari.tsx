import { useYuklash } from "@/data/cache/useYuklash";
import { type PartiyaNatijalariJavobi, sorovYoli } from "@/data/reports/javoblar";
import { natijaQatoriMatni } from "@/data/reports/matnlar";
import { useQator } from "@/data/session/ruxsatlar";
import { useBugunKun } from "@/data/today/useBugun";
import { pulMatn } from "@/domain/core/pul";
import type { DavrKalit } from "@/domain/core/turlar";
import { DavrTanlov } from "@/ui/forms/DavrTanlov";
import { OqishMaydon } from "@/ui/forms/OqishMaydon";
import { HolatChizigi } from "@/ui/kit/HolatChizigi";
import { KartaQator } from "@/ui/kit/KartaQator";
import { Nishon } from "@/ui/kit/Nishon";
import { useNavAmallar } from "@/ui/nav/nav";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { HisobotSahifa } from "./HisobotSahifa";
import { useNatijaOch } from "./useNatijaOch";

export interface PartiyaNatijalariProps {
  davr?: DavrKalit;
  xona?: string;
}

/** A month's batches with what they earned. */
export function PartiyaNatijalari({ davr, xona }: PartiyaNatijalariProps) {
  const { u } = useTema();
  const { almashtir } = useNavAmallar();
  const natijaOch = useNatijaOch();
  const bugun = useBugunKun();
  const summali = useQator("pul.korish:summalar");
  const y = useYuklash<PartiyaNatijalariJavobi>(sorovYoli("/hisobot", { davr, xona }));
  return (
    <HisobotSahifa
      y={y}
      sarlavha="Partiya natijasi"
      boshqaruv={(javob) => (
        <>
          {xona !== undefined && (
            <OqishMaydon
              sarlavha="Xona"
              qiymat={(javob ?? y.data)?.xonalar.find((x) => x.id === xona)?.nom ?? "Tanlangan xona"}
            />
          )}
          <DavrTanlov
            bugun={bugun}
            davr={javob?.davr ?? davr ?? bugun.slice(0, 7)}
            onTanla={(yangi) =>
              almashtir({ nom: "partiyaNatijalari", davr: yangi, ...(xona !== undefined && { xona }) })
            }
          />
        </>
      )}
    >
      {({ partiyalar, taqsimlanmaganUmumiyTiyin: umumiy }) => (
        <>
          {partiyalar.length === 0 && <Text style={u.matn}>Bu davrda faol partiya yo'q.</Text>}
          {partiyalar.map((p) => (
            <KartaQator
              key={p.id}
              belgi="chick"
              sarlavha={`${p.kod} · ${p.holat}`}
              // With a value, if an empty one, the badge stands beside the title and leaves the sums their room
              qiymat={null}
              izoh={natijaQatoriMatni(p)}
              nishon={
                <Nishon
                  matn={p.dastlabki ? "Dastlabki" : "Yakuniy"}
                  turi={p.dastlabki ? "ogohlantirish" : "muvaffaqiyat"}
                />
              }
              onPress={() => natijaOch(p.id)}
            />
          ))}
          {/* biome-ignore lint/plugin: null is one that couldn't be worked out; archived lists have none */}
          {umumiy === null && summali && (
            <HolatChizigi
              turi="ogohlantirish"
              matn="Taqsimlanmagan umumiy xarajat hisoblanmadi — tovuq hodisalari daftarini tekshiring."
            />
          )}
          {umumiy != null && umumiy > 0 && (
            <OqishMaydon
              sarlavha="Taqsimlanmagan umumiy xarajat (keyingi partiya kutilmoqda)"
              qiymat={pulMatn(umumiy)}
            />
          )}
          <Text style={u.izoh}>
            Bosh, kg, dona va so'm alohida — bitta raqamga qo'shilmaydi. Foyda — pul qoldig'i emas.
          </Text>
        </>
      )}
    </HisobotSahifa>
  );
}
