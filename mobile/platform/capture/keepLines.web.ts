/**
 * A text that is drawn anew may miss a hundredth of a point, and its last letter goes into a second line. Until the returned
 * function is called, what stands in one line has to stay in it.
 */
export function keepLines(element: HTMLElement): () => void {
  const lines = [...element.querySelectorAll<HTMLElement>('*')].filter(isLine);
  const before = lines.map(({ style }) => style.getPropertyValue('text-wrap'));
  for (const { style } of lines) style.setProperty('text-wrap', 'nowrap');
  return () => {
    for (const [index, { style }] of lines.entries()) style.setProperty('text-wrap', before[index] ?? '');
  };
}

function isLine(element: HTMLElement): boolean {
  if (![...element.childNodes].some(({ nodeType }) => nodeType === Node.TEXT_NODE)) return false;
  const letters = document.createRange();
  letters.selectNodeContents(element);
  const boxes = [...letters.getClientRects()];
  const [first] = boxes;
  // Turned letters have boxes over each other, which says nothing of lines: there is only one for each piece.
  return first !== undefined && boxes.every(({ top }) => Math.abs(top - first.top) < first.height / 2);
}
