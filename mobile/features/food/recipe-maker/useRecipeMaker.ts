import {
  DEFAULT_RECIPE_PLATE_STYLE,
  type RecipePlateStyle,
} from '@corvanta/shared/src/food/meals/plateStyles';
import type { RecipePreview } from '@corvanta/shared/src/food/meals/RecipePreview';
import { useRef, useState } from 'react';
import { useDraft } from '#/components/draft/useDraft';
import { useLatest } from '#/hooks/useLatest';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { getErrorMessage } from '#/lib/client/apiErrors';
import { createUuidV4 } from '#/lib/ids/recordIds';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { PickedImage } from '#/platform/images/pickedImage';
import { useRecipePhotoUpload } from '#/features/food/recipe-pictures/useRecipePhotoUpload';
import { upsertRecipe } from '../recipes/recipeCalls';
import {
  type DishPicture,
  generateRecipe,
  generateRecipeFromPhoto,
  generateStickerImage,
  type ServingsChoice,
} from './generateRecipe';
import { type ReviewedRecipe, toRecipeBody, toReview } from './toRecipeBody';

/** A recipe that has been written, and what the person makes of it. */
interface Proposal {
  preview: RecipePreview;
  review: ReviewedRecipe;
}

interface Fields {
  description: string;
  servings: ServingsChoice;
  /** The photo that the recipe was written for, once the server has it. */
  photoId: string | null;
  proposal: Proposal | null;
  pictures: readonly DishPicture[];
  chosen: number;
}

const NO_PROPOSAL = { photoId: null, proposal: null, pictures: [], chosen: 0 };
const EMPTY: Fields = { description: '', servings: 'auto', ...NO_PROPOSAL };

/** Has a dish written down and drawn. The recipe is a draft of this device until it is saved. */
export function useRecipeMaker() {
  const { t } = useLocalization();
  const uploadPhoto = useRecipePhotoUpload();
  const [plateStyle, setPlateStyle] = useState<RecipePlateStyle>(DEFAULT_RECIPE_PLATE_STYLE);
  const [isGenerating, setGenerating] = useState(false);
  const [isDrawing, setDrawing] = useState(false);
  const [error, setError] = useState<string | null>(null);
  const { fields, change, forget, isChanged, draftId } = useDraft('recipeMaker', EMPTY);
  const { description, servings, photoId, proposal, pictures, chosen } = fields;
  const latestForget = useLatest(forget); // a picture may arrive while the recipe is being saved
  const photo = useRef<Promise<string | null>>(Promise.resolve(null));
  /** Only the newest answer counts. */
  const run = useRef(0);
  const { guard, isBusy: isSaving } = useSubmitGuard(draftId);

  const draw = async (preview: RecipePreview, style: RecipePlateStyle) => {
    const mine = run.current;
    setDrawing(true);
    try {
      const picture = await generateStickerImage(preview, style);
      if (mine !== run.current) return;
      change((now) => ({ pictures: [...now.pictures, picture], chosen: now.pictures.length }));
    } catch {
      // A recipe is worth having without a picture.
    } finally {
      if (mine === run.current) setDrawing(false);
    }
  };

  const stop = () => {
    run.current += 1;
    photo.current = Promise.resolve(null);
    setError(null);
    setDrawing(false);
    setGenerating(false);
  };

  const startAnew = () => {
    stop();
    forget(); // another dish is another recipe, also after a lost answer
    change({ description, servings, ...NO_PROPOSAL });
    return run.current;
  };

  const sendPhoto = async (source: PickedImage, mine: number) => {
    const sent = await uploadPhoto(source).catch(() => null);
    if (sent && mine === run.current) change({ photoId: sent.mediaAssetId });
    return sent?.mediaAssetId ?? null;
  };

  const generate = async (source?: PickedImage) => {
    const mine = startAnew();
    setGenerating(true);
    if (source) photo.current = sendPhoto(source, mine);
    try {
      const wish = { description: description.trim(), servings };
      const preview = await (source ? generateRecipeFromPhoto(source, wish) : generateRecipe(wish));
      if (mine !== run.current) return;
      if (!preview) throw new Error(t('The generator returned no recipe'));
      change({ proposal: { preview, review: toReview(preview, createUuidV4) } });
      void draw(preview, plateStyle);
    } catch (failure) {
      if (mine !== run.current) return;
      setError(getErrorMessage(failure, t('Something went wrong while generating the recipe')));
    } finally {
      if (mine === run.current) setGenerating(false);
    }
  };

  const changeReview = (toNext: (review: ReviewedRecipe) => Partial<ReviewedRecipe>) =>
    change(({ proposal: now }) =>
      now ? { proposal: { ...now, review: { ...now.review, ...toNext(now.review) } } } : {},
    );

  /** Resolves to true once the recipe is saved, and rejects when it couldn't be. */
  const save = () =>
    guard(async (once) => {
      if (!proposal) return false;
      const { preview, review } = proposal;
      const body = toRecipeBody(preview, review, pictures[chosen] ?? null, (await photo.current) ?? photoId);
      if (!(await upsertRecipe(body, once))) throw new Error(t('Save did not complete'));
      return true;
    });

  return {
    description,
    servings,
    changeWish: (wish: Partial<Pick<Fields, 'description' | 'servings'>>) => change(wish),
    isChanged,
    forget: () => {
      stop();
      latestForget.current();
    },
    plateStyle,
    setPlateStyle,
    isGenerating,
    isDrawing,
    isSaving,
    error,
    review: proposal?.review ?? null,
    changeReview,
    pictures,
    chosen,
    choosePicture: (place: number) => change({ chosen: place }),
    drawAgain: (style: RecipePlateStyle) => {
      setPlateStyle(style);
      if (proposal) void draw({ ...proposal.preview, name: proposal.review.name }, style);
    },
    generate,
    startAnew,
    save,
  };
}
