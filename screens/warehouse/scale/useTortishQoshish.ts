import { useEffect, useEffectEvent, useState } from "react";
import { yozuvNoaniqmi } from "@/data/net/xato";
import { useSessiya } from "@/data/session/turlar";
import type { TortishKonteksti, TortishTanasi, TortishYozuvi } from "@/data/slaughter/javoblar";
import { miqdorMatn } from "@/domain/core/miqdor";
import { shundayTortishlar, type TaroziHolati, taroziNatijasi } from "@/domain/core/tarozi";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { useJoyHolati } from "@/ui/nav/nav";
import { kapsulaKorsat } from "@/ui/toast/dokon";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";

const YOL = "/tortish";

interface Sozlama {
  manba: TortishKonteksti & { mahsulot: string };
  h: TaroziHolati;
  /** The product's weighings as they are shown, and as the server has them. */
  tortishlar: readonly TortishYozuvi[];
  yangilari: () => Promise<readonly TortishYozuvi[]>;
  qayta: () => void;
  onQoshildi: () => void;
}

/** A weighing that was sent: the scale as it stood, and how many like it there were before. */
interface Yuborilgan {
  h: TaroziHolati;
  oldin: number;
}

const vazni = (h: TaroziHolati) => `${h.usul} ${taroziNatijasi(h).sofMing}`;

const kapsulasi = (h: TaroziHolati) =>
  saqlashKapsulasi({ bolim: "Tarozi", qiymat: `${miqdorMatn((taroziNatijasi(h).sofMing ?? 0) / 1000)} kg` });

/**
 * Adds what the scale shows. After a lost answer the list tells whether the weighing stands; only then the next crate
 * of the same weight is another weighing, and no repeat.
 */
export function useTortishQoshish({ manba, h, tortishlar, yangilari, qayta, onQoshildi }: Sozlama) {
  const { api } = useSessiya();
  const { band, xato, yoz, unut, boshqaYozuv } = useYozuvYuborish("qoshadi", {
    forma: true,
    takrorlanadi: true,
  });
  const [javobsizlar, setJavobsizlar] = useJoyHolati<readonly Yuborilgan[]>("javobsiz tortishlar", []);
  // By weight, how many there are since one was added: a list that hasn't loaded again has fewer
  const [sonlar, setSonlar] = useState<Readonly<Record<string, number>>>({});

  const saqlangan = band ? undefined : javobsizlar.find((t) => shundayTortishlar(t.h, tortishlar) > t.oldin);
  const topildi = useEffectEvent((tortish: Yuborilgan) => {
    unut({ yol: YOL });
    setJavobsizlar([]);
    kapsulaKorsat(kapsulasi(tortish.h));
    // Another weight typed since is the next crate; the same one may be this crate once more, and the list shows it
    if (vazni(tortish.h) === vazni(h)) onQoshildi();
  });
  useEffect(() => {
    if (saqlangan) topildi(saqlangan);
  }, [saqlangan]);

  const qosh = () => {
    const { tana: natija } = taroziNatijasi(h);
    if (!natija) return;
    const tana: TortishTanasi = { ...manba, ...natija };
    const vazn = vazni(h);
    let oldin = 0;
    const yubor = async (kalit: string) => {
      // A repeat counts from its first press
      const birinchisi = javobsizlar.find((t) => vazni(t.h) === vazn);
      oldin = birinchisi?.oldin ?? Math.max(shundayTortishlar(h, await yangilari()), sonlar[vazn] ?? 0);
      setJavobsizlar([...javobsizlar, { h, oldin }]);
      try {
        return await api("POST", YOL, tana, kalit);
      } catch (e) {
        if (!yozuvNoaniqmi(e)) setJavobsizlar(javobsizlar);
        // It may have got through all the same, or the slaughter is closed by now
        qayta();
        throw e;
      }
    };
    void yoz({ yol: YOL, tana }, yubor, {
      keyin: () => {
        setJavobsizlar([]);
        setSonlar({ ...sonlar, [vazn]: oldin + 1 });
        onQoshildi();
        qayta();
      },
      kapsula: () => kapsulasi(h),
    });
  };
  return { band, xato, qosh, boshqaYozuv };
}
