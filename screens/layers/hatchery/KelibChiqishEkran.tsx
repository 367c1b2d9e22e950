import { useOziniYuklash } from "@/data/cache/useYuklash";
import { zanjirYoli } from "@/data/hatchery/yollar";
import { musbatmi, sonMatn } from "@/domain/core/son";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { HolatChizigi } from "@/ui/kit/HolatChizigi";
import { KartaQator } from "@/ui/kit/KartaQator";
import { useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";

const SARLAVHA = "Kelib chiqish zanjiri";
const bosh = (soni: number) => `${sonMatn(soni)} bosh`;

/** From the hens that laid the eggs to wherever the chicks are now. */
export function KelibChiqishEkran({ batchId }: { batchId: string }) {
  const { och } = useNavAmallar();
  const yuklash = useOziniYuklash(zanjirYoli(batchId));
  const k = yuklash.data;
  if (!k) return <Yuklash sarlavha={SARLAVHA} {...yuklashHolati(yuklash)} />;
  const [onaPoda] = k.onaPodalar;
  return (
    <Sahifa
      ichki
      sarlavha={SARLAVHA}
      cta={
        onaPoda && (
          <AsosiyTugma
            matn="Manba podani ochish"
            ikonka="arrow-right"
            onPress={() => och({ nom: "tuxum", flockId: onaPoda.id })}
          />
        )
      }
    >
      <KartaQator
        belgi="revavez.hen.hero"
        sarlavha="Ona poda"
        izoh={onaPoda ? k.onaPodalar.map((p) => p.kod).join(", ") : "Tashqi manba / mijoz"}
      />
      {k.tuxumPartiyalari.map((t, i) => (
        <KartaQator
          // biome-ignore lint/suspicious/noArrayIndexKey: a lot or a batch may come in several parts
          key={`${t.id}-${i}`}
          belgi="egg.single"
          sarlavha={`Tuxum partiyasi ${t.kod}`}
          izoh={`${t.onaPoda ?? "—"} · ${sonMatn(t.miqdor)} dona`}
        />
      ))}
      <KartaQator
        belgi="utility.temperature"
        sarlavha={`Inkubator partiyasi ${k.inkubator.kod}`}
        izoh={`${sonMatn(k.inkubator.qoyilgan)} tuxum`}
        onPress={() => och({ nom: "inkubator", batchId: k.inkubator.id })}
      />
      <KartaQator
        belgi="chick"
        sarlavha="Sog'lom jo'ja"
        izoh={k.soglom == null ? "Natija kiritilmagan" : bosh(k.soglom)}
      />
      {k.partiyalarga.map((p, i) => {
        const partiyaId = p.batchId;
        return (
          <KartaQator
            // biome-ignore lint/suspicious/noArrayIndexKey: see above
            key={`${partiyaId ?? p.kod}-${i}`}
            belgi="revavez.hen.hero"
            sarlavha={`${p.kod ?? "Partiya"} ga`}
            izoh={bosh(p.bosh)}
            onPress={partiyaId == null ? undefined : () => och({ nom: "partiya", batchId: partiyaId })}
          />
        );
      })}
      {k.sotishga > 0 && <KartaQator belgi="sale.cart.accent" sarlavha="Sotilgan" izoh={bosh(k.sotishga)} />}
      {k.mijozga > 0 && <KartaQator belgi="chick" sarlavha="Mijozga topshirilgan" izoh={bosh(k.mijozga)} />}
      {musbatmi(k.qolgan) && (
        <KartaQator belgi="warehouse.accent" sarlavha="Taqsimlanmagan" izoh={bosh(k.qolgan)} />
      )}
      <HolatChizigi
        turi="axborot"
        matn="Aralash partiyada ulush haqiqiy manba yozuvidan olinadi — taxminan taqsimlanmaydi."
      />
    </Sahifa>
  );
}
