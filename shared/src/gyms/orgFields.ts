import { type Phrase, phrase } from '../localization/phrase.ts';

const MOST_PEOPLE = 10_000;
const MOST_MONOGRAM_LETTERS = 3;

/** The letters that stand for a gym without a logo. */
export const cleanMonogram = (text: string): string =>
  text
    .replace(/[^a-z0-9]/gi, '')
    .toUpperCase()
    .slice(0, MOST_MONOGRAM_LETTERS);

/** How many people fit into a gym, as typed. It may stay empty. */
export function parseFloorCapacity(typed: string): { value?: number; error?: Phrase } {
  const text = typed.trim().replaceAll(',', '');
  if (text === '') return {};
  if (!/^\d+$/.test(text)) return { error: phrase('Floor capacity is a number of people, like 80.') };
  const value = Number(text);
  if (value < 1) return { error: phrase('Floor capacity is at least 1 person, or leave it empty.') };
  if (value > MOST_PEOPLE) return { error: phrase('That’s more people than any gym floor holds.') };
  return { value };
}
