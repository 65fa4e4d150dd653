/*
 * Serves a coach's view of clients and invitations: the list, one client's details and preview,
 * the feed, and inviting by username or e-mail. Reading clients also writes, because assignments
 * that are due are begun first, in a transaction, so the answer already shows them. An invitation
 * by username becomes a relationship straight away, while one by e-mail is stored with a token and
 * mailed as a link. Those links need the coach's slug, so the routes that send them require a
 * coach who is set up.
 */
import { isEmailAddress } from '@corvanta/shared/src/account/contact';
import type { CoachingClientPreview } from '@corvanta/shared/src/coaching/preview/CoachingClientPreview';
import type {
  CoachingClientDetail,
  SentCoachInvitations,
} from '@corvanta/shared/src/coaching/CoachingRecords';
import type { FastifyRequest } from 'fastify';
import { openAccess } from '../access/access.ts';
import { findAccount, requireAccount } from '../account/accounts.ts';
import { authenticate } from '../account/authenticate.ts';
import { answer } from '../api/answer.ts';
import { withAddresses } from '../api/content/content.ts';
import type { ServerModule } from '../context.ts';
import { badInput, readList, readOptionalText, readRecord, readText } from '../api/input.ts';
import { inTransaction } from '../database/inTransaction.ts';
import { sendInvitation } from '../notifications/sendInvitation.ts';
import { Refusal } from '../api/refusal.ts';
import { serve } from '../api/route.ts';
import { openSyncRows } from '../sync/syncRows.ts';
import { siteOrigin } from '../utils/toLink.ts';
import { openCoachGoals } from './coachGoals.ts';
import { openClientPreviews } from './clientPreviews.ts';
import { openClientFeed } from './clientFeed.ts';
import { openEmailInvitations, type StoredInvitation, toInvitation } from './emailInvitations.ts';
import { openCoaching } from './openCoaching.ts';
import { notYourClient, readClient } from './readClient.ts';
import type { StoredCoach } from './relationships.ts';

/**
 * Counted before duplicates are merged, so 21 copies of one address are too many.
 */
const MOST_EMAILS = 20;
const LONGEST_MESSAGE = 280;
/**
 * 90 days, or 7,776,000,000 milliseconds.
 */
const WEIGHTS_OF_MS = 90 * 24 * 60 * 60 * 1000;

/** The people whom a coach coaches and has invited. */
export const coachClients: ServerModule = {
  routes: (api, context) => {
    const { relationships, assignments, toClient } = openCoaching(context);
    const invitations = openEmailInvitations(context);
    const rows = openSyncRows(context);
    const feed = openClientFeed(context);
    const previews = openClientPreviews(context);
    const coachGoals = openCoachGoals(context);

    // Returns the stored coach and not just the id, because mail needs the slug for its link.
    const requireCoach = (request: FastifyRequest): StoredCoach => {
      const coach = relationships.coachOf(authenticate(request).userId);
      if (!coach) throw new Refusal(403, 'Set up coaching first.', 'not_a_coach');
      return coach;
    };
    // The link holds the coach's slug and the invitation's token. Sending the same stored
    // invitation again therefore sends the same token.
    const mail = (request: FastifyRequest, coach: StoredCoach, sent: StoredInvitation, message?: string) => {
      const { displayName } = relationships.personOf(coach.userId);
      const link = `${siteOrigin(request)}/c/${coach.slug}?i=${sent.token}`;
      sendInvitation(context, sent.email, { senderId: coach.userId, from: displayName, link, message });
    };

    serve(api, 'getCoachingClients', (request) => {
      const { userId } = authenticate(request);
      const clients = inTransaction(context, () => {
        const active = relationships.listOfCoach(userId, 'ACTIVE');
        // Runs before toClient, so the list shows assignments that have just begun. As forEach
        // also passes the index and the array, beginDue can't take a second parameter without a
        // change here.
        active.forEach(assignments.beginDue);
        // Active clients come first, then those who haven't answered.
        return [...active, ...relationships.listOfCoach(userId, 'PENDING')].map(toClient);
      });
      return answer(withAddresses(clients, request));
    });

    // Shared by the detail and preview routes, so both begin due assignments and refuse the same
    // people.
    const readDetail = (request: FastifyRequest): CoachingClientDetail => {
      const { coachId, client } = readClient(request);
      // Looks among the client's active relationships for the one with this coach, so a request
      // that is still pending shows no details.
      const relationship = relationships
        .listOfClient(client.userId, 'ACTIVE')
        .find((one) => one.coachId === coachId);
      if (!relationship) throw notYourClient();
      // Has to come before assignments.list, or an assignment due today would be missing its start
      // in this answer.
      inTransaction(context, () => assignments.beginDue(relationship));
      // Sorted oldest first by parsed time, since the last entry is taken as the current weight
      // below.
      const weighIns = rows
        .readAll(client.userId, 'weight_log')
        .toSorted((one, other) => Date.parse(one.recordedAt) - Date.parse(other.recordedAt));
      const since = context.now() - WEIGHTS_OF_MS;
      // The history covers 90 days, but the other two weight fields look at every weigh-in.
      // Someone who weighed 80 kg once, 100 days ago, gets an empty history, hasWeighedIn true and
      // 80 as their weight. Without any weigh-in the weight comes from their settings, or is null.
      return {
        relationship: toClient(relationship),
        assignments: assignments.list(relationship),
        goals: coachGoals.list(client.userId),
        weightHistory: weighIns
          .filter(({ recordedAt }) => Date.parse(recordedAt) >= since)
          .map(({ weightKg }) => weightKg),
        hasWeighedIn: weighIns.length > 0,
        weightKg: weighIns.at(-1)?.weightKg ?? client.settings.userPrivateMeta?.weightKg ?? null,
        day: relationships.dayOf(client.userId),
      };
    };
    serve(api, 'getCoachingClient', (request) => answer(withAddresses(readDetail(request), request)));
    serve(api, 'getCoachingClientPreview', (request) => {
      const detail = readDetail(request);
      // The preview is read from the same detail that is sent along, so the two can't disagree.
      const preview: CoachingClientPreview = {
        detail,
        ...previews.read(detail),
      };
      return answer(withAddresses(preview, request));
    });

    serve(api, 'getCoachingFeed', (request) => answer(feed.list(authenticate(request).userId)));

    serve(api, 'inviteCoachingClient', (request) => {
      const coach = requireCoach(request);
      const userName = readText(readRecord(request.body), 'username').trim().replace(/^@/, '');
      // A missing, an unconfirmed and a blocked account all lead to the same 404 below.
      const invited = findAccount(context, { column: 'user_name', value: userName });
      // Nobody learns that it was they who were blocked.
      if (!invited?.isConfirmed || openAccess(context).is('apart', coach.userId, invited.userId))
        throw new Refusal(404, 'Nobody has this username.', 'unknown_profile');
      if (invited.userId === coach.userId) throw new Refusal(409, 'This is you.', 'own_link');
      const asked = inTransaction(context, () => relationships.ask(coach.userId, invited.userId));
      return answer(withAddresses(relationships.toRecord(asked), request));
    });

    serve(api, 'getCoachingInvitations', (request) =>
      answer(invitations.list(authenticate(request).userId).map(toInvitation)),
    );

    serve(api, 'inviteCoachingClientsByEmail', (request) => {
      const coach = requireCoach(request);
      const body = readRecord(request.body);
      // Lower case comes before the Set further down, so two spellings of one address get a single
      // invitation.
      const emails = readList(body, 'emails').map((email) => String(email).trim().toLowerCase());
      const message = readOptionalText(body, 'message');
      if (emails.length > MOST_EMAILS) throw badInput('emails', `has more than ${MOST_EMAILS}`);
      if (message && message.length > LONGEST_MESSAGE) throw badInput('message', 'is too long');
      const { email: own } = requireAccount(context, coach.userId);
      // One bad address doesn't stop the others. It is listed as failed and the rest go ahead.
      const sent: Required<SentCoachInvitations> = { invitations: [], failed: [] };
      const waiting: StoredInvitation[] = [];
      inTransaction(context, () => {
        for (const email of new Set(emails)) {
          // Coaches can't invite themselves. Their own address counts as failed.
          if (!isEmailAddress(email) || email === own) {
            sent.failed.push({ email });
            continue;
          }
          // May find an invitation in any status. Only one that is still SENT is used again, and
          // any other leads to a new one.
          const known = invitations.findByEmail(coach.userId, email);
          // Who hasn't answered yet gets no second mail.
          const invitation = known?.status === 'SENT' ? known : invitations.add(coach.userId, email);
          // Compares the objects themselves: only an invitation that was added just now waits for
          // a mail. The answer lists both kinds.
          if (invitation !== known) waiting.push(invitation);
          sent.invitations.push(toInvitation(invitation));
        }
      });
      // Mailed once the transaction is through, so if storing fails, nobody gets a link to an
      // invitation that doesn't exist.
      for (const invitation of waiting) mail(request, coach, invitation, message);
      return answer(sent);
    });

    // Searches only among the signed-in person's own invitations, so another coach's id gives 404.
    const requireInvitation = (request: FastifyRequest) => {
      const { invitationId = '' } = request.params as { invitationId?: string };
      const invitation = invitations.findById(authenticate(request).userId, invitationId);
      if (!invitation) throw new Refusal(404, 'This invitation is not there.', 'unknown_invitation');
      return invitation;
    };
    serve(api, 'resendCoachingInvitation', (request) => {
      const known = requireInvitation(request);
      const coach = requireCoach(request);
      // Unlike inviting again, this sends a mail even if the invitation is still open, with the
      // same token. Otherwise a new invitation goes to the same address.
      const invitation = known.status === 'SENT' ? known : invitations.add(coach.userId, known.email);
      // Goes out without a personal message, which is only passed on when first inviting.
      mail(request, coach, invitation);
      return answer(toInvitation(invitation));
    });
    // Needs no coach check, because finding the invitation already proves whose it is.
    serve(api, 'cancelCoachingInvitation', (request) => {
      const { coachId, id } = requireInvitation(request);
      invitations.remove(coachId, id);
      return answer();
    });
  },
};
