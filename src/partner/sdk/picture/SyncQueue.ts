/** Runs jobs in the order in which they came, at most `limit` at a time. */
export class SyncQueue {
  private running = 0;
  private readonly waiting: (() => void)[] = [];

  constructor(private readonly limit = 1) {}

  async enqueue<T>(job: () => Promise<T>) {
    if (this.running < this.limit) this.running++;
    else await new Promise<void>((start) => this.waiting.push(start));
    try {
      return await job();
    } finally {
      // The next job takes over this one's place.
      const next = this.waiting.shift();
      if (next) next();
      else this.running--;
    }
  }
}
