import { crc32 } from 'node:zlib';
import { BW, BX, BY, CW, FULL_W } from '@corvanta/shared/src/games/pets/geometry';
import { type Dyed, type RevuruLook, STARTER } from '@corvanta/shared/src/games/pets/look';
import { Pix } from '@corvanta/shared/src/games/pets/pix';
import { packHex } from '@corvanta/shared/src/games/pets/ramps';
import { renderFull } from '@corvanta/shared/src/games/pets/renderFull';
import { toPng } from '@corvanta/shared/src/games/pets/spriteFile';
import { clamp } from '@corvanta/shared/src/utils/clamp';
import type { FastifyInstance } from 'fastify';
import { readWardrobe } from './wardrobe.ts';

/** A portrait shows so many of the pet's pixels, from the hair to the hands. */
const SIDE = 64;
const ABOVE = 14;
const MOST_SCALE = 16;

const GROUNDS = ['#7CC8F2', '#FFE08A', '#F79AB0', '#B5E3C0', '#C9B5F0', '#F0A878'];
const HAIR_COLOURS = ['#2B2230', '#3B2A26', '#5B3A29', '#8A4B2D', '#C98A3D', '#E3C07A', '#A9A3B3'];
const CLOTH = ['#E5484D', '#F08A3C', '#FFCB12', '#2E7D55', '#36B8B0', '#3C86C8', '#8B5CF6', '#F7F5F0'];
/** "f-" before a seed stands for a woman's face. */
const HAIR = {
  woman: ['hair-bob', 'hair-waves', 'hair-buns', 'hair-ponytail', 'hair-curls'],
  man: ['hair-crop', 'hair-curls', 'hair-quiff', 'hair-crop'],
};
const EYES = ['button', 'bead', 'open', 'shining', 'relaxed'];
const MOUTHS = ['smile', 'gentle', 'grin', 'cheer', 'smirk'];
const NOSES = ['none', 'dot', 'button', 'snub'];
const CHEEKS = ['none', 'blush', 'rosy'];
const MARKS = ['none', 'none', 'none', 'freckles', 'mole'];
const GLASSES = ['eyes-round', 'eyes-square'];
const TOPS = ['top-tee', 'top-stripes', 'top-jersey', 'top-hoodie'];

interface Portrait {
  look: RevuruLook;
  ground: string;
}

/** The same seed always gives the same face. */
function readSeed(seed: string, skinTones: readonly string[]): Portrait {
  let state = crc32(seed);
  const pick = <Item>(items: readonly Item[]): Item => {
    state = (Math.imul(state, 1_664_525) + 1_013_904_223) >>> 0;
    return items[(state >>> 8) % items.length] as Item;
  };
  const dyed = (id: string, colour: string): Dyed => ({ id, colors: [colour, null] });
  const isWoman = seed.startsWith('f-');
  const hairColour = pick(HAIR_COLOURS);
  const look: RevuruLook = {
    ...STARTER,
    view: 'stand',
    flavor: dyed('classic', pick(skinTones)),
    face: {
      ...STARTER.face,
      eyes: pick(EYES),
      mouth: pick(MOUTHS),
      nose: pick(NOSES),
      cheeks: pick(CHEEKS),
      marks: pick(MARKS),
      lashes: isWoman ? 'flick' : 'none',
      browColor: hairColour,
    },
    equip: {
      hair: dyed(pick(isWoman ? HAIR.woman : HAIR.man), hairColour),
      top: dyed(pick(TOPS), pick(CLOTH)),
      ...(pick([true, false, false, false]) && { eyewear: dyed(pick(GLASSES), '#2B2230') }),
    },
  };
  return { look, ground: pick(GROUNDS) };
}

function drawPortrait(seed: string): Pix {
  const wardrobe = readWardrobe();
  const { look, ground } = readSeed(seed, wardrobe.skinTones);
  const picture = new Pix(SIDE, SIDE);
  picture.data.fill(packHex(ground));
  const left = FULL_W - CW + BX + BW / 2 - SIDE / 2;
  picture.blit(renderFull(look, wardrobe).crop(left, BY - ABOVE, SIDE, SIDE));
  return picture;
}

/** Stands in for the service that draws faces for people without a photo, as pets are drawn. */
export function serveAvatars(server: FastifyInstance) {
  server.get<{ Params: { file: string }; Querystring: { size?: string } }>(
    '/revurumaker/api/avatar/:file',
    async ({ params, query }, reply) => {
      const seed = params.file.replace(/\.png$/, '');
      const scale = clamp(Math.round(Number(query.size) / SIDE) || 1, 1, MOST_SCALE);
      const png = await toPng(drawPortrait(seed), scale);
      return reply
        .header('Content-Type', 'image/png')
        .header('Cache-Control', 'public, max-age=604800')
        .send(Buffer.from(png));
    },
  );
}
