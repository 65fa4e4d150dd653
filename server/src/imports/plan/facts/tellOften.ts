import { listTexts } from '../../marks/MarkedLine.ts';
import { readOften } from '../../values/readOften.ts';
import { readWeekdays } from '../../values/readWeekdays.ts';
import type { Place, PlanLine } from '../Fact.ts';
import { type Now, tell } from './Now.ts';
import { isRestDay } from './readHead.ts';

/** "A B A one week, and B A B the next" */
export const LETTERS_IN_TURN = /^\W*(?:[AB]\W{0,2}){2,4}$/;

const WHOLE =
  /(?<!\p{L})(?:run|do|repeat|go|haz|repite)\s+(?:through\s+)?(?:it|them|each|this|all|both|everything|todo)(?!\p{L})/iu;

const TWICE = /x\s*\d|\d\s*x|twice|dos\s+veces/i;

/** "3 days a week", "Mon/Wed/Fri" and "alternate them" */
export function tellOften(now: Now, said: PlanLine, place: Place, line = said) {
  const isOff = ['title', 'step', 'note'].some((tag) => listTexts(said, tag as 'title').some(isRestDay));
  const days = isOff ? [] : listTexts(said, 'day').flatMap((text) => readWeekdays(text));
  const weekdays = [...new Set(days)].toSorted((one, other) => one - other);
  const [turns] = listTexts(said, 'title').filter((title) => LETTERS_IN_TURN.test(title));
  // "This week do this 3 times"
  const times = listTexts(said, 'week').some((text) => /this|esta/i.test(text))
    ? listTexts(said, 'rounds')
    : [];
  const texts = [
    ...times,
    ...listTexts(said, 'often'),
    ...listTexts(said, 'same').filter((same) => TWICE.test(same)),
  ];
  const often = texts.map((text) => readOften(text, now.context.reading));
  for (const one of [
    ...often,
    { weekdays, ...(turns && { isInTurn: true as const, timesAWeek: turns.replaceAll(/\W/g, '').length }) },
  ])
    if (one.timesAWeek ?? one.isInTurn ?? one.isOneEach ?? one.weekdays?.length)
      tell(now, line, place, { is: 'often', often: { ...one, isWhole: WHOLE.test(said.text) } });
}
