import { EMPTY_BAR } from '../values/readLoads.ts';
import { ALONE, rereadNumber } from './rereadNumber.ts';
import type { Mark } from './tags.ts';

const HEAVY = /(?:build|work)\p{L}*\s+(?:up\s+)?to\s.*(?=(?:single|double|triple)$)/iu;
const OFTEN =
  /^(?:once|twice|(?:\d|three|four|five|dos|tres|cuatro)\s*(?:times|veces))(?:\s+(?:through|round|over))?$/i;

/** A day has each exercise once, so that people have to be told. */
export const SEVERAL_A_DAY =
  /(?:twice|times|veces)\s+(?:(?:an?|per|each|every)\s+day|al\s+d[ií]a|daily)|\dx?\s*(?:\/|x\s+(?:a|per)\s+)\s*(?:day|d[ií]a)|(?:morning|mañana)\s+(?:and|y)\s+(?:evening|afternoon|night|noche|tarde)|hours?$|horas?$/iu;
const LUNGE = /lunge|zancada|estocada|desplante/i;
const CARRIED = /farmer|(?<!\p{L})carr(?:y|ies)(?!\p{L})|paseo\s+del/iu;
const STROKE =
  /^(?:butterfly|fly|free(?:style)?|back(?:stroke|crawl)?|breast(?:stroke)?|front\s+crawl|kick|pull|drills?|im|crol|braza|espalda|mariposa|pies)$/i;
const HELD_STRETCH = /(?:stretch|estir).*\d\s*(?:s|secs?|seconds?|seg\p{L}*|mins?)(?!\p{L})/iu;
const HELD =
  /(?:plank|wall\s+sit|hang|hold|l-?\s?sit|plancha(?:\s+lateral)?|sentadilla\s+(?:en|contra)\s+(?:la\s+)?pared|isom[eé]tric[ao])\W+\d+\s*(?:sets\s+of|series\s+de|x|×)\s*$/i;
/** "1 bell, 20 kg" */
const ONE_TOOL =
  /^\s*(?:bell|kettlebell|kb|dumbbell|db|ball|plate|band|pesa|mancuerna|disco|bal[oó]n)(?!\p{L})/iu;

/** "Seated row with the red band" is one exercise. */
const TOOL =
  /^(?:(?:an?|the|your|una?|la|el)\s+)?(?:\p{L}+\s+)?(?:bands?|dumbbells?|kettlebells?|barbell|sandbags?|(?:medicine|med)\s+ball|vest|gomas?|bandas?|ligas?|mancuernas?|barra|saco|chaleco)(?:\s+\p{L}+)?$/iu;
const WITH = /(?<!\p{L})(?:with|w\/|using|con)\s*$/iu;

const IS_EMPTY_BAR = new RegExp(String.raw`^(?:with\s+|con\s+)?(?:${EMPTY_BAR.source})$`, 'iu');
const IS_HEADING =
  /^(?:push|pull|core|abs|arms|legs|single\s+legs?|upper|lower|empuj\p{L}*|tir[oó]n|abdomen|brazos|piernas?)$/iu;

/** What a mark means beside those that follow. */
export function rereadMark(mark: Mark, next: Mark | undefined, text: string): Mark | readonly Mark[] {
  const behind = text.slice(mark.end, next?.start);
  // "Lock-offs at 90 degrees"
  const [degrees = ''] = DEGREES.exec(text.slice(mark.end)) ?? [];
  if (degrees && /^\d+$/.test(mark.text))
    return { ...mark, tag: 'note', end: mark.end + degrees.length, text: mark.text + degrees };
  if (mark.tag === 'exercise' && DEGREES.test(mark.text)) return [];
  if (mark.tag === 'exercise' && TOOL.test(mark.text) && WITH.test(text.slice(0, mark.start)))
    return { ...mark, tag: 'note' };
  if (mark.tag === 'note' && /^(?:with|using|con)$/i.test(mark.text)) return [];
  // "Arms: curls 3x10" and "heavy singles today: bench 8x1"
  if (mark.tag === 'exercise' && next?.tag === 'exercise' && /^[^,;.]*:\s*$/.test(behind))
    return { ...mark, tag: 'title' };
  // "Push - dips or press-ups" and "10 min of abs (crunches 3x20, plank 3x40 s)"
  if (IS_HEADING.test(mark.text) && next?.tag === 'exercise' && /^\s*(?:[-–—=>]+|\()\s*$/.test(behind))
    return { ...mark, tag: 'title' };
  if (mark.tag === 'reps' && ALONE.test(mark.text) && next?.tag === 'load' && ONE_TOOL.test(behind))
    return [];
  // "1 x 10 bar only"
  if (['exercise', 'note'].includes(mark.tag) && !/\d/.test(mark.text) && IS_EMPTY_BAR.test(mark.text))
    return { ...mark, tag: 'load' };
  // "Pelvic floor squeezes, 10 x 5 seconds"
  if (
    mark.tag === 'reps' &&
    ALONE.test(mark.text) &&
    next?.tag === 'time' &&
    /^\s*[x×]\s*$/i.test(behind) &&
    !/[x×]\s*$/i.test(text.slice(0, mark.start)) &&
    !/^\s*\p{L}/u.test(text.slice(next.end))
  )
    return { ...mark, tag: 'sets' };
  // "8-6-4 with 10s holds"
  if (
    mark.tag === 'load' &&
    /^\d+\s*s\p{L}*(?:\s+holds?)?$/iu.test(mark.text) &&
    /hold/i.test(mark.text + behind)
  )
    return { ...mark, tag: 'note' };
  // "Curl 3x12 8": an effort is called by its name or stands behind an @.
  if (mark.tag === 'effort' && ALONE.test(mark.text) && /\d\s+$/.test(text.slice(0, mark.start)))
    return { ...mark, tag: 'load' };
  // "Finish with 100 banded abductions"
  if (mark.tag === 'load' && ALONE.test(mark.text) && next?.tag === 'exercise' && !behind.trim())
    return { ...mark, tag: 'reps' };
  // "A minute and a half after each round"
  if (
    mark.tag === 'time' &&
    next?.tag === 'of' &&
    /^\W*(?:after|between|entre|tras|al\s+(?:acabar|final))/iu.test(next.text)
  )
    return { ...mark, tag: 'rest' };
  // "4x25 butterfly"
  if (
    mark.tag === 'reps' &&
    /^\d*(?:25|50|75|00)$/.test(mark.text) &&
    next?.tag === 'exercise' &&
    STROKE.test(next.text)
  )
    return { ...mark, tag: 'distance' };
  // "Swim (25 m pool)"
  if (mark.tag === 'distance' && /^\s*(?:pool|piscina)(?!\p{L})/iu.test(text.slice(mark.end))) return [];
  // "Bench: warm-up sets, then 3x5" leaves open how many these are.
  if (
    mark.tag === 'kind' &&
    next?.tag === 'sets' &&
    /^warm[\s-]?up\s+sets$/i.test(mark.text) &&
    !/(?:\d|(?<!\p{L})(?:of|de|two|three|dos|tres))\s*$/iu.test(text.slice(0, mark.start))
  )
    return { ...mark, tag: 'note' };
  // "3x20 crunches and 3x15 leg raises"
  const [and = ''] = (['exercise', 'of'].includes(mark.tag) && /\s(?:and|y)$/i.exec(mark.text)) || [];
  if (and) return { ...mark, end: mark.end - and.length, text: mark.text.slice(0, -and.length) };
  const number = rereadNumber(mark, next, text);
  if (number) return number;
  // "WOD: 2k row, 100 sit-ups"
  if (
    mark.tag === 'exercise' &&
    /^(?:(?:partner|team)\s+)?(?:wod|metcon|finisher|conditioning)$/i.test(mark.text)
  )
    return { ...mark, tag: 'title' };
  // "Hangs + strength"
  if (mark.tag === 'day' && !/[\p{L}\d]/u.test(mark.text)) return [];
  // "3 rounds, not for time"
  // "W1 3 rounds, W2 4 rounds"
  if (mark.tag === 'step' && /^\d+\s+(?:rounds|vueltas|rondas)$/i.test(mark.text))
    return { ...mark, tag: 'rounds' };
  // "Then 21-15-9 of"
  if (mark.tag === 'rounds' && /^\d+(?:-\d+){2,}$/.test(mark.text)) return { ...mark, tag: 'reps' };
  if (mark.tag === 'clock' && /(?<!\p{L})not\s+$/iu.test(text.slice(0, mark.start))) return [];
  // "Plank 3x45"
  if (
    ['reps', 'distance'].includes(mark.tag) &&
    /^\d\d+$/.test(mark.text) &&
    HELD.test(text.slice(0, mark.start))
  )
    return { ...mark, tag: 'time' };
  if (mark.tag === 'distance' && /\d\s*(?:steps|pasos)$/i.test(mark.text) && LUNGE.test(text))
    return { ...mark, tag: 'reps' };
  // "10 reps, 3 times a day" stays beside what is done so often.
  // "Calf stretch, hold 30 secs, 3 reps"
  if (mark.tag === 'reps' && /^[2-5]\s*(?:reps|times|veces)$/i.test(mark.text) && HELD_STRETCH.test(text))
    return { ...mark, tag: 'sets' };
  // "Farmer's carry up and down the turf 4 times"
  if (mark.tag === 'reps' && /^\d+\s*(?:times|veces)$/i.test(mark.text) && CARRIED.test(text))
    return { ...mark, tag: 'sets' };
  // "Bench 3 warm-up sets, then 4x6"
  if (mark.tag === 'number' && mark.start === 0 && next?.tag === 'sets' && /^\p{L}{4,}$/u.test(mark.text))
    return { ...mark, tag: 'exercise' };
  // "Squat 3 warm-up sets"
  if (mark.tag === 'reps' && next?.tag === 'kind' && /sets|series/i.test(next.text) && !behind.trim())
    return { ...mark, tag: 'sets' };
  // "400s x 8"
  if (mark.tag === 'time' && /^(?:[2468]00|1[026]00)s$/.test(mark.text) && /^\s*[x×]/i.test(behind))
    return { ...mark, tag: 'distance', text: mark.text.replace('s', ' m') };
  // "1 minute, 3 times daily"
  const [daily] = /^\s*(?:daily|(?:an?|per)\s+day|al\s+d[ií]a)(?!\p{L})/iu.exec(behind) ?? [];
  if (
    daily &&
    ['sets', 'reps', 'rounds'].includes(mark.tag) &&
    /times|twice|veces|^\d+\s*x$/i.test(mark.text)
  )
    return { ...mark, tag: 'note', end: mark.end + daily.length, text: mark.text + daily };
  if (mark.tag === 'often' && SEVERAL_A_DAY.test(mark.text)) return { ...mark, tag: 'note' };
  // "Step ups 10 each leg, twice through"
  if (mark.tag === 'often' && OFTEN.test(mark.text)) return { ...mark, tag: 'sets' };
  // "Build to a heavy triple, then 2x3 at 90%" begins with a set of three.
  return /then|luego/i.test(behind) ? partHeavy(mark) : mark;
}

const DEGREES = /^\s*(?:degrees?|deg|grados|°)(?!\p{L})/iu;

/** "Work up to a heavy single" */
export function partHeavy(mark: Mark): readonly Mark[] {
  const [heavy = ''] = (mark.tag === 'note' && HEAVY.exec(mark.text)) || [];
  const start = mark.start + heavy.length;
  return heavy
    ? [
        { ...mark, end: start - 1, text: heavy.trim() },
        { tag: 'reps', start, end: mark.end, text: mark.text.slice(heavy.length) },
      ]
    : [mark];
}
