import type { Mark, MarkedLine } from './tags.ts';

const NUMBER = String.raw`\d{1,2}(?:[.,]5)?`;
const UNIT = String.raw`(?:kgs?|kilos?|lbs?|pounds?|libras?)(?!\p{L})`;
const TOOL = String.raw`(?:dumbbells?|dbs?|kettlebells?|kbs?|bells?|(?:hand\s+)?weights|mancuernas?|pesas?(?:\s+rusas?)?)(?!\p{L})`;

/** "Your 4 kg dumbbells", "mancuernas de 5" and "one kettlebell (12 kg)" */
const OWNED = new RegExp(
  String.raw`(?<![\p{L}\d.,-])(?:${NUMBER}[\s-]*${UNIT}\s+${TOOL}|${TOOL}(?:\s+de\s+${NUMBER}(?!\s*(?:[a\d-]|min|rep))|[\s(:,–-]+(?:(?:of|de)\s+)?${NUMBER}\s*${UNIT}))(?:\s*${UNIT})?`,
  'giu',
);
/** "8 or 12" is left to whoever lifts it. */
const OR_BEHIND =
  /^(?:-|\s*(?:,|\/|&|(?:and|or|y|o)(?!\p{L}))\s*)(?:(?:the|your|las?|los?|el)\s+)?(?:de\s+)?\d{1,2}(?!\d|\s*(?:x|rounds?|sets?|min|vueltas?|series|reps?|times|if)(?!\p{L})|.{0,15}\s(?:for|on|para|en)\s)/iu;
const OR_BEFORE = /\d\s*(?:kgs?|kilos?|lbs?)?(?:-|\s*(?:,|\/|&|(?<!\p{L})(?:and|or|y|o)(?!\p{L}))\s*)$/iu;

/** How heavy the tools are of which a sentence speaks, as it says it. */
export const listOwned = (text: string): string[] =>
  [...text.matchAll(OWNED)].flatMap(({ 0: said, index }) =>
    OR_BEHIND.test(text.slice(index + said.length)) || OR_BEFORE.test(text.slice(0, index)) ? [] : said,
  );

const TAKE = String.raw`(?:us(?:e|ing)|tak(?:e|ing)|grab|go(?:ing)?\s+with|stick(?:ing)?\s+(?:to|with)|start(?:ing)?(?:\s+(?:off|out))?(?:\s+(?:with|on|at|from))?|begin(?:\s+with)?|usa(?:ndo)?|coge|agarra|empieza|empezamos|with|con)`;
const LEAD = String.raw`(?:(?:just|only|about|around|roughly|con|s[oó]lo|unos)\s+)*`;
/** No seconds, and no number of anything. */
const ALONE = String.raw`(?=\s*(?:$|[,.;:!?)]|(?:and|for|on|to|if|until|is|are|y|para|en|si|hasta|es|son)(?!\p{L})))`;
const WHICH = String.raw`(?:(?:the|your|las?|los?|el|tus?)\s+)(?:de\s+)?(?:${NUMBER}\s*(?:${UNIT}|s?(?!\p{L})${ALONE}))`;
/** "Start with the 10s", "just take the 16", "coge la de 8 kilos" and "use 8 kg" */
const TAKEN = new RegExp(
  String.raw`(?<=^\W*|[,;:.!–-]\s|(?:rounds|vueltas|rondas)\s(?=with|con))(?:(?:so|just|then|and|please|I|we|you|pues|luego|y)\s+)*${TAKE}\s+${LEAD}(${WHICH}|${NUMBER}\s*${UNIT})`,
  'iu',
);
const FURTHER = new RegExp(
  String.raw`^\s*(?:[,;]|,?\s*(?:and|y))\s+(${WHICH}|${NUMBER}\s*(?:${UNIT}|s?(?!\p{L})${ALONE}))`,
  'iu',
);
const TOOL_BEHIND = new RegExp(String.raw`^\s+(?:${TOOL}|ones?(?!\p{L}))`, 'iu');
/** "The 12 kg kettlebell is for squats" and "weights: 8 kg for squats" */
const IS_FOR = new RegExp(
  String.raw`^[^\p{L}\d+-]*(?:(?:weights?|loads?|pesos?)\W+)?(${WHICH}|${NUMBER}\s*${UNIT})(?=(?:\s+${TOOL})?\s+(?:(?:is|are|es|son)\s+)?(?:used\s+)?(?:for|on|para|en)\s+(?:the\s+|las?\s+|los?\s+|el\s+)?(?!bar|back|each|both|cada)\p{L})`,
  'iu',
);
/** "For squats and rows", and not what is said behind them: "and add a bit each week". */
const FOR =
  /^\s+(?:(?:is|are|es|son)\s+)?(?:used\s+)?(?:for|on|para|en)\s+((?:(?!,\s*(?:(?:the|las?|los?)\s+)?(?:de\s+)?\d|,?\s(?:and|y|then|luego|if|si|until|hasta)\s+(?:(?:(?:the|las?|los?)\s+)?(?:de\s+)?\d|(?:see|go|add|then|work|build|move|up|you|we|take|use|mira|ve|sube|vas|luego)(?!\p{L})))[^.;:!?()\d])+)/iu;
const BETWEEN = /\s*,\s*(?:(?:and|y)\s+)?|\s+(?:and|&|y)\s+/giu;
const TOO = /\s+(?:too|as\s+well|tambi[eé]n)\s*$/iu;
const ARTICLE = /^(?:(?:the|your|las?|los?|el|tus?)\s+)+/iu;
const ALL =
  /^(?:everything(?:\s+else)?|(?:all|most|rest|resto|others|dem[aá]s)(?:\s.*)?|it\s+all|tod[oa]s?(?:\s.*)?|now|the\s+moment|you|me|ti|ahora)$/iu;

/** The words of a list and where each stands: "squats" and "rows" of "the squats and rows". */
function listNames(names: string, start: number): Mark[] {
  const signs = [...names.matchAll(BETWEEN)];
  return [0, ...signs.map(({ index, 0: sign }) => index + sign.length)].flatMap((from, at) => {
    const said = names.slice(from, signs[at]?.index).replace(TOO, '').trimEnd();
    const text = said.replace(ARTICLE, '');
    const begin = start + from + said.length - text.length;
    return text && !ALL.test(text)
      ? [{ tag: 'exercise' as const, text, start: begin, end: begin + text.length }]
      : [];
  });
}

/** The weight with which a place of a text begins, and the exercises that it is for. */
function readClause(text: string, words: RegExp, from: number): Taken | undefined {
  const found = words.exec(text.slice(from));
  const [all = '', said = ''] = found ?? [];
  if (!found) return undefined;
  const start = from + found.index + all.length - said.length;
  const [tool = ''] = TOOL_BEHIND.exec(text.slice(start + said.length)) ?? [];
  const end = start + said.length + tool.length;
  if (OR_BEHIND.test(text.slice(end))) return undefined;
  const load: Mark = { tag: 'load', text: said + tool, start, end };
  const [whole = '', names = ''] = FOR.exec(text.slice(end)) ?? [];
  const marks = [load, ...listNames(names, end + whole.length - names.length)];
  return { start: from + found.index, end: end + whole.trimEnd().length, marks };
}

export interface Taken {
  start: number;
  end: number;
  marks: readonly Mark[];
}

/** "Use the 8 kg for squats and rows and the 5s for curls" */
export function listTaken({ text }: Pick<MarkedLine, 'text'>): Taken[] {
  const all: Taken[] = [];
  let next = readClause(text, TAKEN, 0) ?? readClause(text, IS_FOR, 0);
  while (next) {
    all.push(next);
    const further = readClause(text, FURTHER, next.end);
    // "16 kg, 12 if it gets ugly" is 16.
    next = further && further.end > (further.marks[0]?.end ?? 0) ? further : undefined;
  }
  return all;
}
