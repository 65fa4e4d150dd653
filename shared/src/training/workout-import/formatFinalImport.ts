import { parseDateLoose, parseTimeToMinutes } from '../../food/diary-import/looseValues.ts';
import { groupBy } from '../../utils/groupBy.ts';
import { twoDigits } from '../../utils/twoDigits.ts';
import type { FinalWorkoutImport, ImportedWorkout } from './FinalWorkoutImport.ts';
import type { ImportedSetRow, ParsedImportFile } from './importedFile.ts';

const MONTHS = ['jan', 'feb', 'mar', 'apr', 'may', 'jun', 'jul', 'aug', 'sep', 'oct', 'nov', 'dec'];
const NAMED_MONTH = /^(\d{1,2})\s+([a-z]{3})\s+(\d{4}),?\s+(\d{2}):(\d{2})$/i;
const PLAIN = /^(\d{4}-\d{2}-\d{2}) (\d{2}:\d{2}:\d{2})$/;
const ISO = /^\d{4}-\d{2}-\d{2}(?:T|$)/;
/** What stands behind the minutes: seconds, the half of the day and the zone. */
const BEHIND_MINUTES =
  /\d:\d{2}(?::(\d{2}))?\s*(?:[ap]\.?m\.?)?\s*(gmt|utc|z)?\s*(?:([+-]\d{2}):?(\d{2})?)?/i;

/** The instant of a workout as its file writes it. A time without a zone is taken as UTC. */
export function normalizeDateStr(key: string): Date {
  const [, day, monthName = '', year, hours, minutes] = NAMED_MONTH.exec(key) ?? [];
  const month = MONTHS.indexOf(monthName.toLowerCase());
  if (day && month >= 0) {
    return new Date(Date.UTC(Number(year), month, Number(day), Number(hours), Number(minutes)));
  }
  const [, plainDate, plainTime] = PLAIN.exec(key) ?? [];
  if (plainDate) return new Date(`${plainDate}T${plainTime}Z`);
  return new Date(ISO.test(key) ? key : (toIso(key) ?? key));
}

/** The day in a text, as YYYY-MM-DD. "3/5/2024" tells none, since either number may be the month. */
export const readClearDay = (text: string): string | undefined =>
  /^\s*\d{1,2}[-/.]\d/.test(text) ? undefined : parseDateLoose(text, 'mdy');

/** Phones only know dates in ISO's form. A time without a zone is the phone's own. */
function toIso(text: string): string | undefined {
  const day = readClearDay(text);
  if (!day) return undefined;
  const minutes = parseTimeToMinutes(text) ?? 0;
  const [, seconds = '00', utc, offsetHours, offsetMinutes = '00'] = BEHIND_MINUTES.exec(text) ?? [];
  const zone = offsetHours ? `${offsetHours}:${offsetMinutes}` : utc && 'Z';
  return `${day}T${twoDigits(Math.floor(minutes / 60))}:${twoDigits(minutes % 60)}:${seconds}${zone ?? ''}`;
}

/** Days, and the instants that are made of them for files without times. */
const ISO_IN_UTC = /^\d{4}-\d{2}-\d{2}(?:T[\d:.]+Z)?$/;

/** For files with local times: 18:30 means 18:30 where the phone is. */
export function readLocalTime(key: string): Date {
  const asUtc = normalizeDateStr(key);
  // Other texts are taken as local times already.
  const isInUtc = [NAMED_MONTH, PLAIN, ISO_IN_UTC].some((form) => form.test(key));
  if (!isInUtc || Number.isNaN(asUtc.getTime())) return asUtc;
  return new Date(
    asUtc.getUTCFullYear(),
    asUtc.getUTCMonth(),
    asUtc.getUTCDate(),
    asUtc.getUTCHours(),
    asUtc.getUTCMinutes(),
    asUtc.getUTCSeconds(),
  );
}

interface FormatOptions {
  createId: () => string;
  readTime?: (key: string) => Date;
}

/** The workouts as they are sent. Those of which nothing was recognised, or no time, stay behind. */
export function formatFinalImport(
  files: readonly ParsedImportFile[],
  sourceId: string,
  { createId, readTime = normalizeDateStr }: FormatOptions,
): FinalWorkoutImport {
  const importData = files.flatMap(({ activityIdByDate }) =>
    [...activityIdByDate].flatMap(([key, rows]): ImportedWorkout | [] => {
      const mapped = rows.filter((row) => row.mapped);
      const time = readTime(key);
      const [first] = rows;
      if (!first || mapped.length === 0 || Number.isNaN(time.getTime())) return [];
      return {
        activityId: createId(),
        activityDate: time.toISOString().replace(/\.\d+/, ''),
        activityName: first.activityName,
        activityDescription: first.activityDescription,
        activityDuration: first.activityDuration,
        exercises: [...groupBy(mapped, ({ exerciseCode }) => exerciseCode)].map(([exerciseCode, sets]) => ({
          exerciseId: sets[0]?.exerciseId ?? '',
          exerciseCode,
          exerciseNotes: sets[0]?.exerciseNotes ?? '',
          exerciseOrder: null,
          sets: sets.map(toSet),
        })),
      };
    }),
  );
  return { sourceId, importData };
}

const toSet = ({ setOrder, weightKg, reps, exerciseDuration, distanceKm, rpe, setType }: ImportedSetRow) => ({
  setOrder,
  weightKg,
  reps,
  duration: exerciseDuration,
  distanceKm,
  rpe,
  ...(setType && { setType }),
});
