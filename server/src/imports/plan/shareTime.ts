import type { Mark } from '../marks/tags.ts';
import { readTimes } from '../values/readAmounts.ts';
import type { Reading } from '../values/Reading.ts';
import type { PlanLine } from './Told.ts';

/** Who rides for five minutes and then moves the shoulders does the first of them for five minutes. */
const ON_MACHINE =
  /(?<!\p{L})(?:bike|bici|treadmill|cinta|row(?:er|ing)?|remo|elliptical|el[ií]ptica|cross\s?trainer|stairs?|(?:walk|jog|skip)(?:g?ing|ping)?(?!\p{L}|\s+lunge)|jump\s+rope|comba|trot(?:e|ar)(?!\p{L}))/iu;
const LED =
  /^\s*(?:[(:,–-]|(?:of|de|easy|suaves?|on|the|en|la|el)\s|warm[\s-]?up\W*(?!\W)|calentamiento\W*(?!\W))*\s*$/iu;
const JOINED = /^\s*(?:[,+&/]|and|y)\s*$/iu;

interface Shared {
  marks: readonly Mark[];
  /** Whether what is said of one exercise is said of the others, too. */
  isOfAll: boolean;
}

/** "5 min of marching and arm circles" are five minutes together, and "5 min bike, hip openers" five on the bike. */
export function shareTime(
  { text, marks: written }: Pick<PlanLine, 'text' | 'marks'>,
  reading: Reading,
): Shared {
  // "Arm circles, whatever"
  const marks = written.filter(({ tag, text: said }) => tag !== 'reps' || /\d|max/i.test(said));
  const names = marks.filter(({ tag }) => tag === 'exercise');
  const [time, ...others] = marks.filter(({ tag }) => tag === 'time');
  const [first, last] = [names[0], names.at(-1)];
  const isOne =
    names.length > 1 &&
    time &&
    others.length === 0 &&
    !marks.some(({ tag }) => ['sets', 'reps', 'distance', 'rounds', 'or'].includes(tag)) &&
    !/(?<!\p{L})(?:each|cada)(?!\p{L})/iu.test(text);
  if (!isOne || !first || !last) return { marks: written, isOfAll: true };
  const isAhead = time.end <= first.start && LED.test(text.slice(time.end, first.start));
  if (isAhead && ON_MACHINE.test(first.text)) return { marks, isOfAll: false };
  const isBehind =
    time.start >= last.end &&
    names.every((name, index) => index === 0 || JOINED.test(text.slice(names[index - 1]?.end, name.start)));
  const [seconds] = isAhead || isBehind ? readTimes(time.text, reading) : [];
  if (!seconds) return { marks: written, isOfAll: true };
  const part = `${Math.round(seconds / names.length)} s`;
  return { marks: marks.map((mark) => (mark === time ? { ...mark, text: part } : mark)), isOfAll: true };
}
