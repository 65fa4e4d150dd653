import { DEMO_CLIENTS } from '@corvanta/shared/src/coaching/demoClients.table';
import type { CoachingDemoClient } from '@corvanta/shared/src/coaching/CoachingRecords';
import type { FastifyRequest } from 'fastify';
import { authenticate } from '../../account/authenticate.ts';
import { answer } from '../../api/answer.ts';
import { openRelationships } from '../../coaching/relationships.ts';
import { withAddresses } from '../../api/content/content.ts';
import type { ServerModule } from '../../context.ts';
import { badInput, readOptionalText, readRecord } from '../../api/input.ts';
import { inTransaction } from '../../database/inTransaction.ts';
import { Refusal } from '../../api/refusal.ts';
import { serve } from '../../api/route.ts';
import { faceOf, openDemoPeople } from './openDemoPeople.ts';

/** Coaches try everything with made-up clients, whom nobody else meets. */
export const demoClients: ServerModule = {
  routes: (api, context) => {
    const relationships = openRelationships(context);
    const join = openDemoPeople(context);

    const list = (request: FastifyRequest) => {
      const known = relationships.listOfCoach(authenticate(request).userId, 'ACTIVE');
      const people = DEMO_CLIENTS.map(({ key, name }): CoachingDemoClient => ({
        demoKey: key,
        displayName: name,
        photoUrl: faceOf(key),
        relationshipId: known.find(({ demoKey }) => demoKey === key)?.id ?? null,
      }));
      return answer(withAddresses(people, request));
    };

    serve(api, 'getCoachingDemoClients', list);

    /** Adds the named one, or all who are missing. Who is there stays as they are. */
    serve(api, 'restoreCoachingDemoClients', (request) => {
      const { userId } = authenticate(request);
      if (!relationships.coachOf(userId)) throw new Refusal(403, 'Begin coaching first.', 'not_a_coach');
      const wanted = readOptionalText(readRecord(request.body), 'demoKey');
      const people = DEMO_CLIENTS.filter(({ key }) => !wanted || key === wanted);
      if (people.length === 0) throw badInput('demoKey', 'is nobody');
      inTransaction(context, () => {
        const known = relationships.listOfCoach(userId, 'ACTIVE').map(({ demoKey }) => demoKey);
        // The list begins with whoever came last.
        for (const person of people.toReversed()) if (!known.includes(person.key)) join(userId, person);
      });
      return list(request);
    });
  },
};
