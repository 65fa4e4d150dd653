/*
 * Answers the requests about recipes: a person's own, the open ones, and copies, sharing and
 * pictures. A handler first finds out who asks, then lets the recipe box find the recipe and check
 * that this person may have it, and saves a changed object back through the same box. Own recipes
 * go through `requireOwn`, those of others through `requireShown`. Recipes leave through
 * `withAddresses`. The feed joins what people published with the recipe library.
 */
import { showsSection } from '../../access/showsSection.ts';
import { requirePerson } from '../../account/requirePerson.ts';
import type { FastifyRequest } from 'fastify';
import { readOwner } from '../../access/readOwner.ts';
import { authenticate, authenticateAs } from '../../account/authenticate.ts';
import { answer } from '../../api/answer.ts';
import { newId } from '../../sync/answerOnce.ts';
import type { ServerModule } from '../../context.ts';
import { withAddresses } from '../../api/content/content.ts';
import { readOptionalText, readRecord, readText } from '../../api/input.ts';
import { openMediaAssets } from '../../uploads/mediaAssets.ts';
import { answerPage, readPage } from '../../api/paging.ts';
import { serve } from '../../api/route.ts';
import { choosePhoto } from './choosePhoto.ts';
import { filterRecipes } from './filterRecipes.ts';
import { readRecipe } from './readRecipe.ts';
import { type KnownRecipe, openRecipeBox, recipesSchema, unknownRecipe } from './recipeBox.ts';
import { getRecipeLibrary } from './recipeLibrary.ts';

/**
 * Only for routes whose path has `:recipeId`. Those with a slug read `slug` themselves, as the
 * cast would hide a missing one.
 */
const readId = (request: FastifyRequest) => (request.params as { recipeId: string }).recipeId;

/** The recipes of a person, and those that are open to all. */
export const recipes: ServerModule = {
  schema: recipesSchema,

  // Others read recipes with their author and their allergens, which must not come from a device.
  syncedTables: { recipes: { savedElsewhere: 'Recipes are saved by their own operation.' } },

  // The copies that others keep stay, without the name of who left.
  farewell: (context) => {
    const box = openRecipeBox(context);
    return (leaver) => box.withoutAuthor(leaver);
  },

  routes: (api, context) => {
    const box = openRecipeBox(context);
    const assets = openMediaAssets(context);
    const answerRecipe = (recipe: KnownRecipe, request: FastifyRequest) =>
      answer(withAddresses(recipe, request));

    // Built anew for each request, so a recipe that was just published or taken back counts at
    // once.
    const listOpen = () => [...box.listPublic(), ...getRecipeLibrary()];

    serve(api, 'getCreatorProfileRecipes', (request) => {
      const { userId, creatorProfileId } = authenticate(request);
      const { creatorProfileId: asked } = request.params as { creatorProfileId: string };
      const isOwn = asked === 'me' || asked === creatorProfileId;
      if (isOwn) return answer(withAddresses(box.listOwn(userId), request));
      const cook = requirePerson(context, userId, asked);
      // If the person doesn't show this section to who asks, the list is empty rather than
      // refused. Otherwise it has only open recipes, not the unlisted ones.
      const listed = showsSection(context, userId, cook, 'recipes')
        ? listOpen().filter((recipe) => recipe.creatorProfileId === cook.creatorProfileId)
        : [];
      return answer(withAddresses(listed, request));
    });
    serve(api, 'getCreatorProfileRecipe', (request) =>
      answerRecipe(box.requireOwn(readOwner(request, 'read', 'recipes').userId, readId(request)), request),
    );

    serve(api, 'upsertRecipe', (request) => {
      const { userId } = readOwner(request, 'write', 'recipes');
      const body = readRecord(request.body);
      const sentId = readOptionalText(body, 'recipeId');
      const recipeId = newId(request);
      // With a sent id the recipe must be there and be the person's own. Without one, the new id
      // may already have a recipe of this person, which is then saved over instead of a second one
      // being made beside it.
      const known = sentId ? box.requireOwn(userId, sentId) : (box.readOwn(userId, recipeId) ?? { recipeId });
      // Pictures that the recipe already has are taken from it without asking whose they are. A
      // copy may show its author's pictures, and an edit of it would fail otherwise. New ones must
      // be the person's own.
      const findPicture = (mediaAssetId: string) =>
        known.mediaAssets?.find((asset) => asset.mediaAssetId === mediaAssetId) ??
        assets.readOwn(userId, mediaAssetId).asset;
      return answerRecipe(box.save(userId, readRecipe(known, body, findPicture)), request);
    });

    serve(api, 'deleteRecipe', (request) => {
      const { userId } = readOwner(request, 'write', 'recipes');
      // Looks among everybody's recipes to tell two cases apart: one of somebody else is refused
      // as unknown, while one that isn't there goes on and ends well.
      const found = box.findAny(readId(request));
      if (found && found.userId !== userId) throw unknownRecipe();
      box.remove(userId, readId(request));
      return answer({});
    });

    serve(api, 'getRecipeFeed', (request) => {
      const page = readPage(request.query);
      // Filtered before it is cut, so that the total counts the hits on every page. With an offset
      // of 40 and a size of 20, hits 40 to 59 are shown, counted from 0.
      const found = filterRecipes(listOpen(), readRecord(request.query));
      const shown = found.slice(page.offset, page.offset + page.size);
      return answerPage(withAddresses(shown, request), found.length, page);
    });

    // The identifier may be an id or a slug, so links of both kinds work.
    const readShown = (request: FastifyRequest, identifier: string) =>
      box.requireShown(authenticate(request).userId, identifier);

    serve(api, 'getPublicRecipeBySlug', (request) =>
      answerRecipe(readShown(request, (request.params as { slug: string }).slug), request),
    );
    serve(api, 'getPublicRecipeIngredientNutrition', (request) => {
      const { ingredients = [] } = readShown(request, (request.params as { slug: string }).slug);
      return answer(ingredients.map(({ name, quantityGrams, macros }) => ({ name, quantityGrams, macros })));
    });

    serve(api, 'bookmarkRecipe', (request) => {
      const { userId } = authenticate(request);
      return answerRecipe(box.keepCopy(userId, readShown(request, readId(request))), request);
    });

    serve(api, 'shareRecipe', (request) => {
      const { userId } = authenticate(request);
      const recipe = box.requireOwn(userId, readId(request));
      const { visibility = 'PRIVATE' } = recipe;
      // Already shared and with a slug: nothing is saved, and `updatedAt` stays. An open recipe
      // without a slug goes on and is saved with the visibility it has.
      if (visibility !== 'PRIVATE' && recipe.slug) return answerRecipe(recipe, request);
      const open = visibility === 'PRIVATE' ? 'UNLISTED' : visibility;
      return answerRecipe(box.save(userId, { ...recipe, visibility: open }), request);
    });

    serve(api, 'setRecipeSticker', (request) => {
      const { userId } = authenticate(request);
      const recipe = box.requireOwn(userId, readId(request));
      const { asset } = assets.readOwn(userId, readText(readRecord(request.body), 'mediaAssetId'));
      // Taken out first, so that a picture the recipe already has moves to the front and isn't
      // there twice. The front is the place that `isStickerImage` speaks of.
      const others = (recipe.mediaAssets ?? []).filter(
        ({ mediaAssetId }) => mediaAssetId !== asset.mediaAssetId,
      );
      return answerRecipe(
        box.save(userId, { ...recipe, mediaAssets: [asset, ...others], isStickerImage: true }),
        request,
      );
    });

    serve(api, 'regenerateRecipePhoto', (request) => {
      authenticateAs('Admin', request);
      // The administrator needn't own the recipe, so it is looked up among everybody's.
      const found = box.findAny(readId(request));
      const { replace } = readRecord(request.body);
      // Only a real `true` replaces pictures, not the text "true". An unknown recipe gets the same
      // answer as one that keeps its photo.
      if (!found || (found.recipe.mediaAssets?.length && replace !== true)) return answer({ queued: false });
      // Saved for its owner: with the administrator's id it would land among the wrong person's
      // recipes.
      const { userId, recipe } = found;
      box.save(userId, { ...recipe, mediaAssets: [choosePhoto(recipe)], isStickerImage: false });
      return answer({ queued: true });
    });
  },
};
