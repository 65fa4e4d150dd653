import { type Mark, type MarkedLine, SETS, type Tag } from '../marks/tags.ts';
import { isBesideRun, isPartOfSession } from '../names/nameExercise.ts';
import { isWithinDay } from '../values/readOften.ts';

/** An exercise and what is said of it, in the order of the line. */
export interface Piece {
  /** More than one are a choice. Empty for what is said of an exercise that stands elsewhere. */
  names: readonly Mark[];
  said: readonly Mark[];
}

export const SAID: ReadonlySet<Tag> = new Set([
  ...SETS,
  'load',
  'rest',
  'effort',
  'tempo',
  'side',
  'best',
  'kind',
  'note',
  'rounds',
  'clock',
]);
export const isAim = ({ tag }: Mark): boolean => SETS.includes(tag);

const SOME_DAYS =
  /(?:every|each|cada)\s+(?:third|fourth|few|[34]|tres|cuatro|pocos)\S*\s+(?:days?|d[ií]as?)/iu;
/** "Three times a day" and "every third day" are for whoever does the exercise to keep in mind. */
const noteDaily = (mark: Mark): Mark =>
  mark.tag === 'often' && (isWithinDay(mark.text) || SOME_DAYS.test(mark.text))
    ? { ...mark, tag: 'note' }
    : mark;

/** "Run 200 m (or 40 high knees)" asks for a run, and notes what stands in for it. */
function noteOther(text: string, marks: readonly Mark[]): readonly Mark[] {
  const at = marks.findIndex(({ tag }) => tag === 'or');
  const name = marks.findIndex(({ tag }, index) => index > at && tag === 'exercise');
  const [or, other] = [marks[at], marks[name]];
  const hasOwnAim = marks.slice(at + 1, name).some(isAim);
  // "Rows 3x8 or pulldowns 3x10"
  const isBehindAim = at > 0 && marks.slice(at - 1, at).some(isAim);
  const isOther = marks.slice(0, at).some(({ tag }) => tag === 'exercise') && (hasOwnAim || isBehindAim);
  if (!or || !other || !isOther) return marks;
  const behind = marks.slice(name + 1);
  const isApart = (mark: Mark, index: number) =>
    !isAim(mark) || /[,;.)]/.test(text.slice((behind[index - 1] ?? other).end, mark.start));
  const count = isBehindAim
    ? [...behind, undefined].findIndex((mark, index) => !mark || isApart(mark, index))
    : 0;
  const { end } = behind[count - 1] ?? other;
  const note: Mark = { tag: 'note', start: or.start, end, text: text.slice(or.start, end) };
  return [...marks.slice(0, at), note, ...behind.slice(count)];
}

const SAME = /(?<!\p{L})(?:same(?:\s+(?:thing|again|sets))?|igual|lo\s+mismo)(?!\p{L})/iu;

/** "Bench 4x8 at 135, then curls, same thing but 65" */
const repeatSets = (text: string, pieces: readonly Piece[]): Piece[] =>
  pieces.map((piece, index) => {
    const before = pieces[index - 1];
    const behind = text.slice(piece.names.at(-1)?.end, pieces[index + 1]?.names[0]?.start);
    const isSame = before && !piece.said.some(isAim) && SAME.test(behind);
    return isSame ? { ...piece, said: [...before.said.filter(isAim), ...piece.said] } : piece;
  });

/** Whether the text keeps two things apart. */
function areApart(text: string, before: Mark | undefined, after: Mark | undefined): boolean {
  const gap = text.slice(before?.end ?? 0, after?.start ?? text.length);
  return /[,/).;+&|·:(–-]|(?<!\p{L})(?:then|into|and|with|luego|despu[eé]s|seguid[oa]s?|y|e|con)(?!\p{L})/iu.test(
    gap,
  );
}
/** "Squat, bench and dips 3x5" and "curls with dips 3x10", and not "press, then dips 3x10" */
export const isListed = (text: string, before: Mark | undefined, after: Mark | undefined): boolean =>
  /^[\s)]*(?:,|\/|\+|&|,?\s*(?:and|y|e)(?!\p{L})|(?:ss|super-?set\p{L}*)?\s*(?:with|w\/?|con)?)[\s(]*(?:(?:an?|the|una?|el|la)\s+)?$/iu.test(
    text.slice(before?.end ?? 0, after?.start ?? 0).replaceAll(/\([^)]*\)/g, ' '),
  );

/** Of "15 min easy + mobility" the minutes are run, and what comes with them has no time of its own. */
const noteDrill = (text: string, marks: readonly Mark[]): readonly Mark[] => {
  const at = marks.findLastIndex(({ tag }) => tag === 'exercise');
  const [name, before] = [marks[at], marks[at - 1]];
  const next = marks.findIndex(({ tag }, index) => index > at && tag === 'exercise');
  const isBeside =
    name &&
    before &&
    marks.slice(0, at).some(({ tag }) => tag === 'time' || tag === 'distance') &&
    !marks.slice(at + 1, next < 0 ? undefined : next).some(isAim) &&
    /^\s*\+\s*$/.test(text.slice(before.end, name.start)) &&
    isBesideRun(name.text);
  return isBeside ? marks.with(at, { ...name, tag: 'note' }) : marks;
};

/** Gives each exercise of a line what is said of it. */
export const partWork = (line: Pick<MarkedLine, 'text' | 'marks'>, areShared = true): Piece[] => {
  const marks = noteDrill(line.text, noteOther(line.text, line.marks)).map(noteDaily);
  const { pieces, leads } = partLine({ ...line, marks }, SAID, ['exercise'], isAim);
  const joined = repeatSets(
    line.text,
    pieces
      .reduce<Piece[]>(nameAgain, [])
      .reduce(joinSame, [])
      .reduce<Piece[]>((all, piece) => joinDrills(line.text, all, piece), []),
  );
  const shared = withoutEach(areShared ? shareAims(line.text, joined, leads) : joined);
  const told = shareReps(line.text, takeBracketed(line.text, shared));
  return shareWithAll(line.text, shareLoad(line.text, shareRest(line.text, told)));
};

const EACH = /^\W*(?:(?:on|of|for)\s+)?(?:each|cada\s+un[oa])\W*$/iu;
/** "Extensions and curls, 12 each" are no sides. */
const withoutEach = (pieces: readonly Piece[]): Piece[] =>
  pieces.map(({ names, said }, index) => ({
    names,
    said: said.filter(
      (mark) =>
        !EACH.test(mark.text) || !pieces.some((other, at) => at !== index && other.said.includes(mark)),
    ),
  }));

/** "2 sets of curls and 2 sets of pushdowns for 12" */
const shareReps = (text: string, pieces: readonly Piece[]): Piece[] =>
  pieces.map((piece, index) => {
    const next = pieces[index + 1];
    const [name, other] = [piece.names.at(-1), next?.names.at(-1)];
    const reps = next?.said.at(-1);
    const isShared =
      name &&
      other &&
      reps?.tag === 'reps' &&
      reps.start > other.end &&
      piece.said.length === 1 &&
      piece.said.every(({ tag, start }) => tag === 'sets' && start < name.start) &&
      next?.said[0]?.tag === 'sets' &&
      /^\s*(?:and|y|&|\+)\s*$/iu.test(text.slice(name.end, next.said[0].start));
    return isShared ? { ...piece, said: [...piece.said, reps] } : piece;
  });

/** "Squats and side planks, 3x10 of each (planks 30 s a side)" */
const takeBracketed = (text: string, pieces: readonly Piece[]): Piece[] =>
  pieces.reduce<Piece[]>((done, piece) => {
    const [name, ...others] = piece.names;
    const isOther =
      name && others.length === 0 && /\(\s*$/.test(text.slice(0, name.start)) && piece.said.some(isAim);
    const at = isOther
      ? done.findIndex(({ names: [one] }) => one?.text.toLowerCase().endsWith(name.text.toLowerCase()))
      : -1;
    const same = done[at];
    if (!same) return [...done, piece];
    const sets = same.said.filter(({ tag }) => tag === 'sets' && !piece.said.some((one) => one.tag === tag));
    return done.with(at, { names: same.names, said: [...sets, ...piece.said] });
  }, []);

const OF_BOTH =
  /^\s*(?:(?:for|on|in|para|en|con)\s+)?(?:both|amb[oa]s|l[oa]s\s+dos)(?!\s+(?:hands?|arms?|legs?|sides?|manos|brazos|piernas|lados)|\p{L})/iu;

const ALL_WITH =
  /(?<!\p{L})(?:all|everything|tod[oa]s?)\s+(?:with|at|on|using|con|a)\s+(?:the\s+|l[oa]s\s+)?$/iu;

/** "Squats 3x12, rows 3x12, all with the 12s" */
function shareWithAll(text: string, pieces: readonly Piece[]): Piece[] {
  const at = pieces.findIndex(({ said }) =>
    said.some(({ tag, start }) => tag === 'load' && ALL_WITH.test(text.slice(0, start))),
  );
  const load = pieces[at]?.said.findLast(({ tag }) => tag === 'load');
  return pieces.map(({ names, said }, index) => ({
    names,
    said:
      load && index < at && said.some(({ tag }) => tag === 'reps') && !said.some(({ tag }) => tag === 'load')
        ? [...said, load]
        : said,
  }));
}

/** "Curls 3x12 + kickbacks 3x12, 10 kg for both" */
function shareLoad(text: string, pieces: readonly Piece[]): Piece[] {
  const load = pieces.at(-1)?.said.findLast(({ tag }) => tag === 'load');
  if (!load || !OF_BOTH.test(text.slice(load.end))) return [...pieces];
  return pieces.map(({ names, said }, index) => {
    const own = said.filter(({ tag, text: words }) => !(tag === 'note' && OF_BOTH.test(words)));
    const isOther = index === pieces.length - 2 && !own.some(({ tag }) => tag === 'load');
    return { names, said: isOther ? [...own, load] : own };
  });
}

const LEAST_LISTED = 3;

/** "Squat 3x5, bench 3x5, rows 3x8, 90 s rest" */
function shareRest(text: string, pieces: readonly Piece[]): Piece[] {
  const last = pieces.at(-1)?.said.at(-1);
  const before = pieces.at(-1)?.said.at(-2);
  const isOfAll =
    pieces.length >= LEAST_LISTED &&
    last?.tag === 'rest' &&
    /^[\s)]*,/.test(text.slice(before?.end, last.start)) &&
    pieces.every(
      ({ said }) => said.some(isAim) && !said.some((mark) => mark.tag === 'rest' && mark !== last),
    );
  return pieces.map((piece) =>
    isOfAll && last && !piece.said.includes(last) ? { ...piece, said: [...piece.said, last] } : piece,
  );
}

/** "Rows and dips, 10 a side and 15 dips": of the list, the first sets are those of the rows. */
function nameAgain(pieces: Piece[], piece: Piece): Piece[] {
  const [other, before] = pieces.slice(-2);
  const isAgain =
    before?.names.length === 1 &&
    before.names[0]?.text.toLowerCase() === piece.names[0]?.text.toLowerCase() &&
    [before, piece].every(({ said }) => said.some(isAim)) &&
    other?.said.length === 0;
  return isAgain ? [...pieces.slice(0, -2), { ...other, said: before.said }, piece] : [...pieces, piece];
}

/** "Deadlift 1x3, calves 1x15, rest 2 min on deadlifts" and "dips and curls, 8 dips and 12 curls" say more of the first. */
function joinSame(pieces: Piece[], piece: Piece): Piece[] {
  const [name, ...others] = piece.names.map(({ text }) => text.toLowerCase());
  const same = pieces.findIndex(
    ({ names, said }) =>
      names.length === 1 &&
      names[0]?.text.toLowerCase() === name &&
      said.some(isAim) !== piece.said.some(isAim),
  );
  const { names = [], said = [] } = pieces[same] ?? {};
  const isMore = same >= 0 && others.length === 0 && piece.said.length > 0;
  return isMore ? pieces.with(same, { names, said: [...said, ...piece.said] }) : [...pieces, piece];
}

/** "15 min easy jog + drills" and "10 min jog, 4 strides" */
function joinDrills(text: string, pieces: Piece[], piece: Piece): Piece[] {
  const before = pieces.at(-1);
  const isPart =
    before?.said.some(({ tag }) => tag === 'time' || tag === 'distance') &&
    piece.said.every((mark) => !isAim(mark) || mark.tag === 'sets' || mark.tag === 'reps') &&
    piece.names.every((name) => isPartOfSession(name.text, false));
  if (!before || !isPart) return [...pieces, piece];
  const count = piece.said.find(isAim);
  const notes = piece.names.map((name): Mark => {
    const start = count && count.end <= name.start ? count.start : name.start;
    return { tag: 'note', text: text.slice(start, name.end), start, end: name.end };
  });
  const said = piece.said.filter((mark) => mark !== count);
  return [...pieces.slice(0, -1), { ...before, said: [...before.said, ...notes, ...said] }];
}

/** Gives each name of a line what is said of it, and tells whether that comes first. */
export function partLine(
  { text, marks }: Pick<MarkedLine, 'text' | 'marks'>,
  told: ReadonlySet<Tag>,
  named: readonly Tag[],
  isMain: (mark: Mark) => boolean,
): { pieces: Piece[]; leads: boolean } {
  const heads: { names: Mark[]; from: number; to: number }[] = [];
  const all = marks.filter(({ tag }) => told.has(tag) || named.includes(tag) || tag === 'or');
  for (const [index, mark] of all.entries()) {
    if (!named.includes(mark.tag)) continue;
    const last = heads.at(-1);
    if (last && all[index - 1]?.tag === 'or' && last.to === index - 2)
      Object.assign(last, { names: [...last.names, mark], to: index });
    else heads.push({ names: [mark], from: index, to: index });
  }
  if (heads.length === 0)
    return { pieces: [{ names: [], said: all.filter(({ tag }) => tag !== 'or') }], leads: false };
  const leads = all.slice(0, heads[0]?.from).some(isMain);
  const starts = heads.map(({ from }, index) => {
    const before = index > 0 ? (heads[index - 1]?.to ?? 0) + 1 : 0;
    if (index === 0) return 0;
    // What stands between two exercises belongs to the second one behind the last sign that parts them.
    for (let at = from; at >= before; at -= 1) if (areApart(text, all[at - 1], all[at])) return at;
    const aim = all.slice(before, from).findIndex(isMain);
    return leads && aim >= 0 ? before + aim : from;
  });
  // "60 kg 4x8, then close grip 3x10": the first sets are those of another exercise.
  const [first] = heads;
  const lead = all.slice(0, first?.from);
  const isOther =
    lead.some(({ tag }) => tag === 'reps' || tag === 'time' || tag === 'distance') &&
    all
      .slice(first?.to, starts[1])
      .some(({ tag }) => tag === 'reps' || tag === 'time' || tag === 'distance') &&
    areApart(text, lead.at(-1), first?.names[0]);
  // "10 minutes of core (plank 3x45 s, crunches 3x20)" lasts as long as its parts.
  const total = lead.findLastIndex(({ tag }) => tag !== 'note' && tag !== 'kind');
  const isWhole =
    lead[total]?.tag === 'time' &&
    (heads.length > 1 || all.slice(first?.to).some(({ tag }) => tag === 'sets')) &&
    /\(\s*$/.test(text.slice(lead.at(-1)?.end, first?.names[0]?.start));
  if (isOther || isWhole) starts[0] = first?.from ?? 0;
  const pieces = heads.map(({ names, from, to }, index): Piece => ({
    names,
    said: all.filter(
      (mark, at) =>
        at >= (starts[index] ?? 0) &&
        at < (starts[index + 1] ?? all.length) &&
        (at < from || at > to) &&
        mark.tag !== 'or',
    ),
  }));
  const said = isWhole ? lead.slice(0, total) : lead;
  return {
    pieces: isOther && said.length > 0 ? [{ names: [], said }, ...pieces] : pieces,
    leads: leads && !isOther && !isWhole,
  };
}

const STRETCHED = /^(?:stretch|estir)\p{L}*(?:\s|$)/iu;

/** "Squat, bench and dips 3x5" and "3x12 dips and curls" */
function shareAims(text: string, pieces: readonly Piece[], leads: boolean): Piece[] {
  const shared = [...pieces];
  const places = leads ? pieces.keys() : [...pieces.keys()].toReversed();
  for (const place of places) {
    const piece = shared[place];
    const other = shared[place + (leads ? -1 : 1)];
    // Nobody counts how often "and stretch your hips" is done.
    if (leads && piece?.names.some(({ text: name }) => STRETCHED.test(name))) continue;
    if (!piece || piece.said.some(isAim) || !other?.said.some(isAim)) continue;
    const [first, second] = leads ? [other, piece] : [piece, other];
    // "Lateral raises 12 kg + flyes 8 kg 3x15"
    const own = first.said.findLast(({ tag, end }) => tag === 'load' && end <= (second.names[0]?.start ?? 0));
    if (!isListed(text, own ?? first.names.at(-1), second.names[0]) && !leads) continue;
    const isTold = (mark: Mark) => piece.said.some(({ tag }) => tag === mark.tag);
    const given = other.said.filter((mark) => (leads ? isAim(mark) : mark.tag !== 'note') && !isTold(mark));
    shared[place] = {
      names: piece.names,
      said: leads ? [...given, ...piece.said] : [...piece.said, ...given],
    };
  }
  return shared;
}
