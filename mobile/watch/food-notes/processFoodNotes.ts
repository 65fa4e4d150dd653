import { reporter } from '#/lib/reporting/reporter';
import { isOnline } from '#/lib/connectivity/connectivity';
import { getUserId } from '#/lib/session/sessionState';
import { createTurns } from '#/lib/turns/createTurns';
import { changeFoodNote, type FoodNote, foodNotes, type WatchFoodVoiceLog } from './foodNotes';
import { isRecognizerFree, transcribeVoiceNote } from './transcribeVoiceNote';
import { writeFoodNote } from './writeFoodNote';

/** The watch shows for so long what has become of a note, and a repeat of it is known. */
const SHOWN_MS = 24 * 60 * 60 * 1000;
const MOST_FAILURES = 5;
/** The recogniser was needed or may not hear, or the owner has left. */
const NO_FAULTS = [
  'speech-busy',
  'speech-permission',
  'speech-unavailable',
  'network',
  'not-allowed',
  'service-not-allowed',
  'signed-out',
];

const inTurn = createTurns();

export interface FoodNoteTools {
  discardRecording: (address: string) => Promise<void>;
}

/** Keeps a note. It is in the diary as soon as it can be understood, whatever becomes of the app until then. */
export const enqueueWatchFoodVoiceLog = (note: WatchFoodVoiceLog): Promise<void> =>
  foodNotes.update((notes) =>
    notes.some(({ voiceLogId }) => voiceLogId === note.voiceLogId)
      ? notes
      : [...notes, { ...note, status: 'waiting' }],
  );

/** Writes down what waits, note after note. */
export const processFoodNotes = (tools: FoodNoteTools): Promise<void> =>
  inTurn(async () => {
    await foodNotes.whenRead();
    const isOver = ({ settledAtMs = Infinity }: FoodNote) => settledAtMs < Date.now() - SHOWN_MS;
    if (foodNotes.getSnapshot().some(isOver)) {
      await foodNotes.update((notes) => notes.filter((note) => !isOver(note)));
    }
    const ownerId = getUserId();
    const waiting = foodNotes.getSnapshot().filter(({ status }) => status === 'waiting');
    if (ownerId) for (const note of waiting) await processNote(note, ownerId, tools);
  });

async function processNote(note: FoodNote, ownerId: string, { discardRecording }: FoodNoteTools) {
  const { voiceLogId, audioUri, failures = 0 } = note;
  if (!note.transcript && !isRecognizerFree()) return;
  try {
    const transcript = note.transcript?.trim() || (await transcribeVoiceNote(audioUri ?? ''));
    const status = await writeFoodNote(note, transcript, ownerId);
    const isSettled = status !== 'waiting';
    await changeFoodNote(voiceLogId, { status, transcript, ...(isSettled && { settledAtMs: Date.now() }) });
    if (isSettled && audioUri) await discardRecording(audioUri);
  } catch (error) {
    // It is no fault of the note, and neither is what fails without a connection.
    if (!isOnline() || (error instanceof Error && NO_FAULTS.includes(error.message))) return;
    const isHopeless = failures + 1 >= MOST_FAILURES;
    await changeFoodNote(voiceLogId, {
      failures: failures + 1,
      ...(isHopeless && { status: 'notUnderstood', settledAtMs: Date.now() }),
    });
    reporter.captureException(error, { tags: { feature: 'watch-food-notes' } });
  }
}
