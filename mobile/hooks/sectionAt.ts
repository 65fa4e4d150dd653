/** The last section that begins at or above a line, or an empty text. The tops are those of the sections, by their ids. */
export function sectionAt(tops: Readonly<Record<string, number>>, line: number): string {
  'worklet';
  let found = '';
  let foundTop = Number.NEGATIVE_INFINITY;
  for (const [id, top] of Object.entries(tops)) {
    if (top <= line && top >= foundTop) {
      found = id;
      foundTop = top;
    }
  }
  return found;
}
