import { normalizeText, wordsOf } from '../../text/foodWords.ts';

const MOST_SUGGESTIONS = 3;

/** The first suggestions that go on where the typed text ends. */
export function matchSearchSuggestions(query: string, suggestions: readonly string[]): string[] {
  const asked = normalizeText(query);
  if (!asked) return [];
  const goesOn = (suggestion: string) => {
    const text = normalizeText(suggestion);
    return text !== asked && (text.startsWith(asked) || wordsOf(text).some((word) => word.startsWith(asked)));
  };
  return suggestions.filter(goesOn).slice(0, MOST_SUGGESTIONS);
}
