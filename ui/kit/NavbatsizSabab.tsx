import { StyleSheet } from "react-native";
import { oraliq } from "@/ui/theme/tokenlar";
import { ElonMatni } from "./ElonMatni";

/** Says under a closed button why it can't be pressed now. */
export function NavbatsizSabab({ sabab }: { sabab: string | null }) {
  return <ElonMatni matn={sabab} style={uslub.sabab} />;
}

const uslub = StyleSheet.create({ sabab: { marginTop: oraliq.xs, textAlign: "center" } });
