import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { oxirgiKirishMatni } from "@/access/audit";
import { ROL_ANDOZALARI } from "@/access/matritsa";
import { andozaNomi, MAXSUS, rolRuxsatTanasi, TAHRIRSIZ, tanlanadiganAndozalar } from "@/access/rolTahriri";
import { ASOS_OZGARGAN, asosTekshiruvi } from "@/data/cache/asos";
import { useOziniYuklash } from "@/data/cache/useYuklash";
import { yozuvNoaniqmi } from "@/data/net/xato";
import { RASM_YOLI } from "@/data/photos/yuborish";
import { useQator } from "@/data/session/ruxsatlar";
import { useSessiya } from "@/data/session/turlar";
import {
  XODIM_YOLI,
  type XodimHolatTanasi,
  type XodimTahrirTanasi,
  type XodimYozuvi,
} from "@/data/staff/javoblar";
import { aslJoyTanlovi, joyTanasi } from "@/data/staff/joyTanlovi";
import { fermaMatni, yozuvJoyMatni } from "@/data/staff/xodimMatnlari";
import {
  farmTanasi,
  type ProfilOzgarishi,
  TAHRIRSIZ_XODIM,
  type XodimTahriri,
  xodimAsosi,
  xodimTahririniKochir,
  yozuvdaBormi,
} from "@/data/staff/xodimTahriri";
import { useBugunKun } from "@/data/today/useBugun";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { AvatarInitsial } from "@/ui/kit/AvatarInitsial";
import { GuruhKarta } from "@/ui/kit/GuruhKarta";
import { GuruhQatori } from "@/ui/kit/GuruhQatori";
import { NavbatsizSabab } from "@/ui/kit/NavbatsizSabab";
import { Nishon } from "@/ui/kit/Nishon";
import { SokinTugma } from "@/ui/kit/SokinTugma";
import { TasdiqOynasi } from "@/ui/kit/TasdiqOynasi";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { XatoKarta } from "@/ui/kit/XatoKarta";
import { useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { RasmAmallari } from "@/ui/photos/RasmAmallari";
import { useProfilRasm } from "@/ui/photos/useRasm";
import { useNavbatsizAmalDarvozasi } from "@/ui/queue/darvoza";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import { RolVaragi } from "../permissions/RolVaragi";
import { FermaVaragi } from "./FermaVaragi";
import { ProfilQatorlari } from "./ProfilQatorlari";
import { XodimJoyVaragi } from "./XodimJoyVaragi";

type Varaq = "rol" | "ferma" | "joy" | "toxtat";

/** A choice that met another phone's change: its sheet opens again with both. */
interface QaytganTanlov {
  tahrir: XodimTahriri;
  /** The record that it was made on. */
  asos: XodimYozuvi;
}

/** One employee: where his access, role, farms and places are changed. */
export function XodimProfili({ id }: { id: string }) {
  const yol = XODIM_YOLI.xodim(id);
  const y = useOziniYuklash(yol);
  const { api } = useSessiya();
  const { och } = useNavAmallar();
  const { r, u } = useTema();
  const bugun = useBugunKun();
  const darvoza = useNavbatsizAmalDarvozasi("xodim");
  const rasm = useProfilRasm(RASM_YOLI.xodim(id), y.qayta, "xodim");
  const { band, xato: yozuvXatosi, setXato, yoz } = useYozuvYuborish("qoyadi");
  // Ending his access waits for no other change
  const kirish = useYozuvYuborish("qoyadi");
  const [soralganKirish, setSoralganKirish] = useState<boolean | null>(null);
  const [yuborilgan, setYuborilgan] = useState<ProfilOzgarishi>({});
  const toxtatadi = useQator("xodim.boshqarish:toxtatish");
  const parolBeradi = useQator("xodim.boshqarish:login");
  const joyBeradi = useQator("xodim.boshqarish:joy");
  const [varaq, setVaraq] = useState<Varaq | null>(null);
  const [qaytgan, setQaytgan] = useState<QaytganTanlov | null>(null);

  const yozuv = y.data;
  if (!yozuv)
    return (
      <Yuklash
        sarlavha="Xodim"
        sahifa={{ kattaSarlavha: true, orqaMatn: "Xodimlar" }}
        {...yuklashHolati(y)}
      />
    );
  const { xodim } = yozuv;
  const xato = yozuvdaBormi(yozuv, yuborilgan) ? null : yozuvXatosi;
  const kirishXatosi = xodim.active === soralganKirish ? null : kirish.xato;
  const tahrirli = yozuv.tahrirSababi == null && !darvoza.nofaol;
  // What a sheet saves is built on the record: it opens once the server has confirmed it
  const ochiq = (nom: Varaq) => varaq === nom && tahrirli && !y.keshdan;
  const yop = () => {
    setVaraq(null);
    if (!qaytgan) return;
    setQaytgan(null);
    setXato(null);
  };
  const tanlov = qaytgan ? xodimTahririniKochir(qaytgan.tahrir, qaytgan.asos, yozuv) : TAHRIRSIZ_XODIM;
  const ogoh = qaytgan && xato;

  const yubor = async (...sorov: Parameters<typeof api>) => {
    try {
      return await api(...sorov);
    } catch (x) {
      if (yozuvNoaniqmi(x)) y.qayta();
      throw x;
    }
  };
  const saqla = (tana: XodimTahrirTanasi, tahrir: Partial<XodimTahriri>) => {
    yop();
    setXato(null);
    setYuborilgan(tana);
    if (Object.keys(tana).length === 0) return;
    void yoz({ yol, tana }, (kalit) => yubor("PATCH", yol, tana, kalit), {
      asos: asosTekshiruvi(api, yol, y, xodimAsosi(tana)),
      rad: ({ kod }) => {
        if (kod === ASOS_OZGARGAN) {
          setQaytgan({ tahrir: { ...TAHRIRSIZ_XODIM, ...tahrir }, asos: yozuv });
          setVaraq(varaq);
        }
        return false;
      },
      keyin: y.qayta,
      kapsula: () => saqlashKapsulasi({ bolim: "Xodim" }),
    });
  };
  const holatQoy = (active: boolean) => {
    const yozish = { yol: XODIM_YOLI.holat(id), tana: { active } satisfies XodimHolatTanasi };
    setSoralganKirish(active);
    return kirish.yoz(yozish, (kalit) => yubor("POST", yozish.yol, yozish.tana, kalit), {
      keyin: () => {
        yop();
        y.qayta();
      },
      kapsula: () => saqlashKapsulasi({ bolim: "Xodim", qisqa: active ? "faol" : "nofaol" }),
    });
  };
  const rolTanla = (kalit: string) => {
    if (kalit === MAXSUS) {
      yop();
      return och({ nom: "xodimRuxsat", id });
    }
    // An accountant has no template: the sheet gives his own key back, which would make a worker of him
    const andoza = ROL_ANDOZALARI.some((a) => a.kalit === kalit) ? kalit : null;
    const huquq = { ...TAHRIRSIZ, andoza };
    saqla(rolRuxsatTanasi(yozuv, huquq), { huquq });
  };

  return (
    <Sahifa
      ichki
      kattaSarlavha
      oddiyScroll
      sarlavha="Xodim"
      orqaMatn="Xodimlar"
      ongHavola={
        tahrirli ? { matn: "Tahrirlash", onPress: () => och({ nom: "xodimTahrir", id }) } : undefined
      }
      cta={
        !xodim.active &&
        tahrirli &&
        toxtatadi && (
          <AsosiyTugma
            matn="Qayta faollashtirish"
            navbatsiz="xodim"
            yuklanmoqda={kirish.band}
            onPress={() => void holatQoy(true)}
          />
        )
      }
    >
      {xato && <XabarQatori turi="xato" matn={xato} />}
      {kirishXatosi && <XabarQatori turi="xato" matn={kirishXatosi} />}
      {varaq && varaq !== "toxtat" && y.keshdan && y.holat === "xato" && (
        <XatoKarta xabar={y.xato ?? "Xato"} onQayta={y.qayta} />
      )}
      <NavbatsizSabab sabab={darvoza.sabab} />
      <View style={uslub.bosh}>
        <AvatarInitsial ism={xodim.ism} kalit={xodim.id} rasm={xodim.rasm} olcham={80} />
        <Text numberOfLines={2} style={[u.sarlavha, uslub.ism]}>
          {xodim.ism}
        </Text>
        <Nishon
          matn={xodim.active ? "Faol" : "To'xtatilgan"}
          turi={xodim.active ? "muvaffaqiyat" : "neytral"}
        />
      </View>
      {tahrirli && (
        <RasmAmallari {...rasm} bor={xodim.rasm != null} nom={xodim.ism} onOl={rasm.ol} onOlib={rasm.olib} />
      )}
      {!xodim.active && (
        <View style={[uslub.ogoh, { backgroundColor: r.ogohYumshoq }]}>
          <Text style={[u.matnQalin, { color: r.ogohMatn }]}>Ilovaga kirish vaqtincha yopilgan</Text>
          <Text style={[u.izoh, { color: r.ogohMatn }]}>
            Ushbu xodimning ilovaga kirish huquqi vaqtincha to'xtatilgan.
          </Text>
        </View>
      )}
      <ProfilQatorlari
        yozuv={yozuv}
        rolNomi={andozaNomi(yozuv)}
        fermaMatn={fermaMatni(yozuv, yozuv.farmIds)}
        joyMatn={yozuv.joylar ? yozuvJoyMatni(yozuv) : null}
        joyTahrirli={joyBeradi}
        // A second change would be dropped while the first is on its way
        onVaraq={tahrirli && !band && (y.keshdan || y.holat !== "yuklanmoqda") ? setVaraq : undefined}
        onLogin={tahrirli ? () => och({ nom: "xodimTahrir", id }) : undefined}
        onRuxsat={() => och({ nom: "xodimRuxsat", id })}
      />
      {tahrirli && (
        <GuruhKarta>
          {parolBeradi && (
            <GuruhQatori
              birinchi
              ikonka="key-outline"
              sarlavha="Parolni yangilash"
              onPress={() => och({ nom: "xodimParol", id })}
            />
          )}
          <GuruhQatori
            birinchi={!parolBeradi}
            ikonka="history"
            sarlavha="Faollik tarixi"
            onPress={() => och({ nom: "xodimTarix", id })}
          />
        </GuruhKarta>
      )}
      {xodim.active && (
        <Text style={u.izoh}>Oxirgi kirish: {oxirgiKirishMatni(xodim.oxirgiKirish, bugun)}</Text>
      )}
      {yozuv.tahrirSababi != null && <Text style={u.izoh}>{yozuv.tahrirSababi}</Text>}
      {xodim.active && tahrirli && toxtatadi && (
        <SokinTugma
          tur="xavfli"
          matn="Kirishni to'xtatish"
          onPress={() => {
            kirish.setXato(null);
            setVaraq("toxtat");
          }}
        />
      )}

      <TasdiqOynasi
        korinadi={varaq === "toxtat" && xodim.active}
        amal="Kirishni to'xtatish?"
        qatorlar={[]}
        xavfli
        tasdiqMatni="Kirishni to'xtatish"
        xato={kirishXatosi}
        varaq={{
          ikonka: "account-lock-outline",
          ostki: xodim.ism,
          izoh: "Xodim ilovaga kira olmaydi. Ochiq sessiyalar yopiladi. Oldingi yozuvlari saqlanadi.",
        }}
        onTasdiq={() => holatQoy(false)}
        onBekor={yop}
      />
      <RolVaragi
        korinadi={ochiq("rol")}
        andozalar={tanlanadiganAndozalar(yozuv.ruxsatBoshqaradi)}
        tanlangan={tanlov.huquq.andoza ?? xodim.andoza}
        ogoh={ogoh}
        onTanla={rolTanla}
        onYop={yop}
      />
      <FermaVaragi
        korinadi={ochiq("ferma")}
        xojaliklar={yozuv.xojaliklar}
        tanlangan={tanlov.farmIds ?? yozuv.farmIds}
        ogoh={ogoh}
        onTanla={(idlar) => {
          const farmIds = farmTanasi(yozuv, idlar);
          saqla(farmIds ? { farmIds } : {}, { farmIds: idlar });
        }}
        onYop={yop}
      />
      {yozuv.joylar && (
        <XodimJoyVaragi
          korinadi={ochiq("joy")}
          yozuv={yozuv}
          tanlov={tanlov.joy ?? aslJoyTanlovi(yozuv)}
          ogoh={ogoh}
          onRuxsatlar={() => {
            yop();
            och({ nom: "xodimRuxsat", id });
          }}
          onTanla={(joy) => saqla(joyTanasi(aslJoyTanlovi(yozuv), joy), { joy })}
          onYop={yop}
        />
      )}
    </Sahifa>
  );
}

const uslub = StyleSheet.create({
  bosh: { alignItems: "center", gap: oraliq.sm },
  ism: { textAlign: "center" },
  ogoh: { padding: oraliq.lg, borderRadius: oraliq.md, gap: oraliq.xs },
});
