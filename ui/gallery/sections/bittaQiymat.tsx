/*
 * Runs the single-value entry page for feed on live state. The typed text is read again on each
 * render, and that one result drives the remaining stock, the norm line, the button's caption and
 * whether the button is open. Nothing is saved: the handlers do nothing, and the app context
 * around the page is a fixed value.
 */
import { useEffect, useState } from "react";
import { tarmoqKuzatuvniUla } from "@/data/net/kuzatuv";
import { IlovaKonteksti, type IlovaQiymati } from "@/data/today/ilova";
import { maydonniOqi } from "@/ui/forms/maydonniOqi";
import { JoriyEkran } from "@/ui/nav/nav";
import { BittaQiymatSahifa } from "@/ui/records/BittaQiymatSahifa";
import { meyorChizigi } from "@/ui/records/meyorQatori";
import { useIzohFoto } from "@/ui/records/useIzohFoto";

const hech = () => {};
const bugun = {
  data: { sana: "2026-03-14", birliklar: [], vazifalar: [] },
  yangila: hech,
} as unknown as IlovaQiymati;

function Yem() {
  const [kg, setKg] = useState("");
  const [izoh, setIzoh] = useState("");
  const foto = useIzohFoto();
  // The 3 has to agree with kasr on the field below, or the page would accept digits in the input
  // that it reads differently here.
  const oqilgan = maydonniOqi(kg, 3);
  // Text that can't be read becomes null, which keeps the button closed and counts as zero in the
  // stock.
  const yozilgan = oqilgan.ok ? oqilgan.qiymat : null;
  // Starts from the 1 250 kg named in the hint. Typing 300 leaves 950; typing 1300 gives -50,
  // which sets minus and shows the warning, while the button stays open because it depends on
  // yozilgan alone.
  const qoldiq = 1_250 - (yozilgan ?? 0);
  return (
    <BittaQiymatSahifa
      sarlavha="Yem"
      pastSatr="B-024 · Qoʻrgʻontepa 12-xona · 23-kun · bugun"
      jami={{ ikonka: "feed.bowl", sarlavha: "Bugun jami", qiymat: "950 kg · 2 marta" }}
      meyor={meyorChizigi("yem", 950, yozilgan, 1_204.5, "kg")}
      maydon={{
        sarlavha: "Berilgan yem",
        tushuntirish: "Hozir berilgan yem. Kun jamiga qo'shiladi.",
        belgi: "feed.bowl",
        birlik: "kg",
        kasr: 3,
        qiymat: kg,
        onChange: setKg,
        onKalkPress: hech,
        maslahat: "Omborda 1 250 kg bor",
      }}
      izoh={{ qiymat: izoh, onChange: setIzoh, placeholder: "Masalan: kechki yem", foto }}
      natija={{
        ikonka: "feed.bowl",
        sarlavha: "Omborda qoladi",
        pastSatr: "Broyler start, Qoʻrgʻontepa markaziy ombori",
        qiymat: `${qoldiq} kg`,
        minus: qoldiq < 0,
      }}
      cta={{
        matn: yozilgan == null ? "Majburiy: yem" : "Saqlash",
        ochiq: yozilgan != null,
        yuklanmoqda: false,
        onPress: hech,
        ogoh: qoldiq < 0 ? "Yem ombordagidan ko'p" : null,
      }}
    />
  );
}

export default function BittaQiymat() {
  // The empty list runs this once per mount, and whatever the call returns is handed to React as
  // the cleanup.
  useEffect(() => tarmoqKuzatuvniUla(), []);
  return (
    <IlovaKonteksti value={bugun}>
      <JoriyEkran chiz={() => <Yem />} />
    </IlovaKonteksti>
  );
}
