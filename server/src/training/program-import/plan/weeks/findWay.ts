/** Who runs and walks in turn runs. */
const RUNS = /(?<!\p{L})(?:run\p{L}*|jog\p{L}*|corr\p{L}*|trot\p{L}*|sprints?|fartlek|parkrun)(?!\p{L})/iu;

const WAYS: readonly (readonly [RegExp, string])[] = [
  [
    /(?<!\p{L})(?:bike|biking|bici|cycl\p{L}*|ciclis\p{L}*|rides?|turbo|spin\p{L}*|ftp|watts?|vatios|sweet\s?spot|gran\s?fondo|sportive|cadenc\p{L}*|grupeta|club\s+run,?\s+\d+\s+miles)(?!\p{L})|\d\s*w(?![\p{L}/])/iu,
    'bike',
  ],
  [
    /(?<!\p{L})(?:swim\p{L}*|masters|pool|(?<!feel\s)free(?:style)?(?!\s+(?:time|weights?))|kicks?|breast(?:stroke)?|backstroke|nadar|nataci[oó]n|piscina|crawl|crol|braza|css)(?!\p{L})/iu,
    'Swimming',
  ],
  [
    /(?<!\p{L})(?:row(?:ing|er)?|ergs?|remo|remadora|remoerg[oó]metro|r\d\d|spm|(?:stroke\s+)?rate(?=\s+\d\d(?!\d)))(?!\p{L})/iu,
    'rowing machine',
  ],
  [RUNS, 'run'],
  [/(?<!\p{L})(?:walk\p{L}*|camina\p{L}*|paseo|andar|marcha)(?!\p{L})/iu, 'walk'],
  [/(?<!\p{L})(?:yoga|vinyasa|yin|ashtanga)(?!\p{L})/iu, 'yoga'],
  [/(?<!\p{L})cardio(?!\p{L})/iu, 'cardio'],
  [/\d\s*(?:min\p{L}*|['’])\s+(?:(?:of|de)\s+)?(?:core|abs|abdominales)(?!\p{L})/iu, 'core'],
  [/\d\s*(?:min\p{L}*|['’])\s+(?:(?:of|de)\s+)?(?:mobility|movilidad)(?!\p{L})/iu, 'mobility'],
];
/** "1 hour easy or a swim" */
const OTHERWISE = /(?<=\d.*)\s(?:or|o)\s(?!\p{L}*\s*\d).*$/iu;

/** What "20 min easy" is where no line names it: the first ride, swim or run that titles tell of. */
export function findWay(titles: readonly string[]): string | undefined {
  const [way] = titles.flatMap((title) => {
    const said = title.replace(OTHERWISE, '');
    return WAYS.find(([words]) => words.test(said))?.[1] ?? [];
  });
  return way;
}
