/*
 * Words the differing values of program readings for a review: a short label, and a fuller detail
 * where there is one. wordValue chooses the wording by the field's name and looks into the program
 * it is given where the raw value alone does not tell enough. Targets go through wordTarget, which
 * needs the place for its measurement code and its unit. wordPlace names the spot that a question
 * is about. Nothing is kept between calls, so the same difference and program give the same words.
 */
import { type Phrase, phrase, phraseFromData } from '../../localization/phrase.ts';
import { getMeasurementDisplayName } from '../measurements/measurementUnit.ts';
import { UNIT_DATA } from '../../units/unitData.table.ts';
import type { DiffDetail } from './candidateDiff.ts';
import type { CanonicalProgram } from './CanonicalProgram.ts';
import { findDay, findEntry, findImportedMeasurement, type Place } from './places.ts';

/** An answer in short, and in full where that says more. */
interface Wording {
  label: Phrase;
  detail: Phrase | null;
  /** What the answer holds, one by one. */
  names?: string[];
}

const counted = (count: number, one: Phrase, many: Phrase, detail: Phrase): Wording => ({
  label: count === 1 ? one : many,
  detail,
});

/** What a reading says at a place, as people read it. */
export function wordValue({ field, place }: DiffDetail, value: string, program: CanonicalProgram): Wording {
  // Text that is no number counts as 0, so an empty value reads "0 weeks". Only the count cases
  // use this.
  const count = Number(value) || 0;
  switch (field.name) {
    case 'Week Count':
      return counted(
        count,
        phrase('1 week'),
        phrase('{count} weeks', { count }),
        phrase('Number of weeks: {count}', { count }),
      );
    case 'Workout Count':
      return counted(
        count,
        phrase('1 day'),
        phrase('{count} days', { count }),
        phrase('Number of days: {count}', { count }),
      );
    case 'Exercise Count':
      return counted(
        count,
        phrase('1 exercise'),
        phrase('{count} exercises', { count }),
        phrase('Number of exercises: {count}', { count }),
      );
    case 'Set Count':
      return counted(
        count,
        phrase('1 set'),
        phrase('{count} sets', { count }),
        phrase('Number of sets: {count}', { count }),
      );
    case 'Measurement Count': {
      // "REPS | WEIGHT" becomes two names joined by a comma. An empty value splits into one empty
      // text, which the filter drops, so it ends up as "No tracked fields".
      const fields = value.split(' | ').filter(Boolean).map(getFriendlyMeasurementFieldName).join(', ');
      return fields
        ? { label: phraseFromData(fields), detail: phrase('Tracked fields: {fields}', { fields }) }
        : { label: phrase('No tracked fields'), detail: null };
    }
    case 'Measurement Value':
      return wordTarget(place, value, program);
    case 'Measurement Unit': {
      const unit = unitLabel(value);
      return unit
        ? { label: phraseFromData(unit), detail: phrase('Unit: {unit}', { unit }) }
        : { label: phrase('No unit'), detail: null };
    }
    case 'Alternate Exercise Names': {
      const entry = findEntry(program, place)?.alternateExerciseNames;
      // The program's own list wins over the raw value, even when it is empty, because ?? only
      // passes over null and undefined. Blank names are dropped before counting, so the count in
      // the label matches the names shown.
      const names = (entry ?? value.split('|')).map((name) => name.trim()).filter(Boolean);
      if (names.length === 0) return { label: phrase('No alternate exercises'), detail: null };
      return {
        label: phrase('{count} alternate exercises', { count: names.length }),
        detail: phrase('This version includes'),
        names,
      };
    }
    default:
      return { label: value ? phrase('{value}', { value }) : phrase('Nothing'), detail: null };
  }
}

function wordTarget(place: Place, value: string, program: CanonicalProgram): Wording {
  // A place without a measurement gives an empty code. The field is then called "Tracking field",
  // and a blank value reads just "No target".
  const code = place.measurement ?? '';
  const field = getFriendlyMeasurementFieldName(code);
  if (!value.trim()) {
    return {
      label: code ? phrase('No {field} target', { field: inSentence(field) }) : phrase('No target'),
      detail: null,
    };
  }
  const unit = unitLabel(findImportedMeasurement(program, place)?.preferredUnit);
  // RPE and REPS bring their own words and ignore the unit. For other codes "75" with "%" gives
  // "75%", "100" with "kg" gives "100 kg", and without a unit the value stands alone.
  const target =
    code === 'RPE'
      ? phrase('RPE {value}', { value })
      : code === 'REPS'
        ? phrase('{value} reps', { value })
        : phraseFromData([value, unit].filter(Boolean).join(unit === '%' ? '' : ' '));
  return { label: target, detail: phrase('{field} target: {target}', { field, target }) };
}

/** "Weight" for WEIGHT, and for a code that nobody knows its words. */
export function getFriendlyMeasurementFieldName(code: string): string {
  if (!code.trim()) return 'Tracking field';
  const name = getMeasurementDisplayName(code);
  // A display name that equals the code, or has no Latin letter in it, counts as no name. The code
  // itself is then reworded: "REST_TIME" turns into "rest time" and then "Rest Time".
  if (name !== code && /[a-z]/i.test(name)) return name;
  return code
    .toLowerCase()
    .replaceAll(/[_\s-]+/g, ' ')
    .trim()
    .replaceAll(/(?<!\S)\S/g, (letter) => letter.toUpperCase());
}

/** "Reps" is a "rep" within a sentence, and an abbreviation stays as it is. */
const inSentence = (field: string) =>
  field === 'RPE' ? field : field.toLowerCase().replace(/ies$/, 'y').replace(/s$/, '');

/**
 * A code that is not in the table is shown in lower case. No code gives an empty text, which
 * callers take to mean that there is no unit.
 */
const unitLabel = (code: string | null | undefined) =>
  code ? (UNIT_DATA[code]?.unitShort.unitName ?? code.toLowerCase()) : '';

/** Where a question belongs, from the exercise up to the week. */
export function wordPlace(place: Place, program: CanonicalProgram): Phrase[] {
  // The checks are against undefined so that a 0 still counts as a position. A missing place or an
  // empty name leaves no gap, since the flatMap below drops it.
  const names = [
    place.exercise !== undefined && findEntry(program, place)?.exerciseName,
    place.day !== undefined && findDay(program, place)?.workoutTitle,
  ];
  return [
    ...names.flatMap((name) => (name ? phraseFromData(name) : [])),
    ...(place.week === undefined ? [] : [phrase('Week {number}', { number: place.week })]),
  ];
}
