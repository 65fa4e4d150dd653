import {
  effortPromptExerciseKey,
  effortPromptFor,
  lastProgressionSetNumber,
  type EffortPrompt,
} from '@corvanta/shared/src/training/progression/effortPrompt';
import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { keepDeviceItem } from '#/lib/stores/deviceItems';
import { deviceStore } from '#/platform/storage/deviceStore';

export const EFFORT_PROMPT_STORAGE_KEY = 'workout-effort-prompt-asked-v1';

interface SyncItems {
  getItem: (key: string) => string | null;
  setItem: (key: string, value: string) => unknown;
}

/** Remembers which exercises of the workout were asked about, also across restarts. */
export function createEffortPromptAskedStore({ getItem, setItem }: SyncItems) {
  let known: { workoutId: string; asked: ReadonlySet<string> } | null = null;

  const askedIn = (workoutId: string) => {
    if (known?.workoutId !== workoutId) {
      known = {
        workoutId,
        asked: parseEffortPromptAsked(
          quietly(() => getItem(EFFORT_PROMPT_STORAGE_KEY)),
          workoutId,
        ),
      };
    }
    return known.asked;
  };
  return {
    wasAsked: (workoutId: string, exerciseKey: string) => askedIn(workoutId).has(exerciseKey),
    markAsked: (workoutId: string, exerciseKey: string) => {
      const before = askedIn(workoutId);
      if (!exerciseKey || before.has(exerciseKey)) return;
      const asked = new Set([...before, exerciseKey]);
      known = { workoutId, asked };
      quietly(() => setItem(EFFORT_PROMPT_STORAGE_KEY, serializeEffortPromptAsked(workoutId, asked)));
    },
    clear: () => {
      known = null;
      quietly(() => setItem(EFFORT_PROMPT_STORAGE_KEY, ''));
    },
  };
}

export const effortPromptAskedStore = createEffortPromptAskedStore({
  getItem: (key) => deviceStore.getSync(key),
  setItem: (key, value) => keepDeviceItem(key, value),
});

function parseEffortPromptAsked(stored: string | null, workoutId: string): ReadonlySet<string> {
  const record = quietly(() => JSON.parse(stored ?? '') as { workoutId?: unknown; asked?: unknown } | null);
  if (record?.workoutId !== workoutId || !Array.isArray(record.asked)) return new Set();
  return new Set(record.asked.filter((key) => typeof key === 'string' && key !== ''));
}

const serializeEffortPromptAsked = (workoutId: string, asked: ReadonlySet<string>) =>
  JSON.stringify({ workoutId, asked: [...asked] });

/** The question after a completed set, "last" being the entry's last working set. Each exercise is asked about once. */
export function raiseEffortPrompt(
  store: Pick<typeof effortPromptAskedStore, 'wasAsked' | 'markAsked'>,
  workoutId: string,
  entry: WorkoutDataEntry,
  set: number | 'last',
): EffortPrompt | null {
  const exerciseKey = effortPromptExerciseKey(entry);
  const setNumber = set === 'last' ? lastProgressionSetNumber(entry) : set;
  if (!exerciseKey || setNumber === null) return null;
  const prompt = effortPromptFor(entry, setNumber, store.wasAsked(workoutId, exerciseKey));
  if (prompt) store.markAsked(workoutId, exerciseKey);
  return prompt;
}

function quietly<Result>(read: () => Result): Result | null {
  try {
    return read();
  } catch {
    return null; // the store fails while the phone is locked, and the value in memory is enough for this run
  }
}
