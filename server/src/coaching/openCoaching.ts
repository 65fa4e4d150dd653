import type { CoachingClient } from '@corvanta/shared/src/coaching/CoachingRecords';
import { requireAccount } from '../account/accounts.ts';
import { eraseAccount } from '../account/deleteAccount.ts';
import { openConversations } from '../chat/conversations.ts';
import type { ServerContext } from '../context.ts';
import { Refusal } from '../api/refusal.ts';
import { openPayments } from '../payments/openPayments.ts';
import { openSyncRows } from '../sync/syncRows.ts';
import { openAssignments } from './assignments.ts';
import { openCoachSquads } from './openCoachSquads.ts';
import { openEmailInvitations } from './emailInvitations.ts';
import { openFormStore } from './formStore.ts';
import { openLastActive } from './lastActive.ts';
import { openRelationships, type StoredRelationship } from './relationships.ts';
import { openStandings } from './standings.ts';
import { oncePerServer } from '../database/oncePerServer.ts';

/** How coaching between two people begins and ends, and what follows from it. Call it in a transaction. */
export const openCoaching = oncePerServer((context: ServerContext) => {
  const relationships = openRelationships(context);
  const assignments = openAssignments(context);
  const standings = openStandings(context);
  const lastActive = openLastActive(context);
  const conversations = openConversations(context);
  const rows = openSyncRows(context);
  const forms = openFormStore(context);
  const squads = openCoachSquads(context);
  const payments = openPayments(context);
  const invitations = openEmailInvitations(context);
  const newestLog = context.database.prepare(
    `SELECT max(payload ->> 'workoutLogEndedAt') AS at FROM sync_rows
     WHERE table_name = 'workouts' AND user_id = ? AND NOT is_deleted`,
  );

  /** The two can write to each other from the first day, without asking. */
  const openChat = ({ id, coachId, clientId }: StoredRelationship): string => {
    for (const [from, to] of [
      [coachId, clientId],
      [clientId, coachId],
    ] as const) {
      conversations.accept(conversations.openDirect(from, to));
    }
    const { conversationId } = conversations.openDirect(clientId, coachId);
    relationships.keepConversation(id, conversationId);
    return conversationId;
  };

  /** Nobody is there who could keep anything. */
  const forgetDemo = ({ coachId, clientId, conversationId }: StoredRelationship) => {
    eraseAccount(context, requireAccount(context, clientId));
    const own = conversationId && conversations.members.find(conversationId, coachId);
    if (own) conversations.leave(own);
  };

  return {
    relationships,
    assignments,
    standings,
    openChat,

    accept: (relationship: StoredRelationship): StoredRelationship => {
      const { id, clientId } = relationship;
      if (relationship.status === 'ACTIVE') return relationship;
      if (relationships.listOfClient(clientId, 'ACTIVE').length > 0) {
        throw new Refusal(
          409,
          'You already have a coach. End that coaching first, in My coach.',
          'already_coached',
        );
      }
      const active = relationships.settle(id, 'ACTIVE');
      // Whatever way they came, the mail to them is answered. It would let them in again when this has ended.
      const { email } = requireAccount(context, clientId);
      const mailed = email ? invitations.findByEmail(relationship.coachId, email) : undefined;
      if (mailed) invitations.settle(mailed.token, 'ACCEPTED', clientId);
      const trainedAt = newestLog.get(clientId)?.at;
      if (typeof trainedAt === 'string') lastActive.note(clientId, trainedAt);
      forms.giveToNewClient(active, relationships.dayOf(clientId));
      squads.addClient(active);
      conversations.say(openChat(active), { what: 'coachingBegan', userIds: [] });
      return relationships.find(id) ?? active;
    },

    /** The coach sees nothing more from here on, and the client keeps everything. */
    end: (relationship: StoredRelationship) => {
      if (relationship.status === 'ACTIVE') {
        squads.removeClient(relationship);
        if (relationship.conversationId && !relationship.demoKey) {
          conversations.say(relationship.conversationId, { what: 'coachingEnded', userIds: [] });
        }
        assignments.release(relationship);
        // Nobody goes on paying for it.
        payments.list(`coach:${relationship.coachId}`, relationship.clientId).forEach(payments.end);
        for (const goal of rows.readAll(relationship.clientId, 'goal_instances')) {
          if (!goal.isCoachAssigned) continue;
          const { creatorProfileId: ownerCreatorProfileId } = requireAccount(context, relationship.clientId);
          const own = { ...goal, ownerCreatorProfileId, isCoachAssigned: false, isOwner: true };
          rows.put(relationship.clientId, 'goal_instances', goal.goalInstanceId, JSON.stringify(own));
        }
      }
      relationships.settle(relationship.id, 'ENDED');
      if (relationship.demoKey) forgetDemo(relationship);
    },

    /** A row of the coach's list. Of those who haven't answered it tells nothing. */
    toClient: (relationship: StoredRelationship): CoachingClient => {
      const { clientId, demoKey, status } = relationship;
      const record = relationships.toRecord(relationship);
      if (status !== 'ACTIVE') return { ...record, assignments: [] };
      const day = relationships.dayOf(clientId);
      return {
        ...record,
        ...standings.read(clientId, day, 'coach'),
        day,
        assignments: assignments.list(relationship).filter((one) => one.status === 'ACTIVE'),
        lastActiveAt: lastActive.read(clientId),
        demoKey,
      };
    },
  };
});
