import { dataLineRuns } from '@corvanta/shared/src/share-cards/lookLayers';
import { layoutCard } from '@corvanta/shared/src/share-cards/layoutCard';
import type { VaviLayer, VaviPreset } from '@corvanta/shared/src/share-cards/VaviPreset';
import { VECTOR_FACE } from '@corvanta/shared/src/share-cards/letters/vectorLetters';
import { describe, expect, test } from 'vitest';
import { widgetTemplates } from '../stickers/widgetTemplates';
import { sampleCards } from '../testing/sampleCards';
import { STUDIO_FONTS } from './studioFonts';
import { vaviPresets } from './vaviPresets';

const PLAIN = { collageLayoutId: null, collageDesignId: null };
const cards = Object.entries(sampleCards);
const wordsOf = (layers: readonly VaviLayer[], card: (typeof sampleCards)[string]) =>
  layers.map((layer) => {
    if (layer.type === 'data')
      return dataLineRuns(layer, card)
        .map(({ text }) => text)
        .join('');
    return layer.type === 'text' && typeof layer.content === 'string' ? layer.content : '';
  });

describe.each(vaviPresets.map((look): [string, VaviPreset] => [look.id, look]))('%s', (_id, look) => {
  test.each(cards)('has a place for everything about "%s"', (_name, card) => {
    const { layers, width, height } = layoutCard(look, PLAIN, card);
    const ids = layers.map(({ id }) => id);
    expect(new Set(ids).size).toBe(ids.length);
    // Light may leave the card, words and photos may not.
    const isOutside = ({ type, rect }: VaviLayer) =>
      rect.width <= 0 ||
      rect.height <= 0 ||
      (type !== 'shape' &&
        (rect.x < 0 || rect.y < 0 || rect.x + rect.width > width || rect.y + rect.height > height));
    expect(layers.filter(isOutside).map(({ id }) => id)).toEqual([]);
    expect(wordsOf(layers, card).join('\n')).not.toMatch(/undefined|NaN|\bnull\b/);
  });

  test('credits whoever has measured', () => {
    const { swim } = sampleCards;
    if (!swim) throw new Error('There is no swim.');
    expect(wordsOf(layoutCard(look, PLAIN, swim).layers, swim).join('\n')).toContain('Garmin Forerunner 965');
  });
});

test('looks and stickers are written in fonts that the studio fetches', () => {
  const layers = vaviPresets.flatMap((look) =>
    cards.flatMap(([, card]) => layoutCard(look, PLAIN, card).layers),
  );
  const fields = widgetTemplates.flatMap((template) => (template.kind === 'text' ? template.fields : []));
  const families = [...layers, ...fields].flatMap((one) => ('font' in one ? one.font.family : []));
  const fetched = families.filter((family) => !family.startsWith('Inter-') && family !== VECTOR_FACE);
  expect(STUDIO_FONTS).toEqual(expect.arrayContaining(fetched));
});
