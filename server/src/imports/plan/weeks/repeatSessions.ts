import { readWeekdays } from '../../values/readWeekdays.ts';
import { readWeeks } from '../../values/readWeeks.ts';
import type { Group } from '../Entry.ts';
import type { Fact } from '../Fact.ts';
import { isCalledSo } from '../facts/readHead.ts';
import { isSameExercise } from './addEntry.ts';
import { isOfDay } from './isOfDay.ts';
import type { Session, Week } from './Week.ts';

const LAST_WEEK = /last|previous|pasad|anterior/i;

/** "Friday: same as Monday" and "Wednesday: same as last week". Without a day it is the one before. */
export function repeatSessions(
  week: Week,
  sessions: readonly Session[],
  { as, isPart, isPlus }: Extract<Fact, { is: 'same' }>,
  before: readonly Week[],
) {
  if (isPart) {
    for (const session of sessions) repeatPart(week, session, as);
    return;
  }
  const weekdays = readWeekdays(as);
  const [number = 0] = LAST_WEEK.test(as) ? [week.number - 1] : (readWeeks(as)?.(before.length) ?? []);
  const known = /we?e?k|semana/i.test(as) ? before[number - 1] : undefined;
  for (const session of sessions) {
    const others = week.sessions.filter(
      (one) => one !== session && one.entries.some(({ isFrame }) => !isFrame),
    );
    const above = week.sessions.slice(0, week.sessions.indexOf(session));
    const same =
      known?.sessions.find((one) => isOfDay(session.head, one)) ??
      others.find(({ weekday }) => weekdays.includes(weekday ?? 0)) ??
      others.find(({ head }) => isCalledSo(as, head.name || head.title) || isCalledSo(as, head.title)) ??
      others.findLast((one) => above.includes(one)) ??
      others.at(-1);
    // What all days have is told by now.
    const own = session.entries.filter(
      (entry) => !entry.isFrame && !same?.entries.some((one) => isSameExercise(one, entry)),
    );
    if (!same || (own.length > 0 && !isPlus)) continue;
    session.entries = [...structuredClone(same.entries), ...own];
  }
}

const KINDS: Readonly<Partial<Record<Group['type'], RegExp>>> = {
  CIRCUIT: /circuit|rounds|vueltas/i,
  SUPERSET: /super|pair|biserie/i,
  WARMUP: /warm|calent/i,
  COOLDOWN: /cool|stretch|estir/i,
};

/** "Same core circuit" is that of another day, and stays in words where there is none. */
function repeatPart({ sessions }: Week, session: Session, as: string) {
  const isMeant = (group: Group | undefined) =>
    group !== undefined && (KINDS[group.type]?.test(as) === true || isCalledSo(as, group.name));
  const same = sessions.find((one) => one !== session && one.entries.some(({ group }) => isMeant(group)));
  if (same) session.entries.push(...structuredClone(same.entries.filter(({ group }) => isMeant(group))));
  else session.notes.push(as);
}
