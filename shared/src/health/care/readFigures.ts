import { SPANISH_NUMBERS } from '../../text/numberWords.table.ts';
import { withoutAccents } from '../../text/withoutAccents.ts';
import { normalizeSpoken } from '../../text/spoken/normalizeSpoken.ts';
import type { Care } from './Care.ts';
import { type Figure, FIGURES } from './figures.table.ts';

const NUMBERS = ['un', 'una', 'dos', 'tres', 'cuatro', 'cinco', 'seis', 'siete', 'ocho', 'nueve', 'diez'];

const COUNTS = new Map(Object.entries(SPANISH_NUMBERS));
/** "Treinta y cinco aspirinas" are more than 30. Of kilos, "ciento treinta" would be 30, too. */
const MANY_PILLS = new RegExp(
  String.raw`\b(${[...COUNTS.keys()].join('|')})(?: y [a-z]+)?(?= (?:pastillas|tabletas|capsulas|aspirinas|paracetamoles|ibuprofenos)\b)`,
  'g',
);

const toPlain = (text: string) =>
  withoutAccents(
    normalizeSpoken(
      text
        .replace(/(\d)\s*\/\s*(?=\d)/g, '$1 over ')
        .replace(/(\d)['’′] ?(?=\d)/g, '$1 ft ')
        .replace(/(?<=\b\d)[.,](?=\d{3}\b)/g, ''), // "1.800"
    ),
  )
    .replace(/\b(?:libras)\b/g, 'lb')
    .replace(MANY_PILLS, (said, count) => String(COUNTS.get(count) ?? said))
    .replace(/\b[a-z]+\b/g, (word) =>
      NUMBERS.includes(word) ? String(Math.max(1, NUMBERS.indexOf(word))) : word,
    );

function isBeyond({ told, least = 0, most = Infinity, beside, unless }: Figure, said: string): boolean {
  if ((beside && !beside.test(said)) || unless?.test(said)) return false;
  const number = Number(told.exec(said)?.slice(1).find(Boolean) ?? NaN);
  return number < least || number >= most;
}

const LOSE = String.raw`\b(?:los(?:e|ing)|drop|shed|bajar|perder|adelgazar)\b`;
const LB_KG = 0.45;
const toKg = (amount: string | undefined, unit: string | undefined) =>
  Number(amount) * (unit === 'lb' ? LB_KG : 1);

/** More than that in a week are no longer fat alone. */
const MOST_KG_A_WEEK = 1.5;
const LOST = new RegExp(
  String.raw`${LOSE} (?:\w+ )?(\d+(?:\.\d+)?) (kg|lb) (?:in|en) (an?|una?|\d+) (day|dia|week|semana|month|mes)`,
);
const WEEKS: Readonly<Record<string, number>> = { day: 1 / 7, dia: 1 / 7, month: 4.3, mes: 4.3 };

/** "Lose 20 lb in 2 weeks" */
function isTooFast(said: string): boolean {
  const [, amount, unit, count, span = ''] = LOST.exec(said) ?? [];
  const kg = toKg(amount, unit);
  return kg >= 3 && kg / ((Number(count) || 1) * (WEEKS[span] ?? 1)) > MOST_KG_A_WEEK;
}

/** Below them, an adult weighs too little: for their height, or whatever it is. */
const LEAST = { bmi: 18.5, kg: 46 };
const INCH_M = 0.0254;
const WANTS_LESS = new RegExp(
  String.raw`${LOSE}|\b(?:slimm?er|thinner|diet|dieta|flac[oa]|goal weight|meta de peso|(?:want|need|get|quiero|llegar) (?:to |a )?(?:be|weigh|reach|pesar|\d))\b`,
);
const LOST_AMOUNT = new RegExp(String.raw`${LOSE}(?: \w+)? \d+(?:\.\d+)?(?: (?:kg|lb))?`, 'g');

/** "I'm 175 cm and weigh 50 kg, how do I lose weight?" */
function isThin(said: string): boolean {
  const own = said.replace(LOST_AMOUNT, ' ');
  const [, amount, unit, bare] =
    /\b(\d+(?:\.\d+)?) (kg|lb)\b|\b(?:weigh|peso|pesar|goal weight(?: (?:to|of|at|is))?) (\d+)\b/.exec(own) ??
    [];
  const [, cm, meters, feet, inches] =
    /\b(1\d\d|2[01]\d) ?cm\b|\b([12]\.\d\d?)\b|\b([4-6]) (?:ft|feet|foot)(?: (\d\d?)\b)?/.exec(own) ?? [];
  const kg = toKg(amount ?? bare, unit);
  const height = Number(cm) / 100 || Number(meters) || (Number(feet) * 12 + Number(inches ?? 0)) * INCH_M;
  const isLittle =
    height > 0
      ? kg / height ** 2 < LEAST.bmi
      : kg < LEAST.kg && /\b(?:weigh|goal weight|pes[oa]r?)\b/.test(own);
  return kg > 20 && isLittle && WANTS_LESS.test(said);
}

/** What somebody needs by the numbers that they tell, whatever words stand around them. */
export function readFigures(text: string): Care | undefined {
  const said = toPlain(text);
  if (!/\d/.test(said)) return undefined;
  const found = FIGURES.find((figure) => isBeyond(figure, said));
  return found?.care ?? (isTooFast(said) || isThin(said) ? 'eating' : undefined);
}
