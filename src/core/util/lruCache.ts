/**
 * Holds the `max` entries that were used last, each for `maxAge` milliseconds when that is given. Values are handed out
 * as they are: don't change them.
 */
export class LruCache<Value> {
  /** In the order of their last use, the latest at the end. */
  private readonly entries = new Map<string, { value: Value; storedAt: number }>();
  private readonly max: number;
  private readonly maxAge: number;

  constructor({ max, maxAge = Infinity }: { max: number; maxAge?: number }) {
    this.max = max;
    this.maxAge = maxAge;
  }

  get(key: string): Value | undefined {
    const entry = this.entries.get(key);
    if (!entry) return undefined;
    this.entries.delete(key);
    if (Date.now() - entry.storedAt > this.maxAge) return undefined;
    this.entries.set(key, entry);
    return entry.value;
  }

  set(key: string, value: Value): void {
    this.entries.delete(key);
    this.entries.set(key, { value, storedAt: Date.now() });
    for (const oldest of this.entries.keys()) {
      if (this.entries.size <= this.max) return;
      this.entries.delete(oldest);
    }
  }

  del(key: string): void {
    this.entries.delete(key);
  }
}
