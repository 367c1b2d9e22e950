import { useOziniYuklash } from "@/data/cache/useYuklash";
import type { TuxumPartiyaKorinishi } from "@/data/layers/javoblar";
import { tuxumPartiyaYoli } from "@/data/layers/yollar";
import { useQator } from "@/data/session/ruxsatlar";
import { kiritilganmi, sonMatn } from "@/domain/core/son";
import { AmalKartasi } from "@/ui/kit/AmalKartasi";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { KartaQator } from "@/ui/kit/KartaQator";
import { Nishon } from "@/ui/kit/Nishon";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { QiymatQator } from "../QiymatQator";
import { lotManbasi } from "./lotManbasi";
import { NaslliTuxum } from "./NaslliTuxum";

/** The eggs of one collection, from the henhouse to the sale or the incubator. */
export function TuxumPartiya({ lotId }: { lotId: string }) {
  const yuklash = useOziniYuklash(tuxumPartiyaYoli(lotId));
  const k = yuklash.data;
  if (!k) return <Yuklash sarlavha="Tuxum partiyasi" {...yuklashHolati(yuklash)} />;
  return k.naslli ? <NaslliTuxum k={k} naslli={k.naslli} /> : <LotKartasi k={k} />;
}

function LotKartasi({ k }: { k: TuxumPartiyaKorinishi }) {
  const { och } = useNavAmallar();
  const omborRuxsati = useQator("ombor.korish:qoldiq");
  const tayyor = k.holat === "SOTISHGA_TAYYOR";
  const saralangan = kiritilganmi(k.saralanganJami);
  return (
    <Sahifa ichki sarlavha={`${k.kod} · Tuxum partiyasi`} cta={<LotAmali k={k} />}>
      <KartaQator
        belgi="revavez.hen.hero"
        sarlavha="Manba"
        izoh={lotManbasi(k)}
        onPress={() => och({ nom: "tuxum", flockId: k.manba.flockId })}
      />
      <QiymatQator belgi="egg.single" nom="Butun kirim" qiymat={`${sonMatn(k.butunKirim)} dona`} />
      <KartaQator
        belgi="egg.single"
        sarlavha="O'lchamlar"
        izoh={
          saralangan
            ? `Yirik ${sonMatn(k.yirik)} · O'rta ${sonMatn(k.orta)} · Mayda ${sonMatn(k.mayda)}`
            : "Hali saralanmagan"
        }
      />
      {saralangan && (k.qoldiq ?? 0) > 0 && (
        <XabarQatori turi="xato" matn={`Saralanmagan qoldiq: ${sonMatn(k.qoldiq)} dona — ochiq turibdi.`} />
      )}
      {k.qadoq && <KartaQator belgi="warehouse.accent" sarlavha="Qadoq" izoh={qadoqMatni(k.qadoq)} />}
      <KartaQator
        belgi="warehouse.accent"
        sarlavha="Joylashuv"
        izoh={k.joylashuv ?? "Saralashda belgilanadi"}
      />
      <KartaQator
        belgi={tayyor ? "✅" : "⏳"}
        sarlavha="Holat"
        izoh={k.holatMatni}
        urgu={tayyor ? "muvaffaqiyat" : undefined}
        nishon={<Nishon turi={tayyor ? "muvaffaqiyat" : "ogohlantirish"} matn={k.holatMatni} />}
      />
      <KartaQator
        belgi="action.swap"
        sarlavha="Harakatlar"
        izoh={`Yig'im ✓ → Saralash ${saralangan ? "✓" : "…"} → Savdo`}
      />
      {omborRuxsati && (
        <AmalKartasi
          belgi="doc.cost"
          matn="Ombor harakatlari"
          izoh="Qoldiq, sinish va ko'chirish"
          onPress={() => och({ nom: "ombor" })}
        />
      )}
    </Sahifa>
  );
}

/** What comes next for the lot, where the user may. */
function LotAmali({ k }: { k: TuxumPartiyaKorinishi }) {
  const { och, tabdaOch } = useNavAmallar();
  const saralash = useQator("tuxum.yigim:saralash");
  const sotuv = useQator("savdo.yozish:sotuv");
  if (!kiritilganmi(k.saralanganJami))
    return saralash ? (
      <AsosiyTugma matn="Saralash" onPress={() => och({ nom: "saralash", lotId: k.id })} />
    ) : null;
  if (!sotuv) return null;
  const manbaId = k.savdoManbaId;
  return (
    <AsosiyTugma
      matn={manbaId ? "Shu partiyadan sotish" : "Umumiy qoldiqdan sotish"}
      onPress={() => tabdaOch("savdo", { nom: "yangiSavdo", tur: "TUXUM", ...(manbaId && { manbaId }) })}
    />
  );
}

function qadoqMatni({ nom, sigim, toliq, qoldiqDona }: NonNullable<TuxumPartiyaKorinishi["qadoq"]>): string {
  const sochma = qoldiqDona === 0 ? "" : ` + ${sonMatn(qoldiqDona)} dona`;
  return `${sonMatn(toliq)} ${nom.toLowerCase()} × ${sonMatn(sigim)} dona${sochma}`;
}
