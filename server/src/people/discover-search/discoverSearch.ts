import type { DiscoverContentItem } from '@corvanta/shared/src/training/discover/DiscoverFeed';
import type { DiscoverSearchResults } from '@corvanta/shared/src/training/discover/searchResults';
import { plain } from '@corvanta/shared/src/text/plain';
import { authenticate } from '../../account/authenticate.ts';
import { answer } from '../../api/answer.ts';
import { withAddresses } from '../../api/content/content.ts';
import type { ServerModule } from '../../context.ts';
import { readOptionalText, readRecord } from '../../api/input.ts';
import { getLibrary, toProgramItem, toWorkoutItem } from '../../training/library/library.ts';
import { openFriendFinder } from '../friendFinder.ts';
import { openProfiles } from '../../access/profiles.ts';
import { openRecipeBox } from '../../food/recipes/recipeBox.ts';
import { getRecipeLibrary } from '../../food/recipes/recipeLibrary.ts';
import { serve } from '../../api/route.ts';
import { speakerOf } from '../../localization/speakerFor.ts';

const MOST_OF_A_KIND = 40;

/** Finds people, programs, workouts and recipes by what they are called. */
export const discoverSearch: ServerModule = {
  routes: (api, context) => {
    const finder = openFriendFinder(context);
    const box = openRecipeBox(context);
    const { toPublicProfile } = openProfiles(context);

    serve(api, 'searchDiscover', (request) => {
      const { userId } = authenticate(request);
      const words = plain(readOptionalText(readRecord(request.query), 'search') ?? '').split(' ');
      const isFound = ({ title, description, creatorProfile }: DiscoverContentItem) => {
        const text = plain([title, description, creatorProfile?.displayName].join(' '));
        return words.every((word) => text.includes(word));
      };
      const pick = (items: readonly DiscoverContentItem[]) => {
        const inTitle = ({ title }: DiscoverContentItem) =>
          Number(words.some((word) => plain(title ?? '').includes(word)));
        return items
          .filter(isFound)
          .toSorted((one, other) => inTitle(other) - inTitle(one))
          .slice(0, MOST_OF_A_KIND);
      };
      const { programs, workouts } = getLibrary(speakerOf(request).language);
      const recipes = [...box.listPublic(), ...getRecipeLibrary()].map((recipe): DiscoverContentItem => ({
        contentType: 'Recipe',
        contentId: recipe.recipeId,
        slug: recipe.slug ?? null,
        title: recipe.name ?? null,
        description: recipe.description ?? null,
        image: recipe.mediaAssets?.[0] ?? null,
      }));
      const people = finder.search(words.join(' '), { size: MOST_OF_A_KIND, offset: 0 });
      const results: DiscoverSearchResults = words[0]
        ? {
            creators: people
              .filter((person) => person.userId !== userId)
              .map((person) => toPublicProfile(userId, person)),
            programs: pick(programs.map(toProgramItem)),
            workouts: pick(workouts.filter((one) => !one.workoutProgramId).map(toWorkoutItem)),
            recipes: pick(recipes),
          }
        : {};
      return answer(withAddresses(results, request));
    });
  },
};
