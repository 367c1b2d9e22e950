type Tayyorla = (userId: string) => Promise<void>;

let tayyorla: Tayyorla | null = null;

/** Sets who is told, while the start still reads its copies, which user the first page will belong to. */
export function ochilishOldiQosh(ish: Tayyorla): () => void {
  tayyorla = ish;
  return () => {
    if (tayyorla === ish) tayyorla = null;
  };
}

export const ochilishOldi = async (userId: string): Promise<void> => tayyorla?.(userId);
