import type { MarkedLine } from '../marks/tags.ts';
import type { Piece } from './partWork.ts';

const ALL = /^(?:all|everything|todos?|todas?)$/i;

/** "Rest 1 min between sets, on squats 2 min" */
const BUT =
  /^(?:\s+(?:rest|descanso))?(?:\s+(?:between|entre)\s+(?:\p{L}+\s+)?(?:sets?|series?|exercises?|ejercicios))?\s*(?:[,;]|but|except|pero|salvo)/iu;

/** "Rest 1 min, on squats, bench and rows 2 min" */
export function partRests({ text, marks }: Pick<MarkedLine, 'text' | 'marks'>): Piece[] | undefined {
  const [first, ...others] = marks;
  const last = others.pop();
  // "2 min on everything but the deadlift, 3 min there"
  const isOfAll =
    others[0]?.tag === 'of' &&
    ALL.test(others[0].text) &&
    /(?:except|but|apart|salvo|menos|excepto)/i.test(text.slice(others[0].end, others[1]?.start));
  const named = isOfAll ? others.slice(1) : others;
  const isExcepted =
    first?.tag === 'rest' &&
    (last?.tag === 'rest' || last?.tag === 'time') &&
    named.length > 0 &&
    named.every(({ tag }) => tag === 'exercise' || tag === 'of') &&
    (isOfAll ||
      (BUT.test(text.slice(first.end, named[0]?.start)) &&
        !/[,;]/.test(text.slice(named.at(-1)?.end, last.start))));
  if (isExcepted)
    return [
      { names: named, said: [{ ...last, tag: 'rest' }] },
      { names: [], said: [first] },
    ];
  // "2 min on the first two, 90 s after that"
  const isThen =
    first?.tag === 'rest' &&
    last?.tag === 'rest' &&
    named.length > 0 &&
    named.every(({ tag }) => tag === 'exercise' || tag === 'of') &&
    (/^\s*[,;]\s*$/.test(text.slice(named.at(-1)?.end, last.start)) ||
      /^\s*(?:otherwise|elsewhere)(?!\p{L})/iu.test(text.slice(last.end))) &&
    !/[,;]/.test(text.slice(first.end, named[0]?.start));
  return isThen
    ? [
        { names: named, said: [first] },
        { names: [], said: [last] },
      ]
    : undefined;
}
