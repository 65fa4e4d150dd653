import type { Mark, MarkedLine, Tag } from '../marks/tags.ts';
import { partLine, type Piece, SAID } from './partWork.ts';

const RULED: ReadonlySet<Tag> = new Set([...SAID, 'step', 'often', 'rounds']);
/** Gives "the main lifts", "everything else" and the exercises of a rule what is said of them. */
export const partRule = (written: Pick<MarkedLine, 'text' | 'marks'>): Piece[] => {
  // In "maxes squat 150 bench 110" the first word has no number of its own.
  const isNumbered = written.marks.some(({ tag, text }) => tag === 'best' && /\d/.test(text));
  const line = {
    ...written,
    marks: written.marks.filter(({ tag, text }) => tag !== 'best' || !isNumbered || /\d/.test(text)),
  };
  return partRuled(line).flatMap((piece) => partByOften(line.text, piece));
};

/** "Add 2.5 kg to squats and rows each session, bench every other session" */
function partByOften(text: string, piece: Piece): Piece[] {
  const { names, said } = piece;
  const often = said.filter(({ tag }) => tag === 'often');
  const last = often.at(-1);
  if (!last || often.length < 2 || names.length < 2) return [piece];
  const behind = names.findIndex(({ start }) => start > last.end);
  const listed = names.findLastIndex(
    ({ start }, index) => index > 0 && /[,;]/.test(text.slice(names[index - 1]?.end, start)),
  );
  const from = behind > 0 ? behind : listed;
  return [
    { names: names.slice(0, from), said: said.filter((mark) => mark !== last) },
    { names: names.slice(from), said: said.filter((mark) => mark === last || !often.includes(mark)) },
  ];
}

const partRuled = (line: Pick<MarkedLine, 'text' | 'marks'>): Piece[] =>
  partLoads(line) ?? partBracket(line) ?? partNamed(line);

const partNamed = (line: Pick<MarkedLine, 'text' | 'marks'>): Piece[] =>
  shareRules(
    partLine(
      line,
      RULED,
      ['exercise', 'of'],
      ({ tag, text }) =>
        RULED.has(tag) && tag !== 'note' && tag !== 'often' && (tag !== 'step' || AMOUNT.test(text)),
    ),
  ).flatMap(takeNearest);

/** "Start with the empty bar, rows 30 kg and deadlifts 40 kg" */
function partLoads({ text, marks }: Pick<MarkedLine, 'text' | 'marks'>): Piece[] | undefined {
  const said = marks.filter(({ tag }) => tag !== 'note');
  // "The empty bar (20 kg)" says it twice.
  const isTwice = said[0]?.tag === 'load' && said[1]?.tag === 'load' && !/\d/.test(said[0].text);
  const [first, ...named] = isTwice ? said.slice(1) : said;
  const isNamed = (mark: Mark, at: number) => mark.tag === (at % 2 === 0 ? 'exercise' : 'load');
  const isExcepted =
    first?.tag === 'load' &&
    named.length > 1 &&
    named.length % 2 === 0 &&
    named.every(isNamed) &&
    /^[\s)]*(?:[,;(]|but|pero)/i.test(text.slice(first.end, named[0]?.start));
  if (!isExcepted) return undefined;
  const pairs = named.flatMap((mark, at): Piece[] => {
    const load = named[at + 1];
    return mark.tag === 'exercise' && load ? [{ names: [mark], said: [load] }] : [];
  });
  return [...pairs, { names: [], said: [first] }];
}

const isName = ({ tag }: Mark): boolean => tag === 'exercise' || tag === 'of';

/** "Start with the bar (40 kg on deadlifts) and add 2.5 kg each time": what stands in brackets is told of those alone. */
function partBracket({ text, marks }: Pick<MarkedLine, 'text' | 'marks'>): Piece[] | undefined {
  const from = text.indexOf('(');
  const to = text.indexOf(')', from);
  const inside = marks.filter(({ start, end }) => start > from && end <= to);
  const others = marks.filter((mark) => !inside.includes(mark));
  const isTold =
    inside.some(isName) && inside.some(({ tag, text: said }) => RULED.has(tag) && /\d/.test(said));
  if (from < 0 || !isTold || others.some(isName) || others.length === 0) return undefined;
  const often = others.filter(({ tag }) => tag === 'often' && inside.some((mark) => mark.tag === 'step'));
  return [...partNamed({ text, marks: [...often, ...inside] }), { names: [], said: others }];
}

/** "Squat and bench go up 5 kg" */
function shareRules({ pieces, leads }: { pieces: Piece[]; leads: boolean }): Piece[] {
  const joined: Piece[] = [];
  for (const piece of leads ? pieces : pieces.toReversed()) {
    const before = joined.at(-1);
    const isEmpty = !piece.said.some(({ tag }) => tag !== 'note' && tag !== 'often');
    if (before && isEmpty)
      joined.splice(-1, 1, {
        names: [...before.names, ...piece.names],
        said: [...before.said, ...piece.said],
      });
    else joined.push(piece);
  }
  return leads ? joined : joined.toReversed();
}

const AMOUNT = /\d|half|mitad|(?<!\p{L})(?:an?|one|una?)(?!\p{L})|deload|descarga/iu;

/** Of "90 s, but 3 min on squats" the squats get what stands next to them, and all others the rest. */
function takeNearest(piece: Piece): Piece[] {
  const { names, said } = piece;
  const [first, last] = [names[0], names.at(-1)];
  if (!first || !last) return [piece];
  const far = (mark: Mark) => Math.max(first.start - mark.end, mark.start - last.end);
  const further = said.filter(
    (mark) =>
      mark.tag === 'step' &&
      // "Add a set to the squats and drop 2 reps"
      !(mark.start >= last.end && !said.some(({ tag }) => tag === 'often')) &&
      AMOUNT.test(mark.text) &&
      said.some(
        (one) => one.tag === mark.tag && one !== mark && AMOUNT.test(one.text) && far(one) < far(mark),
      ),
  );
  if (further.length === 0) return [piece];
  // "Start with the empty bar, add 2.5 kg, 5 kg on squats": all start so.
  const start = Math.min(...further.map(far));
  const others = said.filter((mark) => further.includes(mark) || (mark.tag === 'load' && far(mark) > start));
  return [
    { names, said: said.filter((mark) => !others.includes(mark)) },
    { names: [], said: [...others, ...said.filter(({ tag }) => tag === 'often')] },
  ];
}
