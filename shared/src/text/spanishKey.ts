/** "Panes" is "pan", "tomates" is "tomate" and "nueces" is "nuez": without their endings they are the same. */
export function spanishKey(word: string): string {
  if (word.length <= 3 || /\d/.test(word)) return word;
  const singular = word.replace(/s$/, '');
  return singular.length <= 3 ? singular : singular.replace(/e$/, '').replace(/c$/, 'z');
}
