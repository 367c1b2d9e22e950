import { useEffect, useEffectEvent, useState } from "react";
import type { YuklashNatijasi } from "@/data/cache/yuklashTuri";
import { yozuvNoaniqmi } from "@/data/net/xato";
import { useSessiya } from "@/data/session/turlar";
import type { TortishKonteksti, TortishTanasi, TortishYozuvi } from "@/data/slaughter/javoblar";
import { miqdorMatn } from "@/domain/core/miqdor";
import {
  saqlanganTortish,
  type TaroziHolati,
  taroziNatijasi,
  type YuborilganTortish,
} from "@/domain/core/tarozi";
import { vaqt } from "@/platform/vaqt";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { useJoyHolati } from "@/ui/nav/nav";
import { kapsulaKorsat } from "@/ui/toast/dokon";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";

const YOL = "/tortish";

interface Sozlama {
  manba: TortishKonteksti & { mahsulot: string };
  h: TaroziHolati;
  /** The product's weighings, and how they were loaded. */
  tortishlar: readonly TortishYozuvi[];
  yuklash: Pick<YuklashNatijasi<unknown>, "keshdan" | "olingan" | "qayta">;
  onQoshildi: () => void;
}

const kapsulasi = (h: TaroziHolati) =>
  saqlashKapsulasi({ bolim: "Tarozi", qiymat: `${miqdorMatn((taroziNatijasi(h).sofMing ?? 0) / 1000)} kg` });

/**
 * Adds what the scale shows. After a lost answer the list tells whether the weighing stands; only then the next crate
 * of the same weight is another weighing, and no repeat.
 */
export function useTortishQoshish({ manba, h, tortishlar, yuklash, onQoshildi }: Sozlama) {
  const { api } = useSessiya();
  const { band, xato, yoz, unut, boshqaYozuv } = useYozuvYuborish("qoshadi", { forma: true });
  const [javobsizlar, setJavobsizlar] = useJoyHolati<readonly YuborilganTortish[]>("javobsiz tortishlar", []);
  const [qoshilgan, setQoshilgan] = useState(0);
  // In a list older than the last weighing, that one would turn up later and be taken for the next
  const tasdiqlangan = !yuklash.keshdan && (yuklash.olingan ?? 0) >= qoshilgan;

  const saqlangan = band || !tasdiqlangan ? undefined : saqlanganTortish(javobsizlar, tortishlar);
  const topildi = useEffectEvent((tortish: YuborilganTortish) => {
    unut({ yol: YOL });
    setJavobsizlar([]);
    kapsulaKorsat(kapsulasi(tortish.h));
    // What was typed since is the next crate
    if (tortish.h.matn === h.matn) onQoshildi();
  });
  useEffect(() => {
    if (saqlangan) topildi(saqlangan);
  }, [saqlangan]);

  const qosh = () => {
    const natija = taroziNatijasi(h).tana;
    if (!natija) return;
    const tana: TortishTanasi = { ...manba, ...natija };
    if (tasdiqlangan) setJavobsizlar([...javobsizlar, { h, oldingi: tortishlar.map((t) => t.id) }]);
    const yubor = async (kalit: string) => {
      try {
        return await api("POST", YOL, tana, kalit);
      } catch (e) {
        if (!yozuvNoaniqmi(e)) setJavobsizlar(javobsizlar);
        // It may have got through all the same, or the slaughter is closed by now
        yuklash.qayta();
        throw e;
      }
    };
    void yoz({ yol: YOL, tana }, yubor, {
      keyin: () => {
        setJavobsizlar([]);
        setQoshilgan(vaqt.hozir());
        onQoshildi();
        yuklash.qayta();
      },
      kapsula: () => kapsulasi(h),
    });
  };
  return { band, xato, qosh, boshqaYozuv };
}
