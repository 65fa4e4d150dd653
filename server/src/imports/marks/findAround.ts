/*
 * Rereads short lines about what comes before or after a session, such as a walk to warm up, and
 * marks the durations and movements in them afresh. A line passes a row of checks first, and
 * failing one mostly hands it back untouched. Amounts and movements are then searched in the raw
 * text, joined with the stretched body parts and other marks worth keeping, and passed through
 * noteRemarks. The outcome is work, unless the line was a rule and stays one.
 */
import { hasTag } from './MarkedLine.ts';
import { noteRemarks } from './noteRemarks.ts';
import { AIMS, type Mark, type MarkedLine, type Tag } from './tags.ts';

const COUNT = String.raw`(?:\d{1,2}(?:\s*[-–]\s*\d{1,2})?|an?|one|two|three|four|five|ten|fifteen|a\s+couple\s+of|una?|un\s+par\s+de|dos|tres|cinco|diez|quince)`;
const AMOUNT = new RegExp(
  String.raw`(?<![\p{L}\d])(?:${COUNT}\s*(?:min(?:ute|uto)?s?(?!\p{L})|['’′])|\d\s+(?:sets|series)(?=\s+(?:of|de)\s))`,
  'giu',
);
/**
 * Each line break here stands for another alternative. The trim has to come before the split, or
 * the empty first line would become an alternative that matches nothing at all, anywhere.
 */
const MOVES = String.raw`
  (?:(?:brisk|easy|light|gentle|slow|incline)\s+)*(?:walk|jog|march|skip|cycl|row)(?:g?ing|ping)?(?:\s+(?:on\s+the\s+spot|in\s+place))?
  (?:exercise\s+|stationary\s+|spin\s+)?bike|treadmill|rower|cross\s?trainer|elliptical
  stretch(?:es|ing)?|mobility|foam\s+rolling|cardio|arm\s+circles|star\s+jumps|abs|core|planks
  and(?:a|ar|ando)|camin(?:a|ar|ando)|trot(?:a|ar|e|ando)|bici(?:cleta)?|cinta(?:\s+inclinada)?|el[ií]ptica|remo|comba
  estir(?:a|ar|ando|amos|amientos?)|movilidad|abdominales`
  .trim()
  .split(/\s*\n\s*/)
  .join('|');
const MOVE = new RegExp(String.raw`(?<!\p{L})(?:${MOVES})(?!\p{L})`, 'giu');

const AROUND =
  /(?<!\p{L})(?:first(?=\s+(?:both|each|every)\s)|(?:acaba|termina)(?=\s+(?:estir|and|camin)\p{L}*ando)|(?:before|after)(?=\W*(?:[,;.]|$))|before\s+(?:(?:you|we)\s+(?:start|begin|train|lift)|each|every)|to\s+(?:start|warm\s+up|finish|cool\s+down)|(?:start|begin|finish|end)\s+(?:\p{L}+\s+){0,3}with|warm\s+up|at\s+the\s+(?:start|end)|when\s+you(?:['’]re)?\s+(?:finish|done)|afterwards|antes\s+de|para\s+(?:empezar|calentar|acabar|terminar)|(?:empieza|acaba|termina)\s+(?:\p{L}+\s+){0,3}con|al\s+(?:principio|acabar|terminar|final))(?!\p{L})/iu;
const ELSEWHERE =
  /^\W*(?:if|si|when|cuando)\s|\d\s*[x×]\s*\d|(?<!\p{L})(?:rest|descans\p{L}*|rounds?|vueltas?)(?!\p{L})/iu;
/** "Warm-up sets before each lift: empty bar 2x5, then 60%" are up to who lifts, and kept as they were written. */
const WAY_UP =
  /^\W*(?:(?:do|haz)\s+)?(?:\p{L}+\s)?(?:warm[\s-]?up\s+sets|series\s+de\s+(?:aproximaci[oó]n|calentamiento))\s(?:.*\s)?(?:before|for|on|antes\s+de|para|en)\s+(?:each|every|all|cada|tod[oa]s)(?!\p{L})/iu;
const OF_REPEATS =
  /(?<!\p{L})(?:before|antes\s+de)\s+(?:the\s+|las?\s+|los\s+)?(?:intervals|repeats|series|intervalos|speed)(?!\p{L})/iu;
/** "5 min on the bike before, stretch after" */
const STRETCH = /^(?:stretch|estir)/i;
const KEPT: readonly Tag[] = ['or', 'day', 'week', 'often', 'of', 'title', 'kind', 'step', 'same'];
const MOST_LETTERS = 160;
const LEAD = /^\W*(?:(?:and|then|always|please|do|y|luego|siempre|haz)\s+)*/iu;
const NEXT_CLAUSE = /[,;]|\s(?:and|then|y|luego)\s/iu;

const BASE_FORM: Readonly<Record<string, string>> = {
  anda: 'andar',
  camina: 'caminar',
  trota: 'trotar',
  estira: 'Estiramientos',
  estirar: 'Estiramientos',
  estirando: 'Estiramientos',
  estiramos: 'Estiramientos',
};

/**
 * The words need the global flag, without which matchAll throws. The text of a mark may differ
 * from what was written ("a couple of mins" becomes "2 mins", "camina" becomes "caminar"), but
 * start and end still span the original words, so positions must not be worked out from the length
 * of the text.
 */
const listFound = (text: string, words: RegExp, tag: Tag): Mark[] =>
  [...text.matchAll(words)].map(({ 0: said, index }) => ({
    tag,
    text: BASE_FORM[said.toLowerCase()] ?? said.replace(/^a\s+couple\s+of|^un\s+par\s+de/i, '2'),
    start: index,
    end: index + said.length,
  }));

/** "Walk 5 minutes at the end as well" and "antes de empezar anda 5 minutos" ask for something, however they were marked. */
export function findAround<Line extends MarkedLine>(line: Line): Line {
  const { role, text, marks } = line;
  if (text.length <= MOST_LETTERS && WAY_UP.test(text) && role !== 'title')
    return { ...line, role: 'talk', marks: [] };
  if (text.length > MOST_LETTERS || !AROUND.test(text) || ELSEWHERE.test(text)) return line;
  // "Antes de las series calienta 2 km" is said of runs, whichever these are.
  if (role === 'work' && OF_REPEATS.test(text) && !hasTag(line, 'exercise', 'sets'))
    return { ...line, role: 'rule' };
  const names = marks.filter(({ tag }) => tag === 'exercise');
  // A line that already has an amount and an exercise is left as it is, unless a name joins two
  // things with "and" or a note begins with stretching, since then something asked for is still
  // hidden.
  const isKnown =
    role !== 'talk' &&
    hasTag(line, ...AIMS, 'sets') &&
    names.length > 0 &&
    !names.some((name) => /\s(?:and|y)\s/i.test(name.text)) &&
    !marks.some(({ tag, text: note }) => tag === 'note' && STRETCH.test(note));
  const isPart = role === 'part' && marks.every(({ tag }) => tag === 'title' || tag === 'time');
  if (isKnown || !(isPart || ['talk', 'rule', 'work'].includes(role)) || hasTag(line, 'week', 'step', 'same'))
    return line;
  const amounts = listFound(text, AMOUNT, 'time').map((mark): Mark =>
    /set|serie/i.test(mark.text) ? { ...mark, tag: 'sets' } : mark,
  );
  // "Estirar gemelos y cuádriceps" names what is stretched.
  const stretched = names.filter((name) => !listFound(name.text, MOVE, 'exercise').length);
  // A stretching word gives way to the body part named behind it: "Estirar gemelos" keeps
  // "gemelos" alone, while "estirar" with no such name after it stays an exercise.
  const moves = listFound(text, MOVE, 'exercise').filter(
    ({ text: move, end }) => !STRETCH.test(move) || !stretched.some(({ start }) => start > end),
  );
  // "I'll be 10 minutes late, so start with the bike" asks for nothing, and neither does "warm up 10 min and stretch" for 10 min of it.
  const starts = [...amounts, ...moves].map(({ start }) => start);
  // Talk counts as a request only if an amount, a movement or the before-or-after phrase comes
  // first, past filler words. In "And then walk 5 minutes at the end" the filler is 9 letters long
  // and "walk" starts at 9, so it is asked for. LEAD can match nothing, which gives 0.
  const isAsked =
    role !== 'talk' || [...starts, text.search(AROUND)].includes(LEAD.exec(text)?.[0].length ?? 0);
  // One amount and one movement must share a clause, in either order. The slice is the text
  // between the two: " for " in "bike for 5 min" passes, " and " in "10 min and stretch" does not.
  const isTimed = amounts.some((amount) =>
    moves.some(
      (move) =>
        !NEXT_CLAUSE.test(text.slice(Math.min(amount.end, move.end), Math.max(amount.start, move.start))),
    ),
  );
  // A digit left once the amounts are cut out says something these marks would lose, so the line
  // is given back: "Walk 10 min at 6 km/h to warm up" still has its 6. Cutting goes by the
  // original text, as a mark may hold a reworded one.
  const left = amounts.reduce((rest, { start, end }) => rest.replace(text.slice(start, end), ' '), text);
  if (!isAsked || !isTimed || /\d/.test(left)) return line;
  const found = [...amounts, ...moves, ...stretched];
  const others = marks.filter(
    (mark) =>
      KEPT.includes(mark.tag) && found.every(({ start, end }) => mark.end <= start || mark.start >= end),
  );
  const told: Line = {
    ...line,
    role: role === 'rule' ? role : 'work',
    marks: [...(isPart ? [] : others), ...found].toSorted((one, other) => one.start - other.start),
  };
  // Only the marks are taken from noteRemarks, so the role set above stands. Notes holding a
  // phrase such as "at the end" are dropped.
  return {
    ...told,
    marks: noteRemarks(told).marks.filter((mark) => mark.tag !== 'note' || !AROUND.test(mark.text)),
  };
}
