import type { ImportedMeasurement } from '@corvanta/shared/src/program-import/CanonicalProgram';
import { checkTime } from '../limitTime.ts';
import type { Mark, MarkedLine } from '../marks/tags.ts';
import type { PlanEntry } from '../plan/Told.ts';
import type { IsExercise, Reading } from '../values/Reading.ts';
import type { WrittenSet } from '../values/WrittenSet.ts';
import { readMaxes } from '../values/readMaxes.ts';
import { findCalled } from '../names/findCalled.ts';
import { nameExercise, raceOf } from '../names/nameExercise.ts';
import { withWay } from '../names/withWay.ts';
import { partWork } from './partWork.ts';
import type { SaidSet } from './tellParts.ts';
import { readSets } from './readSets.ts';

export const toImportedSets = (sets: readonly WrittenSet[]): SaidSet[] =>
  sets.map(({ target, type, said }, index) => ({
    setNumber: index + 1,
    ...(type && { setType: type }),
    ...(said && { said }),
    setMeasurements: Object.entries(target).map(([key, measurementValue]): ImportedMeasurement => {
      const [measurementCode = '', preferredUnit = null] = key.split(':');
      return { measurementCode, preferredUnit, measurementValue };
    }),
  }));

const KETTLEBELL = /(?<!\p{L})(?:kettlebells?|kbs?|pesas?\s+rusas?)(?!\p{L})/iu;
const TOOLS = /(?<!\p{L})(?:dumbbells?|dbs?|kettlebells?|kbs?|goblet)(?!\p{L})/iu;
const saysTool = (name: string) => TOOLS.test(findCalled(name)?.exerciseName ?? name);

/** "16 kg dbs" and "8 kg en cada mano" without the weight, which may change. */
const tellPair = (said: readonly Mark[]): string[] =>
  said.flatMap(({ tag, text }) => {
    const words = text
      .replaceAll(/(?:\d+\s*[x×]\s*)?\d+(?:[.,]\d+)?\s*(?:kgs?|kilos?|lbs?|pounds?|s)?(?!\p{L})/giu, '')
      .trim();
    return tag === 'load' && /\p{L}{2}/u.test(words) && HELD.test(words) ? words : [];
  });
const HELD =
  /(?<!\p{L})(?:dumbbells?|dbs?|mancuernas?|kettlebells?|kbs?|pesas?\s+rusas?|hands?|manos?)(?!\p{L})/iu;

/** "DB or cable row" are two kinds of rows. */
const withLift = (name: string, next = ''): string =>
  /^(?:dbs?|dumbbells?|kbs?|kettlebells?|bbs?|barbell|cable|machine)$/i.test(name)
    ? `${name} ${next.split(' ').at(-1)}`
    : name;

const MACHINE =
  /(?<!\p{L})(?:bike|cycling|cycle|ride|treadmill|elliptical|cross[\s-]?trainer|row(?:er|ing)?|stairs?|stepper|swim(?:ming)?)(?!\p{L})/iu;

/** The exercises of a line with their sets. One without a name says more of an exercise that stands elsewhere. */
export function readWork(
  line: Pick<MarkedLine, 'text' | 'marks'>,
  reading: Reading,
  isExercise: IsExercise,
  rounds = 1,
  areShared = true,
): PlanEntry[] {
  checkTime();
  const pieces = partWork(line, areShared);
  return pieces.map(({ names, said }, index) => {
    const { sets, notes, tempo, isPerHand } = readSets(line.text, said, reading, rounds);
    const use = {
      isMeasured: sets.some(({ target }) => Object.keys(target).some((key) => /^D|^C/.test(key))),
      isLoaded: sets.some(({ target }) => Object.keys(target).some((key) => key.startsWith('WEIGHT'))),
      isPaired: isPerHand,
      line: line.text.slice(
        index > 0 ? Math.min(...[...names, ...said].map(({ start }) => start)) : 0,
        pieces[index + 1]?.names[0]?.start,
      ),
    };
    const read = names.map(({ text }, at) =>
      nameExercise(
        names.length > 1 ? withLift(text, names[at + 1]?.text) : withWay(text, said),
        use,
        isExercise,
      ),
    );
    const manners = read.flatMap(({ manner }) =>
      manner && !said.some(({ tag, text }) => tag === 'note' && text.includes(manner)) ? manner : [],
    );
    const options = read.map(({ name }) => name);
    const isHeld = isPerHand || said.some(({ tag, text }) => tag === 'load' && KETTLEBELL.test(text));
    const pair = isHeld && !options.some(saysTool) ? tellPair(said) : [];
    const isMoved = use.isMeasured && options.some((name) => MACHINE.test(name));
    const offersChoice = options.length > 1 && reading.offersChoice && !isMoved;
    const best = said.find(({ tag }) => tag === 'best');
    const [max] = best ? readMaxes(best.text, reading) : [];
    const race = sets.length === 0 && options[0] === 'run' ? raceOf(manners.join(' ')) : undefined;
    const open = Array.from({ length: rounds }, () => ({ target: race ? { DISTANCE: race } : {} }));
    const exerciseData = toImportedSets(sets.length > 0 ? sets : open);
    const choice = line.marks.filter(
      ({ tag, start }) =>
        tag === 'or' && start > (names[0]?.start ?? 0) && start < (names.at(-1)?.start ?? 0),
    );
    // "10 min on the bike or cross trainer" is done on one of them, and the other is told.
    const [or, other] = isMoved ? [choice[0], names.at(-1)] : [];
    const otherWay = or && other ? [line.text.slice(or.start, other.end).replaceAll(/[()]/g, '')] : [];
    const own = [...names, ...choice, ...said].toSorted((a, b) => a.start - b.start);
    return {
      line: { text: line.text, marks: own },
      exerciseCode: null,
      exerciseName: offersChoice ? options.join(' or ') : (options[0] ?? ''),
      trainingMaxKg: max ?? null,
      writtenAs: line.text.trim().replaceAll(' · ', ', '),
      isWeightPerSide: isPerHand ? true : null,
      exerciseNotes:
        [
          ...new Set([
            ...otherWay,
            ...manners,
            ...notes,
            ...pair,
            ...(best ? [best.text.replace('(', '')] : []),
          ]),
        ].join('. ') || null,
      exerciseTempo: tempo,
      alternateExerciseNames: offersChoice || options.length < 2 ? null : options.slice(1),
      choiceOptions: offersChoice ? options.map((name) => ({ name, code: null })) : null,
      measurementTemplate: (exerciseData[0]?.setMeasurements ?? []).map((one) => ({
        ...one,
        measurementValue: null,
      })),
      exerciseData,
    };
  });
}
