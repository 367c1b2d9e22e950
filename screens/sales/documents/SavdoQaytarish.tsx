import { useOziniYuklash, useYuklash } from "@/data/cache/useYuklash";
import { savdoHujjatYoli, savdoMalumotnomaYoli } from "@/data/sales/yollar";
import { useSessiya } from "@/data/session/turlar";
import { useIlova } from "@/data/today/ilova";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { useHujjatga, useJoyHolati } from "@/ui/nav/nav";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import { QaytarishHisobi, type QaytarishPuli } from "./QaytarishHisobi";
import { QaytarishMoli, type QaytganMol } from "./QaytarishMoli";
import { type QaytariladiganQator, qaytarishQiymati, qaytarishTanasi } from "./qaytarish";

const SARLAVHA = "Savdoni qaytarish";

/** A customer brings back part of a line: first the goods, then the money. */
export function SavdoQaytarish({ id, lineId }: { id: string; lineId: string }) {
  const { api } = useSessiya();
  const { yangila } = useIlova();
  const hujjatga = useHujjatga();
  const { band, xato, noaniq, yoz } = useYozuvYuborish("qoshadi", { forma: true });
  const hujjat = useOziniYuklash(savdoHujjatYoli(id));
  const malumotnoma = useYuklash(savdoMalumotnomaYoli());
  const [hisobda, setHisobda] = useJoyHolati("hisobda", false);
  const [mol, setMol] = useJoyHolati<QaytganMol>("mol", { miqdor: "", holati: null, omborId: null });
  const [pul, setPul] = useJoyHolati<QaytarishPuli>("pul", { usul: "QARZDAN", kassaId: null, sabab: "" });

  const x = hujjat.data;
  const d = malumotnoma.data;
  if (!x || !d) return <Yuklash sarlavha={SARLAVHA} {...yuklashHolati(hujjat, malumotnoma)} />;
  const q = x.qatorlar.find((y): y is QaytariladiganQator => y.id === lineId && y.turi != null);
  if (!q) return <Yuklash sarlavha={SARLAVHA} xato="Savdo qatori topilmadi" qayta={hujjat.qayta} />;

  const { qiymatTiyin, xato: miqdorXatosi } = qaytarishQiymati(q, mol.miqdor);
  if (!hisobda || qiymatTiyin == null || mol.holati == null)
    return (
      <QaytarishMoli
        x={x}
        q={q}
        d={d}
        mol={mol}
        onOzgar={(farq) => setMol({ ...mol, ...farq })}
        qiymatTiyin={qiymatTiyin}
        miqdorXatosi={miqdorXatosi}
        xato={xato}
        onDavom={() => setHisobda(true)}
      />
    );

  const { holati } = mol;
  const saqla = (kassaId: string | null) => {
    const yol = `${savdoHujjatYoli(id)}/qaytarish`;
    const tana = qaytarishTanasi({ ...mol, ...pul, lineId, holati, kassaId });
    return yoz({ yol, tana }, (kalit) => api<{ id: string }>("POST", yol, tana, kalit), {
      keyin: (yangi) => {
        yangila();
        hujjatga(yangi.id && { nom: "savdoQaytarishHujjati", id: yangi.id });
      },
      kapsula: () => saqlashKapsulasi({ bolim: "Savdo", qisqa: "qaytarish" }),
    });
  };
  return (
    <QaytarishHisobi
      x={x}
      d={d}
      malumotnoma={malumotnoma}
      // Others may have taken a payment or goods back since the copy was stored
      tekshirilgan={!hujjat.keshdan}
      qiymatTiyin={qiymatTiyin}
      pul={pul}
      onOzgar={(farq) => setPul({ ...pul, ...farq })}
      band={band}
      xato={xato ?? (hujjat.holat === "xato" ? hujjat.xato : null)}
      radEtildi={xato != null && !noaniq}
      onMolga={() => setHisobda(false)}
      onSaqla={saqla}
    />
  );
}
