import { readChangedWeeks } from '../lines/changedWeeks.ts';
import { readGrowingEffort } from '../lines/growingEffort.ts';
import { readStepsOfMany } from '../lines/stepsOfMany.ts';
import { readLength, TIMES_A_WEEK } from '../lines/planHeaders.ts';
import { cleanLine, HAS_SETS } from '../lines/planLines.ts';
import { readPauseForAll, readRests } from '../lines/rests.ts';

/** The end of a sentence, a comma outside brackets, and "and" or "with" before an easier week */
const NEXT =
  /(?<=[\p{L}\d%)])[.!]\s+(?=[\p{Lu}\d])|\s*[,;]\s+(?![^()]*\))(?:(?:and|then|y|luego)\s+)?|\s+(?:and|with|y|con)\s+(?=(?:an?\s+|una\s+)?(?:de-?load|descarga)(?!\p{L})|(?:the\s+|la\s+)?(?:last|final|[uú]ltima|week|semana)\s[^,;]*(?:de-?load|descarga))/iu;
const SENTENCES = /(?<=[\p{L}\d%)]{2}|(?:[Ww]eek|[Ss]emana)\s\d)[.!]\s+(?=\p{Lu})/u;
const EASIER = /(?<!\p{L})(?:de-?load|taper|descarga)(?!\p{L})/iu;
/** In words, as in "run it for 6 weeks" */
const LONGEST_LENGTH = 6;
/** Rules are short, and a whole text in one line would take long to search. */
const LONGEST_LINE = 400;

type Kind = 'easier' | 'effort' | 'step' | 'pause' | 'length' | 'often';

/** What a part of a line says of all the plan, if it does. */
function findKind(part: string): Kind | undefined {
  const line = cleanLine(part);
  if (/\dx\d/i.test(line)) return undefined;
  if (EASIER.test(line) || readChangedWeeks(line)) return 'easier';
  if (readGrowingEffort(line)) return 'effort';
  if (readStepsOfMany(line).length > 0) return 'step';
  if (readPauseForAll(line) ?? readRests(line)) return 'pause';
  if (HAS_SETS.test(line.replace(TIMES_A_WEEK, '')) || line.split(' ').length > LONGEST_LENGTH)
    return undefined;
  if (readLength(line)) return 'length';
  return TIMES_A_WEEK.test(line) ? 'often' : undefined;
}

/** "5 weeks, add 2.5 kg a week, last week deload" are three rules. */
export function partRules(line: string): string[] {
  if (line.length > LONGEST_LINE) return [line];
  const sentences = line.split(SENTENCES);
  if (sentences.length > 1 && sentences.some((sentence) => findKind(sentence) === 'easier'))
    return sentences.flatMap(partRules);
  const rules: { said: string; kind: Kind | undefined }[] = [];
  for (const said of line.trim().split(NEXT)) {
    const kind = findKind(said);
    const before = rules.at(-1);
    // "Week 1 at RPE 7, then add 0.5 each week"
    const isOne = before && readGrowingEffort(cleanLine(`${before.said}, ${said}`));
    if (!before || (kind && before.kind && !isOne)) rules.push({ said, kind });
    else {
      // "Add 5 lb a week to bench, 10 lb to squat"
      before.said = `${before.said}, ${said}`;
      before.kind = findKind(before.said);
    }
  }
  const kinds = new Set(rules.map(({ kind }) => kind));
  const isApart =
    kinds.size > 1 &&
    !kinds.has(undefined) &&
    (kinds.has('easier') ||
      kinds.has('pause') ||
      (kinds.has('step') && readStepsOfMany(cleanLine(line)).length === 0));
  return isApart ? ['', ...rules.map(({ said }) => said)] : [line];
}
