import { createReadStream, readFileSync } from 'node:fs';
import type { OntologyPack } from '@corvanta/shared/src/food/food-engine/pack';
import type { ServerModule } from '../../context.ts';
import { CONTENT_FOLDER } from '../../api/content/content.ts';
import { Refusal } from '../../api/refusal.ts';
import { PRODUCTS } from './products.table.ts';

const GROUNDS = ['#1F4D3A', '#7A2E4D', '#23436B', '#8A4B12', '#4A3B7C', '#2F5D62'];

let known: ReadonlyMap<string, string | null> | undefined;

/** The makers and restaurants with the file of their sign. Makers have none, and get their initials. */
function getBrands(): ReadonlyMap<string, string | null> {
  if (known) return known;
  const pack = JSON.parse(readFileSync(`${CONTENT_FOLDER}/food-pack.json`, 'utf8')) as OntologyPack;
  const brands = pack.nodes.filter(({ k }) => k === 'b');
  return (known = new Map([
    ...PRODUCTS.map(([, , maker]): [string, null] => [maker.toLowerCase(), null]),
    ...brands.map(({ n, m }): [string, string | null] => [n.toLowerCase(), typeof m === 'string' ? m : null]),
  ]));
}

/** The signs of brands. Pictures are loaded without a token, so everybody may ask. */
export const brandLogos: ServerModule = {
  routes: (api) => {
    api.get('/brands/logo', (request, reply) => {
      const { brand } = request.query as { brand?: unknown };
      const name = typeof brand === 'string' ? brand.trim().toLowerCase() : '';
      const sign = getBrands().get(name);
      if (sign === undefined) throw new Refusal(404, 'This brand has no sign here.', 'unknown_brand');
      void reply.type('image/svg+xml').header('Cache-Control', 'public, max-age=604800');
      return reply.send(
        sign === null ? drawInitials(name) : createReadStream(`${CONTENT_FOLDER}/restaurants/${sign}.svg`),
      );
    });
  },
};

function drawInitials(name: string): string {
  const letters = name
    .split(/[^a-z]+/)
    .map((word) => word.charAt(0).toUpperCase())
    .join('')
    .slice(0, 2);
  const ground = GROUNDS[name.length % GROUNDS.length];
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 96 96"><rect width="96" height="96" rx="22" fill="${ground}"/><text x="48" y="62" fill="#FFFFFF" font-family="Georgia, serif" font-size="40" font-weight="700" text-anchor="middle">${letters}</text></svg>`;
}
