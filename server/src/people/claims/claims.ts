import type { WorkoutProgram } from '@corvanta/shared/src/training/programs/WorkoutProgram';
import { changeAccount, findAccount, requireAccount, toCreatorProfile } from '../../account/accounts.ts';
import { authenticate } from '../../account/authenticate.ts';
import { noteAddress } from '../../account/devices.ts';
import { openPreparedProfiles } from '../../account/preparedProfiles.ts';
import { answer } from '../../api/answer.ts';
import { withAddresses } from '../../api/content/content.ts';
import type { ServerContext, ServerModule } from '../../context.ts';
import { badInput, readRecord, readText } from '../../api/input.ts';
import { inTransaction } from '../../database/inTransaction.ts';
import { openFollows } from '../../access/follows.ts';
import { openProfiles } from '../../access/profiles.ts';
import { openWrittenPrograms } from '../../training/programs/writtenPrograms.ts';
import { Refusal } from '../../api/refusal.ts';
import { serve } from '../../api/route.ts';
import { openSyncRows } from '../../sync/syncRows.ts';

const CODE = /^[A-Za-z0-9-]{4,64}$/;

/** People take over the profiles that were prepared for them. */
export const claims: ServerModule = {
  routes: (api, context) => {
    const prepared = openPreparedProfiles(context);
    const { toPublicProfile } = openProfiles(context);
    const takeOver = openTakeover(context);

    serve(api, 'getCreatorProfileClaimPreview', (request) => {
      const { userId } = authenticate(request);
      const { code } = request.params as { code: string };
      const found = prepared.findByCode(code);
      const account =
        found && findAccount(context, { column: 'creator_profile_id', value: found.creatorProfileId });
      if (!account || found.claimedBy !== null) return answer({ valid: false, profile: null });
      return answer(withAddresses({ valid: true, profile: toPublicProfile(userId, account) }, request));
    });

    serve(api, 'claimCreatorProfile', (request) => {
      const { userId } = authenticate(request);
      const code = readText(readRecord(request.body), 'claimCode');
      if (!CODE.test(code)) throw badInput('claimCode', 'is no such code');
      const found = prepared.findByCode(code);
      if (!found) throw new Refusal(404, 'This invitation is not there.', 'unknown_claim');
      // The first answer may have been lost on the way.
      if (found.claimedBy !== null && found.claimedBy !== userId) {
        throw new Refusal(409, 'Somebody else has this profile.', 'claimed');
      }
      if (found.claimedBy === null) inTransaction(context, () => takeOver(found.creatorProfileId, userId));
      noteAddress(context, userId, 'inviteRedemption', request.ip);
      const owner = requireAccount(context, userId);
      const profile = toPublicProfile(userId, owner);
      return answer(withAddresses({ adoptedUsername: owner.userName, profile }, request));
    });
  },
};

/** Everything that was prepared passes to the owner, who keeps the id of their own profile. */
function openTakeover(context: ServerContext) {
  const { database } = context;
  const prepared = openPreparedProfiles(context);
  const follows = openFollows(context);
  const rows = openSyncRows(context);
  const written = openWrittenPrograms(context);
  const listFollowers = database.prepare('SELECT follower_id FROM follows WHERE followed_id = ?');
  const remove = database.prepare('DELETE FROM accounts WHERE user_id = ?');

  return (creatorProfileId: string, userId: string) => {
    const former = findAccount(context, { column: 'creator_profile_id', value: creatorProfileId });
    if (!former) throw new Refusal(404, 'This profile is not there.', 'unknown_profile');
    for (const { follower_id: follower } of listFollowers.all(former.userId)) {
      if (follower !== userId) follows.follow(String(follower), userId);
    }
    for (const workout of rows.readAll(former.userId, 'workouts')) {
      rows.put(userId, 'workouts', workout.workoutId, JSON.stringify(workout));
    }
    const programs = written.list(former.userId, former.userId);
    written.handOver(former.userId, userId);
    remove.run(former.userId);
    const owner = requireAccount(context, userId);
    const { displayName, profilePhoto } = { ...toCreatorProfile(former), ...owner.settings.creatorProfile };
    changeAccount(context, userId, {
      userName: former.userName,
      settings: {
        ...owner.settings,
        creatorProfile: {
          ...owner.settings.creatorProfile,
          displayName: displayName ?? null,
          profilePhoto: profilePhoto ?? null,
        },
      },
    });
    const creatorProfile = toCreatorProfile(requireAccount(context, userId));
    for (const program of programs) {
      written.save(userId, { ...program, creatorProfile } satisfies WorkoutProgram & {
        workoutProgramId: string;
      });
    }
    prepared.give(creatorProfileId, userId);
  };
}
