import { expect, test } from 'vitest';
import { hasAuthoredContent, restoreDocumentForWeb, setAsideForEditor } from './setAside.ts';
import type { TipTapNode } from './tipTapNode.ts';

const text = (words: string, ...marks: string[]): TipTapNode => ({
  type: 'text',
  text: words,
  ...(marks.length > 0 && { marks: marks.map((type) => ({ type })) }),
});
const paragraph = (...content: TipTapNode[]): TipTapNode => ({ type: 'paragraph', content });
const doc = (...content: TipTapNode[]): TipTapNode => ({ type: 'doc', content });

const table: TipTapNode = { type: 'table', content: [{ type: 'tableRow', content: [paragraph(text('A'))] }] };
const recipe: TipTapNode = { type: 'recipeCard', attrs: { recipeId: 'soup' } };
const coloured = paragraph(text('red', 'textStyle'));
const photo: TipTapNode = { type: 'image', attrs: { src: 'a.webp', width: 900, mediaAssetId: 'a' } };

test('what the editor can’t hold comes back where it stood, or where it was moved to', () => {
  const { editable, aside } = setAsideForEditor(doc(paragraph(text('Hi')), table, coloured, recipe, photo));
  const lines = editable.content ?? [];
  expect(lines.map(({ type }) => type)).toEqual([
    'paragraph',
    'paragraph',
    'paragraph',
    'paragraph',
    'image',
  ]);

  const [hello, first, second, third, picture] = lines as [
    TipTapNode,
    TipTapNode,
    TipTapNode,
    TipTapNode,
    TipTapNode,
  ];
  const edited = doc(third, paragraph(text('New', 'bold')), hello, first, {
    ...picture,
    attrs: { src: 'a.webp', alt: 'Me', width: null },
  });
  expect(second).toBeDefined(); // its line was deleted
  expect(restoreDocumentForWeb(edited, aside)).toEqual(
    doc(recipe, paragraph(text('New', 'bold')), paragraph(text('Hi')), table, {
      type: 'image',
      attrs: { src: 'a.webp', alt: 'Me', width: 900, mediaAssetId: 'a' },
    }),
  );
});

test('an editor that lacks more sets more aside, and mistakes no line that stands in for another block', () => {
  const quote = (...content: TipTapNode[]): TipTapNode => ({ type: 'blockquote', content });
  const written = doc(quote(coloured), { type: 'horizontalRule' }, quote({ type: 'codeBlock' }));
  const forAll = setAsideForEditor(written);
  const forPhone = setAsideForEditor(forAll.editable, ['horizontalRule', 'codeBlock']);
  expect(forPhone.editable.content?.map(({ type }) => type)).toEqual(['paragraph', 'paragraph', 'paragraph']);
  expect(
    restoreDocumentForWeb(restoreDocumentForWeb(forPhone.editable, forPhone.aside), forAll.aside),
  ).toEqual(written);
});

test('a page counts as written once it says or shows something', () => {
  expect([doc(), doc(paragraph(text('  '))), doc({ type: 'horizontalRule' })].some(hasAuthoredContent)).toBe(
    false,
  );
  expect([doc(paragraph(text('a'))), doc(photo), doc(recipe)].every(hasAuthoredContent)).toBe(true);
});
