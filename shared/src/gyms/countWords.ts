import { type Phrase, phrase } from '../localization/phrase.ts';

/** What gyms count, within their sentences. */
export const classCount = (count: number): Phrase =>
  phrase(count === 1 ? '{count} class' : '{count} classes', { count });

export const dayCount = (count: number): Phrase =>
  phrase(count === 1 ? '{count} day' : '{count} days', { count });

export const hourCount = (count: number): Phrase =>
  phrase(count === 1 ? '{count} hour' : '{count} hours', { count });

export const periodWord = (period: string | null | undefined): Phrase =>
  period === 'WEEK' ? phrase('week') : phrase('month');

/** Whole hours, and minutes otherwise: "2 hours", "90 minutes". */
export const leadTime = (minutes: number): Phrase =>
  minutes % 60 === 0 ? hourCount(minutes / 60) : phrase('{count} minutes', { count: minutes });

export const thisPeriod = (period: string | null | undefined): Phrase =>
  period === 'WEEK' ? phrase('this week') : phrase('this month');
