import type { XaridKassalari } from "@/data/daily/javoblar";
import { pulMatn } from "@/domain/core/pul";
import { kunQosh } from "@/domain/core/sana";
import { sonMatn } from "@/domain/core/son";
import type { SanaKalit } from "@/domain/core/turlar";
import { HisobKarta } from "@/ui/forms/HisobKarta";
import { KassaMinusOgohi } from "@/ui/forms/KassaMinusOgohi";
import { KeyinSanaMaydon } from "@/ui/forms/KeyinSanaMaydon";
import { MatnMaydon } from "@/ui/forms/MatnMaydon";
import { SonMaydon } from "@/ui/forms/SonMaydon";
import { TanlovMaydon } from "@/ui/forms/TanlovMaydon";
import { type KeshHolati, qoldiqIzohi } from "@/ui/money/keshHolati";
import {
  type JojaXaridiHukmi,
  type JojaXaridiHuquqi,
  type JojaXaridiMaydonlari,
  YANGI_TAMINOTCHI,
} from "./jojaXaridiHukmi";

const JOJA_NARXI_IXTIYORIY_IZOH =
  "Ixtiyoriy. Bo'sh qolsa xarajat va qarz yozilmaydi — keyin «Jo'ja xaridini tuzatish»da qo'shasiz. 0 — bepul jo'ja.";
/** Between the earliest due day and the one that is suggested. */
const MUDDAT_KUN = 8;

interface Props {
  m: JojaXaridiMaydonlari;
  qoy: (yangi: Partial<JojaXaridiMaydonlari>) => void;
  hukm: JojaXaridiHukmi;
  bosh: number | null;
  /** The earliest day on which a debt can be due. */
  engErta: SanaKalit;
  kassalar: XaridKassalari["kassalar"];
  keshHolati: KeshHolati;
  taminotchilar: { id: string; nom: string }[];
  huquq: JojaXaridiHuquqi;
}

/** The fields of the purchase that apply at the moment. */
export function JojaXaridiBlok(p: Props) {
  const { m, qoy, hukm, bosh, huquq } = p;
  const { narxsiz, bepul, xarid } = hukm;
  return (
    <>
      <TanlovMaydon
        sarlavha="Ta'minotchi"
        majburiy={!narxsiz}
        belgi="people.accent"
        variantlar={[
          ...p.taminotchilar.map(({ id, nom }) => ({ id, matn: nom })),
          { id: YANGI_TAMINOTCHI, matn: "+ Yangi ta'minotchi" },
        ]}
        tanlangan={m.taminotchiId}
        onTanla={(taminotchiId) => qoy({ taminotchiId })}
      />
      {hukm.yangimi && (
        <MatnMaydon
          sarlavha="Ta'minotchi nomi"
          majburiy
          qiymat={m.yangiTaminotchi}
          onChange={(yangiTaminotchi) => qoy({ yangiTaminotchi })}
        />
      )}
      <SonMaydon
        sarlavha="1 jo'ja narxi"
        belgi="money.coins.flat"
        birlik="so'm"
        kasr={2}
        qiymat={m.narx}
        onChange={(narx) => qoy({ narx })}
        xato={hukm.narxOqildi && xarid.jamiTiyin == null ? xarid.xato : null}
        tushuntirish={
          bepul ? "Bepul jo'ja: 0 so'mlik xarid yoziladi, qarz va to'lov yo'q." : JOJA_NARXI_IXTIYORIY_IZOH
        }
      />
      {xarid.jamiTiyin != null && bosh != null && (
        <HisobKarta
          sarlavha={`Jami: ${sonMatn(bosh)} bosh × ${pulMatn(xarid.narxTiyin)}`}
          belgi="expense.receipt.reference"
          qiymat={pulMatn(xarid.jamiTiyin)}
        />
      )}
      {!narxsiz && !bepul && huquq.tolov && (
        <SonMaydon
          sarlavha="Hozir to'lanadi"
          belgi="money.coins.flat"
          birlik="so'm"
          kasr={2}
          qiymat={m.tolanadi}
          onChange={(tolanadi) => qoy({ tolanadi })}
          xato={xarid.jamiTiyin != null && m.tolanadi.trim() !== "" ? xarid.xato : null}
          tushuntirish="Bo'sh yoki 0 — hammasi ta'minotchiga qarz bo'lib qoladi."
        />
      )}
      {xarid.tolanganTiyin > 0 && (
        <Hisob
          {...p}
          sarlavha="Hisob"
          kassaId={hukm.kassaId}
          onTanla={(kassaId) => qoy({ kassaId })}
          summaTiyin={xarid.tolanganTiyin}
        />
      )}
      {(xarid.qarzTiyin ?? 0) > 0 && (
        <>
          <HisobKarta sarlavha="Qarz" belgi="money.payable" fon="axborot" qiymat={pulMatn(xarid.qarzTiyin)} />
          <Muddat
            sarlavha="To'lov muddati"
            engErta={p.engErta}
            qiymat={hukm.muddat}
            onChange={(muddat) => qoy({ muddat })}
          />
        </>
      )}
      {!narxsiz && huquq.tashish && <Tashish {...p} />}
    </>
  );
}

/** What the driver gets who brought the chicks. */
function Tashish(p: Props) {
  const { m, qoy, hukm, bosh, huquq } = p;
  const { xarid, yuk } = hukm;
  const umumiy =
    xarid.jamiTiyin != null && yuk.summaTiyin != null && yuk.xato == null
      ? xarid.jamiTiyin + yuk.summaTiyin
      : null;
  return (
    <>
      <SonMaydon
        sarlavha="Tashish summasi"
        belgi="money.coins.flat"
        birlik="so'm"
        kasr={2}
        qiymat={m.tashish}
        onChange={(tashish) => qoy({ tashish })}
        xato={m.tashishTolanadi.trim() === "" ? yuk.xato : null}
        tushuntirish="Ixtiyoriy. Jo'jani olib kelgan haydovchiga to'lov — partiya xarajatiga (jo'ja kirimi) yoziladi."
      />
      {yuk.summaTiyin != null && (
        <>
          <MatnMaydon
            sarlavha="Tashuvchi"
            majburiy
            maxUzunlik={80}
            placeholder="Haydovchi ismi"
            qiymat={m.tashuvchi}
            onChange={(tashuvchi) => qoy({ tashuvchi })}
          />
          {huquq.tashuvchiTolovi && (
            <SonMaydon
              sarlavha="Tashish: hozir to'lanadi"
              belgi="money.coins.flat"
              birlik="so'm"
              kasr={2}
              qiymat={m.tashishTolanadi}
              onChange={(tashishTolanadi) => qoy({ tashishTolanadi })}
              xato={m.tashishTolanadi.trim() !== "" ? yuk.xato : null}
              tushuntirish="Bo'sh yoki 0 — hammasi tashuvchiga qarz bo'lib qoladi."
            />
          )}
          {yuk.tolanganTiyin > 0 && (
            <Hisob
              {...p}
              sarlavha="Tashish hisobi"
              kassaId={hukm.tashishKassaId}
              onTanla={(tashishKassaId) => qoy({ tashishKassaId })}
              summaTiyin={yuk.tolanganTiyin}
            />
          )}
          {(yuk.qarzTiyin ?? 0) > 0 && (
            <>
              <HisobKarta
                sarlavha="Tashuvchi qarzi"
                belgi="money.payable"
                fon="axborot"
                qiymat={pulMatn(yuk.qarzTiyin)}
              />
              <Muddat
                sarlavha="Tashish: to'lov muddati"
                majburiy
                engErta={p.engErta}
                qiymat={hukm.tashishMuddat}
                onChange={(tashishMuddat) => qoy({ tashishMuddat })}
              />
            </>
          )}
        </>
      )}
      {umumiy != null && bosh != null && (
        <HisobKarta
          sarlavha={`Jo'ja: ${sonMatn(bosh)} × ${pulMatn(xarid.narxTiyin)} = ${pulMatn(
            xarid.jamiTiyin,
          )} · Tashish: ${pulMatn(yuk.summaTiyin)}`}
          belgi="expense.receipt.reference"
          qiymat={`Jami: ${pulMatn(umumiy)}`}
        />
      )}
    </>
  );
}

interface HisobProps extends Pick<Props, "kassalar" | "keshHolati" | "engErta"> {
  sarlavha: string;
  kassaId: string | null;
  onTanla: (kassaId: string) => void;
  summaTiyin: number;
}

function Hisob({ kassalar, keshHolati, engErta, sarlavha, kassaId, onTanla, summaTiyin }: HisobProps) {
  return (
    <>
      <TanlovMaydon
        sarlavha={sarlavha}
        majburiy
        belgi="money.bank"
        variantlar={kassalar.map(({ id, nom, qoldiqTiyin }) => ({
          id,
          matn: nom,
          izoh: qoldiqIzohi(qoldiqTiyin, keshHolati, "Qoldiq "),
        }))}
        tanlangan={kassaId}
        onTanla={onTanla}
      />
      {keshHolati.yangi && (
        <KassaMinusOgohi kassalar={kassalar} kassaId={kassaId} summaTiyin={summaTiyin} sana={engErta} />
      )}
    </>
  );
}

interface MuddatProps {
  sarlavha: string;
  majburiy?: boolean;
  engErta: SanaKalit;
  qiymat: SanaKalit | null;
  onChange: (sana: SanaKalit) => void;
}

const Muddat = (p: MuddatProps) => <KeyinSanaMaydon {...p} taklif={() => kunQosh(p.engErta, MUDDAT_KUN)} />;
