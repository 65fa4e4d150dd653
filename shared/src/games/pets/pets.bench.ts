/*
 * Measures how long one full drawing takes once the wardrobe is unpacked and the look is built, so
 * that reading and parsing stay out of the time.
 */
import { readFileSync } from 'node:fs';
import type { BenchJob } from '../../../../scripts/benchJob.ts';
import { unpackCatalogue } from './catalogue.ts';
import { sanitize, STARTER } from './look.ts';
import type { PackedCatalogue } from './packed.ts';
import { renderFull } from './renderFull.ts';

const FILE = new URL('../../../../content/media/revuru/wardrobe.json', import.meta.url);

/** A pet that wears the last piece of every slot, drawn for the first time. */
function timeToDraw(): number {
  const wardrobe = unpackCatalogue(JSON.parse(readFileSync(FILE, 'utf8')) as PackedCatalogue);
  // Later entries overwrite earlier ones with the same slot, which leaves one piece for each.
  const equip = Object.fromEntries([...wardrobe.items.values()].map(({ slot, id }) => [slot, { id }]));
  const look = sanitize({ ...STARTER, equip }, wardrobe);
  // An untimed drawing goes first, so that one-time work it shares with the next isn't measured.
  renderFull(STARTER, wardrobe);
  const started = performance.now();
  renderFull(look, wardrobe);
  return performance.now() - started;
}

export const jobs: BenchJob[] = [
  { name: 'a fully dressed pet is drawn, in ms', atMost: 30, run: () => Promise.resolve(timeToDraw()) },
];
