import type { CoachSquad } from '@corvanta/shared/src/coaching/CoachingRecords';
import { authenticate } from '../account/authenticate.ts';
import { answer } from '../api/answer.ts';
import { newId } from '../sync/answerOnce.ts';
import { withAddresses } from '../api/content/content.ts';
import type { ServerModule } from '../context.ts';
import { badInput, readList, readOptionalText, readRecord, readText } from '../api/input.ts';
import { inTransaction } from '../database/inTransaction.ts';
import { Refusal } from '../api/refusal.ts';
import { serve } from '../api/route.ts';
import { openSquads } from '../people/squads/squadRows.ts';
import { coachSquadsSchema, openCoachSquads, type StoredCoachSquad } from './openCoachSquads.ts';
import { notYourClient } from './readClient.ts';
import { openRelationships } from './relationships.ts';

const LONGEST_NAME = 60;
const LONGEST_DESCRIPTION = 500;
/** A row shows a few faces. */
const FACES = 5;

/** Groups that coaches lead. */
export const coachSquads: ServerModule = {
  schema: coachSquadsSchema,

  routes: (api, context) => {
    const squads = openSquads(context);
    const own = openCoachSquads(context);
    const relationships = openRelationships(context);

    const toRecord = (coachId: string, stored: StoredCoachSquad): CoachSquad => {
      const { squadId, details } = own.openSquad(coachId, stored);
      const members = squads.members(squadId);
      const clients = members.filter(({ userId }) => userId !== coachId).slice(0, FACES);
      return {
        creatorSquadId: squadId,
        name: details.name ?? '',
        description: details.description || null,
        autoAddClients: stored.autoAddClients,
        memberCount: members.length,
        clients: clients.map(({ userId }) => relationships.personOf(userId)),
      };
    };

    serve(api, 'getCoachSquads', (request) => {
      const { userId } = authenticate(request);
      return answer(
        withAddresses(
          own.list(userId).map((stored) => toRecord(userId, stored)),
          request,
        ),
      );
    });

    serve(api, 'createCoachSquad', (request) => {
      const { userId } = authenticate(request);
      if (!relationships.coachOf(userId)) throw new Refusal(403, 'Begin coaching first.', 'not_a_coach');
      const body = readRecord(request.body);
      const name = readText(body, 'name').trim();
      const description = readOptionalText(body, 'description') ?? '';
      if (name.length > LONGEST_NAME) throw badInput('name', 'is too long');
      if (description.length > LONGEST_DESCRIPTION) throw badInput('description', 'is too long');
      const autoAddClients = body.autoAddClients === true;
      const active = relationships.listOfCoach(userId, 'ACTIVE');
      const chosen = readList(body, 'clientIds').map((id) => {
        const client = active.find(
          ({ clientId }) => relationships.personOf(clientId).creatorProfileId === id,
        );
        if (!client) throw notYourClient();
        return client;
      });
      // Those who were made up to try coaching with meet nobody real.
      const wanted = autoAddClients ? active : chosen;
      const real = wanted.filter(({ demoKey }) => !demoKey);
      const clients = real.length > 0 || autoAddClients ? real : wanted;
      return inTransaction(context, () => {
        const details = { name, description, isCoachSquad: true } as const;
        const squad = squads.create(userId, true, details, newId(request));
        for (const { clientId } of clients) squads.join(squad, clientId);
        // An earlier try may have chosen others, who are not to read what is meant for these.
        for (const { clientId } of active) {
          if (!clients.some((one) => one.clientId === clientId)) squads.leave(squad, clientId);
        }
        const stored = { squadId: squad.squadId, autoAddClients };
        own.save(userId, stored);
        return answer(withAddresses(toRecord(userId, stored), request));
      });
    });
  },
};
