import { nameToldMove } from '../names/toldMoves.ts';
import { hasTag } from './MarkedLine.ts';
import { putMark, toMark } from './putMark.ts';
import { AIMS, type Mark, type MarkedLine, type Tag } from './tags.ts';

/** "Recuperas 1 min 30" and "first 3 km easy, next 6 at 5:00" */
const NO_NAMES =
  /^(?:recuper\p{L}*|descans\p{L}*|rest(?:ing|ed)?|recover(?:y|ing)?|first|next|then|last|luego|despu[eé]s)$/iu;
/** "Or go outside if it's dry" and "4x100 as 50 kick, 50 swim" */
const GOES = /^(?:as|go|do|try|take|get|head|sal|ve|haz)$/i;
/** "Glute bridge, single leg" and "calf raises, bent knee" */
const QUALIFIER =
  /^(?:(?:single|one|both|two|straight|bent)[\s-](?:legs?|arms?|knees?|hands?|sides?)|(?:low|high|small)\s+(?:step|box|bench|chair)|(?:a\s+)?una?\s+(?:sola\s+)?(?:pierna|mano|brazo)|(?:rodillas?|piernas?)\s+(?:estirad|doblad|flexionad|rect)[oa]s?)$/iu;
/** What kind of run or ride it is. */
const KIND =
  /^(?:endurance|shake-?out|steady|recovery|threshold|sweet\s?spot|vo2\s?(?:max)?|zone\s?\d|z\d|umbral|fondo|resistencia)$/iu;

const BEHIND_NAME = /^\s*(?:[,(–-]|\s-)\s*$/;

/** "Or go outside" as one remark. */
function joinGoing(text: string, marks: readonly Mark[]): readonly Mark[] {
  const at = marks.findIndex(({ tag, text: said }) => tag === 'exercise' && GOES.test(said));
  const [before, name, next] = [marks[at - 1], marks[at], marks[at + 1]];
  if (!name) return marks;
  const start = before?.tag === 'or' ? before.start : name.start;
  const end = next?.tag === 'note' ? next.end : name.end;
  const note: Mark = { tag: 'note', start, end, text: text.slice(start, end) };
  return [
    ...marks.slice(0, before?.tag === 'or' ? at - 1 : at),
    ...(end > name.end || start < name.start ? [note] : []),
    ...marks.slice(next?.tag === 'note' ? at + 2 : at + 1),
  ];
}

const REGION =
  /^(?:full|whole|total|upper|lower)[\s-]?body$|^(?:cuerpo\s+(?:completo|entero)|tren\s+(?:superior|inferior))$/iu;
/** "8 kg on hips" and "band around your knees" */
const LAID_ON =
  /(?<!\p{L})(?:(?:on|across|around|over)\s+(?:(?:the|your)\s+)?|(?:en|sobre)\s+(?:(?:la|las|el|los)\s+)?)$/iu;
const PART_OF_BODY =
  /^(?:hips?|lap|chest|shoulders?|back|knees?|thighs?|ankles?|caderas?|pecho|hombros?|espalda|rodillas?|muslos?|tobillos?)$/iu;

const FINISH = /(?<!\p{L})(?:then|with|finish|and|luego|con|acaba|y)\s+$/iu;

/** What a mark means that looks like an exercise, or like a remark. */
function rename(mark: Mark, at: number, { role, text, marks }: MarkedLine): readonly Mark[] {
  const [before, next] = [marks[at - 1], marks[at + 1]];
  const as = (tag: Tag) => [{ ...mark, tag }];
  // "Finish with standing on one leg for 20 seconds"
  if (mark.tag === 'note' && next && AIMS.includes(next.tag) && FINISH.test(text.slice(0, mark.start)))
    return nameToldMove(mark.text) ? as('exercise') : [mark];
  if (mark.tag !== 'exercise') return [mark];
  if (NO_NAMES.test(mark.text)) return [];
  // "We'll build up to 3 full-body sessions"
  if (role === 'rule' && REGION.test(mark.text)) return [];
  const [laid = ''] = (PART_OF_BODY.test(mark.text) && LAID_ON.exec(text.slice(0, mark.start))) || [];
  if (laid && marks.slice(0, at).some(({ tag }) => tag === 'exercise'))
    return [{ ...mark, tag: 'note', start: mark.start - laid.length, text: laid + mark.text }];
  const isBehind = before?.tag === 'exercise' && BEHIND_NAME.test(text.slice(before.end, mark.start));
  if (isBehind && QUALIFIER.test(mark.text)) return as('note');
  const isOnly = marks.every((one) => one === mark || one.tag !== 'exercise');
  // "Saturday - endurance" calls the day so.
  const isHead = role === 'day' && !marks.some(({ tag }) => AIMS.includes(tag));
  return isOnly && KIND.test(mark.text) ? as(isHead ? 'title' : 'note') : [mark];
}

const MACHINE =
  /(?<=\s(?:on|in|en)\s+(?:the|an?|la|el|una?)\s+)(?:treadmill|(?:exercise\s+|spin\s+)?bike|rower|rowing\s+machine|cross[\s-]?trainer|elliptical|stepper|cinta|bici(?:cleta)?|el[ií]ptica)(?!\p{L})|(?<=\d\s*min\p{L}*\s+(?:(?:of|de)\s+)?)cardio(?!\p{L})/iu;

/** "20 minutes on the treadmill on Tuesday" and "20 min cardio after weights" name what is done. */
function nameMachine(line: MarkedLine): MarkedLine {
  const found = line.role === 'rule' && hasTag(line, 'time') ? MACHINE.exec(line.text) : null;
  return found && !hasTag(line, 'exercise', 'step') ? putMark(line, toMark('exercise', found)) : line;
}

const isSaid = ({ tag }: Mark) => tag !== 'week';

/** "Recuperas", "go" and "single leg" are no exercises of their own. */
export function withoutFalseNames(line: MarkedLine): MarkedLine {
  if (line.role === 'talk' || line.role === 'title') return line;
  const joined = { ...line, marks: joinGoing(line.text, line.marks) };
  const marks = joined.marks.flatMap((mark, at) => rename(mark, at, joined));
  // "We'll build up to full-body sessions over the first month" asks for nothing.
  const isLeft = line.role !== 'rule' || marks.length === line.marks.length || marks.some(isSaid);
  return isLeft ? nameMachine({ ...line, marks }) : { ...line, role: 'talk', marks: [] };
}
