/*
 * Form that records a check of the eggs: how many were examined, how many looked clear and how
 * many had stopped developing. Each render parses the three counts and passes them with the chosen
 * coverage to tekshiruvNatijasi, whose result either carries an error or the number of eggs to
 * remove. That one result controls the save button and the line under the counts, so what the user
 * reads and what can be saved agree. Saving sends the parsed counts, not the typed text.
 */
import { StyleSheet, View } from "react-native";
import { useBugunKun } from "@/data/today/useBugun";
import { tekshiruvNatijasi } from "@/domain/core/inkubatsiya";
import { soatMinutMi } from "@/domain/core/sana";
import { sonMatn } from "@/domain/core/son";
import { MatnMaydon } from "@/ui/forms/MatnMaydon";
import { OqishMaydon } from "@/ui/forms/OqishMaydon";
import { SonMaydon } from "@/ui/forms/SonMaydon";
import { TanlovMaydon } from "@/ui/forms/TanlovMaydon";
import { SaqlashQismi } from "@/ui/kit/SaqlashQismi";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { useJoyHolati, useJoyKuni, useJoyTanlovi } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { donaOqi } from "../donaOqi";
import { SanaVaqtMaydon } from "./SanaVaqtMaydon";
import { useInkubatsiya } from "./useInkubatsiya";
import { useInkYozuvi } from "./useInkYozuvi";
import { variantlar } from "./variantlar";

const SARLAVHA = "Tuxumni tekshirish";

/** Holds the eggs to the light. Only a check of all of them takes the bad ones out. */
export function InkTekshiruv({ batchId }: { batchId: string }) {
  const bugun = useBugunKun();
  const yuklash = useInkubatsiya(batchId);
  const { band, xato, saqla } = useInkYozuvi(batchId, "tekshiruv");
  const [tanlanganKun, setKun] = useJoyKuni();
  const [soat, setSoat] = useJoyHolati("soat", "09:00");
  const [lotokMatni, setLotok] = useJoyHolati("lotok", "");
  const [usul, setUsul] = useJoyTanlovi("usul", "YORUG");
  // Coverage starts as a sample, so the form shows the batch count as unchanged until the user
  // switches to TOLIQ.
  const [qamrov, setQamrov] = useJoyTanlovi("qamrov", "NAMUNA");
  const [tekshirilganMatni, setTekshirilgan] = useJoyHolati("tekshirilgan", "");
  const [tiniqMatni, setTiniq] = useJoyHolati("tiniq", "");
  const [toxtaganMatni, setToxtagan] = useJoyHolati("toxtagan", "");
  const [izoh, setIzoh] = useJoyHolati("izoh", "");

  const k = yuklash.data;
  // The early return sits after all the hooks; moving one below it would change the hook order
  // once the batch arrives.
  if (!k) return <Yuklash sarlavha={SARLAVHA} {...yuklashHolati(yuklash)} />;

  // This apparatdagi is only the figure shown under the batch code. The check further down takes
  // its upper figure from yuklash.engKop instead, so the two need not be the same number.
  const { apparatdagi, kataloglar } = k.jarayon;
  const sana = tanlanganKun ?? bugun;
  // Spaces alone do not count as a tray name: the trimmed text must be non-empty before saving
  // opens.
  const lotok = lotokMatni.trim();
  // Kept as one object because it is spread twice, into the check and into the saved record. The
  // numbers that passed the check are thus exactly the ones sent.
  const sonlar = {
    tekshirilgan: donaOqi(tekshirilganMatni),
    tiniq: donaOqi(tiniqMatni),
    toxtagan: donaOqi(toxtaganMatni),
  };
  // Recomputed on every render, so a change of coverage is judged at once against counts already
  // typed.
  const natija = tekshiruvNatijasi({ ...sonlar, qamrov, apparatdagi: yuklash.engKop });
  // An error closes the button immediately, but its message waits until the examined count has
  // some text, so an untouched form shows no red line. Without an error, the removal line appears:
  // for TOLIQ it gets ajratilgan, for other coverage null. The note is saved as null when blank.
  return (
    <Sahifa
      ichki
      sarlavha={SARLAVHA}
      cta={
        <SaqlashQismi
          xato={xato}
          matn="Tekshiruvni saqlash"
          ikonka="check"
          ochiq={natija.xato == null && lotok !== "" && soatMinutMi(soat)}
          yuklanmoqda={band}
          onPress={() =>
            saqla("Tekshiruv", { sana, soat, lotok, usul, qamrov, ...sonlar, izoh: izoh.trim() || null })
          }
        />
      }
    >
      <SanaVaqtMaydon sana={sana} setSana={setKun} soat={soat} setSoat={setSoat} bugun={bugun} />
      <View style={uslub.juft}>
        <View style={uslub.yarim}>
          <OqishMaydon
            sarlavha="Partiya"
            qiymat={k.partiya.kod}
            tushuntirish={`Apparatda ${sonMatn(apparatdagi)} tuxum.`}
          />
        </View>
        <View style={uslub.yarim}>
          <MatnMaydon
            sarlavha="Lotok"
            majburiy
            placeholder="A guruhi"
            maxUzunlik={60}
            qiymat={lotokMatni}
            onChange={setLotok}
          />
        </View>
      </View>
      <View style={uslub.juft}>
        <View style={uslub.yarim}>
          <TanlovMaydon
            sarlavha="Usul"
            majburiy
            variantlar={variantlar(kataloglar.usullar)}
            tanlangan={usul}
            onTanla={setUsul}
          />
        </View>
        <View style={uslub.yarim}>
          <TanlovMaydon
            sarlavha="Qamrov"
            majburiy
            variantlar={variantlar(kataloglar.qamrovlar)}
            tanlangan={qamrov}
            onTanla={setQamrov}
          />
        </View>
      </View>
      <SonMaydon
        sarlavha="Tekshirilgan (dona)"
        majburiy
        kasr={0}
        birlik="dona"
        qiymat={tekshirilganMatni}
        onChange={setTekshirilgan}
      />
      <SonMaydon
        sarlavha="Tiniq ko'ringan (dona)"
        majburiy
        kasr={0}
        birlik="dona"
        tushuntirish="Tiniq tuxum avtomatik «urug'lanmagan» deyilmaydi; urug'lanish natijada mutaxassis tasdig'i bilan kiritiladi."
        qiymat={tiniqMatni}
        onChange={setTiniq}
      />
      <SonMaydon
        sarlavha="Rivojlanish to'xtagan (dona)"
        majburiy
        kasr={0}
        birlik="dona"
        qiymat={toxtaganMatni}
        onChange={setToxtagan}
      />
      {natija.xato == null ? (
        <Ajratiladi soni={qamrov === "TOLIQ" ? natija.ajratilgan : null} />
      ) : (
        tekshirilganMatni.trim() !== "" && <XabarQatori turi="xato" matn={natija.xato} />
      )}
      <MatnMaydon
        sarlavha="Izoh"
        placeholder="Natija mutaxassis bahosi"
        maxUzunlik={500}
        qiymat={izoh}
        onChange={setIzoh}
      />
    </Sahifa>
  );
}

/** Null for a sample. */
function Ajratiladi({ soni }: { soni: number | null }) {
  // Zero and null read differently here: 0 from a full check shows "0 dona", while null shows the
  // sentence that the batch count does not change.
  const { u } = useTema();
  return (
    <Text style={u.matn}>
      Partiyadan ajratiladi:{" "}
      <Text style={u.matnQalin}>
        {soni == null ? "namuna — partiya soni o'zgarmaydi" : `${sonMatn(soni)} dona`}
      </Text>
    </Text>
  );
}

/**
 * Two yarim children with flex 1 share a juft row equally, whatever the length of their contents.
 */
const uslub = StyleSheet.create({
  juft: { flexDirection: "row", gap: oraliq.md },
  yarim: { flex: 1 },
});
