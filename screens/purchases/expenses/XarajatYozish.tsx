import { pulSom } from "@/domain/trade/summa";
import { ToifaQoshOyna } from "@/ui/expenses/ToifaQoshOyna";
import { ToifaSozlashVaragi } from "@/ui/expenses/ToifaSozlashVaragi";
import { HisobKarta } from "@/ui/forms/HisobKarta";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { PulYuklash } from "@/ui/money/sozlama";
import { useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { useXarajatFormasi, type XarajatYozishProps } from "./useXarajatFormasi";
import { XarajatPulda } from "./XarajatPulda";
import { XarajatSahifasi } from "./XarajatSahifasi";

const YANGI = "Yangi xarajat";
const XIZMAT_HAQI: Readonly<Record<string, string>> = {
  "So‘yuvchi": "So'yuvchi haqi",
  Tashuvchi: "Tashuvchi haqi",
};

function sarlavhasi({ yorliq, toifaId }: XarajatYozishProps, toifaNomi: string | undefined): string {
  const xizmat = yorliq && XIZMAT_HAQI[yorliq];
  if (xizmat) return xizmat;
  if (!toifaId) return YANGI;
  const nom = toifaNomi ?? "Xarajat";
  return yorliq ? nom : `${nom} xarajati`;
}

/** Books an expense of the farm, of a batch or of a flock. */
export function XarajatYozish(p: XarajatYozishProps) {
  const f = useXarajatFormasi(p);
  const katalog = f.katalogYuki.data;
  if (!katalog) {
    const holat = yuklashHolati(f.katalogYuki);
    if (f.pulda) return <PulYuklash sarlavha={YANGI} {...holat} />;
    return <Yuklash sarlavha={p.yorliq ? `${p.yorliq} haqi` : p.toifaId ? "Xarajat" : YANGI} {...holat} />;
  }
  const sarlavha = sarlavhasi(p, f.hisob.toifa?.nom);
  if (f.saqlandi)
    return <Saqlandi sarlavha={sarlavha} summaTiyin={f.hisob.summaTiyin} bogNomi={f.hisob.bog?.nom} />;
  return (
    <>
      {f.pulda ? (
        <XarajatPulda f={f} katalog={katalog} />
      ) : (
        <XarajatSahifasi f={f} katalog={katalog} p={p} sarlavha={sarlavha} />
      )}
      <ToifaQoshOyna
        maqsad={f.oyna === "yangi" ? YANGI_TOIFA : null}
        onYop={() => f.setOyna(null)}
        onQoshildi={f.toifaQoshildi}
      />
      <ToifaSozlashVaragi
        korinadi={f.sozlash}
        onYop={() => f.setSozlash(false)}
        onOzgardi={f.katalogYuki.qayta}
      />
    </>
  );
}

const YANGI_TOIFA = {};

interface SaqlandiProps {
  sarlavha: string;
  summaTiyin: number | null;
  bogNomi: string | undefined;
}

/** For who may write expenses but not look at them. */
function Saqlandi({ sarlavha, summaTiyin, bogNomi }: SaqlandiProps) {
  const { u } = useTema();
  const { oqimniYakunla } = useNavAmallar();
  return (
    <Sahifa
      ichki
      sarlavha="Xarajat saqlandi"
      cta={<AsosiyTugma matn="Yakunlash" onPress={() => oqimniYakunla("xarajatTurlari", { nom: "ildiz" })} />}
    >
      <HisobKarta katta sarlavha={sarlavha} belgi="money.wallet" qiymat={pulSom(summaTiyin)} />
      {bogNomi && <Text style={u.matn}>{bogNomi}</Text>}
    </Sahifa>
  );
}
