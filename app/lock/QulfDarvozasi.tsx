import type { ReactNode } from "react";
import { Kutish } from "@/app/waiting/Kutish";
import { useQulf } from "@/data/lock/turlar";
import { QulfEkran } from "./QulfEkran";
import { Yopqich } from "./Yopqich";

/** Keeps its children only while the lock is open; they start afresh afterwards. */
export function QulfDarvozasi({ children }: { children: ReactNode }) {
  const { holat, yopqich } = useQulf();
  if (holat === "tekshirilmoqda") return <Kutish />;
  if (holat !== "ochiq") return <QulfEkran />;
  return (
    <>
      {children}
      {yopqich && <Yopqich />}
    </>
  );
}
