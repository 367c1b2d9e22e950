import { ochilish, vebPapkasi } from "../olchov";

/** Start-up against an app of the same libraries that does nothing. */
async function solishtir(sekinlik: number): Promise<string> {
  const ilova = await ochilish(vebPapkasi(), sekinlik);
  const bosh = await ochilish(vebPapkasi("bench/bosh"), sekinlik);
  return `${ilova.toFixed(0)} ms, empty app ${bosh.toFixed(0)} ms: ${(ilova / bosh).toFixed(2)} times`;
}

export default {
  "First paint, processor slowed 4 times": () => solishtir(4),
  "First paint, processor slowed 6 times": () => solishtir(6),
};
