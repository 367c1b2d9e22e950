import { PulVaraqTutqich } from "@/ui/money/PulVaraq";

// What the money forms that look like a sheet share.

export { useChiqishQoriqchi } from "@/ui/money/chiqish";
export { PulRadioQator as S6Radio } from "@/ui/money/PulRadioQator";

/** The sheet's handle above a form's title. */
export const VaraqTutqich = () => <PulVaraqTutqich style={{ marginBottom: -4 }} />;
