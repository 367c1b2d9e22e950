import type { XaridHujjatiJavobi, XaridHujjatiQatori } from "@/data/purchases/javoblar";
import { useQator } from "@/data/session/ruxsatlar";
import { yaxlitMiqdorMatn } from "@/domain/core/miqdor";
import { pulMatn } from "@/domain/core/pul";
import { sanaMatn } from "@/domain/core/sana";
import { bolinmasPul } from "@/domain/trade/bolinmasPul";
import { birlikNomi } from "@/domain/trade/ombor";
import { GuruhKarta } from "@/ui/kit/GuruhKarta";
import { GuruhQatori } from "@/ui/kit/GuruhQatori";
import { OngUstun } from "@/ui/kit/OngUstun";
import { useNavAmallar } from "@/ui/nav/nav";
import { useTema } from "@/ui/theme/tema";
import { KvQator } from "./XaridHero";

interface Props {
  xarid: XaridHujjatiJavobi;
}

/** Beside more letters of a sum, goods and their quantities would break in the middle, and so would a date. */
const SUMMA_SIGADI = { tovar: 12, tolov: 15 };

/** The sum at the end of a row, or on a line of its own. */
const summaJoyi = (summa: string, sigadi: number, rang?: string) => {
  const ustun = <OngUstun son={summa} olcham={16} rang={rang} />;
  return { ongYorliq: summa, ...(summa.length > sigadi ? { ostida: ustun } : { ong: ustun }) };
};

function qatorIzohi(q: XaridHujjatiQatori): string {
  const miqdor = (nom: string, x: number) => `${nom} ${yaxlitMiqdorMatn(x)} ${birlikNomi(q.birlik)}`;
  const bekor = q.bekorMiqdor ?? 0;
  return [
    miqdor("buyurtma", q.miqdor),
    miqdor("qabul", q.qabulMiqdor),
    ...(bekor > 0 ? [miqdor("bekor", bekor)] : []),
    ...(q.qaytarilganMiqdor > 0 ? [miqdor("qaytarilgan", q.qaytarilganMiqdor)] : []),
  ].join(" · ");
}

export function TovarKarta({
  xarid,
  qaytariladigan,
  onQaytar,
}: Props & { qaytariladigan: readonly XaridHujjatiQatori[]; onQaytar: (lineId: string) => void }) {
  return (
    <GuruhKarta sarlavha="Tovar">
      {xarid.qatorlar.map((q, i) => {
        const summa = bolinmasPul(q.summaTiyin);
        return (
          <GuruhQatori
            key={q.id}
            birinchi={i === 0}
            sarlavha={q.nom}
            sarlavhaSatr={2}
            izoh={qatorIzohi(q)}
            izohSatr={0}
            {...summaJoyi(summa, SUMMA_SIGADI.tovar)}
            onPress={qaytariladigan.includes(q) ? () => onQaytar(q.id) : undefined}
          />
        );
      })}
    </GuruhKarta>
  );
}

export function HisobKartasi({ xarid: x }: Props) {
  const { r } = useTema();
  return (
    <GuruhKarta sarlavha="Hisob">
      <KvQator birinchi nom="Qabul qilingan qiymat" qiymat={pulMatn(x.qabulTiyin)} />
      {(x.bekorTiyin ?? 0) > 0 && <KvQator nom="Bekor qilingan" qiymat={pulMatn(x.bekorTiyin)} />}
      <KvQator nom="To'langan" qiymat={pulMatn(x.tolanganTiyin - x.qaytganPulTiyin)} />
      {x.qaytarilganTiyin > 0 && <KvQator nom="Qaytarilgan" qiymat={pulMatn(x.qaytarilganTiyin)} />}
      {x.ortiqchaTiyin > 0 ? (
        <KvQator nom="Ta'minotchidagi ortiqcha" qiymat={pulMatn(x.ortiqchaTiyin)} rang={r.axborot} />
      ) : (
        <KvQator nom="Qarz" qiymat={pulMatn(x.qarzTiyin)} rang={x.qarzTiyin > 0 ? r.ogohMatn : undefined} />
      )}
    </GuruhKarta>
  );
}

export function TolovlarKarta({ xarid: { tolovlar, raqam } }: Props) {
  const { r } = useTema();
  const { och } = useNavAmallar();
  const ochadi = useQator("pul.korish:hujjatlar");
  if (!tolovlar) return null;
  return (
    <GuruhKarta sarlavha={`To'lovlar · ${tolovlar.length} ta`}>
      {tolovlar.length === 0 && (
        <GuruhQatori birinchi sarlavha="To'lov yo'q" izoh="Bu xarid uchun hali pul berilmagan" />
      )}
      {tolovlar.map((t, i) => {
        const summa = `${t.qaytim ? "+" : "−"}${bolinmasPul(t.summaTiyin)}`;
        return (
          <GuruhQatori
            key={t.id}
            birinchi={i === 0}
            sarlavha={`${sanaMatn(t.sana)} · ${t.qaytim ? "Qaytim" : "To'lov"}`}
            sarlavhaSatr={2}
            izoh={t.kassa ?? "kassa —"}
            {...summaJoyi(summa, SUMMA_SIGADI.tolov, t.qaytim ? r.yaxshi : undefined)}
            onPress={ochadi ? () => och({ nom: "pulHarakat", id: t.id, orqaMatn: raqam }) : undefined}
          />
        );
      })}
    </GuruhKarta>
  );
}

export function QaytarishlarKarta({ xarid: { qaytarishlar } }: Props) {
  const { och } = useNavAmallar();
  if (qaytarishlar.length === 0) return null;
  return (
    <GuruhKarta sarlavha="Qaytarishlar">
      {qaytarishlar.map((q, i) => (
        <GuruhQatori
          key={q.id}
          birinchi={i === 0}
          sarlavha={`${q.raqam} · ${pulMatn(q.summaTiyin)}`}
          izoh={`${sanaMatn(q.sana)} · ${q.usul === "PUL" ? "pul qaytdi" : "qarzdan kamaydi"}`}
          onPress={() => och({ nom: "qaytarishHujjati", id: q.id })}
        />
      ))}
    </GuruhKarta>
  );
}

export function BekorlarKarta({ xarid: { bekorlar, qatorlar } }: Props) {
  if (!bekorlar?.length) return null;
  return (
    <GuruhKarta sarlavha="Qoldiq bekorlari">
      {bekorlar.map((b, i) => {
        const qator = qatorlar.find((q) => q.id === b.lineId);
        const miqdor = [qator?.nom, yaxlitMiqdorMatn(b.miqdor), qator && birlikNomi(qator.birlik)];
        return (
          <GuruhQatori
            key={b.id}
            birinchi={i === 0}
            sarlavha={`${b.raqam} · qoldiq bekor · ${pulMatn(b.qiymatTiyin)}`}
            sarlavhaSatr={2}
            izoh={`${sanaMatn(b.sana)} · ${miqdor.filter(Boolean).join(" ")} · ${b.sabab}`}
            izohSatr={3}
          />
        );
      })}
    </GuruhKarta>
  );
}
