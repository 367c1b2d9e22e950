import type { Qurilma } from "./turlar";

export const qurilma: Qurilma = {
  titra: () => {},
  orqaga: () => () => {},
  harakatKam: async () => false,
  harakatKamTingla: () => () => {},
  elonQil: () => {},
};
