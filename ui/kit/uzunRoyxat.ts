/**
 * For every list that can grow long. The toolkit keeps ten screens of rows on either side and draws ten rows at a
 * time: on a cheap phone a flick then stutters, and the rows out of sight eat its memory.
 */
export const UZUN_ROYXAT = { windowSize: 7, maxToRenderPerBatch: 5 } as const;
