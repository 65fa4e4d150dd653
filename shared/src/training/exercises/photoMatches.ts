import { isRecord } from '../../utils/isRecord.ts';
import { normalizeCode } from '../../utils/normalizeCode.ts';
import type { Exercise, ExerciseListItem } from './Exercise.ts';
import { normalizeName, splitWords } from './search/normalizeName.ts';
import { singularize } from './search/searchWords.ts';

const LONGEST_NAME = 100;
const FEWEST_WORDS = 2;
const MOST_WORDS = 8;
const MOST_NAMES = 6;

/** The names that the server read out of a photo: of one picture, or of several lines of text. */
export function photoSearchNames(answer: unknown): string[] {
  const { mode, exerciseName, text } = isRecord(answer) ? answer : {};
  const isImage = mode === 'image';
  const found = isImage ? [exerciseName] : mode === 'text' && Array.isArray(text) ? (text as unknown[]) : [];
  const names = found
    .flatMap((name) => (typeof name === 'string' ? normalizeName(name) : []))
    .filter(isNamelike);
  return [...new Set(names)].slice(0, isImage ? 1 : MOST_NAMES);
}

function isNamelike(name: string) {
  const { length: words } = splitWords(name);
  return name.length <= LONGEST_NAME && words >= FEWEST_WORDS && words <= MOST_WORDS;
}

const toWords = (name: string) => splitWords(normalizeName(name)).map(singularize);

/** Whether a catalogue's name has all the words of a photo's, in any order. One word alone says too little. */
export function matchesPhotoName(catalogueName: string, photoName: string): boolean {
  const words = toWords(photoName);
  const known = new Set(toWords(catalogueName));
  return words.length >= FEWEST_WORDS && words.every((word) => known.has(word));
}

/** One item for each code, in the order of first appearance: what a later one tells is laid over the earlier one. */
export function enrichPhotoMatches(
  first: readonly ExerciseListItem[],
  second: readonly ExerciseListItem[],
): ExerciseListItem[] {
  const merged = new Map<string, ExerciseListItem>();
  for (const item of [...first, ...second]) {
    const code = normalizeCode(item.exerciseCode);
    if (code) merged.set(code, { ...merged.get(code), ...withoutAbsent(item) });
  }
  return [...merged.values()];
}

/** An absent field that is spelt out as undefined would erase what is known. */
const withoutAbsent = <Item extends object>(item: Item) =>
  Object.fromEntries(Object.entries(item).filter(([, value]) => value !== undefined)) as Item;

/** What lists show of an exercise that the server suggests. */
export const mapSuggestionToExerciseListItem = ({ exercise }: { exercise: Exercise }): ExerciseListItem =>
  withoutAbsent({
    exerciseCode: exercise.exerciseCode,
    exerciseName: exercise.exerciseName,
    exerciseEquipment: exercise.exerciseEquipment,
    exerciseTypeCode: exercise.exerciseTypeCode,
    popularityRating: exercise.popularityRating,
    exerciseTags: exercise.exerciseTags,
    isFavorited: exercise.isFavorited,
    publishStatusCode: exercise.publishStatusCode,
    exerciseMuscles: exercise.exerciseMuscles,
    exerciseMedia: exercise.exerciseMedia,
    exerciseOgData: exercise.exerciseOgData,
    exerciseMeasurements: exercise.exerciseMeasurements,
  }) as ExerciseListItem;
