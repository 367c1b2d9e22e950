import { OFLAYN_YOL } from "@/data/cache/oflaynYollar";
import type { XaridHujjatiJavobi, XaridMalumotnomasi } from "@/data/purchases/javoblar";
import type { SavdoMalumotnomasi } from "@/data/sales/javoblar";
import { varaqPartiyasi } from "@/data/sales/savdoPartiyasi";
import { varaqBirligi, varaqHisobi } from "@/data/sales/sheets/varaqHisobi";
import { boshTolov, savdoTanasi, tolovHisobi } from "@/data/sales/sheets/varaqTolovi";
import { savdoJoriyVaraq } from "@/data/sales/sheets/varaqToplami";
import { yangiQator } from "@/data/sales/sheets/yangiQator";
import type {
  GoshtSotuvMalumotnomasi,
  SavdoTortishlari,
  SoyishMalumotnomasi,
  SoyishTafsiloti,
} from "@/data/slaughter/javoblar";
import type { BugunJavobi } from "@/data/today/javoblar";
import { kunQosh } from "@/domain/core/sana";
import { manbaSotiladimi } from "@/domain/trade/savdoManbasi";
import { qatorQabuli, standartQabul } from "@/screens/purchases/purchase/hujjatHisobi";
import { BOSH_TOLOV, qabulTolovi, qatorlarJami } from "@/screens/purchases/purchase/qabulTolovi";
import { boshQator, qabulQiymati, qatorHisobi, xaridTanasi } from "@/screens/purchases/purchase/xaridHisobi";
import { xaridQabuliTanasi, yangiXaridQabuli } from "@/screens/purchases/purchase/xaridQabuli";
import { BOSH_SOTUV, goshtSotuvi } from "@/screens/warehouse/slaughter/sotuvHisobi";
import { BOSH_SOYISH, soyishHisobi } from "@/screens/warehouse/slaughter/soyishHisobi";
import type { Amal, Hayot } from "./hayot";

export const SAVDO_YOLLARI = {
  xarid: "/xarid/malumotnoma",
  savdo: "/savdo/malumotnoma",
  gosht: "/savdo",
  soyish: "/soyish/malumotnoma",
} as const;

const puli = (h: Hayot, kassalar: readonly { id: string }[]) => ({
  ...BOSH_TOLOV,
  tolov: h.tanla(["0", `${h.son(1, 900)}000`]),
  kassaId: h.tanla(kassalar).id,
  muddat: kunQosh(h.bugun(), 9),
  ...(h.ehtimol(0.3) && { transport: "45000", tashuvchi: "Tashuvchi" }),
});

const xarid: Amal = (h) => {
  const k = h.nusxa<XaridMalumotnomasi>(SAVDO_YOLLARI.xarid);
  const bugun = h.bugun();
  const hisoblar = [1, 2].slice(0, h.son(1, 2)).map((id) =>
    qatorHisobi(
      {
        ...boshQator(id, h.tanla(k.mahsulotlar).id),
        miqdor: `${h.son(10, 900)},5`,
        narx: `${h.son(1, 9)}001`,
      },
      k.mahsulotlar,
    ),
  );
  const qatorlar = hisoblar.map((hisob) => {
    const matn = h.ehtimol(0.7) ? hisob.miqdor! : `${h.son(1, 9)}`;
    return { matn, tiyin: qabulQiymati(hisob, matn) };
  });
  const { summaTiyin: qiymatTiyin } = qatorlarJami(qatorlar.map((q) => q.tiyin));
  const matnlar = puli(h, k.kassalar);
  const tolov = qabulTolovi(matnlar, { qiymatTiyin, kassalar: k.kassalar, tolovRuxsati: true });
  if (!tolov.tayyor) return;
  const tana = xaridTanasi({
    taminotchiId: h.tanla(k.taminotchilar).id,
    yangiTaminotchi: "",
    sana: bugun,
    qatorlar: hisoblar,
    batchId: h.tanla([null, ...h.ferma().partiyalar]),
    omborId: k.omborlar[0]!.id,
    qabul: yangiXaridQabuli(qatorlar, tolov, matnlar),
  });
  h.navbatli({ marshrut: "/xarid", yol: "/xarid", tana: () => tana });
};

const xaridQabuli: Amal = (h) => {
  const id = h.tanla(h.ferma().xaridlar);
  const x = h.nusxa<XaridHujjatiJavobi>(`/xarid/${id}`);
  const { kassalar } = h.nusxa<XaridMalumotnomasi>(SAVDO_YOLLARI.xarid);
  const qatorlar = x.qatorlar.map((qator) => {
    const matn = h.ehtimol(0.5) ? standartQabul(qator) : `${h.son(0, 200)},5`;
    return { qator, matn, ...qatorQabuli(qator, matn) };
  });
  const { summaTiyin: qiymatTiyin } = qatorlarJami(qatorlar.map((q) => q.tiyin));
  const matnlar = puli(h, kassalar);
  const tolov = qabulTolovi(matnlar, { qiymatTiyin, oldingi: x, kassalar, tolovRuxsati: true });
  if (!tolov.tayyor) return;
  const tana = xaridQabuliTanasi(x, { bugun: h.bugun(), qatorlar, tolov, matnlar });
  h.navbatli({ marshrut: "/xarid/:id/qabul", yol: `/xarid/${id}/qabul`, tana: () => tana });
};

/** A sheet of the open sales: what is in front is gone on with, and sometimes left for later. */
const savdo: Amal = (h) => {
  const { ega, post } = h.yuboruvchi();
  const d = h.nusxa<SavdoMalumotnomasi>(SAVDO_YOLLARI.savdo);
  const { birliklar } = h.nusxa<BugunJavobi>(OFLAYN_YOL.bugun);
  const dokon = h.varaqlar();
  const bosh = () => [yangiQator("TIRIK")];
  dokon.sahifaOchildi(bosh);
  const { id } = savdoJoriyVaraq(dokon.holat().toplam)!;
  const manba = h.tanla(d.manbalar.filter((m) => manbaSotiladimi(m) && ["TIRIK", "TUXUM"].includes(m.turi)));
  const qator = {
    ...yangiQator(manba.turi as "TIRIK", manba.id),
    miqdor: `${h.son(1, 60)}`,
    narx: `${h.son(1, 30)}500`,
    ...(manba.turi === "TIRIK" && { vazn: "99,5" }),
  };
  const { qatorlar } = savdoJoriyVaraq(dokon.holat().toplam)!;
  const bor = qatorlar.every((q) => q.miqdor);
  if (!bor || h.ehtimol(0.4))
    dokon.ozgartir(id, {
      qatorlar: bor && h.ehtimol(0.5) ? [...qatorlar, qator] : [qator],
      mijoz: h.tanla(d.mijozlar).id,
      chegirma: h.tanla(["", "100"]),
    });
  if (h.ehtimol(0.2) || dokon.holat().yuborilmoqda.has(id)) return;

  const varaq = savdoJoriyVaraq(dokon.holat().toplam)!;
  const joriyId = h.tanla(birliklar).id;
  const partiya = varaqPartiyasi(varaq, d.manbalar, birliklar, joriyId);
  const hisob = varaqHisobi(varaq, d.manbalar, varaqBirligi(birliklar, varaq, partiya.id, joriyId), partiya);
  const rejim = h.tanla(["TOLIQ", "QISMAN", "QARZ"] as const);
  const tolov = { ...boshTolov(), rejim, olingan: "1500", kassaId: h.tanla(d.kassalar).id };
  const tolovi = tolovHisobi(tolov, varaq, hisob, d);
  if (!tolovi.tayyor) return;
  const sana = varaq.sana || h.bugun();
  const tana = savdoTanasi({
    varaq,
    sana,
    partiyaId: partiya.id,
    hisob,
    tolov,
    tolovi,
    manbalar: d.manbalar,
    muddat: kunQosh(sana, 9),
  });
  const yubor = () => post("/savdo", "/savdo", tana, varaq.idem);
  // A line goes out in one sale only
  const forma = tana.qatorlar[0]!.kalit;
  dokon.yubor(id, () => h.kuzat(ega, varaq.idem, "/savdo", tana, yubor, forma), bosh).catch(() => {});
};

const goshtSotuv: Amal = (h) => {
  const { lotId, tarozida } = h.ferma();
  const qoralamaId = h.tanla(tarozida);
  const malumotnoma = h.nusxa<GoshtSotuvMalumotnomasi>(SAVDO_YOLLARI.gosht);
  const { tana } = goshtSotuvi(
    {
      ...BOSH_SOTUV,
      mahsulot: "GOSHT",
      mijoz: h.tanla(malumotnoma.mijozlar).id,
      olingan: "1000",
      narx: `${h.son(20, 60)}001`,
      rejim: h.tanla(["TOLIQ", "QARZGA", "QISMAN"] as const),
      kassa: h.tanla(malumotnoma.kassalar).id,
      muddat: kunQosh(h.bugun(), 9),
    },
    {
      lotId,
      qoralamaId,
      malumotnoma,
      bugun: h.bugun(),
      lot: h.nusxa<SoyishTafsiloti>(`/soyish/${lotId}`),
      tortishlar: h.nusxa<SavdoTortishlari>(`/tortish/savdo/${qoralamaId}`),
    },
  );
  if (!tana) throw h.buzildi("the meat can't be sold");
  h.navbatli({ marshrut: "/gosht/sotuv", yol: "/gosht/sotuv", tana: () => tana });
};

const soyish: Amal = (h) => {
  const k = h.nusxa<SoyishMalumotnomasi>(SAVDO_YOLLARI.soyish);
  const xizmat = h.ehtimol(0.5);
  const { tana } = soyishHisobi(
    {
      ...BOSH_SOYISH,
      bosh: `${h.son(1, 90)}`,
      vazn: "180,5",
      ombor: k.omborlar[0]!.id,
      ...(xizmat && { ijrochi: "XIZMAT" as const, xizmatchi: "Soʻyish sexi" }),
      ...(h.ehtimol(0.5) && { xarajat: "90000", kassa: h.tanla(k.kassalar!).id }),
    },
    k,
    { partiya: h.tanla(k.partiyalar), bugun: h.bugun() },
  );
  if (tana) h.navbatli({ marshrut: "/soyish", yol: "/soyish", tana: () => tana });
};

export const savdoAmallari = {
  "/xarid": xarid,
  "/xarid/:id/qabul": xaridQabuli,
  "/savdo": savdo,
  "/gosht/sotuv": goshtSotuv,
  "/soyish": soyish,
} satisfies Record<string, Amal>;
