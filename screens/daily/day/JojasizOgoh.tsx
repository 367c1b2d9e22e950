import { MatnTugma } from "@/ui/kit/MatnTugma";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { useNavAmallar } from "@/ui/nav/nav";

/** Above the forms of a batch whose chicks nobody has entered yet: no bird can be missing from it. */
export function JojasizOgoh({ batchId }: { batchId: string }) {
  const { och } = useNavAmallar();
  return (
    <>
      <XabarQatori turi="xato" matn="Avval «Tovuq soni» da kelgan kuni va sonini kiriting" />
      <MatnTugma matn="Tovuq soni" onPress={() => och({ nom: "tovuqSoni", batchId })} />
    </>
  );
}
