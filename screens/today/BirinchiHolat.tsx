import { View } from "react-native";
import {
  BIRINCHI_PODA,
  bugunBoshTuri,
  type PartiyaBoshHolati,
  partiyaBoshHolati,
  partiyaHolatQoshimchasi,
} from "@/data/batches/boshHolat";
import type { PodalarJavobi } from "@/data/batches/javoblar";
import { OFLAYN_YOL } from "@/data/cache/oflaynYollar";
import { useYuklash } from "@/data/cache/useYuklash";
import { useJoriyXojalik, useQator, useQatorTaqiqlari, useRuxsat } from "@/data/session/ruxsatlar";
import { useSessiya } from "@/data/session/turlar";
import { useIlova } from "@/data/today/ilova";
import { PartiyaYoqKarta } from "@/ui/batches/PartiyaYoqKarta";
import { useTezPartiya } from "@/ui/batches/useTezPartiya";
import { BoshHolat } from "@/ui/kit/BoshHolat";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { useNavAmallar } from "@/ui/nav/nav";
import { TanlovQatori } from "./TanlovQatori";

interface Props {
  /** Selects the unit that was made. */
  onYaratildi: (id: string) => void;
  onTanlov: () => void;
}

/** A farm without a unit to show: the way to the first one, or why there is none. */
export function BirinchiHolat({ onYaratildi, onTanlov }: Props) {
  const { men } = useSessiya();
  const xojalik = useJoriyXojalik();
  const ruxsat = useRuxsat();
  const taqiqlar = useQatorTaqiqlari();
  const yonalishlar = xojalik?.yonalishlar.join();
  const inkubatormi = yonalishlar === "INKUBATOR";
  const podami = bugunBoshTuri(yonalishlar === "BROYLER", ruxsat, taqiqlar) === "poda";
  const holat = inkubatormi || podami ? null : partiyaBoshHolati(ruxsat, taqiqlar);
  const qoshimcha = holat && partiyaHolatQoshimchasi(holat);
  return (
    <>
      {men != null && (men.xojaliklar.length > 1 || qoshimcha != null) && (
        <TanlovQatori
          ikonka="expense.rent"
          yorliq="Xo'jalik"
          qiymat={[xojalik?.nom || "Xo'jalik", qoshimcha].filter(Boolean).join(" ")}
          onPress={onTanlov}
        />
      )}
      {holat && <BoshPartiya holat={holat} onYaratildi={onYaratildi} />}
      {!holat && (inkubatormi ? <BoshInkubator /> : <BoshPoda />)}
    </>
  );
}

function BoshPoda() {
  const { och } = useNavAmallar();
  return (
    <BoshHolat
      {...BIRINCHI_PODA}
      yordam="Poda ochasiz, so'ng kunlik qaydlar, yem, vazn va sotuvlarni yuritasiz."
      cta="Poda qo'shish"
      onCta={() => och({ nom: "podalar" })}
      ruxsat={useQator("poda.boshqarish:ochish")}
    />
  );
}

/** A hatchery has no flock; between two settings it has no eggs either. */
function BoshInkubator() {
  const { och } = useNavAmallar();
  return (
    <BoshHolat
      belgi="incubator.tray"
      sarlavha="Inkubatorga tuxum qo'ying"
      cta="Inkubatsiya boshlash"
      onCta={() => och({ nom: "inkubatorlar" })}
      ruxsat={useQator("inkubator.yozish:qoyish")}
    />
  );
}

function BoshPartiya({ holat, onYaratildi }: Pick<Props, "onYaratildi"> & { holat: PartiyaBoshHolati }) {
  const { menniYangila } = useSessiya();
  const { yangila } = useIlova();
  const podalar = useYuklash<PodalarJavobi>(holat === "yoq" ? OFLAYN_YOL.podalar : null);
  if (holat === "qoshish") return <TezPartiya onYaratildi={onYaratildi} />;
  return (
    <PartiyaYoqKarta
      holat={holat}
      boshXonalar={podalar.data?.boshXonalar ?? null}
      onYangila={async () => {
        await menniYangila();
        yangila();
      }}
    />
  );
}

function TezPartiya({ onYaratildi }: Pick<Props, "onYaratildi">) {
  const { och, band, xato } = useTezPartiya(onYaratildi);
  return (
    <View>
      <BoshHolat
        sarlavha="Birinchi partiyangizni qo'shing"
        izoh="Bir bosishda — nom va xona avtomatik"
        yordam="Partiya darhol ochiladi. Jo'ja kelganda «Kiritish ›» orqali sonini yozasiz; kunlik qaydlar, yem, vazn va sotuvlar shu yerdan yuritiladi."
        cta={band ? "Ochilmoqda…" : "Partiya qo'shish"}
        onCta={() => och()}
      />
      {xato != null && <XabarQatori turi="xato" matn={xato} />}
    </View>
  );
}
