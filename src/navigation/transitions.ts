/**
 * Counts the screen changes under way, and tells when the first one begins and the last one has ended. No navigator calls
 * it yet.
 */
export class TransitionCallbackHandler {
  static onTransitionStart?: () => void;
  static onTransitionEnd?: () => void;
  private static running = 0;

  static handleTransitionStart(): void {
    if (this.running === 0) this.onTransitionStart?.();
    this.running += 1;
  }

  static handleTransitionEnd(): void {
    if (this.running === 0) return;
    this.running -= 1;
    if (this.running === 0) this.onTransitionEnd?.();
  }

  static reset(): void {
    if (this.running > 0) this.onTransitionEnd?.();
    this.running = 0;
  }
}
