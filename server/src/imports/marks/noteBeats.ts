import type { Mark, MarkedLine } from './tags.ts';

const BEATS =
  /(?:(?:keep|hold|mant[eé]n)\s+)?(?:(?:the|your|tu|la|el)\s+)?(?<!\p{L})(?:cadenc(?:e|ia)|heart\s*rate|pulse|pulso|pulsaciones)(?!\p{L})[^\d,;.()]{0,25}\d{2,3}(?:\s*[-–]\s*\d{2,3})?(?:\s*(?:rpm|bpm|ppm))?(?![\p{L}\d%])/iu;

/** "Keep the cadence up around 90" weighs nothing. */
export function noteBeats(line: MarkedLine): MarkedLine {
  const [text = ''] = BEATS.exec(line.text) ?? [];
  const start = line.text.indexOf(text);
  const end = start + text.length;
  const isWithin = (mark: Mark) => mark.start < end && start < mark.end;
  if (!text || !line.marks.some((mark) => isWithin(mark) && mark.tag === 'load')) return line;
  const others = line.marks.filter((mark) => !isWithin(mark));
  const note: Mark = { tag: 'note', text, start, end };
  return { ...line, marks: [...others, note].toSorted((one, other) => one.start - other.start) };
}
