/*
 * Holds the made-up conversations, one list of turns for each scene. A turn is either a hint or a
 * spoken line with its outcome, and the order of the list is the order of the story. The scenes
 * read the receipts by kind and by text, so the wording here also shapes what their cards show.
 */
import type { VoiceDemoReceipt, VoiceScene } from './VoiceDemoState';

/**
 * Exactly one key is present in each case, and that key tells the cases apart. A logged receipt is
 * written without an id, because ids must be unique and a script can play more than once. After a
 * failure the scripts say the line again in full: “A small” fails, then “A small yogurt” goes
 * through.
 */
export type Outcome =
  | { logs: Omit<VoiceDemoReceipt, 'id'> }
  | { replies: string }
  | { fails: string }
  | { undoes: true };

/** What somebody says after a pause, and what comes of it. Or what the app suggests saying. */
export type Turn = { after: number } & ({ says: string; brings: Outcome } | { hint: string });

/**
 * Most entries can be undone, so that is the default; edits, navigation and queued food pass
 * false. The text needs “ · ” with its spaces where a scene splits it: “Bench press · 80 kg × 8”
 * gives the workout line its “80 kg × 8”, and without the separator the whole text would land in
 * the value.
 */
const logs = (kind: VoiceDemoReceipt['kind'], text: string, undoable = true): Outcome => ({
  logs: { kind, text, undoable },
});

/**
 * Each script places this right after a turn that logs something undoable: a set, a glass of water
 * or a flat white. Moved behind a navigation entry, it would follow a receipt marked as not
 * undoable. Its pause of 900 ms is well under the 4000 ms that a receipt is held.
 */
const UNDO: Turn = { after: 900, says: 'Undo that', brings: { undoes: true } };

/** About a minute each. The pauses are in milliseconds. */
export const SCRIPTS: Readonly<Record<VoiceScene, readonly Turn[]>> = {
  workout: [
    { after: 1000, hint: 'Say “Eighty kilos for eight”' },
    { after: 2600, says: 'Eighty kilos for eight', brings: logs('set', 'Bench press · 80 kg × 8') },
    { after: 3400, says: 'Rest ninety seconds', brings: logs('timer', 'Rest · 1:30') },
    {
      after: 4200,
      says: 'How heavy was it last time',
      brings: { replies: 'Last Monday it was 77.5 kg for 8.' },
    },
    {
      after: 1200,
      says: 'Eighty two and a half',
      brings: { fails: 'The connection dropped. Say it once more.' },
    },
    {
      after: 1200,
      says: 'Eighty two and a half for six',
      brings: logs('set', 'Bench press · 82.5 kg × 6'),
    },
    { after: 4000, hint: 'Say “No, seven reps”' },
    { after: 2400, says: 'No, seven reps', brings: logs('edit', 'Last set · 7 reps', false) },
    { after: 3000, says: 'And eighty for six', brings: logs('set', 'Bench press · 80 kg × 6') },
    UNDO,
    { after: 3600, says: 'What comes next', brings: logs('navigate', 'Up next · Incline press', false) },
  ],
  today: [
    { after: 1000, hint: 'Say “A glass of water”' },
    { after: 2600, says: 'A glass of water', brings: logs('water', 'Water · 250 ml') },
    { after: 3400, says: 'I weigh seventy four point two', brings: logs('weight', 'Weight · 74.2 kg') },
    {
      after: 4000,
      says: 'Did I reach my steps',
      brings: { replies: 'Almost: 7,412 of 8,000. A short walk does it.' },
    },
    { after: 1200, says: 'Tick off', brings: { fails: 'The connection dropped. Say it once more.' } },
    { after: 1200, says: 'Tick off my stretching', brings: logs('goal', 'Stretching · done') },
    { after: 4000, hint: 'Say “Show my week”' },
    { after: 2400, says: 'Show my week', brings: logs('navigate', 'Your week · opened', false) },
    { after: 3600, says: 'Another glass of water', brings: logs('water', 'Water · 250 ml') },
    UNDO,
  ],
  food: [
    { after: 1000, hint: 'Say “Two boiled eggs”' },
    { after: 2600, says: 'Two boiled eggs', brings: logs('food', 'Boiled eggs · 156 kcal') },
    { after: 3000, says: 'And a slice of toast', brings: logs('food', 'Toast · 80 kcal') },
    {
      after: 4000,
      says: 'How much protein is that',
      brings: { replies: 'About 16 g. Your breakfasts have 25 as a rule.' },
    },
    { after: 1200, says: 'A small', brings: { fails: 'The connection dropped. Say it once more.' } },
    { after: 1200, says: 'A small yogurt', brings: logs('queued', 'Yogurt · waits in your tray', false) },
    { after: 4000, hint: 'Say “Undo that”' },
    { after: 2400, says: 'A flat white', brings: logs('food', 'Flat white · 120 kcal') },
    UNDO,
  ],
};
