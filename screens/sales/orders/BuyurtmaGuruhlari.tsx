import type { Buyurtma } from "@/data/sales/buyurtmaJavoblari";
import { MINUS } from "@/domain/core/matn";
import { somMatn } from "@/domain/core/pul";
import { sanaMatn } from "@/domain/core/sana";
import { buyurtmaOchiqmi } from "@/domain/trade/buyurtma";
import type { SavdoTuri } from "@/domain/trade/savdoQatori";
import { havolalar } from "@/platform/havolalar";
import type { IkonkaId } from "@/ui/icons/ikonkalar";
import { GuruhKarta } from "@/ui/kit/GuruhKarta";
import { useNavAmallar } from "@/ui/nav/nav";
import { useTema } from "@/ui/theme/tema";
import { qatorIzohi, qatorQiymati, summaMatni } from "./buyurtmaMatnlari";
import { Kv } from "./Kv";

const TUR_IKONKALARI: Record<SavdoTuri, IkonkaId> = {
  TUXUM: "egg.whole",
  TIRIK: "revavez.hen.flat",
  GOSHT: "meat.steak",
  JOJA: "chick",
  MAHSULOT: "warehouse.accent",
};

type Props = { b: Buyurtma };

export function SummaGuruhi({ b }: Props) {
  const farq = b.vaznFarqiTiyin;
  return (
    <GuruhKarta sarlavha="Summa">
      <Kv birinchi nom="Buyurtma qiymati (reja)" qiymat={summaMatni(b.jamiTiyin, b.jamiTaxminiy)} />
      <Kv nom="Topshirildi (sotuvlar)" qiymat={summaMatni(b.topshirilganTiyin)} />
      {farq ? (
        <Kv
          nom="Tortish farqi"
          izoh="Tortilgan vazn bo'yicha sotuv − reja"
          qiymat={(farq > 0 ? "+" : MINUS) + somMatn(Math.abs(farq))}
        />
      ) : null}
      {b.bekorTiyin !== undefined && b.bekorTiyin !== 0 && (
        <Kv
          nom="Bekor qilingan qoldiq"
          izoh="buyurtma narxida"
          qiymat={summaMatni(b.bekorTiyin, b.bekorTaxminiy)}
        />
      )}
      <Kv nom="Ochiq" qiymat={summaMatni(b.ochiqTiyin, b.ochiqTaxminiy)} />
    </GuruhKarta>
  );
}

export const TarkibGuruhi = ({ b }: Props) => (
  <GuruhKarta sarlavha="Tarkib">
    {b.qatorlar.map((q, i) => (
      <Kv
        key={q.id}
        birinchi={i === 0}
        ikonka={TUR_IKONKALARI[q.turi]}
        nom={q.nom}
        izoh={qatorIzohi(q)}
        qiymat={qatorQiymati(q)}
      />
    ))}
  </GuruhKarta>
);

export function TolovGuruhi({ b }: Props) {
  const { r } = useTema();
  const telefon = b.mijozTelefon;
  return (
    <GuruhKarta sarlavha="To'lov">
      <Kv
        birinchi
        nom="Avans (qo'llanmagan)"
        qiymat={summaMatni(b.qolganAvansTiyin)}
        rang={b.qolganAvansTiyin > 0 ? r.yaxshi : undefined}
      />
      {buyurtmaOchiqmi(b.holat) && (
        <Kv nom="Qolgan" izoh="ochiq − avans" qiymat={summaMatni(b.qoldiqTiyin, b.ochiqTaxminiy)} />
      )}
      <Kv
        nom="Mijoz"
        ikonka="contact.phone"
        izoh={b.mijoz?.ism ?? "—"}
        qiymat={telefon || null}
        bosh="kiritilmagan"
        // A tablet may have no dialer
        onPress={telefon ? () => void havolalar.qongiroq(telefon).catch(() => {}) : undefined}
      />
    </GuruhKarta>
  );
}

export function SotuvlarGuruhi({ b }: Props) {
  const { och } = useNavAmallar();
  if (b.sotuvlar.length === 0) return null;
  return (
    <GuruhKarta sarlavha="Topshirish sotuvlari">
      {b.sotuvlar.map((s, i) => (
        <Kv
          key={s.id}
          birinchi={i === 0}
          ikonka="expense.receipt.reference"
          nom={s.raqam}
          izoh={`${s.bekor ? "Bekor" : "Topshirish"} · ${sanaMatn(s.sana)}`}
          qiymat={summaMatni(s.jamiTiyin)}
          onPress={() => och({ nom: "savdoHujjat", id: s.id })}
        />
      ))}
    </GuruhKarta>
  );
}
