import { isRecord } from '../utils/isRecord.ts';
import type { Workout } from './Workout.ts';

type Fields = Record<string, unknown>;

const TEXTS = ['workoutTitle', 'sourceWorkoutId', 'workoutProgramId'];

/** A record of another device or version as a workout. What is not of its type is left out, and costs nothing else. */
export function readWorkout(record: object): Workout {
  const texts = Object.entries(record).filter(([field, value]) => !TEXTS.includes(field) || isText(value));
  return withList(Object.fromEntries(texts), 'workoutData', (entry) =>
    withList(entry, 'exerciseData', (set) => withList(set, 'setMeasurements')),
  );
}

const isText = (value: unknown) => value === null || typeof value === 'string';

function withList(fields: Fields, field: string, read = (item: Fields) => item): Fields {
  if (!(field in fields)) return fields;
  const list: unknown = fields[field];
  return { ...fields, [field]: Array.isArray(list) ? list.filter(isRecord).map(read) : [] };
}
