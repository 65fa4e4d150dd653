import { type Phrase, phrase } from '../../localization/phrase.ts';
import { WORKOUT_DATA_TYPES } from '../workout/workoutDataTypes.ts';
import type { CanonicalProgram, ImportedEntry } from './CanonicalProgram.ts';
import {
  buildChoiceListRegistryKey,
  collectSourceDefinedChoiceLists,
  type SourceDefinedChoiceList,
} from './choiceSlots.ts';
import { mapEntries } from './mapEntries.ts';

export interface ChoiceListServer {
  /** The lists of an earlier attempt, by their keys. */
  madeLists: ReadonlyMap<string, string>;
  /** Called before the list is filled, so that the next attempt goes on with it. */
  onListMade: (key: string, listId: string) => void;
  createList: (list: SourceDefinedChoiceList) => Promise<string>;
  /** Also resolves when the exercise is in the list already. */
  addToList: (listId: string, exerciseCode: string) => Promise<unknown>;
}

/** Turns every choice of a program into a list of exercises from which people pick at each workout. */
export async function makeChoiceLists(
  program: CanonicalProgram,
  server: ChoiceListServer,
): Promise<{ program: CanonicalProgram; warnings: Phrase[] }> {
  const lists = collectSourceDefinedChoiceLists(program);
  const warnings: Phrase[] = [];
  const ids = new Map<string, string>();
  for (const [key, list] of lists) {
    if (list.options.length < 2) continue;
    try {
      const listId = server.madeLists.get(key) ?? (await server.createList(list));
      server.onListMade(key, listId);
      for (const { exerciseCode } of list.options) await server.addToList(listId, exerciseCode);
      ids.set(key, listId);
    } catch {
      // The choice itself works without the list.
      warnings.push(phrase('"{list}" was not added to your exercise lists.', { list: list.listName }));
    }
  }
  const toEntry = (entry: ImportedEntry, weekNumber: number | null, dayNumber: number | null) => {
    const key = buildChoiceListRegistryKey({ weekNumber, dayNumber, exercise: entry });
    const list = lists.get(key);
    return list && entry.choiceOptions?.length ? withList(entry, list, ids.get(key) ?? null) : entry;
  };
  return {
    warnings,
    program: {
      ...program,
      programWeeks: mapEntries(program.programWeeks, (entry, day, week) =>
        toEntry(entry, week.weekNumber ?? null, day.dayNumber ?? null),
      ),
    },
  };
}

/** The entry as a choice among these exercises. */
export function withList(
  entry: ImportedEntry,
  { listName, options }: Pick<SourceDefinedChoiceList, 'listName' | 'options'>,
  exerciseListId: string | null,
): ImportedEntry {
  const [only, second] = options;
  // Of one option there is nothing to choose.
  if (only && !second) return { ...entry, ...only, choiceOptions: null };
  return {
    ...entry,
    workoutDataType: 'ExerciseList',
    exerciseCode: `${WORKOUT_DATA_TYPES.ExerciseList.prefix}${entry.exerciseOrder}`,
    exerciseName: listName,
    additionalData: {
      isImportedExerciseList: true,
      exerciseListId,
      exerciseListName: listName,
      exerciseListOptions: options.map(({ exerciseCode }) => ({ exerciseCode })),
    },
  };
}
