import { NUMBER, toCount } from '../lines/numbersInWords.ts';

/** "The first 2 weeks", "las dos siguientes con" */
const WEEKS = new RegExp(
  String.raw`(?<!\p{L})(?:(?:for|in|during|en|durante)\s+)?(?:(?:the|las)\s+)?(?:(?:(?<first>first|primeras)|next|following|siguientes)\s+(?<count>${NUMBER})|(?<before>${NUMBER})\s+(?:semanas\s+)?(?:(?<firstBehind>primeras)|siguientes))(?:\s+(?:weeks|semanas))?(?!\p{L}|\s+(?:sets?|series|reps?|exercises?|ejercicios|lifts?|days?|d[ií]as|rounds?|rondas?|min|km))(?:\s*:|\s+(?:with|con|do)(?!\p{L}))?\s*`,
  'giu',
);
const AS_THEY_ARE = /(?<=^Weeks \d+-\d+: )(?:like\s+this|as[ií])(?!\p{L})/iu;

/** Writes "the first 2 weeks as written, the next 2 with 8 reps" as "Weeks 1-2: as written" and "Weeks 3-4: 8 reps". */
export function numberWeeks(line: string): string[] {
  const found = [...line.matchAll(WEEKS)];
  const [first, ...others] = found;
  const isFirst = first?.groups?.['first'] ?? first?.groups?.['firstBehind'];
  if (!isFirst || others.length === 0 || !/week|semana/i.test(line)) return [line];
  let end = 0;
  const weeks = found.map(({ 0: all, index, groups = {} }, place) => {
    const from = end + 1;
    end += toCount(groups['count'] ?? groups['before']) || 1;
    const said = line
      .slice(index + all.length, found[place + 1]?.index)
      .replace(/[\s,;.]+(?:(?:and|then|y|luego)\s+)*$/iu, '');
    return `Weeks ${from}-${end}: ${said}`.replace(AS_THEY_ARE, 'as written');
  });
  return [line.slice(0, first?.index), ...weeks].filter((part) => part.trim());
}
