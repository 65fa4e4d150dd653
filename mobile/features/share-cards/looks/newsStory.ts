import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import type { CardContext } from '@corvanta/shared/src/share-cards/CardContext';
import { cardText } from '@corvanta/shared/src/share-cards/cardText';

type Sentence = [sources: string[], write: (...values: string[]) => Phrase];

const ON_WHEELS = ['CYCLE', 'ONEWHEEL'];

/** What a newspaper would write. A sentence whose numbers are missing, or 0, isn't printed. */
const MOVED: readonly Sentence[] = [
  [
    ['weekday', 'distance'],
    (day = '', distance = '') =>
      phrase('What began as an ordinary {day} ended {distance} further on.', { day, distance }),
  ],
  [
    ['durationClock'],
    (time = '') => phrase('The clock was stopped at {time}, to nobody’s surprise but the clock’s.', { time }),
  ],
];

const ON_FOOT: readonly Sentence[] = [
  [['pace'], (pace = '') => phrase('Witnesses speak of {pace}, some of them out of breath.', { pace })],
  [
    ['elevationGain'],
    (climb = '') => phrase('A climb of {climb} stood in the way and was walked over.', { climb }),
  ],
];

const RIDDEN: readonly Sentence[] = [
  [
    ['speed'],
    (speed = '') => phrase('Witnesses speak of {speed}, and of a sudden wind from the side.', { speed }),
  ],
  [
    ['elevationGain'],
    (climb = '') => phrase('A climb of {climb} stood in the way until the wheels had passed.', { climb }),
  ],
];

const MEASURED: readonly Sentence[] = [
  [['averageHeartRate'], (rate = '') => phrase('The heart, at {rate}, did not wish to comment.', { rate })],
];

const WORKOUT: readonly Sentence[] = [
  [
    ['volume', 'duration'],
    (volume = '', time = '') =>
      phrase('In only {time}, {volume} changed places, and was then put back.', { volume, time }),
  ],
  [
    ['bestSetExercise', 'bestSet'],
    (exercise = '', set = '') =>
      phrase('The heaviest moment belonged to one exercise, {exercise}: {set}.', { exercise, set }),
  ],
  [
    ['topPRValue'],
    (record = '') => phrase('A record fell at {record}, and nobody picked it up.', { record }),
  ],
  [
    ['totalSets'],
    (sets = '') =>
      sets === '1'
        ? phrase('Observers counted one set, and found it quite enough.')
        : phrase('Observers counted {sets} sets, and lost count of the excuses.', { sets }),
  ],
];

const ENDINGS = [
  phrase('The sofa could not be reached for a statement.'),
  phrase('More tomorrow, if legs and weather allow.'),
];

const sentencesFor = ({ activity }: CardContext): readonly Sentence[] => {
  if (!activity) return WORKOUT;
  const way = ON_WHEELS.includes(activity.activityType ?? '') ? RIDDEN : ON_FOOT;
  return [...MOVED, ...way, ...MEASURED];
};

/** "0 m" or "0.00 km". */
const isNothing = (value: string) => /^0([.,]0+)?(\D|$)/.test(value);

/** The sentences that this card has the facts for. */
export function newsStory(card: CardContext): string[] {
  const told = sentencesFor(card).flatMap(([sources, write]) => {
    // A number stays with its unit.
    const values = sources.map((source) => cardText(source, card).replaceAll(/(\d) /g, '$1\u00A0'));
    return values.every((value) => value && !isNothing(value)) ? card.t(write(...values)) : [];
  });
  return [...told, ...ENDINGS.map((ending) => card.t(ending))];
}
