import { useState } from "react";
import { useOziniYuklash } from "@/data/cache/useYuklash";
import type { SotuvBekorHolati, SotuvBekorJavobi } from "@/data/sales/javoblar";
import { bekorPlitkaHolati } from "@/data/sales/sotuvBekori";
import { tahrirRuxsati } from "@/data/sales/sotuvTahriri";
import { tahrirOch } from "@/data/sales/tahrirOch";
import { savdoHujjatYoli } from "@/data/sales/yollar";
import { useQatorliRuxsat } from "@/data/session/ruxsatlar";
import { useSessiya } from "@/data/session/turlar";
import { vaqt } from "@/platform/vaqt";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { ElonMatni } from "@/ui/kit/ElonMatni";
import { useAmal } from "@/ui/kit/useAmal";
import { yuborishXatosi } from "@/ui/kit/yuborishXatosi";
import { useNavAmallar } from "@/ui/nav/nav";
import { useNavbatsizAmalDarvozasi } from "@/ui/queue/darvoza";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { AmalPlitkalari } from "./AmalPlitkalari";
import { type SotuvAmali, SotuvAmalVaragi } from "./SotuvAmalVaragi";

/** The sheet has left the screen by then. */
const VARAQ_KETISHI_MS = 320;
const MANFIY_OGOHI = "Sotuv bekor qilindi. Kassa qoldig'i manfiyga tushdi, tekshiring.";

interface Props {
  hujjat: { id: string; raqam: string; jamiTiyin: number | null };
  /** On the document's hero card, or under its row in a list. */
  variant: "hero" | "qator";
  bekorQilingan?: boolean;
  /** It has a line that a sheet can show; a hatching service has none. */
  tahrirlanadi: boolean;
  /** After a cancellation, with what the user has to look at. */
  onBajarildi: (ogoh: string | null) => void;
}

/** Edits or cancels a sent sale, for those who may. */
export function SotuvBekorAmallari(props: Props) {
  const { hujjat, variant, bekorQilingan = false, onBajarildi } = props;
  const { r } = useTema();
  const sessiya = useSessiya();
  const { och } = useNavAmallar();
  const ruxsat = useQatorliRuxsat();
  const darvoza = useNavbatsizAmalDarvozasi("bekor");
  const bekoriMumkin = ruxsat("savdo.bekor:sotuv");
  const yol = savdoHujjatYoli(hujjat.id);
  const yuklash = useOziniYuklash<SotuvBekorHolati>(
    bekoriMumkin && !bekorQilingan ? `${yol}/bekor-holat` : null,
  );
  const bekor = useYozuvYuborish("qoshadi", { yopadi: true });
  const tahrir = useAmal(yuborishXatosi);
  const [amal, setAmal] = useState<SotuvAmali>("bekor");
  const [ochiq, setOchiq] = useState(false);

  const plitka = bekorPlitkaHolati({
    ruxsat: bekoriMumkin,
    bekor: bekorQilingan,
    darvoza,
    holat: yuklash.data,
    xato: yuklash.holat === "xato" ? yuklash.xato : null,
  });
  if (!plitka.korinadi) return null;

  const boshla = (yangi: SotuvAmali) => () => {
    bekor.boshqaYozuv();
    tahrir.setXato(null);
    setAmal(yangi);
    setOchiq(true);
    yuklash.qayta();
  };
  const bekorQil = (sabab: string) => {
    const yozuv = { yol: `${yol}/bekor`, tana: { sabab } };
    return bekor.yoz(yozuv, (kalit) => sessiya.api<SotuvBekorJavobi>("POST", yozuv.yol, yozuv.tana, kalit), {
      keyin: ({ qoldiqManfiy }) => {
        setOchiq(false);
        onBajarildi(qoldiqManfiy ? MANFIY_OGOHI : null);
      },
    });
  };
  const tahrirla = (sabab: string) =>
    tahrir.bajar(async () => {
      await tahrirOch(sessiya, hujjat.id, sabab);
      setOchiq(false);
      vaqt.taymer(() => och({ nom: "yangiSavdo", tahrirga: true }), VARAQ_KETISHI_MS);
    });

  const { band, xato } = amal === "bekor" ? bekor : tahrir;
  return (
    <>
      <AmalPlitkalari
        korinish={variant === "hero" ? "hero" : "ixcham"}
        plitkalar={[
          ...(props.tahrirlanadi && tahrirRuxsati(ruxsat)
            ? [
                {
                  kalit: "tahrir",
                  matn: "Tahrirlash",
                  ikonka: "square-edit-outline",
                  rang: "urgu",
                  yopiq: plitka.yopiq,
                  onPress: boshla("tahrir"),
                } as const,
              ]
            : []),
          {
            kalit: "bekor",
            matn: "Bekor qilish",
            ikonka: "close",
            rang: "xavf",
            yopiq: plitka.yopiq,
            onPress: boshla("bekor"),
          },
        ]}
      />
      <ElonMatni matn={plitka.sabab} style={{ marginTop: oraliq.sm, textAlign: "center", color: r.matn2 }} />
      <SotuvAmalVaragi
        amal={amal}
        hujjat={hujjat}
        korinadi={ochiq}
        // A refusal shows in the sheet alone, and a sale on its way to an edit opens by itself
        onYop={() => !band && setOchiq(false)}
        holat={yuklash}
        ochiq={!band && !darvoza.nofaol}
        darvozaSababi={band ? "Yuborilmoqda…" : darvoza.sabab}
        xato={xato}
        onTasdiq={amal === "bekor" ? bekorQil : tahrirla}
      />
    </>
  );
}
