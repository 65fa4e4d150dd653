import { hasTag } from './MarkedLine.ts';
import { AIMS, type Mark, type MarkedLine, type Tag } from './tags.ts';

const words = (list: string) => list.trim().split(/\s+/).join('|');
const ARTICLE = `(?:${words('the an? your each both his her el la los las un una tu cada')})`;
const WHERE = String.raw`(?:${words(`
  on onto off in into at over under behind against from around holding with next\\s+to close\\s+to
  en sobre desde bajo contra con
`)})`;
/** Nothing that somebody calls an exercise ends with them. */
const IS_OPEN = new RegExp(
  String.raw`(?:(?<!(?:pull|push|press|step|roll|bent|cross))\s+(?:${WHERE}|${ARTICLE}|down(?=\s)|and|to|of|for|y|de|a))+$`,
  'iu',
);
const BEGINS_WHERE = new RegExp(String.raw`^${WHERE}\s`, 'iu');
/** "Off the low", before "step" */
const LED = new RegExp(
  String.raw`(?<!\p{L})(?:${WHERE}|to)\s+${ARTICLE}(?:\s+(?!(?:and|or|then|y|o)\s)[\p{L}\d]+){0,2}[\s-]*$`,
  'iu',
);
const HOLDING = /(?<!\p{L})holding(?:\s+on(?:\s+to)?)?\s+$/iu;
/** Where people stand, what they hold, and what of them is there. Nobody trains a "kitchen bench". */
const THING = new RegExp(
  String.raw`(?:^|\s)(?:${words(`
    bench step stairs? box chair couch sofa bed floor wall door table counter worktop sink rail mat ground
    bands? ball towel bar plate stick dumbbells? kettlebells? hands? foot feet toes heels? knees? ankles? shoulders? back
    banco escal[oó]n caj[oó]n silla sof[aá] cama suelo pared puerta mesa encimera esterilla
    gomas? bandas? pelota toalla barra disco palo manos? pies? rodillas? hombros? espalda
  `)})$`,
  'iu',
);
/** "Wall push-ups come next" */
const COMES = /\s+comes?(?:\s+next)?$/i;
const AND_MORE = /^(?:plus|then|also|luego|m[aá]s)\s+(?=\p{L}{3})/iu;
const SIGN = /[,;:()+]|[.!?](?=\s|$)|\s[-–—]\s/u;
/** What tells of sets and ends a name. A "hallway" is no distance. */
const TELLS: readonly Tag[] = ['sets', 'load', 'rest', 'effort', 'side', 'rounds', 'turn', 'kind', ...AIMS];
const isTold = ({ tag, text }: Mark) => TELLS.includes(tag) && /\d|^\p{L}+$/u.test(text);

/** "Stand on the band" before "and do 3x15 squats" */
const POSITION = /^(?:stand|lie|sit|lean|kneel)(?:ing)?\s/i;
const LEADING = new RegExp(`^${ARTICLE}(?=\\s)`, 'iu');

function isPlace(text: string, mark: Mark): boolean {
  const [article = ''] = LEADING.exec(mark.text) ?? [];
  const ahead = text.slice(0, mark.start + article.length);
  return BEGINS_WHERE.test(mark.text) || (THING.test(mark.text) && LED.test(ahead));
}

/** "Farmer's walk down the" goes on up to what is told of it, and "split squat with an 8 kg dumbbell" is a split squat. */
function closeName(text: string, name: Mark, others: readonly Mark[]): Mark {
  const isOther = ({ tag, text: said }: Mark) =>
    tag === 'exercise' && !THING.test(said) && !BEGINS_WHERE.test(said);
  const next = others.find((mark) => isTold(mark) || isOther(mark));
  const gap = text.slice(name.end, next?.start);
  const whole = IS_OPEN.test(name.text) ? name.text + gap.slice(0, SIGN.exec(gap)?.index) : name.text;
  const said = whole.trimEnd().replace(IS_OPEN, '').replace(COMES, '');
  const [more = ''] = AND_MORE.exec(said) ?? [];
  const start = name.start + more.length;
  const end = name.start + said.length;
  return { ...name, start, end, text: text.slice(start, end) };
}

/** "Holding a chair", and not "a chair" */
function withLead(text: string, mark: Mark, before: Mark | undefined): Mark {
  const [lead = ''] = HOLDING.exec(text.slice(before?.end ?? 0, mark.start)) ?? [];
  const start = mark.start - lead.length;
  return { ...mark, start, text: text.slice(start, mark.end) };
}

/** Tells where and with what an exercise is done from what it is called: "on a bench" is no bench press. */
export function closeNames(line: MarkedLine): MarkedLine {
  const { text, role } = line;
  if (role === 'talk' || role === 'title' || !hasTag(line, 'exercise')) return line;
  const marks: Mark[] = [];
  for (const [index, mark] of line.marks.entries()) {
    const before = marks.at(-1);
    if (before && before.end > mark.start) continue;
    const others = line.marks.slice(index + 1);
    const name = marks.findLastIndex(({ tag }) => tag === 'exercise');
    const next = others.findIndex(({ tag }) => tag === 'exercise');
    const isToldHere = others.slice(0, next < 0 ? undefined : next).some(isTold);
    const hasOwn = marks.slice(name + 1).some(isTold) && isToldHere;
    // "Lean against the wall for a wall sit"
    const isAhead = name < 0 && next >= 0 && !isToldHere;
    if (mark.tag !== 'exercise') marks.push(mark.tag === 'note' ? withLead(text, mark, before) : mark);
    else if (name < 0 && next >= 0 && POSITION.test(mark.text) && THING.test(mark.text))
      marks.push({ ...mark, tag: 'note' });
    else if (!isPlace(text, mark) || (name < 0 && role !== 'rule' && !isAhead) || hasOwn)
      marks.push(closeName(text, mark, others));
    else if (name >= 0) {
      const [lead = ''] = LED.exec(text.slice(before?.end ?? 0, mark.start)) ?? [];
      const start = mark.start - lead.length;
      marks.push({ tag: 'note', start, end: mark.end, text: text.slice(start, mark.end) });
    }
  }
  return { ...line, marks };
}
