import { Fragment, type ReactNode, useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import type { XojalikXulosasi } from "@/data/farms/javoblar";
import type { ApiSorov } from "@/data/net/sorov";
import { useQatorliRuxsat } from "@/data/session/ruxsatlar";
import type { MenXojaligi, SessiyaQiymati } from "@/data/session/turlar";
import { XatoMatni } from "@/ui/forms/qismlar";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { Glif } from "@/ui/kit/Glif";
import { Parda } from "@/ui/kit/Parda";
import { useNavbatsizAmalDarvozasi } from "@/ui/queue/darvoza";
import { oraliq } from "@/ui/theme/tokenlar";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import { DOIRA, DoiraNomi } from "./Doira";
import { DoiraTana } from "./DoiraTana";
import { useDoiraTema } from "./doiraTemasi";
import { menyuChapi } from "./joylashuv";
import { MenyuQator } from "./MenyuQator";
import { type MenyuBandi, menyuBandlari, xonalarBandMatni } from "./menyu";
import { type XojalikRangi, xojalikQisqaNom, xojalikRangi } from "./qiyofa";
import { RangNuqtalari } from "./RangNuqtalari";
import { XojalikArxivi } from "./XojalikArxivi";
import { xojalikYoli } from "./xojalikYoli";

interface Props {
  x: MenXojaligi;
  xojaliklar: readonly MenXojaligi[];
  /** Where the circle that was held stands on the sheet. */
  doiraChap: number;
  doiraTepa: number;
  sheetEni: number;
  api: ApiSorov;
  menniYangila: SessiyaQiymati["menniYangila"];
  onYop: () => void;
  onNom: () => void;
  onXonalar: () => void;
  onArxivlandi: (id: string) => void;
}

const MENYU = { eni: 250, chet: 12, tepa: 104 };

/** What can be done with a farm, over the sheet's first page. */
export function XojalikMenyu(p: Props) {
  const { x, xojaliklar, doiraChap, doiraTepa, api, menniYangila } = p;
  const d = useDoiraTema();
  const ruxsat = useQatorliRuxsat();
  const darvoza = useNavbatsizAmalDarvozasi("sozlama");
  const xulosa = useXulosa(api, x.id);
  const rang = useRang(p);
  const nofaol = darvoza.nofaol || rang.band;

  const bandlar: Record<MenyuBandi, () => ReactNode> = {
    nom: () => (
      <MenyuQator
        matn="Nomini o'zgartirish"
        nofaol={nofaol}
        onPress={p.onNom}
        ong={<Glif nom="pencil-outline" olcham={22} rang={d.matn2} />}
      />
    ),
    xonalar: () => (
      <MenyuQator
        matn={xonalarBandMatni(xulosa)}
        onPress={p.onXonalar}
        ong={<Glif nom="view-grid-outline" olcham={22} rang={d.matn2} />}
      />
    ),
    rang: () => (
      <MenyuQator
        matn="Rang"
        nofaol={nofaol}
        ong={
          <RangNuqtalari
            tanlangan={xojalikRangi(x)}
            disk={14}
            nishon={22}
            oraliq={8}
            nofaol={nofaol}
            onTanla={rang.ozgartir}
          />
        }
      />
    ),
    arxiv: () => (
      <XojalikArxivi
        x={x}
        xulosa={xulosa}
        nofaol={nofaol}
        api={api}
        menniYangila={menniYangila}
        onArxivlandi={p.onArxivlandi}
      />
    ),
  };
  const kalitlar = menyuBandlari(ruxsat, xojaliklar.length, ruxsat("broyler.korish:podalar"));

  return (
    <View style={StyleSheet.absoluteFill}>
      <Parda
        yorliq="Menyuni yopish"
        onPress={p.onYop}
        style={[StyleSheet.absoluteFill, { backgroundColor: d.menyuParda }]}
      />
      <View style={[uslub.doira, { left: doiraChap, top: doiraTepa }]}>
        <View style={[uslub.kotarilgan, { backgroundColor: d.varaq, boxShadow: `0px 8px 18px ${d.soya}33` }]}>
          <DoiraTana x={x} tanlangan {...DOIRA.tana} />
        </View>
        <DoiraNomi qalin matn={xojalikQisqaNom(x.nom)} rang={d.matn} />
      </View>
      <View
        style={[
          uslub.menyu,
          { backgroundColor: d.menyuFon, boxShadow: `0px 10px 28px ${d.soya}33` },
          { top: doiraTepa + MENYU.tepa },
          { left: menyuChapi(doiraChap + DOIRA.katak / 2, MENYU.eni, p.sheetEni, MENYU.chet) },
        ]}
      >
        {kalitlar.map((kalit, i) => (
          <Fragment key={kalit}>
            {i > 0 &&
              (kalit === "arxiv" ? (
                <View style={[uslub.bolak, { backgroundColor: d.menyuBolak }]} />
              ) : (
                <View style={[uslub.chiziq, { backgroundColor: d.menyuAjratgich }]} />
              ))}
            {bandlar[kalit]()}
          </Fragment>
        ))}
        {(rang.xato ?? darvoza.sabab) && (
          <View style={uslub.xato}>
            <XatoMatni xato={rang.xato ?? darvoza.sabab} />
          </View>
        )}
      </View>
    </View>
  );
}

/** Null until it has come; the menu works without it. */
function useXulosa(api: ApiSorov, id: string): XojalikXulosasi | null {
  const [xulosa, setXulosa] = useState<XojalikXulosasi | null>(null);
  useEffect(() => {
    let ochiq = true;
    api<XojalikXulosasi>("GET", `${xojalikYoli(id)}/xulosa`).then(
      (javob) => {
        if (ochiq) setXulosa(javob);
      },
      () => {},
    );
    return () => {
      ochiq = false;
    };
  }, [api, id]);
  return xulosa;
}

function useRang({ x, api, menniYangila, onYop }: Pick<Props, "x" | "api" | "menniYangila" | "onYop">) {
  const { band, xato, yoz } = useYozuvYuborish("qoyadi");
  const ozgartir = (rang: XojalikRangi) => {
    const yozuv = { yol: xojalikYoli(x.id), tana: { rang } };
    void yoz(yozuv, (kalit) => api("PATCH", yozuv.yol, yozuv.tana, kalit), {
      keyin: async () => {
        await menniYangila().catch(() => {});
        onYop();
      },
      kapsula: () => saqlashKapsulasi({ bolim: "Xo'jalik", qisqa: "rang" }),
    });
  };
  return { band, xato, ozgartir };
}

const uslub = StyleSheet.create({
  doira: {
    position: "absolute",
    width: DOIRA.katak,
    alignItems: "center",
    gap: oraliq.md,
    pointerEvents: "none",
  },
  kotarilgan: { borderRadius: DOIRA.tana.olcham / 2, transform: [{ scale: 1.15 }] },
  menyu: { position: "absolute", width: MENYU.eni, borderRadius: 16, overflow: "hidden" },
  chiziq: { height: StyleSheet.hairlineWidth },
  bolak: { height: 6 },
  xato: { paddingHorizontal: oraliq.lg, paddingBottom: oraliq.md },
});
