import { createDraws } from '@corvanta/shared/src/utils/createDraws';
import {
  AGE_QUOTE_BANDS,
  type AgeQuote,
  FALLBACK_AGE_QUOTE,
  TIME_TRAVELLER_QUOTE,
  TIMELESS_QUOTE,
} from './ageQuotes.table';

interface BirthDate {
  year: number;
  /** From 1. */
  month: number;
  day: number;
}

const OLDEST = 200;

/** A quote for an age: with a seed always the same one, otherwise any, but for the one to leave out. */
export function getAgeQuote(age: number, pick?: number | { excludeQuote?: string }): AgeQuote {
  if (age < 0) return TIME_TRAVELLER_QUOTE;
  if (age > OLDEST) return TIMELESS_QUOTE;
  const band = AGE_QUOTE_BANDS.find(({ min, max }) => min <= age && age <= max);
  const all = band?.quotes ?? [FALLBACK_AGE_QUOTE];
  if (typeof pick === 'number') return pickRandom(all, createDraws(pick)());
  const others = all.filter(({ quote }) => quote.source !== pick?.excludeQuote);
  return pickRandom(others.length > 0 ? others : all, Math.random());
}

function pickRandom(quotes: readonly AgeQuote[], share: number): AgeQuote {
  const quote = quotes[Math.floor(share * quotes.length)];
  if (!quote) throw new Error('Empty array pickRandom');
  return quote;
}

const seedOf = ({ year, month, day }: BirthDate) => (year * 372 + month) * 31 + day;

/** Changes at midnight, and differs from person to person. */
export function getDailyAgeQuoteSeed(age: number, date = new Date(), birth?: BirthDate): number {
  const today = { year: date.getFullYear(), month: date.getMonth() + 1, day: date.getDate() };
  const seed = (seedOf(today) * 1009 + age) % 2 ** 32;
  return birth ? (seed ^ ((seedOf(birth) * 917) % 2 ** 32)) >>> 0 : seed;
}

/** The quote that a person sees all day. */
export const getDailyAgeQuote = (age: number, date = new Date(), birth?: BirthDate): AgeQuote =>
  getAgeQuote(age, getDailyAgeQuoteSeed(age, date, birth));
