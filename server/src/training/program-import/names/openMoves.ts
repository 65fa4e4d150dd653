const MOVES: ReadonlyMap<string, readonly string[]> = new Map([
  ['push', ['Push-up', 'Dip', 'Bench press']],
  ['pull', ['Pull-up', 'Bent-over row', 'Lat pulldown']],
]);

/** What "50 reps of a pull" may be, which is for whoever trains to choose. */
export const listOpenMoves = (written: string): readonly string[] | undefined =>
  MOVES.get(written.toLowerCase().replace(/^(?:an?|some|any)\s+(?:kind\s+of\s+)?/, ''));
