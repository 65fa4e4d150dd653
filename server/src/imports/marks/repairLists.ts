import type { Mark, MarkedLine } from './tags.ts';

const PAIR = /^\W*(\d{1,2})\s*[x×]\s*(\d{1,3}(?:[.,]\d+)?)\s*(?:kgs?|lbs?)?\W*$/iu;
/** What goes a way or lasts has no weight. */
const IS_WAY =
  /^(?:swim|run|row|erg|ski|bike|sled|plank|hang|nata|nadar|corr|carrera|remo$|bici|trineo|plancha)/iu;

/** The marks of "12 x 40", which are repetitions with a weight. */
function readPair(text: string): readonly Mark[] {
  const [, reps = '', load = ''] = PAIR.exec(text) ?? [];
  const [start, end] = [text.indexOf(reps), text.lastIndexOf(load)];
  return [
    { tag: 'reps', text: reps, start, end: start + reps.length },
    { tag: 'load', text: load, start: end, end: end + load.length },
  ];
}

/** Below "T-bar row" stand "12 x 40", "10 x 50" and "8 x 60": who lifts more does it less often. */
export function repairLists<Line extends MarkedLine>(lines: readonly Line[]): Line[] {
  const pairs = lines.map(({ text }) =>
    PAIR.exec(text)
      ?.slice(1)
      .map((one) => Number(one.replace(',', '.'))),
  );
  const isHeavier = (index: number): boolean => {
    const [[reps = 0, load = 0], [fewer = 0, more = 0]] = [pairs[index] ?? [], pairs[index + 1] ?? []];
    return fewer > 0 && reps > fewer && load < more && load > reps;
  };
  const isNamed = (index: number): boolean => {
    const above = lines.slice(0, index).findLastIndex((_line, at) => !pairs[at]);
    const [name, ...others] = lines[above]?.marks ?? [];
    return name?.tag === 'exercise' && others.length === 0 && !IS_WAY.test(name.text);
  };
  return lines.map((line, index) =>
    pairs[index] && (isHeavier(index) || isHeavier(index - 1)) && isNamed(index)
      ? { ...line, role: 'more', marks: readPair(line.text) }
      : line,
  );
}
