import type { DietaryProfile } from '@corvanta/shared/src/food/nutrition/DietaryProfile';
import { readOwner } from '../../access/readOwner.ts';
import type { ServerModule } from '../../context.ts';
import { answer } from '../../api/answer.ts';
import { inTransaction } from '../../database/inTransaction.ts';
import { readRecord, readText } from '../../api/input.ts';
import { serve } from '../../api/route.ts';
import { openSyncRows } from '../../sync/syncRows.ts';

/** What a person does not eat, or likes to. They have one active profile. */
export const dietaryProfile: ServerModule = {
  routes: (api, context) => {
    const rows = openSyncRows(context);
    const profilesOf = (userId: string) => rows.readAll(userId, 'dietary_profiles');

    serve(api, 'getDietaryProfile', (request) =>
      answer(
        profilesOf(readOwner(request, 'read', 'dietaryProfile').userId).find(({ isActive }) => isActive) ??
          null,
      ),
    );

    serve(api, 'setDietaryProfile', (request) => {
      const { userId } = readOwner(request, 'write', 'dietaryProfile');
      const body = readRecord(request.body);
      const sent = { ...body, dietaryProfileId: readText(body, 'dietaryProfileId') };
      return inTransaction(context, () => {
        const profiles = profilesOf(userId);
        const next = mergeProfile(profiles, sent);
        const others = profiles.filter(({ dietaryProfileId }) => dietaryProfileId !== next.dietaryProfileId);
        const save = (profile: DietaryProfile & { dietaryProfileId: string }) =>
          rows.put(userId, 'dietary_profiles', profile.dietaryProfileId, JSON.stringify(profile));
        if (next.isActive) {
          for (const other of others) if (other.isActive) save({ ...other, isActive: false });
        }
        return answer({ ...next, updatedAt: new Date(save(next)).toISOString() });
      });
    });
  },
};

type Known = DietaryProfile & { dietaryProfileId: string };

/** Fields that are not sent stay. */
export function mergeProfile(profiles: readonly Known[], sent: Known): Known {
  const known = profiles.find(({ dietaryProfileId }) => dietaryProfileId === sent.dietaryProfileId);
  if (known) return { ...known, ...sent };
  const active = profiles.find(({ isActive }) => isActive);
  if (!active) return sent;
  // A device that doesn't know the profile yet makes a new, empty one. It must not erase anybody's allergies.
  const { diets, avoidAllergens, avoidFoods, strictness, ...rest } = sent;
  const told = Object.entries({ diets, avoidAllergens, avoidFoods }).filter(([, list]) => list?.length);
  return {
    ...active,
    ...rest,
    ...Object.fromEntries(told),
    ...(told.length > 0 && strictness && { strictness }),
    dietaryProfileId: active.dietaryProfileId,
  };
}
