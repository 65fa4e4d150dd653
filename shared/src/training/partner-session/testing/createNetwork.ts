/** Longer than any two phones need to agree. */
const PATIENCE_MS = 2000;

/**
 * The ways between phones and what joins them, in a time of their own. Without a delay everything arrives at once. With
 * one, what is sent on a way arrives later, and in its order.
 */
export function createNetwork(drawDelayMs: () => number = () => 0) {
  let nowMs = 0;
  let underWay: { atMs: number; arrive: () => void }[] = [];

  function openWay() {
    let latestMs = 0;
    return (arrive: () => void) => {
      latestMs = Math.max(latestMs, nowMs + drawDelayMs());
      if (latestMs === nowMs) return arrive();
      underWay.push({ atMs: latestMs, arrive });
    };
  }

  /** Lets time go by, in which phones get what was sent to them and answer. */
  async function pass(ms: number) {
    const endMs = nowMs + ms;
    for (;;) {
      await settle();
      const next = underWay.toSorted((a, b) => a.atMs - b.atMs)[0];
      if (!next || next.atMs > endMs) break;
      underWay = underWay.filter((one) => one !== next);
      nowMs = next.atMs;
      next.arrive();
    }
    nowMs = endMs;
  }

  return {
    openWay,
    pass,
    /** Waits until nobody has anything to say. Gives how long that took. */
    async fallSilent(): Promise<number> {
      const startMs = nowMs;
      await settle();
      while (underWay.length > 0) {
        if (nowMs - startMs > PATIENCE_MS) throw new Error('The phones write to each other without end');
        await pass(Math.max(...underWay.map(({ atMs }) => atMs)) - nowMs);
      }
      return nowMs - startMs;
    },
  };
}

/** Waits until everybody has taken in what has arrived: phones gather it, and answer a moment later. */
export async function settle() {
  for (let turn = 0; turn < 20; turn += 1) await Promise.resolve();
}
