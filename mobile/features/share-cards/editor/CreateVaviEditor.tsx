import { useNavigation } from '@react-navigation/native';
import {
  collageLayoutIdForCount,
  DEFAULT_COLLAGE_DESIGN_ID,
} from '@corvanta/shared/src/share-cards/collages/collageDesigns';
import { collageCanvasHeightFor } from '@corvanta/shared/src/share-cards/collages/collageLayouts';
import {
  carryDocumentToLook,
  filledSlotIdsInOrder,
} from '@corvanta/shared/src/share-cards/carryDocumentToLook';
import { isCollageLook, layoutCard, slotIdsOf } from '@corvanta/shared/src/share-cards/layoutCard';
import { placeMedia } from '@corvanta/shared/src/share-cards/collages/placeMedia';
import type { VaviDocument } from '@corvanta/shared/src/share-cards/VaviDocument';
import type { VaviPreset } from '@corvanta/shared/src/share-cards/VaviPreset';
import { useEffect, useRef, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { AlertDialog } from '#/components/dialog/AlertDialog';
import { ConfirmDialog } from '#/components/dialog/ConfirmDialog';
import { SecondTapShield } from '#/components/press/SecondTapShield';
import { TourAutoStart } from '#/features/tours/guided-tours/TourAutoStart';
import { createVaviTour } from '#/features/tours/guided-tours/tourRegistry';
import { useUnsavedChangesGuard } from '#/hooks/useUnsavedChangesGuard';
import { askBeforeReload } from '#/platform/reload/askBeforeReload';
import { clearScrollMemory } from '../chrome/useScrollMemory';
import { vaviPresets } from '../looks/vaviPresets';
import { MagicVaviFlow, magicVaviReady } from '../magic/MagicVaviFlow';
import { VaviCardContext } from '../widgets/VaviCardContext';
import { emptyDocument, hasOwnContent } from './document/emptyDocument';
import { useCardDraft } from './document/useCardDraft';
import { intoSlots, useSlotMedia } from './document/useSlotMedia';
import { useVaviDocument } from './document/useVaviDocument';
import { addCard } from './output/addCard';
import type { AddedCard } from './output/useCardOutput';
import { LOOKS_SCROLL, LookPicker } from './picker/LookPicker';
import { Studio } from './studio/Studio';
import type { CardSubject } from './subject/CardSubject';
import { useCardContext } from './subject/useCardContext';

/** The choice of a look, then the card in it. */
export function CreateVaviEditor({ subject }: { subject: CardSubject }) {
  const navigation = useNavigation();
  const card = useCardContext(subject);
  const { width, height } = useWindowDimensions();
  // A keyboard or a turned phone doesn't change the shape of a card that is being made.
  const [collageHeight] = useState(() => collageCanvasHeightFor(width, height));
  const editor = useVaviDocument();
  const { document, edit, start } = editor;
  const media = useSlotMedia();
  const [isPicking, setPicking] = useState(true);
  // The next card begins with the first look.
  useEffect(() => () => clearScrollMemory(LOOKS_SCROLL), []);
  const [isMagic, setMagic] = useState(false);
  /** Of the colours that chance has chosen. They stay while somebody looks at other looks. */
  const [seed, setSeed] = useState(0);
  /** As it was saved, shared or added last. */
  const [kept, setKept] = useState<VaviDocument | null>(null);
  const [added, setAdded] = useState<AddedCard | null>(null);
  /** What "back" closes in the studio, or among finished pictures, before it leads to the looks. */
  const closeInside = useRef<(() => boolean) | null>(null);

  const look = vaviPresets.find(({ id }) => id === document?.presetId);
  const layoutOf = (preset: VaviPreset, of: Pick<VaviDocument, 'collageLayoutId' | 'collageDesignId'>) =>
    layoutCard(preset, of, card, collageHeight);

  const isChanged = document !== null && document !== kept && hasOwnContent(document);
  useEffect(() => (isChanged ? askBeforeReload() : undefined), [isChanged]);
  const goStepBack = () => {
    if (isPicking && !isMagic) return false;
    if (closeInside.current?.()) return true;
    if (isMagic) setMagic(false);
    else setPicking(true);
    return true;
  };
  const { workout, activity } = card;
  const forget = useCardDraft({
    id: activity?.fitnessActivityId ?? workout.workoutId ?? '',
    document,
    seed,
    isChanged,
    onCard: (found) => {
      start(found?.document ?? null);
      if (found) setSeed(found.seed);
      setPicking(!found);
    },
  });
  const { confirmDialog } = useUnsavedChangesGuard(navigation, isChanged, {
    onDiscard: forget,
    goStepBack: isPicking && !isMagic ? undefined : goStepBack,
  });

  const open = (preset: VaviPreset, collage: Pick<VaviDocument, 'collageLayoutId' | 'collageDesignId'>) => {
    const next = { presetId: preset.id, ...collage };
    if (!document || !look) return start(emptyDocument(next));
    const target = { ...next, slotIds: slotIdsOf(layoutOf(preset, collage)) };
    return edit((current) => carryDocumentToLook(current, slotIdsOf(layoutOf(look, current)), target));
  };

  const choose = async (preset: VaviPreset) => {
    if (preset.id === document?.presetId) return setPicking(false);
    if (!isCollageLook(preset)) {
      open(preset, { collageLayoutId: null, collageDesignId: null });
      return setPicking(false);
    }
    const filled =
      document && look ? filledSlotIdsInOrder(document, slotIdsOf(layoutOf(look, document))) : [];
    // The card's photos make the collage. Without any, people choose them now.
    const picked = filled.length > 0 ? [] : await media.pick(Infinity);
    if (!picked) return undefined;
    const collage = {
      collageLayoutId: collageLayoutIdForCount(filled.length || picked.length, preset.collageLayouts ?? []),
      collageDesignId: DEFAULT_COLLAGE_DESIGN_ID,
    };
    open(preset, collage);
    const placed = intoSlots(picked, slotIdsOf(layoutOf(preset, collage)));
    if (placed.length > 0) edit((current) => placeMedia(current, placed), 'collage');
    return setPicking(false);
  };

  return (
    <VaviCardContext value={card}>
      {isMagic ? (
        <MagicVaviFlow
          card={card}
          onAdd={(file) => addCard(file, subject)}
          onClose={() => setMagic(false)}
          closeRef={closeInside}
        />
      ) : isPicking || !document || !look ? (
        <LookPicker
          currentId={document?.presetId}
          onChoose={(preset) => void choose(preset)}
          onMagic={magicVaviReady(card) ? () => setMagic(true) : null}
        />
      ) : (
        <Studio
          subject={subject}
          look={look}
          layout={layoutOf(look, document)}
          editor={{ ...editor, document }}
          media={media}
          seed={seed}
          onShuffle={setSeed}
          added={added}
          onAdded={setAdded}
          closeRef={closeInside}
          onKept={setKept}
          onLooks={() => setPicking(true)}
        />
      )}
      <SecondTapShield key={isMagic ? 'magic' : isPicking ? 'looks' : 'card'} isNew />
      <TourAutoStart tour={createVaviTour} enabled={!isPicking} />
      <AlertDialog {...media.alertProps} />
      <ConfirmDialog {...confirmDialog} />
    </VaviCardContext>
  );
}
