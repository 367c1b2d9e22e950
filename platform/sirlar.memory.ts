import type { Sirlar } from "./turlar";
import { qadam, qurilmaXotirasi } from "./xotira";

export const sirlar: Sirlar = {
  ol: async (kalit) => {
    if (!qurilmaXotirasi.tirik) qadam();
    return qurilmaXotirasi.sirlar.get(kalit)?.matn ?? null;
  },
  qoy: async (kalit, matn, himoya) => {
    qadam();
    qurilmaXotirasi.sirlar.set(kalit, { matn, himoya });
  },
  ochir: async (kalit) => {
    qadam();
    qurilmaXotirasi.sirlar.delete(kalit);
  },
};
