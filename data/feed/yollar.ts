/** Without a batch the server chooses one. The day of history that it asks for is the least that there is. */
export const yemSilosYoli = (batchId?: string | null): string =>
  `/ombor/yem-silos?${batchId ? `batchId=${batchId}&` : ""}tarixKun=1`;

/** A batch's feed records of a day, or of whatever else `kun` takes. */
export const sarfYoli = (batchId: string | null, kun: string): string | null =>
  batchId == null ? null : `/broyler/${batchId}/yem?kun=${kun}`;
