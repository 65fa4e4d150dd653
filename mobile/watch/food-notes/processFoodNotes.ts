import { reporter } from '#/lib/reporting/reporter';
import { createTurns } from '#/lib/turns/createTurns';
import { changeFoodNote, type FoodNote, foodNotes, type WatchFoodVoiceLog } from './foodNotes';
import { isRecognizerFree, transcribeVoiceNote } from './transcribeVoiceNote';
import { writeFoodNote } from './writeFoodNote';

/** The watch shows for so long what has become of a note, and a repeat of it is known. */
const SHOWN_MS = 24 * 60 * 60 * 1000;
const MOST_FAILURES = 5;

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
    for (const note of foodNotes.getSnapshot()) if (note.status === 'waiting') await processNote(note, tools);
  });

async function processNote(note: FoodNote, { discardRecording }: FoodNoteTools) {
  const { voiceLogId, audioUri, failures = 0 } = note;
  if (!note.transcript && !isRecognizerFree()) return;
  try {
    const transcript = note.transcript?.trim() || (await transcribeVoiceNote(audioUri ?? ''));
    const status = await writeFoodNote(note, transcript);
    const isSettled = status !== 'waiting';
    await changeFoodNote(voiceLogId, { status, transcript, ...(isSettled && { settledAtMs: Date.now() }) });
    if (isSettled && audioUri) await discardRecording(audioUri);
  } catch (error) {
    const isBusy = error instanceof Error && error.message === 'speech-busy';
    if (isBusy) return;
    const isHopeless = failures + 1 >= MOST_FAILURES;
    await changeFoodNote(voiceLogId, {
      failures: failures + 1,
      ...(isHopeless && { status: 'notUnderstood', settledAtMs: Date.now() }),
    });
    reporter.captureException(error, { tags: { feature: 'watch-food-notes' } });
  }
}
