/** A turn of the person that has no answer yet, and where its sound begins. */
interface Turn {
  item: string | null;
  start: number;
}

/** The service says that somebody speaks a moment after they began. */
const LEAD_CHUNKS = 8;

/** The sound that may have to be sent again. It keeps no more than the unanswered turns need. */
export function createSoundBuffer() {
  let turns: Turn[] = [];
  let chunks: string[] = [];
  /** How far back the next turn may have begun. */
  let lead = LEAD_CHUNKS;

  return {
    get isUnanswered() {
      return turns.length > 0;
    },
    keep(chunk: string) {
      chunks.push(chunk);
      if (turns.length === 0) chunks = chunks.slice(-lead);
    },
    begin(item: string) {
      turns.push({ item, start: Math.max(0, chunks.length - lead) });
      lead = LEAD_CHUNKS;
    },
    /** Forgets a turn and all before it. */
    answer(item: string) {
      const index = turns.findIndex((turn) => turn.item === item);
      if (index < 0) return;
      turns = turns.slice(index + 1);
      const cut = turns[0]?.start ?? chunks.length;
      chunks = chunks.slice(cut);
      turns = turns.map((turn) => ({ ...turn, start: turn.start - cut }));
    },
    /** Hands out what has to be said again, and forgets it. */
    take(): string[] {
      const unanswered = turns.length > 0 ? chunks.slice(turns[0]?.start) : [];
      turns = [];
      chunks = [];
      lead = LEAD_CHUNKS;
      return unanswered;
    },
    /** Sound from before the connection is heard all at once: somebody may have spoken from its beginning on. */
    keepWaiting(sent: readonly string[]) {
      chunks = [...sent];
      lead = sent.length + LEAD_CHUNKS;
    },
    /** Sound that was sent again is one turn, whose name isn't known yet. */
    replay(sent: readonly string[]) {
      turns = [{ item: null, start: 0 }];
      chunks = [...sent];
    },
  };
}
