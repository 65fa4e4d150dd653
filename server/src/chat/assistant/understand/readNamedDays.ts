import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { DAY_NAMES } from '@corvanta/shared/src/localization/weekdayNames';
import { daysBetween, toLocalYmd } from '@corvanta/shared/src/utils/localDay';
import type { Period } from './Wish.ts';

const MONTHS = [
  phrase('January'),
  phrase('February'),
  phrase('March'),
  phrase('April'),
  phrase('May'),
  phrase('June'),
  phrase('July'),
  phrase('August'),
  phrase('September'),
  phrase('October'),
  phrase('November'),
  phrase('December'),
];
const namesOf = (phrases: readonly Phrase[]) => phrases.map(({ source }) => source.toLowerCase());
const [weekdays, months] = [namesOf(DAY_NAMES), namesOf(MONTHS)];
const month = months.join('|');

const BEFORE =
  '(?:(?<since>since )|on |in |of |for |from |during )?(?:on |in )?(?:the )?(?<last>last |past )?';
const YEAR = '(?: (?<year>20\\d\\d))?';
/** "Since last Monday", "5 March", "March 5th 2025", "the 3rd", "in May". May and march are also words. */
const NAMED = [
  `(?<day>\\d{1,2})(?:st|nd|rd|th)? (?:of |in )?(?<month>${month})${YEAR}`,
  `(?<month>${month}) (?:the )?(?<day>\\d{1,2})(?:st|nd|rd|th)?(?! (?:x|sets?|reps?|kg|lb|km|mi|min|h)\\b)${YEAR}`,
  `(?<weekday>${weekdays.join('|')})(?! roast)(?: s)?`,
  `(?<=\\b(?:since|in|on|of|for|from|during|last|past) )(?<month>${month})${YEAR}`,
  `(?<month>${months.filter((name) => !['march', 'may'].includes(name)).join('|')})${YEAR}`,
  '(?<=\\bon the )(?<day>\\d{1,2})(?:st|nd|rd|th)',
  '(?<=\\b(?:since|in|of|for|from|during) )(?<year>20\\d\\d)',
].map((words) => new RegExp(`\\b${BEFORE}${words}\\b`));

const findNamed = (text: string) => NAMED.map((words) => words.exec(text)).find(Boolean);

/** What is left of a text without the first days that it names. */
export function withoutNamedDays(text: string): string {
  const named = findNamed(text);
  return named ? text.replace(named[0], ' ') : text;
}

/** The weekday, date or month that somebody names, as the latest one that has begun. */
export function readNamedDays(text: string, today: Date): Period | null {
  const { groups } = findNamed(text) ?? {};
  if (!groups) return null;
  const isSince = Boolean(groups.since);
  const ago = (date: Date) => daysBetween(toLocalYmd(date), toLocalYmd(today));
  const [thisYear, thisMonth, dayOfMonth] = [today.getFullYear(), today.getMonth(), today.getDate()];

  const day = (from: number, name: Phrase): Period =>
    isSince
      ? { from, to: 0, name: phrase('since {day}', { day: name }) }
      : { from, to: from, name: phrase('on {day}', { day: name }) };

  if (groups.weekday) {
    const index = weekdays.indexOf(groups.weekday);
    const since = (today.getDay() - index + 7) % 7;
    const isWeekBefore = /\blast week\b/.test(text) && (index + 6) % 7 <= (today.getDay() + 6) % 7;
    return day(isWeekBefore || (since === 0 && groups.last) ? since + 7 : since, DAY_NAMES[index] as Phrase);
  }
  if (groups.year && !groups.month) {
    const year = Number(groups.year);
    if (year > thisYear) return null;
    const from = ago(new Date(year, 0, 1));
    return isSince
      ? { from, to: 0, name: phrase('since {month}', { month: groups.year }) }
      : {
          from,
          to: Math.max(0, ago(new Date(year, 11, 31))),
          name: phrase('in {month}', { month: groups.year }),
        };
  }
  const dated = (date: Date) =>
    day(
      ago(date),
      phrase('{day} {month}', { day: date.getDate(), month: MONTHS[date.getMonth()] as Phrase }),
    );
  const date = Number(groups.day ?? 1);
  if (!groups.month) {
    const begun = [0, 1, 2]
      .map((back) => new Date(thisYear, thisMonth - back, date))
      .find((one) => one.getDate() === date && one <= today);
    return begun ? dated(begun) : null;
  }
  const index = months.indexOf(groups.month);
  const isAhead = index > thisMonth || (index === thisMonth && (date > dayOfMonth || Boolean(groups.last)));
  const year = groups.year ? Number(groups.year) : isAhead ? thisYear - 1 : thisYear;
  const first = new Date(year, index, date);
  if (first > today) return null;
  if (groups.day) return dated(first);
  const called = MONTHS[index] as Phrase;
  const name = groups.year ? phrase('{month} {year}', { month: called, year }) : called;
  return isSince
    ? { from: ago(first), to: 0, name: phrase('since {month}', { month: name }) }
    : {
        from: ago(first),
        to: Math.max(0, ago(new Date(year, index + 1, 0))),
        name: phrase('in {month}', { month: name }),
      };
}
