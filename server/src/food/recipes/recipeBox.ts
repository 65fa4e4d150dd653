/*
 * Stores people's recipes as JSON in the rows that their devices sync, and decides which of them a
 * reader gets. Saving goes through one inner function, which works out nutrients, author and slug
 * anew from what it is given. Copies point to the recipe they come from, and that link serves to
 * find an earlier copy and to take out the name of an author who leaves. The library's recipes
 * aren't stored here, but lookups by id or slug include them.
 */
import { randomUUID } from 'node:crypto';
import type { Recipe } from '@corvanta/shared/src/food/meals/Recipe';
import { openAccess } from '../../access/access.ts';
import { type Account, requireAccount, toCreatorProfile } from '../../account/accounts.ts';
import type { Leaver, ServerContext } from '../../context.ts';
import { inTransaction } from '../../database/inTransaction.ts';
import { Refusal } from '../../api/refusal.ts';
import { openSyncRows } from '../../sync/syncRows.ts';
import type { SyncRow } from '../../sync/SyncRow.ts';
import { customFoodsOf, findIngredientFood } from './ingredientFoods.ts';
import { findLibraryRecipe } from './recipeLibrary.ts';
import { workOutFacts } from './recipeFacts.ts';
import { oncePerServer } from '../../database/oncePerServer.ts';

/**
 * Both indexes are partial, so a query can use them only if it repeats their conditions, as the
 * statements below do. Change them together.
 */
export const recipesSchema = `
  CREATE INDEX IF NOT EXISTS recipes_by_slug ON sync_rows (payload ->> 'slug')
    WHERE table_name = 'recipes' AND NOT is_deleted;
  CREATE INDEX IF NOT EXISTS public_recipes ON sync_rows (version)
    WHERE table_name = 'recipes' AND NOT is_deleted AND payload ->> 'visibility' = 'PUBLIC';`;

export type KnownRecipe = Recipe & { recipeId: string };

/** The recipes that people have written or saved. */
export const openRecipeBox = oncePerServer((context: ServerContext) => {
  const rows = openSyncRows(context);
  const access = openAccess(context);
  // If two rows bear the same slug, the one with the lowest version wins.
  const findBySlug = context.database.prepare(
    `SELECT row_id, user_id FROM sync_rows
     WHERE table_name = 'recipes' AND NOT is_deleted AND payload ->> 'slug' = ? ORDER BY version LIMIT 1`,
  );
  const listPublic = context.database.prepare(
    `SELECT payload FROM sync_rows
     WHERE table_name = 'recipes' AND NOT is_deleted AND payload ->> 'visibility' = 'PUBLIC'
     ORDER BY version DESC`,
  );

  // The inner query takes deleted recipes too, so that copies of a recipe that its author has
  // removed are found as well.
  const listCopies = context.database.prepare(
    `SELECT user_id, payload FROM sync_rows WHERE table_name = 'recipes' AND NOT is_deleted
     AND payload ->> 'originalRecipeId' IN (SELECT row_id FROM sync_rows WHERE table_name = 'recipes' AND user_id = ?)`,
  );

  const toRecipe = (row: SyncRow | undefined) => row && (JSON.parse(row.payload) as KnownRecipe);

  const readOwn = (userId: string, recipeId: string) => toRecipe(rows.findLive(userId, 'recipes', recipeId));

  /** A recipe by its id or its name in links. Private ones of others count as missing. */
  function readShown(readerId: string, identifier: string): KnownRecipe | undefined {
    // The reader's own recipe comes first, by id alone, then the library, then a stored slug, and
    // last the id of somebody else's recipe.
    const own = readOwn(readerId, identifier);
    if (own) return own;
    const inLibrary = findLibraryRecipe(identifier);
    if (inLibrary) return inLibrary;
    const named = findBySlug.get(identifier);
    const row = named
      ? rows.findLive(String(named.user_id), 'recipes', String(named.row_id))
      : rows.find(readerId, 'recipes', identifier);
    const recipe = toRecipe(row);
    // A lookup by id can bring up a deleted row, unlike the one for live rows, so this has to be
    // checked before the recipe is shown.
    if (!row || row.isDeleted || !recipe) return undefined;
    // A recipe without a visibility counts as private. An unlisted one is open to everybody who
    // has its id or slug, though the public list leaves it out.
    const shownTo = (recipe.visibility ?? 'PRIVATE') === 'PRIVATE' ? null : 'everybody';
    const isOpen = access.may(readerId, 'see', { subject: 'recipes', userId: row.userId, shownTo });
    return isOpen ? recipe : undefined;
  }

  function toSlug(name: string | undefined, recipeId: string) {
    // "Crème Brûlée!" becomes "creme-brulee-" here and "creme-brulee" below. Hyphens are trimmed
    // after the cut to 60 characters, since the cut may leave one at the end.
    const words = (name ?? '')
      .normalize('NFKD')
      .replace(/\p{M}/gu, '')
      .toLowerCase()
      .replace(/[^a-z0-9]+/g, '-')
      .slice(0, 60);
    // A name without any Latin letters or digits leaves nothing, and then the slug is "recipe".
    const slug = words.replace(/^-+|-+$/g, '') || 'recipe';
    const isTaken = findLibraryRecipe(slug) || findBySlug.get(slug);
    return isTaken ? `${slug}-${recipeId.slice(0, 8)}` : slug;
  }

  /** Stores a recipe as its owner's devices will get it, with everything that follows from its ingredients. */
  function save(userId: string, recipe: KnownRecipe): KnownRecipe {
    const owner = requireAccount(context, userId);
    const { visibility = 'PRIVATE' } = recipe;
    const facts = workOutFacts(recipe, (ingredient) =>
      findIngredientFood(ingredient, customFoodsOf(rows, userId)),
    );
    // What somebody publishes bears their own name. A private copy names whom it is from.
    const isCopyOnly = recipe.originalRecipeId && visibility === 'PRIVATE';
    const author = toAuthor(owner);
    // The facts come after the recipe's own fields and replace older ones. A slug is made the
    // first time that a recipe is saved as other than private, and it stays through new names and
    // a return to private, so that links keep working.
    const saved: KnownRecipe = {
      ...recipe,
      ...facts,
      ...(recipe.originalRecipeId && {
        authorName: isCopyOnly ? recipe.originalAuthorName : nameOf(author),
      }),
      visibility,
      slug: recipe.slug ?? (visibility === 'PRIVATE' ? null : toSlug(recipe.name, recipe.recipeId)),
      creatorProfileId: owner.creatorProfileId,
      creatorProfile: isCopyOnly ? null : author,
      // Devices show the recipe that was changed last first.
      updatedAt: new Date(context.now()).toISOString(),
    };
    // The caller gets the version of the row as the time of the change, not the time that was
    // written into the payload.
    const version = rows.put(userId, 'recipes', recipe.recipeId, JSON.stringify(saved));
    return { ...saved, updatedAt: new Date(version).toISOString() };
  }

  return {
    readOwn,

    requireOwn(userId: string, recipeId: string): KnownRecipe {
      const recipe = readOwn(userId, recipeId);
      if (!recipe) throw unknownRecipe();
      return recipe;
    },

    requireShown(readerId: string, identifier: string): KnownRecipe {
      const recipe = readShown(readerId, identifier);
      if (!recipe) throw unknownRecipe();
      return recipe;
    },

    /** Anybody's, with its owner: for administrators. */
    findAny(recipeId: string) {
      const row = rows.find('', 'recipes', recipeId);
      return row && !row.isDeleted
        ? { userId: row.userId, recipe: JSON.parse(row.payload) as KnownRecipe }
        : null;
    },

    // The look for a free slug and the write belong in one transaction.
    save: (userId: string, recipe: KnownRecipe) => inTransaction(context, () => save(userId, recipe)),

    /** Puts a copy among the person's own. Asked again, it answers with what they have already. */
    keepCopy(userId: string, original: KnownRecipe): KnownRecipe {
      // What somebody has cooked up from a copy is their own dish.
      const isFirst = original.isChangedCopy || !original.originalRecipeId;
      // An unchanged copy passes on the id of its source: a copy of B's copy of A points to A. If
      // B has changed the food, it points to B's recipe instead.
      const originalRecipeId = (!isFirst && original.originalRecipeId) || original.recipeId;
      // Covers the person's own recipe, the source if it is theirs, and an earlier copy of the
      // same source. Nothing is written then.
      const known =
        readOwn(userId, original.recipeId) ??
        readOwn(userId, originalRecipeId) ??
        rows.readAll(userId, 'recipes').find((recipe) => recipe.originalRecipeId === originalRecipeId);
      if (known) return known;
      const { creatorProfile, authorName, originalAuthorName } = original;
      const author = isFirst ? (nameOf(creatorProfile) ?? authorName) : originalAuthorName;
      // A copy starts without ratings or slug, so that it gets its own slug if it is published. It
      // is private, and therefore save names the original author on it.
      const copy: KnownRecipe = {
        ...original,
        ratingAverage: null,
        ratingCount: null,
        recipeId: randomUUID(),
        slug: null,
        visibility: 'PRIVATE',
        originalRecipeId,
        isChangedCopy: false,
        originalAuthorName: author ?? null,
        createdAt: new Date(context.now()).toISOString(),
      };
      return inTransaction(context, () => save(userId, copy));
    },

    /** Whoever has saved a recipe keeps it when its author leaves for good, without the name. */
    withoutAuthor({ userId: authorId }: Leaver) {
      for (const { user_id: userId, payload } of listCopies.all(authorId)) {
        const { originalAuthorName, ...copy } = JSON.parse(String(payload)) as KnownRecipe;
        // On a private copy both names are the same, and both go. A published one bears its
        // publisher's name, which stays.
        const isNamed = copy.authorName === originalAuthorName;
        const kept = { ...copy, ...(isNamed && { authorName: null }), originalAuthorName: null };
        // Written directly and not through save, so the facts and the time in the payload stay as
        // they were.
        rows.put(String(userId), 'recipes', copy.recipeId, JSON.stringify(kept));
      }
    },

    remove: (userId: string, recipeId: string) =>
      inTransaction(context, () => rows.remove(userId, 'recipes', recipeId)),

    listOwn: (userId: string) => rows.readAll(userId, 'recipes'),

    listPublic: () => listPublic.all().map(({ payload }) => JSON.parse(String(payload)) as KnownRecipe),
  };
});

export const unknownRecipe = () => new Refusal(404, 'This recipe is not there.', 'unknown_recipe');

/**
 * A display name of nothing but spaces falls back to the user name, and an empty user name to
 * null.
 */
const nameOf = (author: Recipe['creatorProfile']) => author?.displayName?.trim() || author?.userName || null;

/**
 * Picks three fields, so that nothing else of the profile gets into the stored recipe.
 */
function toAuthor(owner: Account): NonNullable<Recipe['creatorProfile']> {
  const { userName = null, displayName = null, profilePhoto = null } = toCreatorProfile(owner);
  return { userName, displayName, profilePhoto };
}
