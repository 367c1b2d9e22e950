/**
 * What a record carries of the moment it was written at, built once for its idempotency key: the repeat of a lost
 * write has the same courses and the same time, even when the water window has loaded again since.
 */
export class KalitliQism<T> {
  private kalit: string | null = null;
  private qism: T | null = null;

  ol(kalit: string, yasa: () => T): T {
    if (this.qism == null || this.kalit !== kalit) {
      this.qism = yasa();
      this.kalit = kalit;
    }
    return this.qism;
  }

  /** The last one built. */
  oxirgi = (): T | null => this.qism;
}
