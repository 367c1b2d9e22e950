import type { KeshFayl } from "./turlar";
import { qurilmaXotirasi, xotiraDiski } from "./xotira";

export const keshFayl: KeshFayl = {
  oqi: async (yol) => xotiraDiski.oqi(qurilmaXotirasi.kesh, yol),
  bormi: async (yol) => xotiraDiski.oqi(qurilmaXotirasi.kesh, yol) !== null,
  yoz: async (yol, matn) => xotiraDiski.yoz(qurilmaXotirasi.kesh, yol, matn),
  kochir: async (dan, ga) => xotiraDiski.kochir(qurilmaXotirasi.kesh, dan, ga),
  ochir: async (yol) => xotiraDiski.ochir(qurilmaXotirasi.kesh, yol),
  katalogOchir: async (yol) => {
    const kesh = qurilmaXotirasi.kesh;
    for (const x of [...kesh.keys()]) if (x.startsWith(`${yol}/`)) xotiraDiski.ochir(kesh, x);
  },
  royxat: async (yol) => {
    const bosh = yol && `${yol}/`;
    const ichida = [...qurilmaXotirasi.kesh.keys()].filter((x) => x.startsWith(bosh));
    return [...new Set(ichida.map((x) => x.slice(bosh.length).split("/")[0]!))];
  },
};
