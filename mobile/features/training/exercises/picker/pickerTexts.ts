import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import type { ExercisePickerRequest } from '#/shell/navigation/rootStackParams';

/** One exercise is to take another's place. */
export const isReplacement = ({ replacingEntryKey, replacingExerciseCode }: ExercisePickerRequest) =>
  Boolean(replacingEntryKey ?? replacingExerciseCode);

/** What the picker is called, and what handing back the picks is, for what it was asked. */
export function pickerTexts(request: ExercisePickerRequest, count: number): { title: Phrase; done: Phrase } {
  const add = phrase('Add {count}', { count });
  if (isReplacement(request)) return { title: phrase('Replace exercise'), done: phrase('Replace') };
  // A group begins with two: a single pick is added as it is.
  const isGroup = count > 1;
  switch (request.groupType) {
    case 'SUPERSET':
      return { title: phrase('Add a superset'), done: isGroup ? phrase('Superset {count}', { count }) : add };
    case 'CIRCUIT':
      return {
        title: phrase('Add a circuit'),
        done: isGroup ? phrase('Circuit of {count}', { count }) : add,
      };
    case 'INTERVAL':
    case 'WARMUP':
    case 'COOLDOWN':
    case 'SECTION':
    case undefined:
      return { title: phrase('Add exercises'), done: add };
  }
}
