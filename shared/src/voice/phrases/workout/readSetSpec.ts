import type { ParseContext } from '../../app-state/ParseContext.ts';
import { N } from '../LocalParse.ts';
import { ORDINAL_PATTERN, ordinalValue } from '../../../text/spoken/spokenNumbers.ts';
import { toContextWeight } from './toContextWeight.ts';

/** What somebody says of a set. */
export interface SetSpec {
  /** In the context's unit. */
  weight?: number;
  reps?: number;
  seconds?: number;
  /** In `distanceUnit`, as it was said. */
  distance?: number;
  distanceUnit?: string;
  rpe?: number;
  setNumber?: number;
  /** As heavy as the set before. */
  sameWeight: boolean;
  /** The words left over, such as the exercise. */
  rest: string;
  /** How surely this is a set, from 0 to 1. */
  strength: number;
}

/** Bare numbers up to this are repetitions, higher ones are weights. */
export const MOST_BARE_REPS = 30;

const LINK = '(?:(?:for|at|with|of|by|x|times|and|on|to|a) )*';
const part = (source: string) => new RegExp(String.raw`(?<![\w.])${LINK}(?:${source})(?![\w.])`);

const SAME_WEIGHT = part('(?:the )?same weight(?: as (?:before|last time|the last (?:set|one|1)))?');
const SET_NUMBER = part(
  String.raw`(?:my |the )?(?:set (?:number )?(?<number>\d{1,2})|(?<place>${ORDINAL_PATTERN}) set)`,
);
const RPE = part(`(?:rpe|r p e|effort)(?: of)? (?<value>${N})`);
const REPS = part(String.raw`(?<value>\d+) (?:reps?|repetitions?|times)`);
const BODYWEIGHT = part('(?:just )?(?:body weight|bodyweight)(?: plus)?');
const WEIGHT = part(`(?<value>${N}) ?(?<unit>kg|lb)(?: (?:each|per side|per hand|a side))?`);
const MINUTES = part(String.raw`(?<value>${N}) ?min(?: (?:and )?(?<seconds>\d{1,2}) ?s)?`);
const SECONDS = part(`(?<value>${N}) ?s`);
const DISTANCE = part(`(?<value>${N}) ?(?<unit>km|mi|m|yards?|feet|ft)`);
const BARE = new RegExp(
  String.raw`(?:(?<![\w.])(?<link>for|at|with|of|by|x|times) )?(?<![\w.])(?<value>${N})(?![\w.])`,
  'g',
);

/** Reads "100 kg for 8", "8 reps at 100", "45 s" and the like. Null when nothing of a set is said. */
export function readSetSpec(text: string, { weightUnit }: Pick<ParseContext, 'weightUnit'>): SetSpec | null {
  let left = text;
  const take = (pattern: RegExp) => {
    const match = pattern.exec(left);
    if (!match) return undefined;
    left = `${left.slice(0, match.index)} ${left.slice(match.index + match[0].length)}`;
    return match.groups ?? {};
  };
  const spec: SetSpec = { sameWeight: take(SAME_WEIGHT) !== undefined, rest: '', strength: 0 };
  const numbered = take(SET_NUMBER);
  if (numbered) spec.setNumber = Number(numbered.number ?? ordinalValue(numbered.place ?? ''));
  const rpe = take(RPE);
  if (rpe) spec.rpe = Number(rpe.value);
  const reps = take(REPS);
  if (reps) spec.reps = Number(reps.value);
  const isBodyweight = take(BODYWEIGHT) !== undefined;
  const weight = take(WEIGHT);
  if (weight) spec.weight = toContextWeight(Number(weight.value), weight.unit, weightUnit);
  const minutes = take(MINUTES);
  const seconds = minutes ? undefined : take(SECONDS);
  if (minutes) spec.seconds = Math.round(Number(minutes.value) * 60) + Number(minutes.seconds ?? 0);
  if (seconds) spec.seconds = Math.round(Number(seconds.value));
  const distance = take(DISTANCE);
  if (distance)
    Object.assign(spec, { distance: Number(distance.value), distanceUnit: toUnit(distance.unit) });

  const hasUnits = [spec.reps, spec.weight, spec.seconds, spec.distance, spec.rpe].some(
    (value) => value !== undefined,
  );
  const bare = [...left.matchAll(BARE)].map(({ groups }) => ({
    link: groups?.link,
    value: Number(groups?.value),
  }));
  if (!placeBareNumbers(spec, bare)) return null;
  if (bare.length > 0) left = left.replace(BARE, ' ');
  if (!hasUnits && bare.length === 0 && !spec.sameWeight && !isBodyweight) return null;
  spec.rest = left
    .replace(/\s+/g, ' ')
    .trim()
    .replace(
      /^(?:(?:of|on|for|at|with|and|in|the|my|a|some) )+|(?: (?:of|on|for|at|with|and|in|the|my|a))+$/g,
      '',
    )
    .replace(/^(?:of|on|for|at|with|and|in|the|my|a)$/, '');
  spec.strength = hasUnits ? 0.9 : bare.length === 2 ? 0.85 : spec.sameWeight ? 0.7 : 0.5;
  return spec;
}

const toUnit = (unit = '') => (unit.startsWith('y') ? 'yd' : unit === 'feet' ? 'ft' : unit);

type Bare = { link: string | undefined; value: number };

/** Gives numbers without a unit their meaning. False when they have none. */
function placeBareNumbers(spec: SetSpec, bare: readonly Bare[]): boolean {
  const [first, second] = bare;
  if (!first) return true;
  if (bare.length > 2 || spec.seconds !== undefined || spec.distance !== undefined) return false;
  if (!second) {
    const isReps =
      spec.weight !== undefined ||
      spec.sameWeight ||
      (spec.reps === undefined && first.value <= MOST_BARE_REPS);
    if (isReps && spec.reps !== undefined) return false;
    spec[isReps ? 'reps' : 'weight'] = first.value;
  } else {
    if (spec.weight !== undefined || spec.reps !== undefined) return false;
    const isRepsFirst =
      second.link === 'at' ||
      second.link === 'with' ||
      (second.link !== 'for' && first.value <= MOST_BARE_REPS && second.value > MOST_BARE_REPS);
    spec.reps = isRepsFirst ? first.value : second.value;
    spec.weight = isRepsFirst ? second.value : first.value;
  }
  return spec.reps === undefined || Number.isInteger(spec.reps);
}
