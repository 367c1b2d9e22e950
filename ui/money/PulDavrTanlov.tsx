import { useState } from "react";
import { View } from "react-native";
import { useBugunKun } from "@/data/today/useBugun";
import type { SanaKalit } from "@/domain/core/turlar";
import {
  davrYorligi,
  hammasiDavri,
  PUL_DAVR_BARCHASI,
  PUL_DAVR_REJIMLARI,
  type PulDavri,
  type PulDavrRejimi,
  type PulPartiyasi,
  partiyaDavri,
  partiyaTartibi,
} from "@/domain/trade/pulDavri";
import { useTema } from "@/ui/theme/tema";
import { PulSegmentV2, PulTanlovChip } from "./boshqaruv";
import { KunKalendari, OyTanlovi } from "./davrKalendari";
import { PulIkonkaChiz } from "./oila";
import { PulGuruhKarta } from "./PulGuruhKarta";
import { PulQatorForma } from "./PulQatorForma";
import { PulTanlovRoyxati } from "./PulTanlovVaragi";
import { PulVaraq } from "./PulVaraq";

interface Props {
  qiymat: PulDavri;
  /** The page keeps the period in its route. */
  onChange: (davr: PulDavri) => void;
  /** From `usePulPartiyalar`. */
  partiyalar: readonly PulPartiyasi[];
  bugun?: SanaKalit;
  /** Later days and months may be chosen too. */
  kelajak?: boolean;
  rejimlar?: readonly PulDavrRejimi[];
  kulrang?: boolean;
  sarlavha?: string;
  /** Given, it shows and hides the sheet, and no chip is drawn. */
  ochiq?: boolean;
  onYop?: () => void;
  /** Offers everything, without a limit. */
  barchasi?: boolean;
  barchasiMatn?: string;
}

/** Chooses the period of a money page: a day, a month, a batch or, where offered, everything. */
export function PulDavrTanlov({ sarlavha = "Davr", ochiq, onYop, kulrang, ...t }: Props) {
  const hozir = useBugunKun();
  const bugun = t.bugun ?? hozir;
  const [ozi, setOzi] = useState(false);
  const yop = () => {
    setOzi(false);
    onYop?.();
  };
  return (
    <>
      {ochiq === undefined && (
        <PulTanlovChip
          matn={davrYorligi(t.qiymat, t.partiyalar, bugun, t.barchasiMatn)}
          kulrang={kulrang}
          onPress={() => setOzi(true)}
        />
      )}
      <PulVaraq korinadi={ochiq ?? ozi} sarlavha={sarlavha} onYop={yop}>
        <Ichi
          {...t}
          bugun={bugun}
          onChange={(davr) => {
            t.onChange(davr);
            yop();
          }}
        />
      </PulVaraq>
    </>
  );
}

type IchiProps = Omit<Props, "sarlavha" | "ochiq" | "onYop" | "kulrang"> & { bugun: SanaKalit };

/** Lives as long as the sheet is shown, so that each opening begins anew. */
function Ichi({ qiymat, onChange, bugun, kelajak = false, rejimlar, ...t }: IchiProps) {
  const taklif = PUL_DAVR_REJIMLARI.filter(({ kalit }) => rejimlar?.includes(kalit) ?? true);
  const [rejim, setRejim] = useState<PulDavrRejimi>(
    qiymat.rejim === "hammasi" ? (taklif[0]?.kalit ?? "oy") : qiymat.rejim,
  );
  const kalendar = { qiymat, onChange, bugun, kelajak };
  return (
    <>
      {taklif.length > 1 && <PulSegmentV2 variantlar={taklif} tanlangan={rejim} onTanla={setRejim} />}
      {t.barchasi && (
        <BarchasiQatori
          matn={t.barchasiMatn ?? PUL_DAVR_BARCHASI}
          tanlangan={qiymat.rejim === "hammasi"}
          onPress={() => onChange(hammasiDavri())}
        />
      )}
      {rejim === "kun" && <KunKalendari {...kalendar} />}
      {rejim === "oy" && <OyTanlovi {...kalendar} />}
      {rejim === "partiya" && (
        <PartiyaTanlovi qiymat={qiymat} onChange={onChange} partiyalar={t.partiyalar} />
      )}
    </>
  );
}

function BarchasiQatori(q: { matn: string; tanlangan: boolean; onPress: () => void }) {
  const { r } = useTema();
  return (
    <PulGuruhKarta>
      <PulQatorForma
        birinchi
        ikonka="albums-outline"
        yorliq={q.matn}
        chevron={false}
        ong={q.tanlangan && <PulIkonkaChiz ikonka="checkmark" olcham={22} rang={r.pulUrgu} />}
        a11y={q.tanlangan ? `${q.matn}, tanlangan` : q.matn}
        onPress={q.onPress}
      />
    </PulGuruhKarta>
  );
}

const QIDIRUVSIZ = 6;

function PartiyaTanlovi({ qiymat, onChange, partiyalar }: Pick<Props, "qiymat" | "onChange" | "partiyalar">) {
  const [qidiruv, setQidiruv] = useState("");
  const variantlar = partiyaTartibi(partiyalar).map(({ id, kod, faol, izoh }) => ({
    id,
    nom: kod,
    izoh: izoh || (faol ? "Faol" : "Yopilgan"),
    ikonka: { mci: "bird" } as const,
  }));
  return (
    <View style={{ flexShrink: 1 }}>
      <PulTanlovRoyxati
        variantlar={variantlar}
        tanlangan={qiymat.rejim === "partiya" ? qiymat.partiyaId : null}
        onTanla={(id) => onChange(partiyaDavri(id))}
        qidiruv={variantlar.length > QIDIRUVSIZ}
        qidiruvMatni={qidiruv}
        onQidiruv={setQidiruv}
        boshMatn="Partiya yoʻq"
        boshIzoh="Partiya ochilgach, uning pullarini shu yerdan tanlab koʻrasiz."
      />
    </View>
  );
}
