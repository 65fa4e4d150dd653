import type { Mark, Tag } from './tags.ts';

export const ALONE = /^\d{1,3}$/;
const REPS_AND_LOAD = /^(\d{1,2})\s+(\d{1,3}(?:[.,]5)?)$/;

export const OF_REST = /(?<!\p{L})(?:rest(?:ing)?|descans\p{L}*|pausas?|recup\p{L}*)\W*$/iu;

/** What looks like this, between these words, is something else. Without a tag it says nothing. */
const OTHERS: readonly {
  tag: Tag;
  words: RegExp;
  before?: RegExp;
  after?: RegExp;
  next?: Tag;
  as?: Tag;
}[] = [
  // "Step-ups 3x12 (6 each leg)"
  { tag: 'load', words: ALONE, before: /\(\s*$/, next: 'side', as: 'reps' },
  // "DB bench 4x10 (20kgs)"
  { tag: 'note', words: /^\d+(?:[.,]\d+)?\s*(?:kgs?|lbs?|kilos?)$/i, as: 'load' },
  // "3 series de 12 de elevaciones con 6"
  { tag: 'sets', words: ALONE, before: /\d.*\s(?:con|with)\s+$/i, after: /^\W*$/, as: 'load' },
  // "Hip thrust 4x10 - 60/70/80/80"
  { tag: 'effort', words: /^\d{2,3}(?:\s*[/,]\s*\d{2,3})+$/, as: 'load' },
  // "Box jumps 24/20" are as high as that in inches.
  { tag: 'load', words: /^\d+(?:\/\d+)?$/, before: /box\s+jump/i, as: 'note' },
  // "40 s work, 20 s rest" and "40 seg trabajo 20 seg descanso"
  {
    tag: 'rest',
    words: /\d/,
    after: /^\s*(?:of\s+|de\s+)?(?:work(?!\p{L})|trabajo|on(?=\s*(?:[,/+\d]|$)))/iu,
    as: 'time',
  },
  // "Curls 3x12 (60 seg)" and "farmer's walk 3x30 m, rest 60s"
  { tag: 'load', words: /^\d+(?:\s*[-–]\s*\d+)?\s*(?:secs?|seconds?|segs?|segundos?|["”″])$/i, as: 'rest' },
  { tag: 'load', words: /^\d+s$/i, before: OF_REST, as: 'rest' },
  // "Bench 4x8 - 90s", where "dumbbell press 3x10 60s" are two of 60 lb
  {
    tag: 'load',
    words: /^(?:60|90|120|180)s$/i,
    before:
      /^(?!.*(?:dumbbell|(?<!\p{L})(?:db|kb|dbs|kbs)(?!\p{L})|kettlebell|mancuerna|farmer|carry)).*\d\s*[x×]\s*\d/iu,
    as: 'rest',
  },
  // "2 sets to near failure"
  {
    tag: 'reps',
    words: /(?:near|close\s+to|almost|casi\s+(?:al|hasta\s+el))\s+(?:failure|fallo)$/i,
    as: 'effort',
  },
  // "2 x 20 second holds"
  { tag: 'note', words: /^holds?$/i, before: /\d\s*s\p{L}*\s+$/iu },
  // "5-5-5-5, build up to a heavy 5"
  {
    tag: 'reps',
    words: /^\d$/,
    before: /\d.*(?:build|work)\p{L}*\s+(?:up\s+)?to\s+an?\s+(?:heavy|hard|top)\s+$/iu,
    as: 'note',
  },
  // "3x12 @ 32.5", where nobody gets beyond RPE 10
  { tag: 'effort', words: /^(?:1[1-9]|[2-9]\d|\d{3})(?:[.,]\d+)?$/, before: /@\s*$/, as: 'load' },
  // "5x3 @ 140" and "3x10, 110", where "310" is how slowly one moves
  { tag: 'tempo', words: /^1\d[05]$/, as: 'load' },
  // "Copenhagen plank 3 x :20"
  { tag: 'reps', words: /^\d\d$/, before: /(?<!\d):$/, as: 'time' },
  // "Bike 5:00"
  { tag: 'note', words: /^\d{1,2}:\d\d$/, before: /^\P{N}+$/u, after: /^\W*$/, as: 'time' },
  // "Deep breathing, 10 breaths"
  { tag: 'time', words: /\d.*(?:breaths|respiraciones)$/i, as: 'reps' },
  { tag: 'time', words: /^(?:breaths|respiraciones)$/i, as: 'note' },
  // "Carry it up and down the hallway 4 times"
  { tag: 'distance', words: /^\D+\d+\s*(?:times|veces)$|^there\s+and/i, as: 'note' },
  // "Descansáis 1 min entre vueltas"
  { tag: 'title', words: /^(?:descans\p{L}*|rest(?:ing)?)$/iu, next: 'rest' },
  // "Race day" and below it "10k"
  { tag: 'load', words: /^(?:5|10|15|21|42)\s?k$/i, before: /^\W*$/, after: /^\W*$/, as: 'distance' },
  // "4x8 r: 90s"
  { tag: 'note', words: /^r$/i, next: 'rest' },
  // "Pull-ups +5 3x6"
  { tag: 'reps', words: ALONE, before: /\+$/, next: 'sets', as: 'load' },
  // "2 singles @ 80%"
  { tag: 'number', words: ALONE, after: /^\s+(?:single|double|triple)s/i, next: 'reps', as: 'sets' },
  { tag: 'reps', words: /^\d+\/\d+$/, before: /box\s+jumps?\s*\(?$/i, as: 'note' },
  // "As many rounds as possible in 20 minutes"
  { tag: 'reps', words: /(?:many|tantas)\s+(?:rounds|vueltas|rondas)/i, as: 'rounds' },
  // "1) 10 swings 2) 8 burpees"
  { tag: 'reps', words: /^\d$/, after: /^\)/, next: 'reps', as: 'number' },
  // "5 deadlifts, 5 rows, 5 cleans"
  {
    tag: 'sets',
    words: ALONE,
    after: /^\s+\p{L}[^\d,;]*,\s*\d+\s+(?!min|sec|seg|rep|set|round|kg|lb)\p{L}{3}/iu,
    next: 'exercise',
    as: 'reps',
  },
  // "Pelvic floor squeezes, 10 x 5 s", where "3 x 10 x 5 s" counts them
  {
    tag: 'reps',
    words: ALONE,
    before: /^(?!.*\d\s*(?:[x×]|sets\s+of|series\s+de)\s*$)/iu,
    after: /^(?!.*hold)\s*[x×]\s*\d/i,
    next: 'time',
    as: 'sets',
  },
  // "Pendulum swings, 1 min, 2x"
  {
    tag: 'often',
    words: /^\d\s*x$/i,
    before: /\d\s*(?:s|min)\p{L}*\W+$/iu,
    after: /^\s*(?:$|[,;.)])/,
    as: 'sets',
  },
  // "50 burpees as a team of 2"
  { tag: 'reps', words: ALONE, before: /(?:teams?|groups?|equipos?|grupos?)\s+(?:of|de)\s+$/i },
];

/** "Steps: 8-10k every day" weigh nothing. */
export const areSteps = ({ text }: Mark, before: string): boolean =>
  /\d\s?k$|\d[.,]?\d{3}$/i.test(text) && /(?<!\p{L})(?:steps|pasos)\W*$/iu.test(before);

/** What a number means beside the words around it. Undefined where it's what it was marked as. */
export function rereadNumber(mark: Mark, next: Mark | undefined, text: string): readonly Mark[] | undefined {
  const [before, after] = [text.slice(0, mark.start), text.slice(mark.end)];
  // "Lat raise 3x15 8"
  const [, reps = '', load = ''] = (mark.tag === 'reps' && REPS_AND_LOAD.exec(mark.text)) || [];
  if (load && /[3-9]\s*[x×]\s*$/i.test(before))
    return [
      { ...mark, text: reps, end: mark.start + reps.length },
      { tag: 'load', text: load, start: mark.end - load.length, end: mark.end },
    ];
  const other = OTHERS.find(
    (one) =>
      one.tag === mark.tag &&
      one.words.test(mark.text) &&
      (!one.before || one.before.test(before)) &&
      (!one.after || one.after.test(after)) &&
      (!one.next || one.next === next?.tag),
  );
  return other && (other.as ? [{ ...mark, tag: other.as }] : []);
}
