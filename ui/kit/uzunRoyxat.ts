/**
 * For every list that can grow long. The toolkit keeps ten screens of rows on either side and draws ten rows at a
 * time: on a cheap phone a flick then stutters, and the rows out of sight eat its memory. Two rows at a time, one
 * frame after another, keep up with a finger and leave no frame long.
 */
export const UZUN_ROYXAT = { windowSize: 7, maxToRenderPerBatch: 2, updateCellsBatchingPeriod: 16 } as const;
