import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { unpackCatalogue } from '@corvanta/shared/src/games/pets/catalogue';
import { EFFECTS } from '@corvanta/shared/src/games/pets/aura/effects';
import { STARTER } from '@corvanta/shared/src/games/pets/look';
import { renderFull } from '@corvanta/shared/src/games/pets/renderFull';
import { expect, test } from 'vitest';
import { root } from '../../scripts/tools.ts';
import { CATALOGUE } from './catalogue.ts';

test('the wardrobe that people get is the one in the tables: else run drawRevuru.ts', () => {
  const shipped = readFileSync(join(root, 'content/media/revuru/wardrobe.json'), 'utf8');
  expect(shipped === JSON.stringify(CATALOGUE)).toBe(true);
});

test('each piece has an id of its own and is to be seen, running and standing', () => {
  const wardrobe = unpackCatalogue(CATALOGUE);
  expect(wardrobe.items.size).toBe(CATALOGUE.items.length);
  const hidden = CATALOGUE.items.flatMap(({ id, slot, art }) =>
    [{}, { view: 'stand' as const }].flatMap((view) => {
      const bare = { ...STARTER, equip: {}, ...view };
      const worn = { ...bare, equip: { [slot]: { id, colors: [null, null] as const } } };
      const before = renderFull(bare, wardrobe).data;
      const changed = renderFull(worn, wardrobe).data.filter((pixel, place) => pixel !== before[place]);
      const isKnown = !art.aura || EFFECTS.has(art.aura);
      return isKnown && changed.length > 8 ? [] : [id];
    }),
  );
  expect(hidden).toEqual([]);
});
