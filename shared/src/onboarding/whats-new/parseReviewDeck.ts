import { attributeOf, byLine, type Parsed, splitSections } from './markdownSections.ts';

/** What somebody wrote about the app in a store. */
export interface ReviewDeckEntry {
  title: string;
  body: string;
  author: string;
  source: string;
  /** 1 to 5. */
  rating: number;
}

export function parseReviewDeck(markdown: string): Parsed<ReviewDeckEntry[]> {
  const { sections, errors } = splitSections(markdown);
  if (sections.length === 0) errors.push({ line: 1, message: 'Add at least one "## " review.' });
  const reviews = sections.flatMap((section) => {
    const { title, body, line, attributes } = section;
    const author = attributeOf(section, 'author') ?? '';
    const source = attributeOf(section, 'source') ?? '';
    const rating = Number(attributes.get('rating')?.value ?? 5);
    const problems = [
      !author && `"${title}" needs an "author:".`,
      !source && `"${title}" needs a "source:".`,
      !(Number.isInteger(rating) && rating >= 1 && rating <= 5) &&
        `"${title}" rating must be a whole number from 1 to 5.`,
      !body && `"${title}" has no review text.`,
    ].filter((problem) => problem !== false);
    errors.push(...problems.map((message) => ({ line, message })));
    return problems.length === 0 ? [{ title, body, author, source, rating }] : [];
  });
  return { value: reviews.length > 0 ? reviews : null, errors: errors.toSorted(byLine) };
}
