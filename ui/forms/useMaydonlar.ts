import { useJoyHolati } from "@/ui/nav/nav";

type Ozgarish<M> = Partial<M> | ((eski: M) => Partial<M>);

/**
 * The fields of a page's form as one record; they are there again after a look at another page. A `kun` among them is
 * the day that it writes for, null for today.
 */
export function useMaydonlar<M extends object>(
  bosh: () => M,
  yuborilgan = false,
): [M, (yangi: Ozgarish<M>) => void] {
  const [maydonlar, setMaydonlar] = useJoyHolati("maydonlar", bosh, yuborilgan);
  return [
    maydonlar,
    (yangi) => setMaydonlar((eski) => ({ ...eski, ...(typeof yangi === "function" ? yangi(eski) : yangi) })),
  ];
}
