declare module "@/ui/nav/marshrut" {
  interface MarshrutParametrlari {
    xojalikMalumoti: { yonalishlar: string[] };
  }
}

export function XojalikMalumoti(_: { yonalishlar: string[] }) {
  return null;
}
