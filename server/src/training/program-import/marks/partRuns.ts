import { DAY_NAME } from '../values/readWeekdays.ts';
import { listNumbers } from '../values/numbers.ts';

const UNIT = String.raw`(?:kms?|k|miles?|mi|min(?:ute|uto)?s?|hours?|hrs?|h|horas?|['’])(?!\p{L})`;
const COUNT = String.raw`[1-5]|one|two|three|four|five|una?|dos|tres|cuatro|cinco`;
const RUNS = String.raw`(?:runs?|jogs?|rides?|swims?|salidas?|rodajes?|carreras?)(?!\p{L})`;
const AMOUNT = String.raw`(?:\d+\s*[x×]\s*)?\d[\d.,-]*\s?${UNIT}|(?:an?|una)\s+(?:hour|hora)|half\s+an\s+hour|media\s+hora`;
/** "2 easy 5k", "one longer run of an hour" and "1 with 6 x 2 mins fast" */
const ITEM = new RegExp(
  String.raw`^(?<lead>.*?)(?<![\p{L}\d.,])(?<count>${COUNT})(?:\s*[x×]\s*|\s+)(?!${UNIT}|[x×])(?<how>(?:\p{L}+\s+){0,4}?)(?<amount>${AMOUNT})(?<behind>.*)$`,
  'iu',
);
const BETWEEN = /\s*[,;+]\s*(?:(?:and|plus|y)\s+)?|\s+(?:and|plus|y)\s+/iu;
const A_WEEK = new RegExp(
  String.raw`(?<![\p{L}\d])(${COUNT})\s+${RUNS}\s*(?:an?|per|each|every|por|a\s+la|\/)\s*(?:week|semana)`,
  'iu',
);
/** What may lead to a list of runs. Those of a Tuesday are one. */
const LEADS = /^$|[:–-]\s*$|(?<!\p{L})(?:do|run|have|haz|corre|haces)\s+$/iu;
const OF_DAY = new RegExp(
  String.raw`(?<!\p{L})(?:${DAY_NAME}|(?:day|session|run|d[ií]a|sesi[oó]n)\s+\d)`,
  'iu',
);
const SAYS_NOTHING = new RegExp(String.raw`(?<!\p{L})(?:${RUNS}|with|of|de|con)(?!\p{L})`, 'giu');
const HOURS: readonly (readonly [RegExp, string])[] = [
  [/half|media/i, '30 min'],
  [/^\D*(?:hour|hora)/i, '60 min'],
];
const [LEAST_MINUTES, MOST_RUNS] = [15, 6];

interface Item {
  lead: string;
  times: number;
  run: string;
}

function readItem(part: string): Item | undefined {
  const { lead = '', count, how = '', amount = '', behind = '' } = ITEM.exec(part)?.groups ?? {};
  const told = HOURS.find(([said]) => said.test(amount))?.[1] ?? amount;
  // Nobody goes out for 5 minutes.
  const isShort = /^\d+\s?(?:min|['’])/i.test(told) && Number(listNumbers(told)[0]) < LEAST_MINUTES;
  const run = `${told} ${how}${behind}`.replaceAll(SAYS_NOTHING, ' ').replaceAll(/\s+/g, ' ').trim();
  return count && !isShort ? { lead, times: Number(listNumbers(count)[0]), run } : undefined;
}

/** "…, then race on Sunday" */
const RACE = new RegExp(
  String.raw`(?:,|\s(?:and|y|then|luego))+\s+(?:(?:your|the|a|tu|la|el)\s+)*(?<name>[^,;:]*(?:race|parkrun|marathon|carrera)[^,;:]*?)\s+(?:on|el)\s+(?<day>${DAY_NAME})\W*$`,
  'iu',
);

/** "Weeks 1-2: two 20 min runs and one 30 min run" with a line for each of three days. */
export function partRuns(sentence: string, text: string): string[] {
  const { 0: ending = '', groups: race } = RACE.exec(sentence) ?? {};
  const parts = sentence
    .slice(0, sentence.length - ending.length)
    .replace(/[.!\s]+$/, '')
    .split(BETWEEN);
  const first = parts.findIndex((part) => readItem(part));
  const items = parts.slice(first).flatMap((part) => readItem(part) ?? []);
  if (first < 0 || items.length + Number(ending !== '') < 2 || items.length < parts.length - first)
    return [sentence];
  const lead = [...parts.slice(0, first), items[0]?.lead || ': '].join(', ').replace(/, : $/, ': ');
  const runs = items.flatMap(({ times, run }) => Array.from({ length: times }, () => run));
  const [, told = ''] = A_WEEK.exec(sentence) ?? A_WEEK.exec(text) ?? [];
  const areRuns =
    ending !== '' ||
    listNumbers(told)[0] === runs.length ||
    new RegExp(RUNS, 'iu').test(parts.slice(first).join());
  const isList =
    areRuns &&
    runs.length <= MOST_RUNS &&
    items.slice(1).every((item) => !item.lead) &&
    LEADS.test(lead) &&
    !OF_DAY.test(lead);
  if (!isList) return [sentence];
  const head = A_WEEK.test(lead) ? lead : `${lead}${runs.length} runs a week`;
  return [
    head.replaceAll(/^[\s:–-]+|[\s:–-]+$/g, ''),
    ...runs.map((run, index) => `Run ${index + 1}: ${run}`),
    ...(race ? [`${race['day']}: ${race['name']}`] : []),
  ];
}
