/**
 * Holds the showcase texts in the order in which they are shown, each page in one of two shapes
 * told apart by `kind`. Code has to check `kind` before it reads the other fields, as the two
 * shapes share none of them. A long body is one string, with an empty line between its paragraphs.
 * The screen uses titles and headlines as React keys, so no two pages may have the same one.
 */
export type ShowcasePage =
  | { kind: 'long'; title: string; body: string }
  | { kind: 'short'; headline: string; sub: string };

/** What new people could read. Words between asterisks stand out. */
export const SHOWCASE_PAGES: readonly ShowcasePage[] = [
  {
    kind: 'short',
    headline: 'The best workout is the **next** one.',
    sub: 'Log it set by set. We keep the numbers, so that you can lift.',
  },
  {
    kind: 'short',
    headline: 'Eat. **Say it.** Done.',
    sub: 'Two eggs and a slice of toast are one sentence, and a line in your diary.',
  },
  {
    kind: 'long',
    title: 'Why we write **everything** down',
    body: 'Nobody remembers what they lifted three weeks ago. *You shouldn’t have to.*\n\nA program is a simple promise: a little more than last time, and a lighter week when it gets too much. It only works when last time is known.\n\nSo the app writes it down, also in a cellar gym without signal. What you have logged is on your phone first. It goes to our server when there is one, and comes back on your next phone.\n\nWhat you do with it is up to you. Look at the curve of your squat once a month. Or never look, and notice one day that the **heavy** plates are the ones you reach for.',
  },
  {
    kind: 'short',
    headline: 'Rest is **training**, too.',
    sub: 'See which muscles have recovered, and which would like another day.',
  },
  {
    kind: 'short',
    headline: 'Better with **people**.',
    sub: 'A squad sees that you came, not how heavy it was. That is enough.',
  },
];
