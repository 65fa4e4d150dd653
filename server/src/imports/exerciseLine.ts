import type {
  ImportedEntry,
  ImportedMeasurement,
  ImportedSet,
} from '@corvanta/shared/src/program-import/CanonicalProgram';
import type { IsExercise, Reading } from './Reading.ts';
import { readSets, type SetsOfLine } from './readSets.ts';
import type { WrittenSet } from './setTargets.ts';

export type WrittenEntry = Omit<ImportedEntry, 'exerciseOrder'>;
/** What a further line says of an exercise. */
export type MoreSets = Pick<WrittenEntry, 'exerciseData' | 'exerciseTempo' | 'exerciseNotes'>;

/** "DB press 60s 3x10" is done with the dumbbells of 60. */
const DUMBBELLS = /(?<=\b(?:db|dumbbells?)\b\D*)(\d{2,3})s\s+(?=\d+\s*x)/i;
/** "Lunges w/ 12s" are done with the dumbbells of 12. */
const WITH_PAIR = /\b(?:w\/|with)\s*(?:the\s+)?(\d{1,3})s\b(?!\s*(?:rest|pause|hold|eccentric|negative))/i;
const ON_KNEES = /\s(?:from|on)\s+(?:your|the)\s+knees\b/i;
/** Beside a squat and a deadlift, "press" is the one overhead. */
const PRESS = /^(?:strict\s+)?press$/i;
const ROWER = /^(?:row|rower|erg)$/i;
/** "Hotel workout (2x 10 kg dumbbells)" is no exercise. */
const PLAN = /\s(?:workout|routine|program(?:me)?|plan)$/i;
const SHORT_NAME = 3;
const LONG_NAME = 6;

/** Reads "Bench press 3x8 @ 60 kg, rest 90s (slow)". Undefined for a line that asks for no exercise. */
export function readExerciseLine(
  written: string,
  reading: Reading,
  isExercise: IsExercise,
  rounds = 1,
): WrittenEntry | undefined {
  const line = readSets(withPlainWeights(written, reading), reading, rounds);
  const parts = line.left.map(cleanPart).filter(Boolean);
  const named = line.isVague ? parts.findIndex((part) => endsWithExercise(part, isExercise)) : 0;
  // Of "Cardio: 20 minutes of jogging" it is the jogging.
  const [first = '', ...later] = parts.slice(Math.max(0, named));
  const [words = '', ...behind] = first.split(/\s*[,;](?!\d)\s*|\s+-\s+|:\s+/);
  const [plain, manner] = splitManner(words.replace(/[\s\d]+$/, '').trim());
  const hasTime = line.sets.some(({ target }) => !('REPS' in target));
  // Metres and minutes are rowed on the machine.
  const isRowed = hasTime && ROWER.test(plain);
  const usual = isRowed ? 'rowing' : plain.replace(PRESS, 'overhead press');
  const asides = [...line.remarks];
  const names = splitChoice(withAside(usual, asides, isExercise));
  const [name = ''] = names;
  if (!/[a-z]&?[a-z]/i.test(name) || PLAN.test(name)) return undefined;
  if ((line.sets.length === 0 || (line.isCounted && rounds === 1)) && !isExercise(name)) return undefined;
  // "Stop when the last 2-3 reps feel hard" is advice, and so is a line of many words.
  const isShort = name.split(' ').length <= (line.isVague ? SHORT_NAME : LONG_NAME);
  const isPlain = isShort && !(line.isVague && (hasTime || later.length > 0));
  if (!isPlain && !endsWithExercise(name, isExercise)) return undefined;

  const sets = toImportedSets(line.sets.length > 0 ? line.sets : [{ target: {} }], line.rest);
  const notes = [manner, ...asides, line.side && nameSide(line.side), ...behind, ...later]
    .map((text) => (text || '').trim())
    .filter((text) => /\p{L}{3}|\d/u.test(text));
  const offersChoice = names.length > 1 && reading.offersChoice;
  return {
    exerciseCode: null,
    exerciseName: offersChoice ? names.join(' or ') : name,
    isWeightPerSide: line.isPerHand ? true : null,
    exerciseNotes: notes.join('. ') || null,
    exerciseTempo: line.tempo,
    alternateExerciseNames: offersChoice || names.length === 1 ? null : names.slice(1),
    choiceOptions: offersChoice ? names.map((option) => ({ name: option, code: null })) : null,
    measurementTemplate: (sets[0]?.setMeasurements ?? []).map((one) => ({ ...one, measurementValue: null })),
    exerciseData: sets,
  };
}

const nameSide = (written: string) =>
  /lado|pierna|brazo/i.test(written) ? written.replace(/^./, (letter) => letter.toUpperCase()) : 'Each side';

const withPlainWeights = (line: string, { weightUnit }: Reading) =>
  line
    .replace(ON_KNEES, ' (knee)')
    .replace(DUMBBELLS, `$1 ${weightUnit.toLowerCase()} per hand `)
    .replace(WITH_PAIR, `@ $1 ${weightUnit.toLowerCase()} per hand`);

const MOST_LOADED_REPS = 50;

/** Nobody lifts a weight so often in one go: the numbers mean something else. */
export const isMisread = ({ exerciseData }: Pick<WrittenEntry, 'exerciseData'>) =>
  exerciseData?.some(({ setMeasurements = [] }) => {
    const valueOf = (code: string) =>
      setMeasurements?.find(({ measurementCode }) => measurementCode === code)?.measurementValue;
    return Boolean(valueOf('WEIGHT')) && Number(valueOf('REPS')) > MOST_LOADED_REPS;
  }) ?? false;

/**
 * What a line without a name says of the exercise above it: "5x 60 kg", "Warm-up: 40x5, 60x3" or "4 sets of 5, rest: 3
 * minutes".
 */
export function readSetsLine(written: string, reading: Reading): MoreSets | undefined {
  const { sets, rest, tempo, side, remarks, isVague, isNameless } = readSets(written, reading, 1);
  if (sets.length === 0 || isVague || !isNameless) return undefined;
  return {
    exerciseData: toImportedSets(sets, rest),
    exerciseTempo: tempo,
    exerciseNotes: [...remarks, side && nameSide(side)].filter(Boolean).join('. ') || null,
  };
}

const cleanPart = (part: string) =>
  part
    .replace(/^[\s,;]*(?:then|and|of|luego|despu[eé]s)(?=\s|$)|\s(?:at|with|for|con)\s*$/gi, '')
    .replaceAll(/^[\s\-:,;.@=x+&/|()]+(?=\s|$)|^[\s\-:,;.@=+&/|()]+|[\s\-:,;.@=+&/|()]+$/g, '');

const toImportedSets = (sets: readonly WrittenSet[], rest: SetsOfLine['rest']): ImportedSet[] =>
  sets.map(({ target, type }, index) => ({
    setNumber: index + 1,
    ...(type && { setType: type }),
    setMeasurements: Object.entries({ ...target, ...(rest && { REST: rest }) }).map(
      ([key, measurementValue]): ImportedMeasurement => {
        const [measurementCode = '', preferredUnit = null] = key.split(':');
        return { measurementCode, preferredUnit, measurementValue };
      },
    ),
  }));

/** No exercise has a longer name. */
const MOST_WORDS = 10;
const IN_SHORT = /\b(?:bike|ride|row|erg|swim|jog)$/i;

/** "Easy run" is a run. */
const endsWithExercise = (name: string, isExercise: IsExercise) =>
  IN_SHORT.test(name) ||
  name
    .split(' ')
    .slice(-MOST_WORDS)
    .some((_word, index, words) => isExercise(words.slice(index).join(' ')));

/** "Heavy bench press" is a bench press. */
function splitManner(name: string): [name: string, manner: string] {
  const [, manner = '', rest = name] =
    /^(heavy|light|easy|slow|paused|long(?=\s+(?:run|jog|walk|ride|swim|row)\b))\s+(.+)$/i.exec(name) ?? [];
  return [rest, manner];
}

/** "Squat (goblet)" names an exercise, "Squat (slow)" has a note. */
function withAside(name: string, asides: string[], isExercise: IsExercise): string {
  for (const [index, aside] of asides.entries()) {
    const full = [`${aside} ${name}`, `${name} ${aside}`].find(isExercise);
    if (!full || !aside) continue;
    asides.splice(index, 1);
    return full;
  }
  return name;
}

const EQUIPMENT =
  /^(?:db|bb|kb|dumbbells?|barbell|kettlebells?|cable|machine|smith|band|incline|flat|seated)$/i;

/** "Dumbbell or barbell row" are two rows. */
function splitChoice(name: string): string[] {
  const names = name.split(/\s+or\s+|\s*\/\s*/i).filter(Boolean);
  const shared = names.at(-1)?.split(' ').slice(1).join(' ');
  return names.map((one) => (EQUIPMENT.test(one) && shared ? `${one} ${shared}` : one));
}
