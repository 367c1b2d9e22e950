import { useState } from "react";
import { BOLIMLAR, bolimIzohi, katakTalabNomlari, ruxsatliBolimlarSoni } from "@/access/matritsa";
import { qatorOchiqmi } from "@/access/qator";
import { RUXSATSIZ_IZOH, royxatniKochir } from "@/access/rolTahriri";
import {
  bogliqlikBilan,
  bolimCheklanganSoni,
  cheklanganMatni,
  katakAmallari,
  katakToggleBormi,
  qatorTafsiloti,
} from "@/access/ruxsatQatorlari";
import { useSessiya } from "@/data/session/turlar";
import type { GlifNomi } from "@/ui/icons/glif";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { GuruhKarta } from "@/ui/kit/GuruhKarta";
import { GuruhQatori } from "@/ui/kit/GuruhQatori";
import { NavbatsizSabab } from "@/ui/kit/NavbatsizSabab";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { useJoyHolati } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { BolimVaragi } from "./BolimVaragi";
import { TafsilotVaraq } from "./TafsilotVaraq";

const BOLIM_IKONKASI: Readonly<Record<string, GlifNomi>> = {
  partiya: "home-group",
  ombor: "warehouse",
  olchov: "scale",
  salomatlik: "medical-bag",
  pul: "cash-multiple",
  sozlama: "cog-outline",
};
const YOQ: readonly string[] = [];

/** The cell whose sheet is open. */
interface OchiqKatak {
  amal: string;
  /** Its bans as they are switched in the sheet, and those of the employee at that time. */
  taqiq: readonly string[];
  asos: readonly string[];
}

interface Props {
  ruxsatlar: readonly string[];
  onChange: (kalitlar: string[]) => void;
  sarlavhaOsti: string;
  fermaMatn?: string;
  orqaMatn: string;
  /** In place of closing the page. */
  onOrtga?: () => void;
  rolNomi: string;
  onRol?: () => void;
  onTayyor: () => void;
  /** False while the keys can't be saved as they are. */
  tayyorOchiq?: boolean;
  tayyorYuklanmoqda?: boolean;
  tahrirMumkin?: boolean;
  xato?: string | null;
  /** Why nothing can be changed at the moment. */
  sabab?: string | null;
  /** Row bans are edited only with a list and its handler. */
  qatorTaqiqlari?: readonly string[] | null;
  onTaqiqChange?: (taqiq: string[]) => void;
  /** Whether the user may open a row for this employee; by default the rows that are open for himself. */
  qatorBerish?: (id: string) => boolean;
  xodimIsm?: string;
}

/** The permissions of one employee. The page that shows it holds the keys and bans, and saves them. */
export function XodimRuxsat(props: Props) {
  const { ruxsatlar, fermaMatn, rolNomi, onRol, xodimIsm, xato, onTaqiqChange, tahrirMumkin = true } = props;
  const { men } = useSessiya();
  const { u } = useTema();
  const [ochiq, setOchiq] = useJoyHolati<string | null>("ochiq bo'lim", null);
  const [belgilangan, setBelgilangan] = useState(ochiq ?? BOLIMLAR[0]?.kalit);
  const [katak, setKatak] = useJoyHolati<OchiqKatak | null>("ochiq katak", null);
  const [izoh, setIzoh] = useState<string | null>(null);

  const aktyorda = men?.ruxsatlar ?? YOQ;
  const taqiq = onTaqiqChange ? (props.qatorTaqiqlari ?? null) : null;
  const berishMumkin =
    props.qatorBerish ?? ((id: string) => men != null && qatorOchiqmi(men.ruxsatlar, men.qatorTaqiqlari, id));
  const soni = ruxsatliBolimlarSoni(ruxsatlar);
  const bolim = BOLIMLAR.find((b) => b.kalit === ochiq);
  const amal = bolim?.amallar.find((a) => a.amal === katak?.amal);
  const amallar = bolim && amal ? katakAmallari(bolim.amallar, amal.amal) : [];
  const katakTaqiqi = katak && taqiq ? royxatniKochir(katak.taqiq, katak.asos, taqiq) : [];
  const yop = () => {
    setKatak(null);
    setOchiq(null);
    setIzoh(null);
  };

  return (
    <Sahifa
      ichki
      kattaSarlavha
      oddiyScroll
      sarlavha="Ruxsatlar"
      ostki={props.sarlavhaOsti}
      orqaMatn={props.orqaMatn}
      onOrtga={props.onOrtga}
      cta={
        <AsosiyTugma
          matn="Tayyor"
          ochiq={props.tayyorOchiq}
          yuklanmoqda={props.tayyorYuklanmoqda}
          onPress={props.onTayyor}
        />
      }
    >
      {xato && <XabarQatori turi="xato" matn={xato} />}
      <NavbatsizSabab sabab={props.sabab ?? null} />
      <GuruhKarta>
        <GuruhQatori
          birinchi
          sarlavhaQalin
          ikonka="account-key-outline"
          sarlavha="Tayyor rol"
          qiymat={rolNomi}
          onPress={onRol}
        />
      </GuruhKarta>
      <GuruhKarta sarlavha="Bo'limlar">
        {BOLIMLAR.map((b, i) => {
          const cheklangan = bolimCheklanganSoni(b.amallar, b.kalit, ruxsatlar, taqiq);
          const holat = bolimIzohi(ruxsatlar, b.kalit);
          return (
            <GuruhQatori
              key={b.kalit}
              birinchi={i === 0}
              sarlavhaQalin
              izohSatr={2}
              ikonka={BOLIM_IKONKASI[b.ikonka]}
              sarlavha={b.nom}
              izoh={cheklangan > 0 ? `${holat} · ${cheklanganMatni(cheklangan)}` : holat}
              tanlangan={b.kalit === belgilangan}
              onPress={() => {
                setBelgilangan(b.kalit);
                setOchiq(b.kalit);
              }}
            />
          );
        })}
      </GuruhKarta>
      <Text style={u.izoh}>{soni === 0 ? RUXSATSIZ_IZOH : `${soni} ta bo'limga ruxsat berilgan.`}</Text>
      {bolim && (
        <BolimVaragi
          bolim={bolim}
          fermaMatn={fermaMatn}
          kalitlar={ruxsatlar}
          taqiq={taqiq}
          aktyorda={aktyorda}
          tahrirMumkin={tahrirMumkin}
          bogliqlikIzohi={izoh}
          onKalitlar={(keyingi) => {
            const natija = bogliqlikBilan(ruxsatlar, keyingi, aktyorda);
            setIzoh(natija.izoh);
            props.onChange(natija.kalitlar);
          }}
          onTafsilot={(kalit) => setKatak({ amal: kalit, taqiq: taqiq ?? YOQ, asos: taqiq ?? YOQ })}
          onYop={yop}
        />
      )}
      {bolim && amal && katak && (
        <TafsilotVaraq
          korinadi
          bolimNomi={bolim.nom}
          katakNomi={amal.juft ?? amal.nom}
          tafsilot={qatorTafsiloti(bolim.kalit, bolim.amallar, amal.amal)}
          talab={katakTalabNomlari(bolim.kalit, amal.amal)}
          ostki={xodimIsm ? `${bolim.nom} · ${xodimIsm}` : undefined}
          onYop={() => setKatak(null)}
          qator={
            taqiq && onTaqiqChange && katakToggleBormi(bolim.kalit, amallar)
              ? {
                  bolim: bolim.kalit,
                  amal: amallar,
                  kalitlar: ruxsatlar,
                  taqiq: katakTaqiqi,
                  onTaqiq: (yangi) => setKatak({ ...katak, taqiq: yangi, asos: taqiq }),
                  berishMumkin,
                  tahrirMumkin,
                  onSaqla: () => onTaqiqChange(katakTaqiqi),
                }
              : undefined
          }
        />
      )}
    </Sahifa>
  );
}
