import type { Mark, MarkedLine, Tag } from './tags.ts';

type Called = readonly [tag: Tag, words: RegExp];

const NUMBER = /^\d{1,3}(?:[.,]\d+)?$/;
const TIMES = /^\s*[x×]\s*$/i;
const SPACE = /^\s*$/;

/** Two neighbours that can't both be meant as they were marked, and what they are: two others, or one. */
const MISTAKEN: readonly (readonly [
  first: Called,
  between: RegExp,
  second: Called,
  are: Tag | readonly [Tag, Tag],
])[] = [
  // "Nordics 2x5"
  [['sets', NUMBER], TIMES, ['sets', NUMBER], ['sets', 'reps']],
  // "Pelvic floor squeezes 10 x 5 sec"
  [['reps', NUMBER], TIMES, ['time', /\d/], ['sets', 'time']],
  // "Plate pinch 3x30s"
  [['load', /^\d$/], TIMES, ['time', /\d/], ['sets', 'time']],
  // "Dumbbells only (2x10kg, 2x16kg)" tells what there is.
  [['load', /^2\s*x/i], /^\s*,\s*$/, ['load', /^2\s*x/i], 'note'],
  // "Then two back-off sets"
  [['rest', /^(?:\d|two|three|dos|tres)$/i], SPACE, ['kind', /back|bajada|descarga/i], ['sets', 'kind']],
  // "100 squats"
  [['note', /^\d{2,3}$/], SPACE, ['exercise', /./], ['reps', 'exercise']],
  // "Pull-ups 4x5 weighted"
  [['reps', /./], SPACE, ['exercise', /^(?:weighted|lastrad[oa]s?)$/i], ['reps', 'note']],
  // "5 x max in 30 s"
  [['reps', /m[aá]x/i], /^\s*(?:in|en)\s*$/i, ['rest', /\d/], ['reps', 'time']],
  // "kg 10" in a table's cell
  [['load', /^(?:kgs?|lbs?)$/i], SPACE, ['reps', NUMBER], 'load'],
  // "1x5 @ 125, 130, 135"
  [['load', /\d$/], /^\s*,\s*$/, ['tempo', NUMBER], 'load'],
  // "Add a rep, 2 sec on the L-sit"
  [['step', /\d$/], SPACE, ['rest', /^\p{L}+$/u], 'step'],
  // "Last set drop x2" is made lighter twice.
  [['kind', /drop/i], TIMES, ['reps', /^[2-4]$/], 'kind'],
];

/** "With the two dumbbells" */
const ONLY_COUNTED =
  /^\D*(?:[12]|one|two|un[ao]?|dos)\s+(?:dumbbells?|dbs?|mancuernas?|kettlebells?|kbs?|pesas?)\D*$/iu;

const OR = /(?<!\p{L})(or|o)\s+(?:(?:the|some|an?|el|la|una?)\s+)?$/iu;

/** "Nordics 2x5 or curls 3x10" */
function findOr(mark: Mark, before: readonly Mark[], text: string): readonly Mark[] {
  const from = before.at(-1)?.end ?? 0;
  const found = OR.exec(text.slice(from, mark.start));
  if (!found?.[1] || mark.tag !== 'exercise' || !before.some(({ tag }) => tag === 'exercise')) return [mark];
  const start = from + found.index;
  return [{ tag: 'or', text: found[1], start, end: start + found[1].length }, mark];
}

/** "Dips (lean forward)" and "kickbacks (machine)" leave the end of a bracket to a name. */
function withoutBracket(mark: Mark): Mark[] {
  if (mark.tag !== 'exercise' || mark.text.includes('(')) return [mark];
  const text = mark.text.replace(/\s*\)$/, '');
  return /\p{L}/u.test(text) ? [{ ...mark, text, end: mark.start + text.length }] : [];
}

/** Reads words again that mean something else beside each other. */
export function repairNeighbours(line: MarkedLine): MarkedLine {
  const { text } = line;
  const marks: Mark[] = [];
  for (const mark of line.marks.flatMap(withoutBracket)) {
    const before = marks.at(-1);
    const are =
      before &&
      MISTAKEN.find(
        ([[tag, words], between, [other, others]]) =>
          tag === before.tag &&
          other === mark.tag &&
          words.test(before.text) &&
          others.test(mark.text) &&
          between.test(text.slice(before.end, mark.start)),
      )?.[3];
    if (!are) marks.push(...findOr(mark, marks, text));
    else if (typeof are === 'string')
      marks.splice(-1, 1, {
        tag: are,
        text: text.slice(before.start, mark.end),
        start: before.start,
        end: mark.end,
      });
    else marks.splice(-1, 1, { ...before, tag: are[0] }, { ...mark, tag: are[1] });
  }
  const chosen = joinChoice(
    marks.map((mark, index) => (isAside(marks, index) ? { ...mark, tag: 'note' } : mark)),
    text,
  );
  const told = isScheme(chosen, text) ? chosen.filter(({ tag }) => tag !== 'note').toSpliced(1, 1) : chosen;
  return { ...line, marks: told.map((mark, index) => rereadAlone(mark, told[index + 1], text)) };
}

const GRIP_OR_GEAR =
  /^(?:[\p{L}-]+\s+grip|agarre\s+\p{L}+|cable|machine|barbell|bar|dumbbells?|dbs?|kettlebells?|kbs?|ropes?|bands?|polea|m[aá]quina|barra|mancuernas?|cuerda|gomas?|banda)$/iu;

/** "Pulldowns 3x12, wide grip, 50 kg" is one exercise. */
function isAside(marks: readonly Mark[], at: number): boolean {
  const [before, mark, next] = [marks[at - 1], marks[at], marks[at + 1]];
  const isNext = ({ tag }: Mark) => ['or', 'exercise', 'sets', 'reps'].includes(tag);
  return (
    mark?.tag === 'exercise' &&
    GRIP_OR_GEAR.test(mark.text) &&
    marks.slice(0, at).some(({ tag }) => tag === 'exercise') &&
    // "After bench on Monday 3x10 close grip"
    !marks.slice(0, at).some(({ tag }, index) => tag === 'day' && index > 0) &&
    before?.tag !== 'or' &&
    next?.tag !== 'or' &&
    // "Pulldowns, close grip, 3x12", and not "bench 3x5, close grip 3x8"
    (before?.tag === 'exercise' || !next || !isNext(next))
  );
}

/** "Bike, rower or treadmill" is one choice of three. */
function joinChoice(marks: readonly Mark[], text: string): readonly Mark[] {
  const or = marks.findIndex(({ tag }) => tag === 'or');
  const isListed = ({ tag, end }: Mark, index: number) =>
    tag === 'exercise' &&
    marks.slice(index, or).every((mark) => mark.tag === 'exercise') &&
    /^\s*,\s*$/.test(text.slice(end, marks[index + 1]?.start));
  return marks.flatMap((mark, index): readonly Mark[] =>
    index < or - 1 && isListed(mark, index)
      ? [mark, { tag: 'or', text: ',', start: mark.end, end: mark.end + 1 }]
      : [mark],
  );
}

/** "OHP 5/3/1: 40x5, 45x3, 50x1" tells in front what all are called. */
const isScheme = ([name, reps, ...others]: readonly Mark[], text: string): boolean =>
  name?.tag === 'exercise' &&
  reps?.tag === 'reps' &&
  /^\d+(?:\s*[/,-]\s*\d+)+$/.test(reps.text) &&
  /^\s*:/.test(text.slice(reps.end)) &&
  others.filter(({ tag }) => tag === 'reps').length === reps.text.split(/[/,-]/).length;

const PAUSE = /(?:pausa|pause|hold|squeeze|aguanta\p{L}*)(?:\s+(?:de|of|for))?\s*$/iu;

/** What can't be meant by a mark, whatever stands around it. */
const OTHERWISE: readonly (readonly [called: Called, tag: Tag])[] = [
  [['load', ONLY_COUNTED], 'note'],
  // "3x12 + 10 partials"
  [['reps', /\d\s*(?:partials?|parciales)$/i], 'note'],
  [['load', /^\d+\s+(?:partials?|parciales|short|cort[ao]s)$/i], 'note'],
  [['time', /\d\s*cals?$/i], 'distance'],
  [['side', /^emom$/i], 'clock'],
  [['side', /grip|agarre/i], 'note'],
];

function rereadAlone(mark: Mark, next: Mark | undefined, text: string): Mark {
  const [, tag] = OTHERWISE.find(([[told, words]]) => told === mark.tag && words.test(mark.text)) ?? [];
  if (tag) return { ...mark, tag };
  // "Hip thrust 4x10, pausa de 2 s arriba": nobody rests so shortly.
  const [pause = ''] = (mark.tag === 'rest' && PAUSE.exec(text.slice(0, mark.start))) || [];
  if (pause && /^\d\s*(?:s|["”″])/i.test(mark.text))
    return { ...mark, tag: 'note', start: mark.start - pause.length, text: pause + mark.text };
  // "Curls 21s" are 7 low, 7 high and 7 whole ones.
  if (['time', 'load'].includes(mark.tag) && mark.text === '21s' && /curl/i.test(text))
    return { ...mark, tag: 'reps', text: '21' };
  return isAdded(mark, next, text) ? { ...mark, tag: 'load' } : mark;
}

/** "Pull-ups +5 3x6" are done with 5 kg more, and "lat raises 8 3x15" with 8. */
const isAdded = (mark: Mark, next: Mark | undefined, text: string): boolean =>
  mark.tag === 'reps' &&
  next?.tag === 'sets' &&
  NUMBER.test(mark.text) &&
  /\p{L}\s+\+?$/u.test(text.slice(0, mark.start)) &&
  /^\s+$/.test(text.slice(mark.end, next.start)) &&
  /^\s*[x×]\s*\d/i.test(text.slice(next.end));
