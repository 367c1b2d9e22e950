import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useYuklash } from "@/data/cache/useYuklash";
import type { YuklashNatijasi } from "@/data/cache/yuklashTuri";
import { qulfIzohi } from "@/data/lock/qoidalar";
import { useQulf } from "@/data/lock/turlar";
import { RASM_YOLI } from "@/data/photos/yuborish";
import { PROFIL_YOLI, type ProfilJavobi, QURILMALAR_YOLI } from "@/data/session/javoblar";
import { qurilmalarOqi } from "@/data/session/qurilmalar";
import { useJoriyXojalik } from "@/data/session/ruxsatlar";
import { telefonKartaHolati } from "@/data/session/telefon";
import { useSessiya } from "@/data/session/turlar";
import { Ulagich } from "@/ui/forms/Ulagich";
import { AvatarInitsial } from "@/ui/kit/AvatarInitsial";
import { GuruhKarta } from "@/ui/kit/GuruhKarta";
import { GuruhQatori } from "@/ui/kit/GuruhQatori";
import { SokinTugma } from "@/ui/kit/SokinTugma";
import { TasdiqOynasi } from "@/ui/kit/TasdiqOynasi";
import { useOflaynChiqish } from "@/ui/kit/useOflaynChiqish";
import { useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { RasmAmallari } from "@/ui/photos/RasmAmallari";
import { useProfilRasm } from "@/ui/photos/useRasm";
import { useNavbatsizAmalDarvozasi } from "@/ui/queue/darvoza";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { IsmVaragi } from "./IsmVaragi";

const SAHIFA = { kattaSarlavha: true, oddiyScroll: true, orqaMatn: "Orqaga" } as const;

/** The user's own account. */
export function ProfilEkran() {
  const y = useYuklash(PROFIL_YOLI.profil);
  if (!y.data) return <Yuklash sarlavha="Profil" sahifa={SAHIFA} {...yuklashHolati(y)} />;
  return <Profil y={y} p={y.data} />;
}

function Profil({ y, p }: { y: YuklashNatijasi<ProfilJavobi>; p: ProfilJavobi }) {
  const { men, menniYangila, chiq } = useSessiya();
  const xojalik = useJoriyXojalik();
  const { och } = useNavAmallar();
  const { u } = useTema();
  const { boshla, qatorlar, varaq } = useOflaynChiqish(chiq);
  const [oyna, setOyna] = useState<"ism" | "chiqish" | null>(null);
  const { id, rasm } = men?.foydalanuvchi ?? { id: "", rasm: null };
  const rasmAmali = useProfilRasm(RASM_YOLI.xodim(id), menniYangila);
  const yop = () => setOyna(null);
  return (
    <Sahifa ichki {...SAHIFA} sarlavha="Profil">
      <View style={uslub.bosh}>
        <AvatarInitsial ism={p.ism} kalit={id} rasm={rasm} olcham={76} />
        <Text {...BITTA_QATOR} style={[u.sarlavha, uslub.ism]}>
          {p.ism}
        </Text>
        <Text numberOfLines={1} style={u.izoh}>
          {xojalik?.nom ? `${p.rolNomi} · ${xojalik.nom}` : p.rolNomi}
        </Text>
      </View>
      <RasmAmallari
        {...rasmAmali}
        bor={rasm != null}
        nom={p.ism}
        onOl={rasmAmali.ol}
        onOlib={rasmAmali.olib}
      />
      <GuruhKarta sarlavha="Hisob">
        <GuruhQatori birinchi sarlavha="Ism" izoh={p.ism} onPress={() => setOyna("ism")} />
        <TelefonQatori p={p} />
      </GuruhKarta>
      <GuruhKarta sarlavha="Xavfsizlik">
        <GuruhQatori
          birinchi
          sarlavha="Parol"
          izoh="Joriy parol bilan almashtirish"
          onPress={() => och({ nom: "parolAlmashtir" })}
        />
        <QulfQatori />
        <QurilmalarQatori />
      </GuruhKarta>
      <GuruhKarta>
        <SokinTugma tur="xavfli" matn="Chiqish" onPress={() => boshla(() => setOyna("chiqish"))} />
      </GuruhKarta>
      <IsmVaragi korinadi={oyna === "ism"} y={y} ism={p.ism} onYop={yop} />
      <TasdiqOynasi
        korinadi={oyna === "chiqish"}
        amal="Hisobdan chiqish"
        qatorlar={qatorlar("Bu qurilmadagi sessiya yopiladi")}
        tasdiqMatni="Chiqish"
        onBekor={yop}
        onTasdiq={() => {
          yop();
          return chiq();
        }}
      />
      {varaq}
    </Sahifa>
  );
}

function TelefonQatori({ p }: { p: ProfilJavobi }) {
  const { och } = useNavAmallar();
  const { sabab } = useNavbatsizAmalDarvozasi("sozlama");
  const karta = telefonKartaHolati(p);
  const telefon = p.telefon || "kiritilmagan";
  return (
    <GuruhQatori
      sarlavha="Telefon"
      izohSatr={2}
      izoh={karta.ochiq ? (sabab ?? `${telefon} · almashtirish`) : `${telefon} · ${karta.izoh}`}
      ochiq={karta.ochiq && sabab == null}
      onPress={() => och({ nom: "telefonAlmashtir" })}
    />
  );
}

/** The switch only shows the lock: setting it takes a PIN, on a page of its own. */
function QulfQatori() {
  const { och } = useNavAmallar();
  const { sozlama, mavjud } = useQulf();
  const qulfga = () => och({ nom: "qurilmaQulfi" });
  if (!mavjud) return null;
  return (
    <GuruhQatori
      sarlavha="Qurilma qulfi"
      izoh={qulfIzohi(sozlama)}
      ong={<Ulagich yorliq="Qurilma qulfi" qiymat={sozlama != null} onChange={qulfga} />}
      onPress={qulfga}
    />
  );
}

function QurilmalarQatori() {
  const { och } = useNavAmallar();
  const y = useYuklash(QURILMALAR_YOLI);
  const royxat = qurilmalarOqi(y.data);
  const kutish = y.holat === "yuklanmoqda" ? "Yuklanmoqda…" : "Ro'yxatni olib bo'lmadi";
  return (
    <GuruhQatori
      sarlavha="Faol qurilmalar"
      izoh={royxat ? "Sessiyalar · chiqarish" : kutish}
      qiymat={royxat && String(royxat.qurilmalar.length)}
      onPress={() => och({ nom: "qurilmalar" })}
    />
  );
}

const uslub = StyleSheet.create({ bosh: { alignItems: "center", gap: oraliq.xs }, ism: { fontSize: 22 } });
