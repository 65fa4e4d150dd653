import { hasTag, listTexts } from '../../marks/MarkedLine.ts';
import { listWeekdays, readWeekdays } from '../heads.ts';
import type { PlanLine } from '../Told.ts';
import {
  isRepeat,
  listKinds,
  meansFast,
  meansRepeats,
  METRES,
  readManner,
  readMannerOfAll,
  type RunKind,
} from './runKinds.ts';

interface Around {
  /** "10-15 min" and "2 km" */
  way: string;
  words: string;
  isFirst: boolean;
  isLast: boolean;
}

interface Pace {
  kinds: readonly RunKind[];
  pace: string;
  /** "Race pace" */
  words: string;
}

/** What a coach says once of all runs of a kind. */
export interface RunRemark {
  paces: readonly Pace[];
  /** "2 min jog" between all repeats, or between the 400s */
  rests: readonly { kinds: readonly RunKind[]; way: string }[];
  /** What comes before and after the fast sessions. */
  around: readonly Around[];
  /** "Then stretch" */
  notes: readonly string[];
  /** Long runs are run so, or those on Sundays. */
  mannerOfAll?: ReturnType<typeof readMannerOfAll>;
  weekdays: readonly number[];
  isOfRepeats: boolean;
}

const MINUTES = String.raw`\d{1,2}:[0-5]\d`;
/** "Easy is anything slower than 6:00" is no pace to keep. */
const LIMIT = String.raw`(?:(?<!\p{L})(?:(?:(?:no|not)\s+)?(?:slower|faster|quicker)\s+than|(?:no\s+)?m[aá]s\s+(?:lento|despacio|r[aá]pido)\s+(?:de|que))\s+)?`;
const PACE = new RegExp(
  String.raw`${LIMIT}(?<![\d:])${MINUTES}(?::?\d)?(?:\s*(?:-|–|to|a|o)\s*${MINUTES})?(?:ish)?(?!\d|\s*[ap]m)` +
    String.raw`(?:\s*(?:min\p{L}*\s*)?(?:\/|per|por|el|the|al|a)\s*(?:km|k|mi|mile|kil[oó]metro|milla)(?!\p{L}))?` +
    String.raw`(?:\s+(?:or\s+slower|o\s+m[aá]s\s+(?:lento|despacio)))?`,
  'giu',
);
const AMOUNT =
  /\d+(?:[.,]\d+)?(?:\s*(?:-|–|to|a)\s*\d+)?\s*(?:min(?:ute|uto)?s?|sec(?:ond)?s?|seg(?:undo)?s?|km?s?|mi(?:les?)?|millas?|m|s|['’"”])(?![\p{L}\d])/iu;
/** "Y después 10 de vuelta a la calma" */
const BARE = /\d+(?=\s+(?:de|easy|suaves?|after|before|cool|to)(?!\p{L}))/iu;
const BETWEEN = /(?<!\p{L})(?:between|entre|after\s+each|despu[eé]s\s+de\s+cada|recover\p{L}*|recup\p{L}*)/iu;
const MOVING = /(?<!\p{L})(?:jog|walk|trot|camin|float)\p{L}*/iu;
const FIRST =
  /(?<!\p{L})(?:warm|before|beforehand|first|start|begin|calent|calient|antes|empie|empez|previ)/iu;
const LAST =
  /(?<!\p{L})(?:cool|after|finish|end(?!\p{L})|vuelta\s+a\s+la\s+calma|acab|termin|final|despu[eé]s|soltar|suelt|enfri)/iu;
const AROUND_RUNS =
  /(?<!\p{L})(?:warm|cool|before|after|calent|calient|calma|antes|despu[eé]s|soltar|suelt)/iu;
/** What isn't run is an exercise of its own. */
const OTHER =
  /(?<!\p{L})(?:walk|camin|anda|bike|bici|cycl|row|stretch|estir|mobil|movil|drill|t[eé]cnica|skip|squat|band|foam|core|abs|lunge|swing|elliptical|el[ií]ptica|treadmill|push)/iu;
const CLAUSE = /\s*(?:[;]|\.(?=\s+[\p{Lu}\d])|,(?!\d)|(?<=\s)(?:and|y|then|luego)(?=\s))\s*/iu;
/** "Easy = 6:00/km" and "always warm up before the intervals" are said of all, wherever they stand. */
const EXPLAINS =
  /=|(?<!\p{L})(?:means?|always|siempre|before\s+(?:the|each|every)|antes\s+de\s+las?|(?:on|for)\s+(?:the\s+)?\p{L}+\s?days?|los\s+\p{L}+s)(?!\p{L})/iu;
const OF_ONE_DAY =
  /^\W*(?:(?:mon|tue|wed|thu|fri|sat|sun)\p{L}*|lunes|martes|mi[eé]rcoles|jueves|viernes|s[aá]bado|domingo)\s*[:,–-]/iu;

/** "Tempo = 5:20/km, with the first and last km easy" */
const WITHIN = /^,?\s+(?:with|con)\s+(?:the\s+|el\s+)?(?:first|last|primer|[uú]ltimo)[^.;\d]*/iu;

/** "10k pace" and "ritmo 10k" */
const OF_RACE =
  /(?<!\d)\d{1,2}\s*k(?:m)?(?=\s+pace|\s*=)|(?<=ritmo\s+(?:de\s+)?(?:los\s+)?)\d{1,2}\s*k(?:m)?(?!\p{L})/giu;

/** The paces of a sentence with what they are for, and the words that are left. */
function takePaces(text: string, subject: string) {
  const paces: Pace[] = [];
  let [left, end] = ['', 0];
  for (const match of text.matchAll(PACE)) {
    // "Tu ritmo suave es 6:00 y el de carrera 5:10"
    const words = text.slice(end, match.index).replace(/(?<!\p{L})el\s+de\s+/iu, 'ritmo de ');
    const kinds = listKinds(words);
    const known = kinds.length > 0 ? kinds : (paces.at(-1)?.kinds ?? listKinds(subject));
    const pace = [readManner(words), match[0].trim()].filter(Boolean).join(', ');
    paces.push({ kinds: known, pace, words });
    left += kinds.length > 0 ? words.replaceAll(OF_RACE, '').replaceAll(METRES, '') : words;
    end = match.index + match[0].length;
  }
  const behind = text.slice(end);
  const [within] = WITHIN.exec(behind) ?? [];
  // "Easy means 6:15-6:30, long runs the same"
  const last = paces.at(-1);
  if (last && /(?<!\p{L})(?:same|too|igual|tambi[eé]n)(?!\p{L})/iu.test(behind))
    last.kinds = [...last.kinds, ...listKinds(behind)];
  if (last && within) last.pace += within;
  return { paces, left: left + behind };
}

/** What is run before, between and after fast parts. Undefined where a line asks for more than that. */
function takeAround(text: string): Pick<RunRemark, 'around' | 'rests' | 'notes'> | undefined {
  const found: { way: string; words: string }[] = [];
  const notes: string[] = [];
  let ahead = '';
  for (const clause of text.split(CLAUSE)) {
    const last = found.at(-1);
    const [bare] = (last && BARE.exec(clause)) ?? [];
    const way = AMOUNT.exec(clause)?.[0] ?? (bare && `${bare} ${/\p{L}+$/u.exec(last?.way ?? '')?.[0]}`);
    if (way) {
      if (/\d/.test(clause.replace(AMOUNT, '').replace(bare ?? '', ''))) return undefined;
      found.push({ way, words: `${ahead} ${clause}` });
      ahead = '';
    } else if (/\d/.test(clause)) return undefined;
    else if (OTHER.test(clause)) notes.push(clause.trim().replace(/\.$/, ''));
    else if (last) last.words += ` ${clause}`;
    else ahead += ` ${clause}`;
  }
  const between = found.filter(
    ({ words }) => BETWEEN.test(words) || (MOVING.test(words) && !FIRST.test(words) && !LAST.test(words)),
  );
  const around = found.filter((one) => !between.includes(one));
  if (
    between.length > 1 ||
    around.some(({ words }) => OTHER.test(words) || !(FIRST.test(words) || LAST.test(words)))
  )
    return undefined;
  const [rest] = between;
  return {
    around: around.map(({ way, words }) => ({
      way,
      words,
      isFirst: FIRST.test(words),
      isLast: LAST.test(words),
    })),
    rests: rest ? [{ kinds: [isRepeat], way: joinWay(rest.way, rest.words) }] : [],
    notes,
  };
}

const joinWay = (way: string, words: string) => `${way} ${MOVING.exec(words)?.[0] ?? ''}`.trim();

const OF_LENGTHS = new RegExp(
  String.raw`^\W*(${AMOUNT.source})([^,;.\d]*)(?:between|entre)\s+(?:the\s+|l[ao]s\s+)?(\d{3,4}\s*m?s?|\d\s*k(?:m)?s?)\W*$`,
  'iu',
);

/** "90 sec jog between the 400s, 2 min between the 1ks" */
function readRestsOfLengths(text: string): RunRemark | undefined {
  const clauses = text.split(CLAUSE).map((clause) => OF_LENGTHS.exec(clause));
  const rests = clauses.flatMap((found) =>
    found ? [{ kinds: listKinds(found[3] ?? ''), way: joinWay(found[1] ?? '', found[2] ?? '') }] : [],
  );
  return rests.length === clauses.length
    ? { rests, paces: [], around: [], notes: [], weekdays: [], isOfRepeats: true }
    : undefined;
}

function readRemark({ text: written, isFurther }: PlanLine, above: string): RunRemark | undefined {
  const text = written.replace(BEFORE_LENGTHS, '$1 intervals');
  if (CONDITION.test(text) || text.includes('|') || /\d\s*[x×]\s*\d/iu.test(text) || OF_ONE_DAY.test(text))
    return undefined;
  const ofLengths = readRestsOfLengths(written);
  if (ofLengths) return ofLengths;
  const { paces, left } = takePaces(text, isFurther ? above : '');
  const told = takeAround(left);
  const weekdays = listWeekdays(left);
  // "Intervals at 5:05. Jog 10 min before and after."
  const subject = isFurther && !meansFast(text) ? `${above} ${text}` : text;
  const isOfFast = AROUND_RUNS.test(text) && (weekdays.length > 0 || meansFast(subject));
  const mannerOfAll = /\d/.test(text) ? undefined : readMannerOfAll(text);
  const isTold =
    paces.length > 0 ||
    mannerOfAll !== undefined ||
    ((told?.around.length ?? 0) > 0 && isOfFast) ||
    // "In the intervals recover 2 min walking"
    ((told?.rests.length ?? 0) > 0 && meansRepeats(text));
  if (!told || !isTold || paces.some(({ kinds }) => kinds.length === 0)) return undefined;
  if (told.around.length > 0 && !isOfFast) return undefined;
  return { ...told, paces, mannerOfAll, weekdays, isOfRepeats: meansRepeats(subject) };
}

/** "If it's windy, run them by time, 9:20 each" */
const CONDITION = /^\W*(?:if|when|si|cuando)\s/iu;

/** "Warm up before the 800s" */
const BEFORE_LENGTHS =
  /(?<!\p{L})((?:before|after|antes\s+de|despu[eé]s\s+de)\s+(?:the|los|las))\s+\d{3,4}\s*(?:m|s)?(?![\p{L}\d])/giu;

const RUNS =
  /(?<!\p{L})(?:runs?|running|jog|parkrun|(?:half\s+|half-)?marathon|5k|10k|correr|carrera|rodajes?|trote|trotando|marat[oó]n|tempo|strides)(?!\p{L})|\d\s*(?:km?|mi|miles)(?!\p{L})/iu;

/** The lines that say something of all runs: "Easy = 6:15-6:30/km" and "warm up 10 min before the intervals". */
export function readRunRemarks(lines: readonly PlanLine[]): Map<PlanLine, RunRemark> {
  const remarks = new Map<PlanLine, RunRemark>();
  if (!lines.some(({ text }) => RUNS.test(text))) return remarks;
  for (const [index, line] of lines.entries()) {
    const remark = readRemark(line, lines[index - 1]?.text ?? '');
    const start = lines.slice(0, index + 1).findLastIndex(({ isApart }) => isApart);
    const isBelowRuns = lines
      .slice(start, index)
      .some((one) => ['day', 'work', 'week', 'part'].includes(one.role) && !remarks.has(one));
    // "Tue 5k easy @ 6:00/km" is run.
    const isSession =
      ['day', 'work', 'week'].includes(line.role) &&
      (hasTag(line, 'distance') || listTexts(line, 'day').flatMap(readWeekdays).length > 0) &&
      remark?.paces.length;
    if (remark && ((!isBelowRuns && !isSession) || EXPLAINS.test(line.text))) remarks.set(line, remark);
  }
  return remarks;
}
