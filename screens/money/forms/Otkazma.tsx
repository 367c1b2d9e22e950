import { useRef, useState } from "react";
import { OFLAYN_YOL } from "@/data/cache/oflaynYollar";
import { useYuklash } from "@/data/cache/useYuklash";
import type { PulHisoblariJavobi } from "@/data/money/javoblar";
import { useBugunKun } from "@/data/today/useBugun";
import { hisobMablagPrevyu, type PulHisobi } from "@/domain/trade/mablag";
import { otkazmaNatija } from "@/domain/trade/otkazmaNatija";
import { pulSom, pulSon, summaTiyin } from "@/domain/trade/summa";
import { otkazmaXatosi } from "@/domain/trade/tolov";
import { useMaydonlar } from "@/ui/forms/useMaydonlar";
import { hisobIkonka, summagaFokus } from "@/ui/money/formaHisobi";
import { CtaXato, HisobMablagOgohi, SummaMaydon } from "@/ui/money/formaQismlari";
import { PulAlmashtirTugma, PulHisobKarta } from "@/ui/money/hisobKartalari";
import { hisobJoyi } from "@/ui/money/hisobMatnlari";
import { PulJamlanma } from "@/ui/money/jamlanma";
import { qoldiqYashirin, useKeshHolati } from "@/ui/money/keshHolati";
import { PulFormaSahifa } from "@/ui/money/PulFormaSahifa";
import { PulGuruhKarta, PulGuruhSarlavha } from "@/ui/money/PulGuruhKarta";
import { PulOgohQator } from "@/ui/money/PulOgohQator";
import { PulQatorForma } from "@/ui/money/PulQatorForma";
import { PulYuklash } from "@/ui/money/sozlama";
import { PulCta } from "@/ui/money/tugmalar";
import { usePulYuborish } from "@/ui/money/yuborish";
import { yuklashHolati } from "@/ui/page/Yuklash";
import type { Kiritish } from "@/ui/theme/TextInput";
import { HisobVaragi } from "./HisobVaragi";
import { type OtkazmaMaydonlari, otkazmaKomissiyasi, otkazmaSorovi } from "./pulSorovlari";
import { SanaIzohKarta } from "./SanaIzohKarta";
import { BOSH_SANA_IZOH, sanaIzohIflosmi } from "./sanaIzoh";

const SARLAVHA = "Oʻtkazma";

/** Money goes from one of the farm's accounts to another. */
export function Otkazma({ manbaId = null }: { manbaId?: string | null }) {
  const yuklash = useYuklash<PulHisoblariJavobi>(OFLAYN_YOL.hisoblar);
  const k = useKeshHolati(yuklash);
  const bugun = useBugunKun();
  const [m, qoy] = useMaydonlar<OtkazmaMaydonlari>(() => ({
    ...BOSH_SANA_IZOH,
    manbaId,
    manzilId: null,
    xom: "",
    komissiyaXom: "",
  }));
  const [komissiyaOchiq, setKomissiyaOchiq] = useState(false);
  const [varaq, setVaraq] = useState<"manba" | "manzil" | null>(null);
  const maydon = useRef<Kiritish>(null);
  const { band, xato, mablag, yubor } = usePulYuborish();

  if (!yuklash.data) return <PulYuklash sarlavha={SARLAVHA} {...yuklashHolati(yuklash)} />;

  const hisoblar = yuklash.data.hisoblar.filter((h) => h.active);
  const top = (id: string | null) => hisoblar.find((h) => h.id === id) ?? null;
  const [manba, manzil] = [top(m.manbaId), top(m.manzilId)];
  const summa = summaTiyin(m.xom);
  const komissiya = otkazmaKomissiyasi(m);
  const chiqim = summa == null ? null : summa + (komissiya ?? 0);
  const kam = hisobMablagPrevyu(hisoblar, m.manbaId, chiqim, k);
  const otkazmaXato =
    manba && manzil && summa != null
      ? otkazmaXatosi({
          manbaId: manba.id,
          manzilId: manzil.id,
          summaTiyin: summa,
          komissiyaTiyin: komissiya ?? 0,
        })
      : null;
  const tayyor = !!summa && !!manba && !!manzil && komissiya != null && otkazmaXato == null && kam == null;
  const { qolar, bolar } = otkazmaNatija(manba, manzil, summa, komissiya);
  const natija = [
    ...(qoldiqYashirin(manba)
      ? []
      : [
          {
            yorliq: `${manba ? hisobJoyi(manba, "da", manzil) : "Manbada"} qoladi`,
            summa: pulSon(qolar),
          },
        ]),
    ...(qoldiqYashirin(manzil)
      ? []
      : [
          {
            yorliq: `${manzil ? hisobJoyi(manzil, "da", manba) : "Manzilda"} boʻladi`,
            summa: pulSon(bolar),
          },
        ]),
  ];

  const saqla = () => yubor(otkazmaSorovi(m, { bugun, manba, manzil }), { bolim: "Oʻtkazma" });

  return (
    <PulFormaSahifa
      sarlavha={SARLAVHA}
      ostSarlavha="Hisoblar oʻrtasida pul oʻtkazish"
      qadam="1 / 1"
      iflos={
        (m.xom + m.komissiyaXom).trim() !== "" ||
        sanaIzohIflosmi(m) ||
        m.manbaId !== manbaId ||
        m.manzilId != null
      }
      cta={
        <>
          <CtaXato xato={xato} mablag={mablag} />
          <PulCta matn="Oʻtkazmani tasdiqlash" band={band} ochiq={tayyor} onPress={saqla} />
        </>
      }
    >
      <SummaMaydon ref={maydon} xom={m.xom} onChange={(xom) => qoy({ xom })} xato={!!(kam ?? mablag)} />
      {otkazmaXato && <PulOgohQator ton="yomon" matn={otkazmaXato} />}
      <PulGuruhSarlavha tur="yorliq" matn="Qayerdan" />
      <HisobKartasi hisob={manba} onPress={() => setVaraq("manba")} />
      <PulAlmashtirTugma onPress={() => qoy({ manbaId: m.manzilId, manzilId: m.manbaId })} />
      <PulGuruhSarlavha tur="yorliq" matn="Qayerga" />
      <HisobKartasi hisob={manzil} onPress={() => setVaraq("manzil")} />
      <HisobMablagOgohi
        hisoblar={hisoblar}
        hisobId={m.manbaId}
        summaTiyin={chiqim}
        k={k}
        sana={m.kun}
        onBoshqaHisob={() => setVaraq("manba")}
        onSummaOzgartir={() => summagaFokus(maydon.current)}
      />
      {komissiyaOchiq ? (
        <SummaMaydon
          avtoFokus
          yorliq="Komissiya"
          xom={m.komissiyaXom}
          onChange={(komissiyaXom) => qoy({ komissiyaXom })}
          xato={komissiya == null}
        />
      ) : (
        <PulGuruhKarta>
          <PulQatorForma
            birinchi
            ikonka="receipt-outline"
            yorliq="Komissiya"
            qiymat={pulSom(komissiya)}
            chevron={false}
            onPress={() => setKomissiyaOchiq(true)}
          />
        </PulGuruhKarta>
      )}
      {natija.length > 0 && (
        <>
          <PulGuruhSarlavha tur="yorliq" matn="Natija" />
          <PulJamlanma qatorlar={natija} />
        </>
      )}
      <SanaIzohKarta kun={m.kun} izoh={m.izoh} onChange={qoy} placeholder="Bankka topshirish" />
      <PulOgohQator
        fonsiz
        ton="info"
        matn={komissiya ? "Jami pul komissiya qadar kamayadi" : "Ichki oʻtkazma — jami pul oʻzgarmaydi"}
      />
      {/* A sheet for each side: a second tap on one that slides out must not reach the other side */}
      <HisobVaragi
        korinadi={varaq === "manba"}
        sarlavha="Qayerdan"
        hisoblar={hisoblar}
        tanlangan={m.manbaId}
        k={k}
        onTanla={(id) => qoy({ manbaId: id })}
        onYop={() => setVaraq(null)}
      />
      <HisobVaragi
        korinadi={varaq === "manzil"}
        sarlavha="Qayerga"
        hisoblar={hisoblar}
        tanlangan={m.manzilId}
        k={k}
        onTanla={(id) => qoy({ manzilId: id })}
        onYop={() => setVaraq(null)}
      />
    </PulFormaSahifa>
  );
}

function HisobKartasi({ hisob, onPress }: { hisob: PulHisobi | null; onPress: () => void }) {
  return (
    <PulHisobKarta
      bosh={!hisob}
      ikonka={hisobIkonka(hisob?.turi)}
      nom={hisob?.nom ?? "Hisobni tanlang"}
      qoldiq={hisob && !qoldiqYashirin(hisob) ? pulSon(hisob.qoldiqTiyin) : null}
      onPress={onPress}
    />
  );
}
