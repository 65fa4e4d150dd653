import type { ExercisePickerRequest } from '#/shell/navigation/rootStackParams';

/** What the picker is called, and what handing back the picks is, for what it was asked. */
export function pickerTexts(
  { replacingEntryKey, replacingExerciseCode, groupType }: ExercisePickerRequest,
  pickCount: number,
): { title: string; done: string } {
  if (replacingEntryKey ?? replacingExerciseCode) return { title: 'Replace exercise', done: 'Replace' };
  // A group begins with two: a single pick is added as it is.
  const isGroup = pickCount > 1;
  switch (groupType) {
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
