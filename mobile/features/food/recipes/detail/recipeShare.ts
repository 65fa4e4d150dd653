import type { Recipe } from '@corvanta/shared/src/food/meals/Recipe';
import { SITE_ORIGIN } from '#/lib/site/siteOrigin';

/** Where others open a recipe. The name before it only tells whose it is. */
export const recipeLink = ({ creatorProfile }: Recipe, slug: string) =>
  `${SITE_ORIGIN}/recipes/${encodeURIComponent(creatorProfile?.userName || 'recipe')}/${encodeURIComponent(slug)}`;

/** The name that a shared recipe is announced with. */
export const sharedAuthor = ({ creatorProfile, authorName }: Recipe): string | undefined =>
  [creatorProfile?.displayName, authorName, creatorProfile?.userName]
    .map((name) => name?.trim())
    .find((name) => name);
