import type { ExercisePickerRequest } from '#/shell/navigation/rootStackParams';

/** One exercise is to take another's place. */
export const isReplacement = ({ replacingEntryKey, replacingExerciseCode }: ExercisePickerRequest) =>
  Boolean(replacingEntryKey ?? replacingExerciseCode);

/** What the picker is called, and what handing back the picks is, for what it was asked. */
export function pickerTexts(
  request: ExercisePickerRequest,
  pickCount: number,
): { title: string; done: string } {
  if (isReplacement(request)) return { title: 'Replace exercise', done: 'Replace' };
  // A group begins with two: a single pick is added as it is.
  const isGroup = pickCount > 1;
  switch (request.groupType) {
    case 'SUPERSET':
      return { title: 'Add a superset', done: isGroup ? 'Superset {count}' : 'Add {count}' };
    case 'CIRCUIT':
      return { title: 'Add a circuit', done: isGroup ? 'Circuit of {count}' : 'Add {count}' };
    case 'INTERVAL':
    case 'WARMUP':
    case 'COOLDOWN':
    case 'SECTION':
    case undefined:
      return { title: 'Add exercises', done: 'Add {count}' };
  }
}
