/** Two laps taken by voice are at least this far apart. */
const LAP_TRIGGER_GAP_MS = 2000;

/** What says "lap" in English and in Spanish, and what recognisers make of it. */
const COMMAND = /\b(laps?|labs?|time|set|vueltas?|suelta)\b/gi;

export const countCommandWords = (transcript: string) => transcript.match(COMMAND)?.length ?? 0;

/**
 * Finds the laps in what a recogniser reports. It tells a sentence several times as it grows, and each word in it takes
 * one lap at most.
 */
export class LapCommandMatcher {
  private countedInUtterance = 0;
  private lastTriggerAt = -Infinity;

  /** Whether a lap ends now. */
  process(transcript: string, now: number, isFinal: boolean): boolean {
    const count = countCommandWords(transcript);
    const isNew = count > this.countedInUtterance;
    this.countedInUtterance = isFinal ? 0 : Math.max(count, this.countedInUtterance);
    if (!isNew || now - this.lastTriggerAt < LAP_TRIGGER_GAP_MS) return false;
    this.lastTriggerAt = now;
    return true;
  }
}
