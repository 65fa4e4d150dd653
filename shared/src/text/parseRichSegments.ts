export type RichSegment = { text: string; kind: 'normal' | 'bold' | 'italic' };

/** Cuts copy with light emphasis, "Train **hard**, rest *well*", into runs. Markers neither nest nor escape. */
export function parseRichSegments(text: string): RichSegment[] {
  const segments: RichSegment[] = [];
  let end = 0;
  const addNormal = (until: number) => {
    if (until > end) segments.push({ text: text.slice(end, until), kind: 'normal' });
  };
  for (const match of text.matchAll(/\*\*([^]+?)\*\*|\*([^]+?)\*/g)) {
    const [span, bold, italic] = match;
    addNormal(match.index);
    segments.push(bold ? { text: bold, kind: 'bold' } : { text: italic ?? '', kind: 'italic' });
    end = match.index + span.length;
  }
  addNormal(text.length);
  return segments;
}
