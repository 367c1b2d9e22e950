export interface PartiyaJufti {
  /** The unit that the user has chosen. */
  tanlanganId: string | null;
  /** The unit that the pages show. */
  joriyId: string | null;
}

/** Whether the toast belongs to another unit now. The first load and a confirmed default change nothing. */
export function kapsulaPartiyaAlmashdimi(oldin: PartiyaJufti, keyin: PartiyaJufti): boolean {
  return (
    oldin.tanlanganId !== keyin.tanlanganId &&
    oldin.joriyId != null &&
    keyin.joriyId != null &&
    oldin.joriyId !== keyin.joriyId
  );
}
