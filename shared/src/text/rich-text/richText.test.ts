import { describe, expect, it } from 'vitest';
import { collectTipTapHeadings } from './collectTipTapHeadings.ts';
import { normalizeToTipTapNode } from './normalizeToTipTapNode.ts';
import type { TipTapNode } from './tipTapNode.ts';
import { tipTapContentToPlainText } from './tipTapContentToPlainText.ts';

const paragraph = (text: string): TipTapNode => ({ type: 'paragraph', content: [{ type: 'text', text }] });
const doc = (...content: TipTapNode[]): TipTapNode => ({ type: 'doc', content });
const heading = (text: string, attrs: Record<string, unknown> = {}): TipTapNode => ({
  type: 'heading',
  attrs,
  content: [{ type: 'text', text }],
});

describe('normalizeToTipTapNode', () => {
  it.each([
    ['nothing', null, null],
    ['an empty text', '', null],
    ['a number', 5, null],
    ['an object of another kind', { id: 1 }, null],
    ['a word', 'squat', doc(paragraph('squat'))],
    ['a text that is JSON by accident', '[3]', doc(paragraph('[3]'))],
    ['the JSON of a document', JSON.stringify(doc(paragraph('a'))), doc(paragraph('a'))],
    ['a list of nodes', [paragraph('a'), paragraph('b')], doc(paragraph('a'), paragraph('b'))],
    ['a lone node', heading('a'), doc(heading('a'))],
    ['a lone text', { type: 'text', text: 'a', marks: [{ type: 'bold' }] }, doc(paragraph('a'))],
  ])('reads %s', (_, value, expected) => {
    expect(normalizeToTipTapNode(value)).toEqual(expected);
  });
});

describe('plain text', () => {
  it('keeps lines and drops what nobody sees', () => {
    const items = ['a', 'b'].map((text) => ({ type: 'listItem', content: [paragraph(text)] }));
    expect(tipTapContentToPlainText(doc(paragraph('one   '), paragraph('two')))).toBe('one\ntwo');
    expect(tipTapContentToPlainText({ type: 'bulletList', content: items })).toBe('a\n\nb');
  });
});

describe('collectTipTapHeadings', () => {
  const idsOf = (...headings: TipTapNode[]) =>
    collectTipTapHeadings(doc(...headings)).headings.map(({ id }) => id);

  it('gives each heading an id of its own', () => {
    expect(idsOf(heading('Intro'), heading('Intro'), heading('x', { id: 'intro-1' }))).toEqual([
      'intro',
      'intro-1',
      'intro-1-1',
    ]);
    expect(idsOf(heading('x', { id: 'intro-1' }), heading('Intro'), heading('Intro'))).toEqual([
      'intro-1',
      'intro',
      'intro-2',
    ]);
    expect(idsOf(heading(' '), heading('Über uns!'), heading('?'))).toEqual(['über-uns', 'heading-1']);
  });

  it('finds nested headings and can keep the top level alone', () => {
    const nested = heading('B', { level: 3 });
    const document = doc(
      heading('A', { level: 2 }),
      { type: 'blockquote', content: [nested] },
      heading('C', { level: '2' }),
    );
    const all = collectTipTapHeadings(document);
    expect(all.headings.map(({ text, level }) => text + level)).toEqual(['A2', 'B3', 'C2']);
    expect(all.idByNode.get(nested)).toBe('b');
    expect(collectTipTapHeadings(document, { topLevelOnly: true }).headings.map(({ text }) => text)).toEqual([
      'A',
      'C',
    ]);
    expect(collectTipTapHeadings(document, { maxLevel: 2 }).headings).toHaveLength(2);
  });
});
