/*
 * Shows the feed efficiency and losses of one broiler batch; the figures come from the server and
 * are only worded here. The load result goes to HisobotSahifa, which draws waiting and failure and
 * calls the body only with an answer in hand. For a batch that is still open a line says that the
 * figures are preliminary, and the facts that were lacking are listed at the end.
 */
import { useYuklash } from "@/data/cache/useYuklash";
import { type BroylerSamaradorligiJavobi, partiyaHisobotYoli } from "@/data/reports/javoblar";
import { yaxlitMiqdorMatn } from "@/domain/core/miqdor";
import { foizMatn, sonMatn } from "@/domain/core/son";
import { HisobKarta } from "@/ui/forms/HisobKarta";
import { OqishMaydon } from "@/ui/forms/OqishMaydon";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { HolatChizigi } from "@/ui/kit/HolatChizigi";
import { Karta } from "@/ui/kit/Karta";
import { useNavAmallar } from "@/ui/nav/nav";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { HisobotSahifa } from "./HisobotSahifa";

/**
 * Stands in place of a figure that is null, so that missing data is not read as zero.
 */
const YOQ = "Ma'lumot yo'q";
/**
 * The loose comparison catches undefined as well as null. A value of 0 passes the check and is
 * shown as a quantity in kg.
 */
const kg = (x: number | null) => (x == null ? YOQ : `${yaxlitMiqdorMatn(x)} kg`);
const bosh = (x: number | null) => (x == null ? YOQ : `${sonMatn(x)} bosh`);

/** What a batch made of its feed, and how many birds it lost. */
export function BroylerSamaradorligi({ batchId }: { batchId: string }) {
  const { u } = useTema();
  const { och } = useNavAmallar();
  // The efficiency figures sit one step below the batch's own report path, so batchId alone
  // decides what is loaded.
  const y = useYuklash<BroylerSamaradorligiJavobi>(`${partiyaHisobotYoli(batchId)}/samaradorlik`);
  // cta runs with null while there is no answer, hence its guard: the button to the daily records
  // appears together with the figures.
  return (
    <HisobotSahifa
      y={y}
      sarlavha="Broyler samaradorligi"
      cta={(s) =>
        s && <AsosiyTugma matn="Kunlik qaydlarni ochish" onPress={() => och({ nom: "tarix", batchId })} />
      }
    >
      {(s) => (
        <>
          <OqishMaydon sarlavha="Partiya" qiymat={`${s.partiya.kod} · ${s.partiya.holat}`} />
          {!s.partiya.yakunlangan && (
            <HolatChizigi
              turi="axborot"
              matn="Partiya ochiq — ko'rsatkichlar dastlabki, yakuniy natija emas."
            />
          )}
          <OqishMaydon sarlavha="Sarflangan yem" qiymat={kg(s.yemKg)} />
          <OqishMaydon sarlavha="Hisobga olingan tirik vazn" qiymat={kg(s.tirikVaznKg)} />
          <Text style={u.izoh}>
            So'yishga {bosh(s.chiqarishlar.soyildi)} · tirik sotuv {bosh(s.chiqarishlar.tirikSotildi)} — har
            biri bir marta
          </Text>
          <HisobKarta
            sarlavha="Oddiy FCR"
            qiymat={s.fcr == null ? YOQ : `${sonMatn(s.fcr, 2)} kg/kg`}
            belgi="weight.scale"
          />
          <OqishMaydon sarlavha="Hisob usuli" qiymat={s.usul} />
          <OqishMaydon
            sarlavha="Boshlang'ich / chiqim"
            qiymat={`${sonMatn(s.keldi)} / ${sonMatn(s.nobud)} bosh`}
          />
          <HisobKarta sarlavha="Chiqim ulushi" qiymat={foizMatn(s.nobudUlush)} belgi="chart.pie.mortality" />
          {s.yetishmaydi.length > 0 && (
            <Karta>
              <Text style={u.bolimSarlavha}>Yetishmayotgan faktlar</Text>
              {s.yetishmaydi.map((fakt) => (
                <Text key={fakt} style={u.matn}>
                  • {fakt}
                </Text>
              ))}
            </Karta>
          )}
        </>
      )}
    </HisobotSahifa>
  );
}
