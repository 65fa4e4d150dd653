import { clamp } from '../../utils/clamp.ts';
import { childrenOf, textOf, type TipTapNode } from './tipTapNode.ts';

export type InstructionTone = 'primary' | 'danger' | 'warning' | 'info' | 'success';

const LABEL_MARK = 'instructionLabel';

const LABELS_BY_TONE: Record<InstructionTone, readonly string[]> = {
  danger: ['danger', 'stop', 'never', "don[’']t", 'do not', 'avoid'],
  warning: ['warning', 'caution', 'careful', 'important', 'common mistakes?', 'mistakes?', 'safety'],
  info: ['info', 'notes?', 'remember', 'why', 'equipment', 'breathing'],
  success: ['(?:pro )?tips?', "coach(?:[’']s|es)? tips?", 'goal', 'benefits?'],
  primary: [
    'step \\d{1,2}',
    'set-?up',
    'start(?:ing position)?',
    'execution',
    'movement',
    'how to',
    'cues?',
    'finish',
    'tempo',
    'rest',
    'easier',
    'harder',
    'variations?',
    'modifications?',
    'regressions?',
    'progressions?',
  ],
};

// A warning sign or a quotation mark may stand before the label.
const toMatcher = (labels: readonly string[]) =>
  new RegExp(`^([^\\p{L}\\p{N}]*)((?:${labels.join('|')})\\s*:)`, 'iu');

const MATCHERS = Object.entries(LABELS_BY_TONE).map(([tone, labels]) => ({
  tone,
  matcher: toMatcher(labels),
}));

/** Marks a label such as "Warning:" at the start of a paragraph, even if its letters have several styles. */
export function markLeadingLabel(paragraph: TipTapNode): void {
  const children = childrenOf(paragraph);
  if (children.some((child) => child.marks?.some((mark) => mark.type === LABEL_MARK))) return;
  const firstOther = children.findIndex((child) => child.type !== 'text');
  const leading = firstOther === -1 ? children : children.slice(0, firstOther);
  const label = matchLeadingInstructionLabel(leading.map(textOf).join(''));
  if (!label) return;

  let offset = 0;
  const marked = leading.flatMap((child) => {
    const text = textOf(child);
    const start = clamp(label.start - offset, 0, text.length);
    const end = clamp(label.end - offset, 0, text.length);
    offset += text.length;
    if (start === end) return child;
    const inside = {
      ...child,
      text: text.slice(start, end),
      marks: [...(child.marks ?? []), { type: LABEL_MARK, attrs: { tone: label.tone } }],
    };
    return [{ ...child, text: text.slice(0, start) }, inside, { ...child, text: text.slice(end) }].filter(
      (part) => part.text !== '',
    );
  });
  paragraph.content = [...marked, ...children.slice(leading.length)];
}

function matchLeadingInstructionLabel(text: string) {
  for (const { tone, matcher } of MATCHERS) {
    const match = matcher.exec(text);
    if (match?.[1] !== undefined) return { tone, start: match[1].length, end: match[0].length };
  }
  return null;
}
