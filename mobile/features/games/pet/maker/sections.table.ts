/*
 * Lists what can be changed on a pet, as sections that each hold one or more parts. The table is
 * plain data, and its order is the order of the arrays. A part's kind says which further field it
 * carries, and listColors in palettes.ts branches on the same kind to find the colours for it.
 */
import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import type { FaceFeature } from '@corvanta/shared/src/games/pets/faceStyles.table';
import type { Slot } from '@corvanta/shared/src/games/pets/geometry';

/**
 * Checking kind narrows the type: 'styles' brings a feature, 'pieces' a slot. A new kind would
 * compile in listColors without a branch of its own and get no colours there.
 */
export type MakerPart = { label: Phrase } & (
  | { kind: 'flavors' }
  | { kind: 'styles'; feature: FaceFeature }
  | { kind: 'pieces'; slot: Slot }
  | { kind: 'everything' }
  | { kind: 'scenes' }
);

/**
 * The slot is the key into look.equip. The slot 'face' means beards and masks and stands in the
 * hair section, while the section 'face' holds only styles.
 */
const pieces = (slot: Slot, label: Phrase): MakerPart => ({ kind: 'pieces', slot, label });
const styles = (feature: FaceFeature, label: Phrase): MakerPart => ({ kind: 'styles', feature, label });

/** What can be chosen for a pet, from its body to what is around it. */
export const MAKER_SECTIONS: readonly { id: string; label: Phrase; parts: readonly MakerPart[] }[] = [
  { id: 'body', label: phrase('Body', 'pet'), parts: [{ kind: 'flavors', label: phrase('Body', 'pet') }] },
  {
    id: 'face',
    label: phrase('Face'),
    parts: [
      styles('eyes', phrase('Eyes')),
      styles('mouth', phrase('Mouth')),
      styles('brows', phrase('Brows')),
      styles('lashes', phrase('Lashes')),
      styles('nose', phrase('Nose')),
      styles('cheeks', phrase('Cheeks')),
      styles('marks', phrase('Marks', 'face')),
    ],
  },
  {
    id: 'hair',
    label: phrase('Hair'),
    parts: [
      pieces('hair', phrase('Hair')),
      pieces('headwear', phrase('Hats')),
      pieces('headband', phrase('Headbands')),
      pieces('eyewear', phrase('Glasses', 'eyes')),
      pieces('face', phrase('Beards and masks')),
      pieces('ears', phrase('Ears')),
    ],
  },
  {
    id: 'clothes',
    label: phrase('Clothes'),
    parts: [
      pieces('top', phrase('Tops')),
      pieces('bottom', phrase('Trousers and skirts')),
      pieces('shoes', phrase('Shoes')),
      pieces('socks', phrase('Socks')),
      pieces('gloves', phrase('Gloves')),
      pieces('neck', phrase('Neck', 'clothes')),
      pieces('waist', phrase('Belts')),
      pieces('back', phrase('Back', 'clothes')),
    ],
  },
  {
    id: 'extras',
    label: phrase('Extras'),
    parts: [
      pieces('held', phrase('In the hand')),
      pieces('pet', phrase('Companions')),
      pieces('aura', phrase('Effects')),
      { kind: 'scenes', label: phrase('Places') },
    ],
  },
  { id: 'all', label: phrase('Everything'), parts: [{ kind: 'everything', label: phrase('Everything') }] },
];
