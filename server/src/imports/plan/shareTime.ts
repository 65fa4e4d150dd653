import type { Mark } from '../marks/tags.ts';
import { readTimes } from '../values/readAmounts.ts';
import type { Reading } from '../values/Reading.ts';
import type { PlanLine } from './Told.ts';

/** "5 min (jumping jacks, arm circles, hip circles)" are five minutes together. */
export function shareTime({ text, marks }: PlanLine, reading: Reading): readonly Mark[] {
  const names = marks.filter(({ tag }) => tag === 'exercise');
  const [time, ...others] = marks.filter(({ tag }) => tag === 'time');
  const isShared =
    names.length > 1 &&
    time &&
    others.length === 0 &&
    /^\s*[(:,–-]/.test(text.slice(time.end, names[0]?.start)) &&
    !marks.some(({ tag }) => tag === 'sets' || tag === 'reps') &&
    !/(?<!\p{L})(?:each|cada)(?!\p{L})/iu.test(text);
  const [seconds] = isShared ? readTimes(time.text, reading) : [];
  return seconds
    ? marks.map((mark) =>
        mark === time ? { ...mark, text: `${Math.round(seconds / names.length)} s` } : mark,
      )
    : marks;
}
