/*
 * Works out which rows of colours belong to the part being chosen, and what the look becomes when
 * one is picked. listColors branches on the part's kind and reads the current colours from the
 * look, with the wardrobe's own colours behind them. Each pick copies the look that its list was
 * made from and changes one field, so nothing is mutated. The list has to be made anew after every
 * change, since an older pick would bring the older look back.
 */
import type { RevuruWardrobe } from '@corvanta/shared/src/games/pets/catalogue';
import { type Phrase, phrase, phraseFromData } from '@corvanta/shared/src/localization/phrase';
import type { RevuruLook } from '@corvanta/shared/src/games/pets/look';
import type { Dyes } from '@corvanta/shared/src/games/pets/packed';
import type { MakerPart } from './sections.table';

/**
 * Serves brows and pieces in the slots 'hair' and 'face', too.
 */
const HAIR = [
  '#2B2230',
  '#3B2A26',
  '#5B3A29',
  '#8A4B2D',
  '#C98A3D',
  '#E3C07A',
  '#F3E6C4',
  '#A9A3B3',
  '#E5484D',
  '#F79AB0',
  '#8B5CF6',
  '#3C86C8',
  '#4FB477',
];
const CLOTH = [
  '#F7F5F0',
  '#2B2230',
  '#8A8593',
  '#E5484D',
  '#F08A3C',
  '#FFCB12',
  '#4FB477',
  '#2E7D55',
  '#36B8B0',
  '#7CC8F2',
  '#3C86C8',
  '#2E4A7A',
  '#8B5CF6',
  '#F79AB0',
  '#A9703F',
  '#E9D8A6',
];
const EYES = ['#2B2230', '#5B3A29', '#8A5A2B', '#3F7D4E', '#2F7F9E', '#3C6EA8', '#7A7A8C', '#8B5CF6'];
const LIPS = ['#C2475A', '#E5484D', '#F08A7A', '#E58CA8', '#A94A6B', '#7A3B3B', '#8B5CF6'];
const BODIES = ['#F79AB0', '#C9B5F0', '#A8D8F0', '#B5E3C0', '#FFE08A', '#8A8593'];

export interface ColorChoice {
  key: string;
  label: Phrase;
  palette: readonly string[];
  /**
   * The colour to mark as chosen, or null when neither the look nor the wardrobe names one.
   */
  value: string | null;
  pick: (color: string) => RevuruLook;
}

/** One of two colours, the other one as it was. */
const withDye = ([first, second]: Dyes, place: number, color: string): Dyes =>
  place === 0 ? [color, second] : [first, color];

/** What can be coloured of what is being chosen. */
export function listColors(part: MakerPart, look: RevuruLook, wardrobe: RevuruWardrobe): ColorChoice[] {
  const { face, equip, flavor } = look;
  if (part.kind === 'flavors') {
    // Undefined for a body that the wardrobe doesn't know. Then only the rows for limbs and mitts
    // are left.
    const worn = wardrobe.flavors.get(flavor.id);
    const skins = [...wardrobe.skinTones, ...BODIES];
    // Regions marked '-' are skipped inside the loop and not filtered out before it, because place
    // must stay the index into colors. With ['-', 'x'] the single row has place 1, takes CLOTH and
    // changes the second dye.
    const dyes = (worn?.regions ?? []).flatMap((region, place): ColorChoice[] =>
      region === '-' || !worn
        ? []
        : [
            {
              key: region,
              label: phraseFromData(region, 'pet'),
              palette: place === 0 ? skins : CLOTH,
              value: flavor.colors[place] ?? worn.colors[place] ?? null,
              pick: (color) => ({
                ...look,
                flavor: { ...flavor, colors: withDye(flavor.colors, place, color) },
              }),
            },
          ],
    );
    // Limbs without a colour of their own show the body's first colour as chosen. Picking one sets
    // look.limbs, and from then on the body's colour no longer shows here.
    return [
      ...dyes,
      {
        key: 'limbs',
        label: phrase('Arms and legs'),
        palette: skins,
        value: look.limbs ?? flavor.colors[0] ?? worn?.colors[0] ?? null,
        pick: (limbs) => ({ ...look, limbs }),
      },
      {
        key: 'mitts',
        label: phrase('Hands'),
        palette: CLOTH,
        value: look.mitts,
        pick: (mitts) => ({ ...look, mitts }),
      },
    ];
  }
  if (part.kind === 'styles') {
    const faceColor = (
      field: 'eyeColor' | 'browColor' | 'lips',
      palette: readonly string[],
    ): ColorChoice => ({
      key: field,
      label: phrase('Colour'),
      palette,
      value: face[field],
      pick: (color) => ({ ...look, face: { ...face, [field]: color } }),
    });
    if (part.feature === 'eyes') return [faceColor('eyeColor', EYES)];
    if (part.feature === 'brows') return [faceColor('browColor', HAIR)];
    // Lashes, nose, cheeks and marks have no colour to choose.
    return part.feature === 'mouth' ? [faceColor('lips', LIPS)] : [];
  }
  if (part.kind === 'scenes') {
    // A backdrop colour is offered only while no scene is set.
    return look.scene
      ? []
      : [
          {
            key: 'backdrop',
            label: phrase('Colour'),
            palette: CLOTH,
            value: look.backdrop,
            pick: (backdrop) => ({ ...look, backdrop }),
          },
        ];
  }
  // Undefined for an empty slot and for the kind 'everything', which both end in an empty list
  // below.
  const dyed = part.kind === 'pieces' ? equip[part.slot] : undefined;
  const item = dyed && wardrobe.items.get(dyed.id);
  if (!item) return [];
  return item.regions.flatMap((region, place): ColorChoice[] =>
    region === '-'
      ? []
      : [
          {
            key: region,
            label: phraseFromData(region, 'pet'),
            palette: item.slot === 'hair' || item.slot === 'face' ? HAIR : CLOTH,
            value: dyed.colors[place] ?? item.colors[place] ?? null,
            // Sets the dye of this place alone. If the other one is null it stays null, and its
            // row goes on showing the wardrobe's colour.
            pick: (color) => ({
              ...look,
              equip: { ...equip, [item.slot]: { id: dyed.id, colors: withDye(dyed.colors, place, color) } },
            }),
          },
        ],
  );
}
