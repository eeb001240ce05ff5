/** Measures how long a screen was in view. */
export class TimeTracker {
  private startedAt: number | null = null;

  start() {
    this.startedAt = Date.now();
  }

  /**
   * The milliseconds since the start, which is then forgotten; 0 without one. It is no getter: React Compiler reads fields
   * while it draws.
   */
  time() {
    const time = this.startedAt === null ? 0 : Date.now() - this.startedAt;
    this.startedAt = null;
    return time;
  }
}
