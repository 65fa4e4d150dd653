import { randomUUID } from 'node:crypto';
import type { UserPrivateMeta } from '@corvanta/shared/src/account/UserInfo';
import { coachingOnboardingUpdateRequestExperienceLevelEnum } from '@corvanta/shared/src/api/valueSets/coachingOnboardingUpdateRequestExperienceLevelEnum.generated';
import type { ClientProfile } from '@corvanta/shared/src/coaching/client/ClientProfile';
import {
  CLIENT_PROFILE_LIMITS,
  clientProfileFormProblem,
  clientProfileFormValues,
} from '@corvanta/shared/src/coaching/client/clientProfileForm';
import { inEnglish } from '@corvanta/shared/src/localization/phrase';
import { addCustomInjury, getUserInjuryTracking } from '@corvanta/shared/src/training/optim/injuryTracking';
import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import { changeAccount, requireAccount } from '../account/accounts.ts';
import { isYoung } from '../account/isYoung.ts';
import { answer } from '../api/answer.ts';
import type { ServerContext, ServerModule } from '../context.ts';
import { badInput, readList, readOptionalText, readRecord } from '../api/input.ts';
import { inTransaction } from '../database/inTransaction.ts';
import { Refusal } from '../api/refusal.ts';
import { serve } from '../api/route.ts';
import { openSyncRows } from '../sync/syncRows.ts';
import { openContentTimes } from './contentTimes.ts';
import { readClient } from './readClient.ts';
import { oncePerServer } from '../database/oncePerServer.ts';

/** What a client has told about themselves. It is their own record: a coach's correction reaches their phone, too. */
export const clientProfiles: ServerModule = {
  schema: `
    CREATE TABLE IF NOT EXISTS coach_internal_notes (
      coach_id TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
      client_id TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
      notes TEXT NOT NULL,
      PRIMARY KEY (coach_id, client_id)
    ) STRICT;`,

  routes: (api, context) => {
    const profiles = openClientProfiles(context);

    serve(api, 'getCoachingClientProfile', (request) => {
      const { coachId, client } = readClient(request);
      return answer(inTransaction(context, () => profiles.read(coachId, client.userId)));
    });

    serve(api, 'updateCoachingClientProfile', (request) => {
      const { coachId, client } = readClient(request);
      const body = readRecord(request.body);
      return answer(
        inTransaction(context, () => {
          const before = profiles.read(coachId, client.userId);
          profiles.write(coachId, client.userId, body);
          const after = profiles.read(coachId, client.userId);
          // Whoever repeats what is stored already needn't have the newest copy. Otherwise everything is taken back.
          if (after.updatedAt !== before.updatedAt && body.expectedUpdatedAt !== before.updatedAt) {
            throw new Refusal(409, 'This profile has changed meanwhile.', 'profile_changed');
          }
          return after;
        }),
      );
    });
  },
};

export const openClientProfiles = oncePerServer((context: ServerContext) => {
  const rows = openSyncRows(context);
  const timeOf = openContentTimes(context);
  const findNotes = context.database.prepare(
    'SELECT notes FROM coach_internal_notes WHERE coach_id = ? AND client_id = ?',
  );
  const writeNotes = context.database.prepare('INSERT OR REPLACE INTO coach_internal_notes VALUES (?, ?, ?)');
  const dietOf = (clientId: string) =>
    rows.readAll(clientId, 'dietary_profiles').find(({ isActive }) => isActive);

  return {
    /** Call it in a transaction. */
    read(coachId: string, clientId: string): ClientProfile {
      const meta = requireAccount(context, clientId).settings.userPrivateMeta;
      const diet = dietOf(clientId);
      const notes = findNotes.get(coachId, clientId)?.notes;
      const profile: ClientProfile = {
        birthDate: meta?.birthDate ?? null,
        progress: {
          experienceLevel: meta?.experienceLevel ?? null,
          heightCm: meta?.heightCm ?? null,
          fitnessGoals: meta?.fitnessGoals ?? [],
          injuries: getUserInjuryTracking(meta).enabledItems,
          dietaryPreferences: diet?.diets ?? [],
          avoidAllergens: diet?.avoidAllergens ?? [],
          avoidFoods: diet?.avoidFoods ?? [],
          dietaryStrictness: diet?.strictness ?? null,
          intake: isRecord(meta?.coachIntake) ? meta.coachIntake : null,
        },
        internalNotes: typeof notes === 'string' ? notes : null,
      };
      return { ...profile, updatedAt: timeOf(clientId, 'profile', profile) };
    },

    /** What is left out stays as it is. */
    write(coachId: string, clientId: string, body: Record<string, unknown>) {
      const sent = readRecord(body.onboarding);
      const client = requireAccount(context, clientId);
      const meta = client.settings.userPrivateMeta ?? {};
      const next: UserPrivateMeta = { ...meta, ...readAnswers(sent, meta) };
      const settings = { ...client.settings, userPrivateMeta: next };
      // Their coach, too, would then see where they run.
      if (isYoung(context, client) && !isYoung(context, { ...client, settings })) {
        const reason = 'By their date of birth they are under 18. Only they can correct that.';
        throw new Refusal(403, reason, 'under_age');
      }
      changeAccount(context, clientId, { settings });

      const diets = {
        ...('dietaryPreferences' in sent && { diets: readTexts(sent, 'dietaryPreferences') }),
        ...('avoidAllergens' in sent && { avoidAllergens: readTexts(sent, 'avoidAllergens') }),
        ...('avoidFoods' in sent && { avoidFoods: readTexts(sent, 'avoidFoods') }),
      };
      if (Object.keys(diets).length > 0) {
        const known = dietOf(clientId) ?? {
          dietaryProfileId: randomUUID(),
          isActive: true,
          strictness: 'WARN',
        };
        const payload = JSON.stringify({ ...known, ...diets });
        rows.put(clientId, 'dietary_profiles', known.dietaryProfileId, payload);
      }

      const notes = readOptionalText(body, 'internalNotes');
      if (notes) writeNotes.run(coachId, clientId, notes);
    },
  };
});

function readAnswers(sent: Record<string, unknown>, meta: UserPrivateMeta): Partial<UserPrivateMeta> {
  const { heightCm = meta.heightCm ?? null, intake = meta.coachIntake ?? null } = sent;
  if (heightCm !== null && typeof heightCm !== 'number') throw badInput('heightCm', 'must be a number');
  if (intake !== null && !isRecord(intake)) throw badInput('intake', 'must be an object');
  const levels: readonly unknown[] = Object.values(coachingOnboardingUpdateRequestExperienceLevelEnum);
  const readKnown = (name: 'experienceLevel' | 'birthDate') =>
    (name in sent ? readOptionalText(sent, name) : meta[name]) ?? null;
  const experienceLevel = readKnown('experienceLevel');
  if (sent.experienceLevel && !levels.includes(experienceLevel)) {
    throw badInput('experienceLevel', 'is not offered');
  }
  const known = getUserInjuryTracking(meta);
  const injuries = 'injuries' in sent ? readTexts(sent, 'injuries') : known.enabledItems;
  const answers = {
    experienceLevel,
    heightCm,
    birthDate: readKnown('birthDate'),
    fitnessGoals: 'fitnessGoals' in sent ? readTexts(sent, 'fitnessGoals') : (meta.fitnessGoals ?? []),
  };
  const form = clientProfileFormValues({
    birthDate: answers.birthDate,
    progress: { ...answers, injuries },
  });
  const problem = clientProfileFormProblem(form, 'metric');
  if (problem) throw new Refusal(400, inEnglish(problem), 'bad_input');
  return {
    ...answers,
    // The client's own list keeps what it offers: only what is ticked there changes.
    injuryTracking: injuries.reduce(addCustomInjury, { ...known, enabledItems: [] }),
    coachIntake: intake,
  };
}

function readTexts(record: Record<string, unknown>, name: string): string[] {
  const list = readList(record, name);
  const texts = list.filter((entry) => typeof entry === 'string');
  if (texts.length < list.length || list.length > CLIENT_PROFILE_LIMITS.maxEntries) {
    throw badInput(name, `must be a list of at most ${CLIENT_PROFILE_LIMITS.maxEntries} texts`);
  }
  return texts.map((entry) => entry.trim()).filter(Boolean);
}
