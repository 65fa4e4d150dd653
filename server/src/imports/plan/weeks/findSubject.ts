import type { IsExercise } from '../../values/Reading.ts';

const WAYS: readonly (readonly [RegExp, string])[] = [
  [
    /(?<!\p{L})(?:bike|biking|bici|cycl\p{L}*|ciclis\p{L}*|rides?|turbo|spin\p{L}*|ftp|watts?|vatios|sweet\s?spot|gran\s?fondo|sportive|cadenc\p{L}*|grupeta|club\s+run,?\s+\d+\s+miles)(?!\p{L})/iu,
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
  [/(?<!\p{L})(?:walk\p{L}*|camina\p{L}*|paseo|andar|marcha)(?!\p{L})/iu, 'walk'],
  [/(?<!\p{L})(?:sprints?|fartlek|parkrun)(?!\p{L})/iu, 'run'],
  [/(?<!\p{L})(?:yoga|vinyasa|yin|ashtanga)(?!\p{L})/iu, 'yoga'],
  [/(?<!\p{L})cardio(?!\p{L})/iu, 'cardio'],
  [/\d\s*(?:min\p{L}*|['’])\s+(?:(?:of|de)\s+)?(?:core|abs|abdominales)(?!\p{L})/iu, 'core'],
  [/\d\s*(?:min\p{L}*|['’])\s+(?:(?:of|de)\s+)?(?:mobility|movilidad)(?!\p{L})/iu, 'mobility'],
];
/** A plan to run may have a walk, yoga or some cardio, too. */
const BESIDE_RUNS = new Set(['walk', 'yoga', 'cardio', 'core', 'mobility']);
/** "5k easy, then 15 min of core" isn't all core. */
const IN_PLACE = new Set(['yoga', 'core', 'mobility']);
export const FAR = /\d\s*(?:km?|mi|miles?|millas?)(?!\p{L})/iu;
/** Who runs and walks in turn runs. */
const RUNS = /(?<!\p{L})(?:run\p{L}*|jog\p{L}*|corr\p{L}*|trot\p{L}*)(?!\p{L})/iu;
const IN_WATTS = /\d\s*w(?![\p{L}/])/iu;
const OTHERWISE = /(?<=\d.*)\s(?:or|o)\s(?!\p{L}*\s*\d).*$/iu;
const MOST_WORDS = 4;

/** What is done where no line names it: the lift of "Squat cycle", and otherwise a run, a ride or a swim. */
export function findSubject(
  titles: readonly string[],
  isMeasured: boolean,
  isExercise: IsExercise,
  isGym = false,
): string | undefined {
  if (isMeasured) {
    const [way] = titles.flatMap((title) => {
      // "1 hour easy or a swim"
      const said = title.replace(OTHERWISE, '');
      if (IN_WATTS.test(said)) return 'bike';
      const known = WAYS.find(
        ([words, way]) =>
          words.test(said) &&
          !(BESIDE_RUNS.has(way) && RUNS.test(said)) &&
          !(IN_PLACE.has(way) && FAR.test(said)),
      );
      return known?.[1] ?? (RUNS.test(said) ? 'run' : []);
    });
    return way ?? (isGym ? undefined : 'run');
  }
  for (const title of titles) {
    const words = title.match(/[\p{L}\d'’-]+/gu) ?? [];
    for (let at = 0; at < words.length; at += 1)
      for (let count = Math.min(MOST_WORDS, words.length - at); count > 0; count -= 1) {
        const name = words.slice(at, at + count).join(' ');
        // Nobody rides in a "cycle for bench".
        if (
          name.length > 2 &&
          !/^(?:cycle|ciclo|run|the|for|from|of|and|with|plan|de|y)(?!\p{L})|\s(?:and|of|for|the|with|y|de)$/iu.test(
            name,
          ) &&
          isExercise(name)
        )
          return name;
        if (/^press$/i.test(name)) return 'overhead press';
      }
  }
  return undefined;
}
