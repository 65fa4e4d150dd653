/**
 * What to look for to find another app's exercise: its whole name, then ever fewer of the words before what it is.
 * "Seated Chest Press (Machine)" ends with "Press".
 */
export function nameSearches(name: string): string[] {
  const words = name
    .replaceAll(/\([^)]*\)/g, ' ')
    .split(/\s+/)
    .filter(Boolean);
  return [...new Set([name, ...words.map((_, index) => words.slice(index).join(' '))])];
}
