import type { RecipePlateStyle } from '@corvanta/shared/src/food/meals/plateStyles';
import { useRef, useState } from 'react';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { getErrorMessage } from '#/lib/client/apiErrors';
import { createTries } from '#/lib/client/createTries';
import { createUuidV4 } from '#/lib/ids/recordIds';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { PickedImage } from '#/platform/images/pickedImage';
import { useRecipePhotoUpload } from '#/features/food/recipe-pictures/useRecipePhotoUpload';
import { upsertRecipe } from '../../recipes/recipeCalls';
import { generateRecipeFromPhoto, generateStickerImage, type ServingsChoice } from '../generateRecipe';
import { toRecipeBody, toReview } from '../toRecipeBody';

export interface PhotoRunItem {
  photo: PickedImage;
  status: 'waiting' | 'generating' | 'imaging' | 'saving' | 'done' | 'failed';
  error: string | null;
  recipeName: string | null;
}

interface Wish {
  description: string;
  servings: ServingsChoice;
  plateStyle: RecipePlateStyle;
}

/** Turns each of several photos into a saved recipe, one after the other. */
export function usePhotoRun() {
  const { t } = useLocalization();
  const uploadPhoto = useRecipePhotoUpload();
  const [items, setItems] = useState<readonly PhotoRunItem[]>([]);
  const wish = useRef<Wish>(undefined);
  const { guard } = useSubmitGuard();

  const change = (photo: PickedImage, part: Partial<PhotoRunItem>) =>
    setItems((now) => now.map((item) => (item.photo === photo ? { ...item, ...part } : item)));

  const triesOf = useRef(new Map<PickedImage, ReturnType<typeof createTries>>());

  const turnIntoRecipe = async (photo: PickedImage) => {
    const tries = triesOf.current.get(photo) ?? createTries();
    triesOf.current.set(photo, tries);
    if (!wish.current) return;
    change(photo, { status: 'generating', error: null });
    try {
      const [sent, preview] = await Promise.all([
        uploadPhoto(photo).catch(() => null),
        generateRecipeFromPhoto(photo, wish.current),
      ]);
      if (!preview) throw new Error(t('No recipe was returned'));
      change(photo, { status: 'imaging', recipeName: preview.name ?? null });
      const picture = await generateStickerImage(preview, wish.current.plateStyle).catch(() => null);
      change(photo, { status: 'saving' });
      const body = toRecipeBody(preview, toReview(preview, createUuidV4), picture, sent?.mediaAssetId);
      if (!(await tries.run((once) => upsertRecipe(body, once)))) throw new Error(t('Save did not complete'));
      change(photo, { status: 'done' });
    } catch (failure) {
      change(photo, { status: 'failed', error: getErrorMessage(failure, t('Import failed')) });
    }
  };

  const waiting = useRef<PickedImage[]>([]);
  /** Those that are asked for while others are worked on have their turn after them. */
  const run = (photos: readonly PickedImage[]) => {
    waiting.current.push(...photos);
    return guard(async () => {
      for (let next = waiting.current.shift(); next; next = waiting.current.shift())
        await turnIntoRecipe(next);
    });
  };

  return {
    items,
    start: (photos: readonly PickedImage[], forAll: Wish) => {
      wish.current = forAll;
      setItems(photos.map((photo) => ({ photo, status: 'waiting', error: null, recipeName: null })));
      void run(photos);
    },
    retry: ({ photo }: PhotoRunItem) => {
      change(photo, { status: 'waiting', error: null });
      void run([photo]);
    },
  };
}
