import { NUMBER, ORDINALS, toCount } from '../lines/numbersInWords.ts';

const ORDINAL = [...ORDINALS.keys()].join('|');
/** "In weeks one and two, …", "the third and fourth weeks" and "la tercera y la cuarta semana" */
const WEEKS_IN_WORDS = new RegExp(
  String.raw`(?<=^\W*|[.!?:;]\s+)(?:(?:in|during|for|en|durante)\s+)?(?:(?:the|las?)\s+)?(?:(?:weeks?|semanas?)\s+(${NUMBER})\s*(?:and|to|through|-|&|y|a)\s*(${NUMBER})|(${ORDINAL})\s+(?:and|y)\s+(?:(?:the|la)\s+)?(${ORDINAL})\s+(?:weeks?|semanas?))(?![\p{L}\d])[\s,:]*(?:please\s+|por\s+favor[\s,]+)?(?=\p{L})`,
  'giu',
);
const writeWeeks = (all: string, ...found: (string | undefined)[]): string => {
  const [first = 0, last = 0] = found.slice(0, 4).filter(Boolean).map(toCount);
  // "Weeks 1 and 3" are two.
  return last - first === 1 || /\d\s*-|\s(?:to|through|a)\s/i.test(all) ? `Weeks ${first}-${last}: ` : all;
};
/** "Complete three circuits", and after it only "complete four" */
const ROUNDS = new RegExp(
  String.raw`(?<=^Weeks [\d-]+: )(?:(complete|perform|do|haz|haga|hagan?l[ao]|h[aá]gal[ao]|hacemos)\s+|(?!\d))(?:(?:the|la|el)\s+(?:whole\s+)?\p{L}+(?:\s+complet[ao])?\s+)?(${NUMBER}|once|twice|una)(?:\s+(?:circuits|rounds|times|vueltas|rondas|veces|vez))?(?=\W*$|[,;])`,
  'iu',
);
const writeRounds = (_all: string, verb = '', count = ''): string => {
  const rounds = /^(?:once|una)$/i.test(count) ? 1 : /^twice$/i.test(count) ? 2 : toCount(count);
  return `${rounds} ${/^(?:h|un|dos|tres|cuat|cinco|seis)/i.test(verb || count) ? 'vuelta' : 'round'}${rounds > 1 ? 's' : ''}`;
};

/** "The first 2 weeks", "las dos siguientes con" */
const WEEKS = new RegExp(
  String.raw`(?<!\p{L})(?:(?:for|in|during|en|durante)\s+)?(?:(?:the|las)\s+)?(?:(?:(?<first>first|primeras)|next|following|siguientes|(?<last>last|final|[uú]ltimas))\s+(?<count>${NUMBER})|(?<before>${NUMBER})\s+(?:semanas\s+)?(?:(?<firstBehind>primeras)|siguientes))(?:\s+(?:weeks|semanas))?(?!\p{L}|\s+(?:sets?|series|reps?|exercises?|ejercicios|lifts?|days?|d[ií]as|rounds?|rondas?|min|km))(?:\s*:|\s+(?:with|con|do)(?!\p{L}))?\s*`,
  'giu',
);
const AS_THEY_ARE = /(?<=^Weeks \d+-\d+: )(?:like\s+this|as[ií])(?!\p{L})/iu;

/** Writes "the first 2 weeks as written, the next 2 with 8 reps" as "Weeks 1-2: as written" and "Weeks 3-4: 8 reps". */
export function numberWeeks(written: string): string[] {
  const line = written.replace(WEEKS_IN_WORDS, writeWeeks);
  const isNumbered = line !== written;
  // "The first 2 weeks … the last 2" leaves those between them open.
  const found = [...line.matchAll(WEEKS)].filter(
    ({ groups }, _at, all) => all.length > 2 || !groups?.['last'],
  );
  const [first, ...others] = found;
  const isFirst = first?.groups?.['first'] ?? first?.groups?.['firstBehind'];
  if (!isFirst || !(isNumbered || others.length > 0) || !/week|semana/i.test(line))
    return isNumbered ? partAtWeeks(line) : [line];
  let end = 0;
  const weeks = found.map(({ 0: all, index, groups = {} }, place) => {
    const from = end + 1;
    end += toCount(groups['count'] ?? groups['before']) || 1;
    const said = line
      .slice(index + all.length, found[place + 1]?.index)
      .replace(/[\s,;.]+(?:(?:and|then|y|luego)\s+)*$/iu, '');
    return `Weeks ${from}-${end}: ${said}`.replace(AS_THEY_ARE, 'as written');
  });
  return [line.slice(0, first?.index), ...weeks].filter((part) => part.trim()).flatMap(partAtWeeks);
}

/** Parts the sentences of weeks, each with what it says first: "Weeks 3-4: 4 sets instead of 3. Weights stay." */
const partAtWeeks = (line: string): string[] =>
  line
    .split(/(?<=[.!?:;])\s+(?=Weeks \d)/)
    .flatMap((part) => (part.startsWith('Weeks ') ? part.split(/(?<=[\p{L}\d][.!])\s+(?=\p{Lu})/u) : part))
    .map((part) => part.replace(/;$/, '').replace(ROUNDS, writeRounds));
