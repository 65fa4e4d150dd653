import { type Loads, readLoads } from '../values/readLoads.ts';
import { isAim } from './partWork.ts';
import { begin, hasAim, note, type Place, type SetGroup, type SetsSoFar } from './SetsSoFar.ts';

export const THEN = /(?<!\p{L})(?:then|luego|despu[eé]s)(?!\p{L})/iu;
/** "Bodyweight", "the bar", "kg" and "% of TM" say no more than is known. */
const isUsualLoad = (words: string) =>
  !/\d\s*%/.test(words) &&
  (/^\W*(?:(?:the|el|la|your|tu)\s+)*(?:bw|body|bar|own|empty|peso|barra|none|no|sin|kgs?|kilos?|lbs?|pounds?|libras|of)(?!\p{L})/iu.test(
    words,
  ) ||
    /bodyweight|^\W*%/i.test(words));

/** "Right leg only" */
export const ONE_SIDE =
  /(?<!\p{L})(?:only|s[oó]lo|right|left|bad|affected|derech\p{L}+|izquierd\p{L}+)(?!\p{L})/iu;

/** "I'm at 60 kg, start with 40" */
const START = /(?<!\p{L})(?:start|begin|empie[cz]\p{L}*|empez\p{L}*)(?!\p{L})/iu;
/** "60, 65 and 70 kg" */
const LISTED = /^\s*(?:[,/]|,?\s*(?:and|y))\s*$/iu;
/** "10 kg off" and "5 kg less" */
const LESS = /\d.*(?<!\p{L})(?:off|less|lighter|menos)(?!\p{L})/iu;

/** "Bar x 15" */
const BAR = /^\W*(?:(?:the|la)\s+)?(?:bar|barra)\W*$/iu;
const OF_TOP =
  /%\s+(?:of\s+(?:that|it|(?:the|your)\s+(?:top|heavy|single|double|triple))|de\s+(?:es[aeo]|la\s+m[aá]s))(?!\p{L})/iu;

/** "55% of squat", and neither "of your max" nor "of that" */
const OF_LIFT =
  /%\s+(?:of|de)\s+(?:(?:your|the|tu|la|el)\s+)*(?:(?:back|front|power)\s+)?(?:squat|bench|deadlift|press|clean|snatch|jerk|sentadilla|banca|arrancada)/iu;

/** How heavy the sets are. */
export function takeLoad(now: SetsSoFar, { index, mark, words, next, gap }: Place) {
  const isBar = BAR.test(words) && next?.tag === 'reps';
  const loads = readLoads(isBar ? 'empty bar' : words, now.reading);
  const known = now.open.loads;
  // "16 kg right, 12 kg left"
  const side = now.said[index + 1];
  const other = now.said.slice(0, index).findLast(({ tag }) => tag === 'load');
  if (other && known && !hasAim(now.open) && (ONE_SIDE.test(words) || side?.tag === 'side')) {
    now.notes = now.notes.filter(({ words: said }) => !ONE_SIDE.test(said));
    if (side?.tag === 'side') now.toldSide = side;
    note(now, now.text.slice(other.start, now.toldSide?.end ?? mark.end));
    return;
  }
  if (loads && known && START.test(gap)) {
    now.open.loads = loads;
    return;
  }
  const isListed = !now.isLoadFirst && LISTED.test(gap) && !(next && isAim(next));
  if (loads && known?.unit === loads.unit && isListed) {
    now.open.loads = { ...loads, each: [...known.each, ...loads.each] };
    return;
  }
  // "A heavy set of 5, then drop 10% and do 3 more sets of 5"
  if (hasAim(now.open) && THEN.test(gap) && next && isAim(next)) begin(now);
  if (loads && loads.unit !== '%' && LESS.test(words)) {
    takeOff(now, loads, words);
    return;
  }
  if (now.lastType === 'dropset' && loads && (loads.each.length > 1 || now.groups.some((one) => one.loads))) {
    addDrops(now.groups, loads);
    now.lastType = undefined;
    return;
  }
  if (hasAim(now.open) && (now.open.loads || now.isLoadFirst)) begin(now);
  // "Back off 3x5 at 90%" and "then 3x5 at 80% of that" are shares of the top set.
  if (
    loads?.unit === '%' &&
    (now.open.kind === 'backoff' || OF_TOP.test(words)) &&
    !now.groups.some((one) => one.loads?.unit === '%')
  )
    loads.each = loads.each.map((one) => (one > 50 ? one - 100 : one));
  // "9 min at 50%" is ridden so.
  if (loads?.unit === '%' && now.open.way && !now.hasReps) {
    note(now, words);
    return;
  }
  if (loads) now.open.loads = loads;
  if (loads?.note) note(now, loads.note);
  if (loads?.unit === '%' && OF_LIFT.test(words)) note(now, words.replace(/\d[\d.,]*\s*(?=%)/, ''));
  // "16-20 kg" is left to whoever lifts it.
  if (loads?.isSpan) note(now, words);
  // "With a small bottle of water in each hand"
  if (!loads && !isUsualLoad(words)) note(now, words);
}

/** "100 kg x 5, then take 10 kg off": nobody knows what is left of a heavy set without a weight. */
function takeOff(now: SetsSoFar, { each: [less = 0], unit }: Loads, words: string) {
  const top = Math.max(...now.groups.flatMap(({ loads }) => (loads?.unit === unit ? loads.each : [])));
  if (top > less) now.open.loads = { each: [top - less], unit };
  else note(now, words);
}

/** "Last set drop set: 14/10/6 kg": the first weight is that of all sets. */
function addDrops(groups: SetGroup[], { each, unit }: Loads) {
  const [first = 0, ...others] = each;
  const known = groups.find(hasAim);
  const drops = known?.loads ? each : others;
  if (known) known.loads ??= { each: [first], unit };
  groups.push(...drops.map((load): SetGroup => ({ loads: { each: [load], unit }, kind: 'dropset' })));
}
