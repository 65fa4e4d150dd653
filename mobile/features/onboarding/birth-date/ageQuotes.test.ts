import { expect, test } from 'vitest';
import { AGE_QUOTE_BANDS, FALLBACK_AGE_QUOTE, TIME_TRAVELLER_QUOTE, TIMELESS_QUOTE } from './ageQuotes.table';
import { getAgeQuote, getDailyAgeQuote, getDailyAgeQuoteSeed } from './ageQuotes';

const day = new Date(2026, 11, 17);
const birth = { year: 1996, month: 5, day: 4 };

test('the quote of the day stays the same all day, and differs from person to person', () => {
  expect(getDailyAgeQuoteSeed(30, day)).toBe(2_099_662_539);
  expect(getDailyAgeQuoteSeed(30, day, birth)).toBe(2_537_366_672);
  const quotes = AGE_QUOTE_BANDS.find(({ min, max }) => min <= 30 && 30 <= max)?.quotes;
  expect(getDailyAgeQuote(30, day)).toBe(quotes?.[1]);
  expect(getDailyAgeQuote(30, day, birth)).toBe(quotes?.[0]);
});

test('every age has a quote, also those that nobody has', () => {
  expect(getAgeQuote(-1, 7)).toBe(TIME_TRAVELLER_QUOTE);
  expect(getAgeQuote(201, 7)).toBe(TIMELESS_QUOTE);
  const quotes = Array.from({ length: 201 }, (_none, age) => getAgeQuote(age, 7));
  expect(quotes).not.toContain(FALLBACK_AGE_QUOTE);
});

test('the last quote is not repeated', () => {
  const first = getAgeQuote(30, 1);
  const others = Array.from({ length: 40 }, () => getAgeQuote(30, { excludeQuote: first.quote.source }));
  expect(others).not.toContain(first);
});
