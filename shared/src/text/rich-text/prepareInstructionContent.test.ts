import { expect, it } from 'vitest';
import { prepareInstructionContent } from './prepareInstructionContent.ts';
import { splitHardBreakLists } from './splitHardBreakLists.ts';
import type { TipTapNode } from './tipTapNode.ts';

const text = (value: string): TipTapNode => ({ type: 'text', text: value });

/** A paragraph with a line break for each "/". */
const paragraph = (value: string): TipTapNode => ({
  type: 'paragraph',
  content: value
    .split('/')
    .flatMap((line, index) => [...(index > 0 ? [{ type: 'hardBreak' }] : []), ...(line ? [text(line)] : [])]),
});
const doc = (...content: TipTapNode[]): TipTapNode => ({ type: 'doc', content });

/** Blocks as short texts: "a/b" for a paragraph, "ol4(a|b)" for a list that starts at 4. */
function outline(node: TipTapNode): string {
  const children = node.content ?? [];
  switch (node.type) {
    case 'text':
      return node.text ?? '';
    case 'hardBreak':
      return '/';
    case 'orderedList':
      return `ol${node.attrs ? String(node.attrs.start) : ''}(${children.map(outline).join('|')})`;
    case 'bulletList':
      return `ul(${children.map(outline).join('|')})`;
    case 'blockquote':
      return `quote(${children.map(outline).join(' ')})`;
    case 'doc':
      return children.map(outline).join(' ');
    default:
      return children.map(outline).join('');
  }
}

it.each([
  ['numbered paragraphs', ['1. a', '2) b', '3. c'], 'ol(a|b|c)'],
  ['a list that starts later, with a blank inside', ['4. a', ' ', '5. b', 'end'], 'ol4(a|b) end'],
  ['one number alone', ['1. a', 'b'], '1. a b'],
  ['one dash alone', ['- a', 'b'], 'ul(a) b'],
  ['numbers, then dashes', ['1. a', '2. b', '- c'], 'ol(a|b) ul(c)'],
  ['no marker without its blank', ['1.5 kg', '2.5 kg', '-a'], '1.5 kg 2.5 kg -a'],
  ['lines', ['Do this/- a/- b'], 'Do this ul(a|b)'],
  ['lines with one number alone', ['1. a//b'], '1. a//b'],
  ['lines of every sort', ['a/b//3. c/4. d//- e/f'], 'a/b ol3(c|d) ul(e) f'],
  ['dashed lines', ['- a/- b'], 'ul(a|b)'],
])('makes lists of %s', (_, paragraphs, expected) => {
  expect(outline(prepareInstructionContent(doc(...paragraphs.map(paragraph))))).toBe(expected);
});

it('looks for lists in quotes and list items', () => {
  const quote = { type: 'blockquote', content: [paragraph('1. a'), paragraph('2. b'), paragraph('c/- d')] };
  expect(outline(prepareInstructionContent(doc(quote)))).toBe('quote(ol(a|b) c ul(d))');
});

it('splits lines only where a paragraph has several', () => {
  const document = doc(paragraph('- a'), paragraph('- b/- c'));
  expect(splitHardBreakLists(document)).toBe(document);
  expect(outline(document)).toBe('- a ul(b|c)');
});

it('marks a leading label across styled letters, once', () => {
  const bold = { type: 'bold' };
  const document = doc({
    type: 'paragraph',
    content: [
      text('⚠️ War'),
      { type: 'text', text: 'ning: slow', marks: [bold] },
      { type: 'hardBreak' },
      text('Note: b'),
    ],
  });
  const label = { type: 'instructionLabel', attrs: { tone: 'warning' } };
  const expected = [
    text('⚠️ '),
    { type: 'text', text: 'War', marks: [label] },
    { type: 'text', text: 'ning:', marks: [bold, label] },
    { type: 'text', text: ' slow', marks: [bold] },
    { type: 'hardBreak' },
    text('Note: b'),
  ];
  expect(prepareInstructionContent(document).content?.[0]?.content).toEqual(expected);
  expect(prepareInstructionContent(document).content?.[0]?.content).toEqual(expected);
});

it.each([
  ['Tip: breathe', 'success'],
  ['DON’T: bounce', 'danger'],
  ['Step 2: pull', 'primary'],
  ['Notebook: bring it', undefined],
  ['A tip: breathe', undefined],
])('reads the label of "%s" as %s', (line, tone) => {
  const marks = prepareInstructionContent(doc(paragraph(line))).content?.[0]?.content?.[0]?.marks;
  expect(marks?.[0]?.attrs?.tone).toBe(tone);
});
