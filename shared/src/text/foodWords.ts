/** A text as the food search compares it: lower case, without accents, apostrophes and punctuation. */
export const normalizeText = (text: string | null | undefined): string =>
  (text ?? '')
    .normalize('NFKD')
    .replace(/[\u0300-\u036f]/g, '')
    .toLowerCase()
    .replace(/['’]/g, '')
    .replace(/[^a-z0-9%]+/g, ' ')
    .trim();

/** The same with each word in its singular, so that "tomatoes" finds a tomato. */
export const stem = (text: string | null | undefined): string =>
  normalizeText(text).split(' ').map(toSingular).join(' ');

export const wordsOf = (text: string): string[] => (text ? text.split(' ') : []);

function toSingular(word: string): string {
  if (word === 'ups') return 'up';
  if (word.length <= 3) return word;
  if (word.endsWith('ies')) return `${word.slice(0, -3)}y`;
  // "Raises", "cheeses" and "sauces" have their e already.
  if (/(?:[ox]|[tz]z|ss|ch|sh|[^aeiou]us)es$/.test(word)) return word.slice(0, -2);
  if (/(?:[aeo]l|ea|oa|ar)ves$/.test(word)) return `${word.slice(0, -3)}f`;
  return /[^sui]s$/.test(word) ? word.slice(0, -1) : word;
}

/** What a food is: "Bananas, raw" and "Banana with yoghurt" are bananas, "Mac & cheese" is no single thing. */
export function headNoun(name: string): string {
  const words = (name.split(',')[0] ?? '').toLowerCase().split(/\s+/).filter(Boolean);
  const end = words.indexOf('with', 1);
  const kept = end < 0 ? words : words.slice(0, end);
  if (kept.some((word) => word === 'and' || word === '+' || word.includes('&'))) return '';
  return wordsOf(stem(kept.join(' '))).at(-1) ?? '';
}
