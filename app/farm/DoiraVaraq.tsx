import { useEffect, useRef, useState } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import type { PodalarJavobi } from "@/data/batches/javoblar";
import { OFLAYN_YOL } from "@/data/cache/oflaynYollar";
import { useYuklash } from "@/data/cache/useYuklash";
import { useJoriyXojalik, useQatorliRuxsat } from "@/data/session/ruxsatlar";
import { type MenXojaligi, useSessiya } from "@/data/session/turlar";
import { varaqBalandligi } from "@/data/today/birlik";
import type { XojalikBirligi } from "@/data/today/javoblar";
import { useKontekst } from "@/data/today/kontekst";
import { useTezPartiya } from "@/ui/batches/useTezPartiya";
import { KlaviaturaQobiq } from "@/ui/keyboard/KlaviaturaQobiq";
import { Parda } from "@/ui/kit/Parda";
import { PASTKI_OYNA, TemaModal } from "@/ui/kit/TemaModal";
import { useTema } from "@/ui/theme/tema";
import { AsosiySahifa } from "./AsosiySahifa";
import { useDoiraTema } from "./doiraTemasi";
import { menyuBandlari } from "./menyu";
import { NomForma } from "./NomForma";
import { PartiyaNomForma } from "./PartiyaNomForma";
import { useVaraqSteki, type VaraqSahifasi } from "./useVaraqSteki";
import { XojalikMenyu } from "./XojalikMenyu";
import { XonalarSahifa } from "./XonalarSahifa";
import { YangiXojalikForma } from "./YangiXojalikForma";

export interface DoiraVaraqProps {
  onYop: () => void;
  /** Null while none are loaded. */
  birliklar: readonly XojalikBirligi[] | null;
  tanlanganId: string | null;
  onTanla: (id: string) => void;
  /** Offers new batches. */
  partiyaQoshish: boolean;
  /** Opens on the page for a new farm. */
  yangiXojalik: boolean;
}

/** The handle and the space around it. */
const TUTQICH = { tepa: 8, boyi: 5 };

/** The sheet of farms and units with its pages. It stays open while the farm changes under it. */
export function DoiraVaraq(props: DoiraVaraqProps) {
  const { onYop, birliklar, tanlanganId, onTanla, partiyaQoshish, yangiXojalik } = props;
  const { u } = useTema();
  const d = useDoiraTema();
  const { bottom } = useSafeAreaInsets();
  const { width } = useWindowDimensions();
  const { men, xojalikId, xojalikTanla, api, menniYangila } = useSessiya();
  const { setTanlanganId } = useKontekst();
  const xojaliklar = men?.xojaliklar ?? [];
  const joriy = useJoriyXojalik();
  const ruxsat = useQatorliRuxsat();
  const podalarniKoradi = ruxsat("broyler.korish:podalar");
  const yangiMumkin = ruxsat("xojalik.boshqarish:yangi");

  const podalar = useYuklash<PodalarJavobi>(podalarniKoradi ? OFLAYN_YOL.podalar : null);
  const boshi: VaraqSahifasi[] = yangiXojalik && yangiMumkin ? ["asosiy", "yangi"] : ["asosiy"];
  const { sahifa, och, ortga, boshqaXojalikda } = useVaraqSteki(xojalikId, boshi);
  // A batch that takes its time must close neither the form that was opened meanwhile nor a sheet opened since
  const yopilmasin = useRef(false);
  useEffect(() => {
    yopilmasin.current = sahifa !== "asosiy" && sahifa !== "xonalar";
    return () => {
      yopilmasin.current = true;
    };
  }, [sahifa]);
  const tez = useTezPartiya((id) => (yopilmasin.current ? setTanlanganId(id) : onTanla(id)));
  const [ochiqMenyu, setOchiqMenyu] = useState<{ id: string; chap: number; tepa: number } | null>(null);
  const [nomdagi, setNomdagi] = useState<MenXojaligi | null>(null);
  const [partiya, setPartiya] = useState<Pick<XojalikBirligi, "id" | "kod"> & { nom: string | null }>();

  // The farm is chosen even when the phone can't keep the choice for its next start
  const xojalikkaOt = (id: string) => void xojalikTanla(id).catch(() => {});
  const nomniOch = (x: MenXojaligi) => {
    setNomdagi(x);
    setOchiqMenyu(null);
    och("nom");
  };
  const menyudagi = sahifa === "asosiy" && xojaliklar.find((x) => x.id === ochiqMenyu?.id);

  const chiz = () => {
    if (sahifa === "yangi")
      return <YangiXojalikForma joriy={joriy} xojaliklar={xojaliklar} onOrtga={ortga} />;
    if (sahifa === "nom" && nomdagi) {
      const x = xojaliklar.find(({ id }) => id === nomdagi.id) ?? nomdagi;
      return <NomForma x={x} xojaliklar={xojaliklar} onOrtga={ortga} />;
    }
    if (sahifa === "partiyaNom" && partiya) {
      const rasm = podalar.data?.birliklar.find(({ id }) => id === partiya.id)?.rasm ?? null;
      return (
        <PartiyaNomForma
          p={{ ...partiya, rasm, rang: joriy?.rang ?? null }}
          onOrtga={ortga}
          onRasm={podalar.qayta}
          onSaqlandi={() => {
            podalar.qayta();
            ortga();
          }}
        />
      );
    }
    if (sahifa === "xonalar")
      return (
        <XonalarSahifa
          xojalikNomi={joriy?.nom ?? null}
          podalar={podalar.data}
          xato={podalar.holat === "xato"}
          tanlanadigan={birliklar?.map(({ id }) => id) ?? []}
          tanlanganId={tanlanganId}
          onTanla={onTanla}
          onPartiya={partiyaQoshish ? tez.och : null}
          partiyaBand={tez.band}
          partiyaXato={tez.xato}
          onOrtga={ortga}
        />
      );
    return (
      <AsosiySahifa
        xojaliklar={xojaliklar}
        joriy={joriy}
        birliklar={birliklar}
        podalar={podalar.data}
        tanlanganId={tanlanganId}
        tez={partiyaQoshish ? tez : null}
        onTanla={onTanla}
        onXojalik={(id) => {
          if (id !== xojalikId) xojalikkaOt(id);
        }}
        onYangi={yangiMumkin ? () => och("yangi") : null}
        onNom={nomniOch}
        onPartiyaNom={({ id, kod }, qator) => {
          setPartiya({ id, kod, nom: qator?.nom ?? null });
          och("partiyaNom");
        }}
        onMenyu={
          menyuBandlari(ruxsat, xojaliklar.length, podalarniKoradi).length > 0
            ? (id, chap, tepa) => setOchiqMenyu({ id, chap, tepa: tepa + TUTQICH.tepa + TUTQICH.boyi })
            : null
        }
      />
    );
  };

  return (
    <TemaModal
      {...PASTKI_OYNA}
      visible
      onRequestClose={() => {
        if (menyudagi) setOchiqMenyu(null);
        else if (sahifa === "asosiy") onYop();
        else ortga();
      }}
    >
      <KlaviaturaQobiq style={u.qoplama}>
        <Parda onPress={onYop} />
        <View
          style={[
            uslub.varaq,
            { backgroundColor: d.varaq, paddingBottom: bottom + 24 },
            varaqBalandligi(sahifa),
          ]}
        >
          <View style={[uslub.tutqich, { backgroundColor: d.tutqich }]} />
          {chiz()}
          {menyudagi && ochiqMenyu && (
            <XojalikMenyu
              x={menyudagi}
              xojaliklar={xojaliklar}
              doiraChap={ochiqMenyu.chap}
              doiraTepa={ochiqMenyu.tepa}
              sheetEni={width}
              api={api}
              menniYangila={menniYangila}
              onYop={() => setOchiqMenyu(null)}
              onNom={() => nomniOch(menyudagi)}
              onXonalar={() => {
                setOchiqMenyu(null);
                if (menyudagi.id === xojalikId) return och("xonalar");
                boshqaXojalikda(menyudagi.id, ["asosiy", "xonalar"]);
                xojalikkaOt(menyudagi.id);
              }}
              onArxivlandi={(id) => {
                setOchiqMenyu(null);
                const boshqa = id === xojalikId && xojaliklar.find((x) => x.id !== id);
                if (boshqa) xojalikkaOt(boshqa.id);
              }}
            />
          )}
        </View>
      </KlaviaturaQobiq>
    </TemaModal>
  );
}

const uslub = StyleSheet.create({
  varaq: { borderTopLeftRadius: 30, borderTopRightRadius: 30, overflow: "hidden" },
  tutqich: { width: 38, height: TUTQICH.boyi, borderRadius: 3, alignSelf: "center", marginTop: TUTQICH.tepa },
});
