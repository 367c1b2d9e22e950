import { useState } from "react";
import { HISOB_OCHIRISH_TUSHUNTIRISH, murojaatXatosi } from "@/access/murojaat";
import { useYuklash } from "@/data/cache/useYuklash";
import { PROFIL_YOLI } from "@/data/session/javoblar";
import { useSessiya } from "@/data/session/turlar";
import { type MurojaatJavobi, type MurojaatTanasi, SOZLAMA_YOLI } from "@/data/settings/javoblar";
import { sanaMatn } from "@/domain/core/sana";
import { BelgiKatak } from "@/ui/forms/BelgiKatak";
import { MatnMaydon } from "@/ui/forms/MatnMaydon";
import { OqishMaydon } from "@/ui/forms/OqishMaydon";
import { Tablar } from "@/ui/forms/Tablar";
import { TanlovMaydon } from "@/ui/forms/TanlovMaydon";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { AmalKartasi } from "@/ui/kit/AmalKartasi";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { KartaQator } from "@/ui/kit/KartaQator";
import { useJoyHolati } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, YuklashTanasi, yuklashHolati } from "@/ui/page/Yuklash";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { Bolim } from "../Bolim";
import { XatoliTugma } from "../XatoliTugma";

const OCHIRISH = "HISOB_OCHIRISH";
const XABAR_MAX = 2000;

/** Letters to the support team, and the request to delete the account. */
export function YordamEkran() {
  const malumotnoma = useYuklash(SOZLAMA_YOLI.murojaatMalumotnoma);
  const murojaatlar = useYuklash(SOZLAMA_YOLI.murojaatlar);
  const profil = useYuklash(PROFIL_YOLI.profil).data;
  const { api } = useSessiya();
  const { u } = useTema();
  const { band, xato, noaniq, yoz } = useYozuvYuborish("qoshadi");
  // Who writes about a fault goes and looks at it once more
  const [turi, setTuri] = useJoyHolati("turi", "MUROJAAT");
  const [bolim, setBolim] = useJoyHolati<string | null>("bolim", null);
  const [xabar, setXabar] = useJoyHolati("xabar", "", band || noaniq);
  const [tasdiq, setTasdiq] = useState(false);
  if (!malumotnoma.data) return <Yuklash sarlavha="Yordam" {...yuklashHolati(malumotnoma)} />;

  const { turlar, bolimlar } = malumotnoma.data;
  const ochirish = turi === OCHIRISH;
  const tana: MurojaatTanasi = ochirish ? { turi, bolim: null, xabar, tasdiq } : { turi, bolim, xabar };
  const yubor = () => {
    const yol = SOZLAMA_YOLI.murojaat;
    return yoz({ yol, tana }, (kalit) => api<MurojaatJavobi>("POST", yol, tana, kalit), {
      keyin: ({ royxat }) => {
        // What was written since isn't sent yet
        setXabar((hozir) => (hozir === xabar ? "" : hozir));
        setTasdiq(false);
        murojaatlar.ornat(royxat);
      },
      kapsula: ({ royxat }) => ({
        turi: "saqlandi",
        sarlavha: "Yuborildi",
        kontekst: ochirish ? "Hisobni o'chirish so'rovi" : "Murojaat",
        qiymat: royxat?.[0]?.raqam ?? null,
      }),
    });
  };
  return (
    <Sahifa
      ichki
      oddiyScroll
      sarlavha="Yordam va murojaat"
      cta={
        <XatoliTugma xato={xato}>
          <AsosiyTugma
            matn="Murojaatni yuborish"
            navbatsiz="sozlama"
            ochiq={murojaatXatosi(tana) == null && (!ochirish || tasdiq)}
            yuklanmoqda={band}
            onPress={yubor}
          />
        </XatoliTugma>
      }
    >
      <Tablar variantlar={turlar} tanlangan={turi} onTanla={setTuri} />
      {ochirish ? (
        <Text style={u.matn}>{HISOB_OCHIRISH_TUSHUNTIRISH}</Text>
      ) : (
        <TanlovMaydon
          sarlavha="Tegishli bo'lim"
          majburiy
          variantlar={bolimlar.map(({ kalit, nom }) => ({ id: kalit, matn: nom }))}
          tanlangan={bolim}
          onTanla={setBolim}
        />
      )}
      <MatnMaydon
        sarlavha="Xabar"
        majburiy
        kopQator
        maxUzunlik={XABAR_MAX}
        placeholder="Muammoni yozing"
        qiymat={xabar}
        onChange={setXabar}
      />
      {ochirish && (
        <BelgiKatak belgilangan={tasdiq} onChange={setTasdiq}>
          <Text style={u.matn}>Hisobim o'chirilishini so'rayman</Text>
        </BelgiKatak>
      )}
      <AmalKartasi
        belgi="media.image"
        matn="Rasm / fayl"
        izoh="Keyingi bosqich"
        ochiq={false}
        onPress={() => {}}
      />
      <OqishMaydon
        sarlavha="Bog'lanish"
        qiymat={["Profil telefonim", profil?.telefon].filter(Boolean).join(" · ")}
      />
      <Text style={u.izoh}>
        Faqat siz yozgan matn yuboriladi — parol, token va qarz tafsilotlari qo'shilmaydi.
      </Text>
      <Bolim matn="Murojaatlarim" />
      {!murojaatlar.data && <YuklashTanasi {...yuklashHolati(murojaatlar)} />}
      {murojaatlar.data?.length === 0 && <Text style={u.izoh}>Hali murojaat yo'q.</Text>}
      {murojaatlar.data?.map((m) => (
        <KartaQator
          key={m.id}
          belgi={m.turi === OCHIRISH ? undefined : "support.chat"}
          sarlavha={`${m.raqam} · ${sanaMatn(m.sana)}`}
          izoh={`${m.bolim ?? "Hisobni o'chirish"} · ${m.holat}`}
        />
      ))}
    </Sahifa>
  );
}
