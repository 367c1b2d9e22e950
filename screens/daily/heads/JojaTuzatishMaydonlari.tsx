import { OFLAYN_YOL } from "@/data/cache/oflaynYollar";
import { useYuklash } from "@/data/cache/useYuklash";
import type { Malumotnoma } from "@/data/farms/javoblar";
import { useQator, useQatorliRuxsat } from "@/data/session/ruxsatlar";
import { useBugunKun } from "@/data/today/useBugun";
import { pulMatn } from "@/domain/core/pul";
import { kunQosh } from "@/domain/core/sana";
import { sonMatn } from "@/domain/core/son";
import type { SanaKalit } from "@/domain/core/turlar";
import {
  type JojaXaridiKorinishi,
  narxQoshishRejimi,
  soniTuzatiladimi,
  TUZATISH_SABAB_MAX,
  tuzatishSababXatosi,
} from "@/domain/trade/jojaTuzatishi";
import { KeyinSanaMaydon } from "@/ui/forms/KeyinSanaMaydon";
import { MatnMaydon } from "@/ui/forms/MatnMaydon";
import { OqishMaydon } from "@/ui/forms/OqishMaydon";
import { SonMaydon } from "@/ui/forms/SonMaydon";
import { TanlovMaydon } from "@/ui/forms/TanlovMaydon";
import { Info } from "@/ui/kit/Info";
import type { TuzatishHukmi, TuzatishMaydonlari } from "./jojaTuzatishHukmi";
import { YANGI_TAMINOTCHI } from "./jojaXaridiHukmi";

const bosh = (son: number) => `${sonMatn(son)} bosh`;

interface Props {
  k: JojaXaridiKorinishi;
  m: TuzatishMaydonlari;
  qoy: (yangi: Partial<TuzatishMaydonlari>) => void;
  hukm: TuzatishHukmi;
}

/** What of the purchase can be corrected now. */
export function JojaTuzatishMaydonlari(p: Props) {
  const { k, m, qoy } = p;
  const narxQoshiladi = narxQoshishRejimi(k);
  return (
    <>
      <Sonlar {...p} />
      {k.xarid && <Narx {...p} />}
      {narxQoshiladi && (
        <>
          <Taminotchi {...p} />
          <Narx {...p} />
        </>
      )}
      {!k.xarid && !narxQoshiladi && (
        <Info matn="Bu partiyada jo'ja xaridi hujjati yo'q — narxni tuzatib bo'lmaydi." />
      )}
      <Tashish {...p} />
      <MatnMaydon
        sarlavha="Sabab"
        majburiy
        maxUzunlik={TUZATISH_SABAB_MAX}
        placeholder="Narx xato kiritilgan"
        qiymat={m.sabab}
        onChange={(sabab) => qoy({ sabab })}
        xato={m.sabab === "" ? null : tuzatishSababXatosi(m.sabab)}
      />
      <Info matn="Asl qiymat saqlanadi, tuzatish alohida yozuv. To'lovni o'zgartirish — «Pul berish» orqali." />
    </>
  );
}

function Sonlar({ k, m, qoy }: Props) {
  const ruxsat = useQator("broyler.boshqarish:joja-soni");
  const tuzatiladi = soniTuzatiladimi(k);
  if (!ruxsat || !tuzatiladi)
    return (
      <>
        <OqishMaydon sarlavha="Jo'ja soni (keldi)" belgi="revavez.chick.hero" qiymat={bosh(k.keldi)} />
        {!tuzatiladi && <Info matn="Jo'ja soni topshirilgan — faqat narx tuzatiladi." />}
      </>
    );
  return (
    <>
      <SonMaydon
        sarlavha="Jo'ja soni (keldi)"
        majburiy
        belgi="revavez.chick.hero"
        birlik="bosh"
        kasr={0}
        qiymat={m.keldi}
        onChange={(keldi) => qoy({ keldi })}
        tushuntirish="Har kunda tirik bosh manfiy bo'lmasligi kerak — server tekshiradi."
      />
      {k.kelishdaNobudTuzatiladi && (
        <SonMaydon
          sarlavha="Kelishda chiqim"
          belgi="mortality.skull"
          birlik="bosh"
          kasr={0}
          qiymat={m.kelishdaNobud}
          onChange={(kelishdaNobud) => qoy({ kelishdaNobud })}
        />
      )}
    </>
  );
}

function Narx({ k, m, qoy, hukm }: Props) {
  const { yangiJami, yangiQarz } = hukm.tasir;
  return (
    <>
      <SonMaydon
        sarlavha="1 jo'ja narxi"
        majburiy
        belgi="money.coins.flat"
        birlik="so'm"
        kasr={2}
        qiymat={m.narx}
        onChange={(narx) => qoy({ narx })}
        tushuntirish={
          k.xarid
            ? undefined
            : "Kelish kuni sanasi bilan jo'ja xaridi yoziladi; jami ta'minotchi qarziga tushadi (to'lov — «Pul berish» orqali). 0 — bepul jo'ja."
        }
      />
      {!k.xarid && yangiJami != null && <OqishMaydon sarlavha="Jami" qiymat={pulMatn(yangiJami)} />}
      {(yangiQarz ?? 0) > 0 && (
        <MuddatMaydon sarlavha="To'lov muddati" qiymat={m.muddat} onChange={(muddat) => qoy({ muddat })} />
      )}
    </>
  );
}

/** A purchase that is added late may not have its supplier yet. */
function Taminotchi({ k, m, qoy, hukm }: Props) {
  const malumotnoma = useYuklash<Malumotnoma>(hukm.taminotchiTanlanadi ? OFLAYN_YOL.malumotnoma : null);
  if (!hukm.taminotchiTanlanadi)
    return <OqishMaydon sarlavha="Ta'minotchi" qiymat={k.partiyaTaminotchi?.nom || "—"} />;
  return (
    <>
      <TanlovMaydon
        sarlavha="Ta'minotchi"
        majburiy={hukm.narxKerak}
        belgi="people.accent"
        variantlar={[
          ...(malumotnoma.data?.taminotchilar ?? []).map(({ id, nom }) => ({ id, matn: nom })),
          { id: YANGI_TAMINOTCHI, matn: "+ Yangi ta'minotchi" },
        ]}
        tanlangan={m.taminotchiId}
        onTanla={(taminotchiId) => qoy({ taminotchiId })}
      />
      {m.taminotchiId === YANGI_TAMINOTCHI && (
        <MatnMaydon
          sarlavha="Ta'minotchi nomi"
          majburiy
          maxUzunlik={80}
          qiymat={m.yangiTaminotchi}
          onChange={(yangiTaminotchi) => qoy({ yangiTaminotchi })}
        />
      )}
    </>
  );
}

function Tashish({ k, m, qoy, hukm }: Props) {
  const ochiq = useQatorliRuxsat();
  if (!ochiq("xarajat.yozish:tashish-tuzatish") || !(k.tashish || k.xarid || hukm.narxKerak)) return null;
  const { yangiTashish, yangiTashishQarz } = hukm.tasir;
  return (
    <>
      <SonMaydon
        sarlavha="Tashish summasi"
        belgi="money.coins.flat"
        birlik="so'm"
        kasr={2}
        qiymat={m.tashish}
        onChange={(tashish) => qoy({ tashish })}
      />
      {yangiTashish > 0 && (
        <MatnMaydon
          sarlavha="Tashuvchi"
          majburiy
          maxUzunlik={80}
          placeholder="Haydovchi ismi"
          qiymat={m.tashuvchi}
          onChange={(tashuvchi) => qoy({ tashuvchi })}
        />
      )}
      {yangiTashishQarz > 0 && (
        <MuddatMaydon
          sarlavha="Tashish: to'lov muddati"
          qiymat={m.tashishMuddat}
          onChange={(tashishMuddat) => qoy({ tashishMuddat })}
        />
      )}
    </>
  );
}

const MUDDAT_KUN = 8;

interface MuddatProps {
  sarlavha: string;
  qiymat: SanaKalit | null;
  onChange: (sana: SanaKalit) => void;
}

function MuddatMaydon(p: MuddatProps) {
  const bugun = useBugunKun();
  return <KeyinSanaMaydon {...p} majburiy taklif={() => kunQosh(bugun, MUDDAT_KUN)} />;
}

/** The purchase as it stands, where it can't be corrected. */
export function SaqlanganMaydonlar({ k }: { k: JojaXaridiKorinishi }) {
  const { kelishdaNobud, xarid, tashish } = k;
  return (
    <>
      <OqishMaydon sarlavha="Jo'ja soni (keldi)" qiymat={bosh(k.keldi)} />
      {kelishdaNobud != null && <OqishMaydon sarlavha="Kelishda chiqim" qiymat={bosh(kelishdaNobud)} />}
      {xarid && <OqishMaydon sarlavha="1 jo'ja narxi" qiymat={pulMatn(xarid.narxTiyin)} />}
      {tashish && (
        <OqishMaydon
          sarlavha="Tashish summasi"
          qiymat={[pulMatn(tashish.summaTiyin), tashish.tashuvchi].filter(Boolean).join(" · ")}
        />
      )}
    </>
  );
}
