import { ONA_YIGIM_YOLI } from "@/data/layers/yollar";
import { sonMatn } from "@/domain/core/son";
import { onaYigimJami, smenaNomi } from "@/domain/core/tuxum";
import { HisobKarta } from "@/ui/forms/HisobKarta";
import { SanaMaydon } from "@/ui/forms/SanaMaydon";
import { SonMaydon } from "@/ui/forms/SonMaydon";
import { TanlovMaydon } from "@/ui/forms/TanlovMaydon";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { useJoyHolati } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { YuklashTanasi } from "@/ui/page/Yuklash";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { donaOqi } from "../donaOqi";
import { useYigim, type YigimProps } from "./useYigim";
import { useYigimSaqlash, YigimTugmasi } from "./yigimSaqlash";

/** The eggs of one shift of a parent flock: for the incubator, for food, and spoilt. */
export function OnaYigimSahifa(p: YigimProps) {
  const { u } = useTema();
  const [inkubatsiyaMatni, setInkubatsiya] = useJoyHolati("inkubatsiya", "");
  const [oziqMatni, setOziq] = useJoyHolati("oziq", "");
  const [singanMatni, setSingan] = useJoyHolati("singan", "");
  const y = useYigim(p, "ONA_PODA", inkubatsiyaMatni + oziqMatni + singanMatni !== "");
  const saqlash = useYigimSaqlash(y, ONA_YIGIM_YOLI, "Ona poda yig'imi");

  const { k, kun } = y;
  const inkubatsiyaga = donaOqi(inkubatsiyaMatni);
  const oziqOvqatga = donaOqi(oziqMatni);
  const singanBrak = donaOqi(singanMatni);
  const jami = onaYigimJami(inkubatsiyaga, oziqOvqatga, singanBrak);
  const smena = k?.smena ?? null;
  const kiritilgan = (k?.kiritilganSmenalar ?? []).map(smenaNomi).join(", ");

  const saqla = () =>
    void saqlash.saqla(
      { inkubatsiyaga, oziqOvqatga, singanBrak },
      [
        ["Inkubatsiyaga", inkubatsiyaga],
        ["Oziq-ovqatga", oziqOvqatga],
        ["Singan/brak", singanBrak],
      ],
      (lotId) => ({ nom: "tuxumPartiya", lotId }),
    );

  const boshi = { ichki: true, sarlavha: "Ona poda tuxum yig'imi" };
  // A load that failed leaves the way back to another day or flock; before, the shift would push the flock away
  if (!k && y.yuklash.xato == null)
    return (
      <Sahifa {...boshi}>
        <YuklashTanasi {...y.yuklash} />
      </Sahifa>
    );

  return (
    <Sahifa
      {...boshi}
      cta={k && <YigimTugmasi y={y} saqlash={saqlash} sonlarTayyor={(jami ?? 0) > 0} onPress={saqla} />}
    >
      <SanaMaydon
        sarlavha="Sana"
        majburiy
        qiymat={kun}
        onChange={y.setSana}
        engErta={k?.poda.joylashganSana ?? undefined}
        engKech={y.bugun}
      />
      {k && (
        <TanlovMaydon
          sarlavha="Yig'im"
          majburiy
          belgi="utility.sun"
          placeholder="Hammasi kiritilgan"
          ochiq={k.smenalar.length > 0}
          variantlar={k.smenalar}
          tanlangan={smena}
          onTanla={y.setSmena}
        />
      )}
      {kiritilgan !== "" && <Text style={u.izoh}>{`Bu kun kiritilgan: ${kiritilgan}`}</Text>}
      <TanlovMaydon
        sarlavha="Ona poda"
        majburiy
        belgi="chick"
        variantlar={y.podalar.map(({ id, matn }) => ({ id, matn }))}
        tanlangan={y.flockId}
        onTanla={y.setFlockId}
      />
      {k ? (
        <>
          {!k.poda.ochiq && <XabarQatori turi="xato" matn="Poda yopilgan — yig'im kiritilmaydi." />}
          <SonMaydon
            sarlavha="Inkubatsiyaga (dona)"
            majburiy
            kasr={0}
            birlik="dona"
            belgi="egg.single"
            tushuntirish="Uchala toifa kiritiladi (yo'q bo'lsa 0). Inkubatsion va oziq-ovqat tuxumi alohida partiya bo'ladi."
            qiymat={inkubatsiyaMatni}
            onChange={setInkubatsiya}
          />
          <SonMaydon
            sarlavha="Oziq-ovqatga (dona)"
            majburiy
            kasr={0}
            birlik="dona"
            belgi="eggs.group"
            qiymat={oziqMatni}
            onChange={setOziq}
          />
          <SonMaydon
            sarlavha="Singan / brak (dona)"
            majburiy
            kasr={0}
            birlik="dona"
            belgi="egg.broken"
            qiymat={singanMatni}
            onChange={setSingan}
          />
          <HisobKarta
            sarlavha="Jami yig'ildi"
            belgi="egg.single"
            qiymat={jami == null ? "—" : `${sonMatn(jami)} dona`}
          />
          <TanlovMaydon
            sarlavha="Yig'uvchi"
            majburiy
            belgi="expense.salary"
            variantlar={y.odamlar}
            tanlangan={y.yiguvchi}
            onTanla={y.setYiguvchi}
          />
        </>
      ) : (
        <YuklashTanasi {...y.yuklash} />
      )}
    </Sahifa>
  );
}
