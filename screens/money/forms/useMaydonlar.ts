import { useState } from "react";

/** The fields of a form as one record, which can be put away while the user looks something up. */
export function useMaydonlar<M extends object>(bosh: () => M): [M, (yangi: Partial<M>) => void] {
  const [maydonlar, setMaydonlar] = useState(bosh);
  return [maydonlar, (yangi) => setMaydonlar((eski) => ({ ...eski, ...yangi }))];
}
