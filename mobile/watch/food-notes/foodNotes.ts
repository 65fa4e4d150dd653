import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import type { WatchFoodNote } from '@corvanta/shared/src/watch/WatchSnapshot';
import { createPersonalStore } from '#/lib/stores/createPersonalStore';
import { personalJson } from '#/lib/stores/personalJson';

/** What somebody told their watch that they ate. */
export interface WatchFoodVoiceLog {
  /** Made by the watch. */
  voiceLogId: string;
  /** When it was said. */
  capturedAt: string;
  /** The diary's day, YYYY-MM-DD. */
  date: string;
  transcript?: string | undefined;
  /** The address of the recording, while nobody has written it down. */
  audioUri?: string | undefined;
}

export interface FoodNote extends WatchFoodVoiceLog {
  status: WatchFoodNote['status'];
  /** When it was clear what becomes of it. */
  settledAtMs?: number;
  /** How often it could not be heard. */
  failures?: number;
}

const isFoodNote = (note: unknown): note is FoodNote =>
  isRecord(note) &&
  [note.voiceLogId, note.capturedAt, note.date, note.status].every((field) => typeof field === 'string');

/** The notes of one person. They wait on the device for their owner, whoever else signs in meanwhile. */
export const foodNotes = createPersonalStore<readonly FoodNote[]>(
  [],
  personalJson('watch.foodVoiceLogs.v1', (stored): readonly FoodNote[] =>
    Array.isArray(stored) ? stored.filter(isFoodNote) : [],
  ),
);

export const changeFoodNote = (voiceLogId: string, changes: Partial<FoodNote>) =>
  foodNotes.update((notes) =>
    notes.map((note) => (note.voiceLogId === voiceLogId ? { ...note, ...changes } : note)),
  );

export const toWatchNote = ({ voiceLogId, capturedAt, status, transcript }: FoodNote): WatchFoodNote => ({
  voiceLogId,
  capturedAt,
  status,
  text: transcript ?? null,
});
