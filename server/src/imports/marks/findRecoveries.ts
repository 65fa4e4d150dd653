import type { Mark, MarkedLine } from './tags.ts';

const AMOUNT = String.raw`(?:\d{1,2}:\d\d|\d{1,2}['’]\s?\d{1,2}["”]?|\d+(?:[.,]\d+)?\s*(?:min\p{L}*|sec\p{L}*|seg\p{L}*|met\p{L}*|m|s|["'’”]))`;
const MOVING = String.raw`(?:jog\p{L}*|walk\p{L}*|float|trot\p{L}*|anda\p{L}*|camin\p{L}*)(?:\s+(?:recover|recup)\p{L}*)?`;
/** Behind "6x800 m" comes "with a 2 min jog", "con 2' de trote" or "(2 min easy)". */
const RECOVERY = new RegExp(
  [
    String.raw`(?<=(?<!\p{L})(?:with|w\/|con|recuperando|recovering)\s+(?:an?\s+)?)${AMOUNT}\s*(?:(?:of|de)\s+)?(?:(?:easy|slow)\s+)?${MOVING}`,
    String.raw`(?<=\()${AMOUNT}\s*(?:(?:of|de)\s+)?(?:easy|off|rest|recover\p{L}*|recup\p{L}*|suaves?|descanso|${MOVING})(?=\))`,
  ].join('|'),
  'giu',
);
/** "Finish with a 10 min walk" */
const ENDING = /(?<!\p{L})(?:finish|end|acab|termin)\p{L}*\s+(?:with|con)\s+(?:an?\s+)?$/iu;
const AROUND = /^\W*(?:before|after|first|to\s+(?:warm|cool|finish)|antes|al\s+(?:final|acabar)|para\s)/iu;

/** Who jogs between repeats rests so, and runs no further part. */
export function findRecoveries(line: MarkedLine): MarkedLine {
  const { role, text, marks } = line;
  if (!['day', 'week', 'work'].includes(role)) return line;
  const found = [...text.matchAll(RECOVERY)].flatMap(({ 0: said, index }): Mark[] => {
    const isRepeated = marks.some(({ tag, end }) => tag === 'sets' && end < index);
    const end = index + said.length;
    return isRepeated && !ENDING.test(text.slice(0, index)) && !AROUND.test(text.slice(end))
      ? [{ tag: 'rest', text: said, start: index, end }]
      : [];
  });
  const others = marks.filter((mark) =>
    found.every(({ start, end }) => mark.end <= start || mark.start >= end),
  );
  return { ...line, marks: [...others, ...found].toSorted((one, other) => one.start - other.start) };
}

const BARE_MINUTES =
  /(?<=[:,+(]\s*)\d{1,2}(?=\s+(?:(?:easy|min)\s+)?(?:warm|cool|calent|solt|enfri)\p{L}*)/giu;

const BARE_METRES =
  /^(\W*)(\d{3,4}\s*m?|\d(?:[.,]\d)?\s*km?)(\s+)((?:(?:easy|mixed|suaves?|de)\s+)?(?:warm|cool|calent|solt)\p{L}*(?:[\s-]*(?:up|down))?(?:\s+\p{L}+){0,2})\W*$/iu;

/** "60 min: 10 warm up, 2 x 20 min, 10 cool down" counts all in minutes, and "300 warm up" is swum or run. */
export function findWarmUps(line: MarkedLine): MarkedLine {
  const { role, text, marks } = line;
  const [, sign = '', way = '', gap = '', kind = ''] = (role === 'part' && BARE_METRES.exec(text)) || [];
  if (way) {
    const [from, behind] = [sign.length, sign.length + way.length + gap.length];
    return {
      ...line,
      role: 'work',
      marks: [
        { tag: 'distance', text: way, start: from, end: from + way.length },
        { tag: 'kind', text: kind, start: behind, end: behind + kind.length },
      ],
    };
  }
  if (!['day', 'work'].includes(role) || !/\d\s*(?:min|hr|hour|hora)/i.test(text)) return line;
  const found = [...text.matchAll(BARE_MINUTES)].map(({ 0: said, index }): Mark => ({
    tag: 'time',
    text: `${said} min`,
    start: index,
    end: index + said.length,
  }));
  const others = marks.filter((mark) =>
    found.every(({ start, end }) => mark.end <= start || mark.start >= end),
  );
  return { ...line, marks: [...others, ...found].toSorted((one, other) => one.start - other.start) };
}
