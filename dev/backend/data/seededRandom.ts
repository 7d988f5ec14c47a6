export const DAY_MS = 24 * 60 * 60 * 1000;

/**
 * Random number generator with a seed: the same seed always gives the same demo data. One number more or less changes
 * all data that follows. That is why some values are picked even where a fixed one is used instead.
 */
export class SeededRandom {
  private state: number;

  constructor(seed: string) {
    let hash = 2166136261;
    for (const letter of seed) hash = Math.imul(hash ^ letter.charCodeAt(0), 16777619);
    this.state = hash >>> 0;
  }

  /** A number from 0 up to, but not including, 1. */
  next(): number {
    this.state = (this.state + 0x6d2b79f5) >>> 0;
    let mixed = Math.imul(this.state ^ (this.state >>> 15), this.state | 1);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61);
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4294967296;
  }

  /** Draws a number that isn't used any more: without it, all numbers after it would change. */
  skip() {
    this.next();
  }

  chance(probability: number): boolean {
    return this.next() < probability;
  }

  /** A random integer between `from` and `to`, both included. */
  integer(from: number, to: number): number {
    return from + Math.floor(this.next() * (to - from + 1));
  }

  pick<T>(list: readonly T[]): T {
    const value = list[Math.floor(this.next() * list.length)];
    if (value === undefined) throw new Error('Nothing to pick from');
    return value;
  }

  shuffle<T>(list: readonly T[]): T[] {
    const remaining = [...list];
    return list.map(() => remaining.splice(Math.floor(this.next() * remaining.length), 1)[0] as T);
  }
}

/** Also generates the dates of the demo data. */
export class DemoRandom extends SeededRandom {
  constructor(
    seed: string,
    private readonly start: Date,
  ) {
    super(seed);
  }

  get thisYear(): number {
    return this.start.getUTCFullYear();
  }

  /** When an ad was published: up to `maxDays` ago. The higher the exponent, the more ads are new. */
  pickPublishDate(maxDays: number, exponent: number): string {
    return this.ago(Math.floor(this.next() ** exponent * maxDays));
  }

  /** A random time on the day before the start date, or `days` days earlier, as ISO text. */
  ago(days: number): string {
    const midnight = Math.floor(this.start.getTime() / DAY_MS) * DAY_MS;
    return new Date(midnight - days * DAY_MS - this.integer(1, 12 * 60) * 60_000).toISOString();
  }
}
