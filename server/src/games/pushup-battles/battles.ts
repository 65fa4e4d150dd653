import { challengeInviteRequestChallengeTypeEnum as challengeTypes } from '@corvanta/shared/src/api/valueSets/challengeInviteRequestChallengeTypeEnum.generated';
import { pushupBattleGameEnum as games } from '@corvanta/shared/src/api/valueSets/pushupBattleGameEnum.generated';
import { authenticate } from '../../account/authenticate.ts';
import { answer } from '../../api/answer.ts';
import { withAddresses } from '../../api/content/content.ts';
import type { ServerModule } from '../../context.ts';
import { badInput, readChoice, readOptionalText, readRecord, readText } from '../../api/input.ts';
import { notify } from '../../notifications/notify.ts';
import { serve } from '../../api/route.ts';
import { battleRowsSchema, openBattleRows } from './battleRows.ts';
import { openInvitees } from './invitees.ts';

const PERIODS = ['week', 'all'] as const;

/** People who do push-ups against each other: who is invited, and who has done most. */
export const battles: ServerModule = {
  schema: `${battleRowsSchema}
    CREATE TABLE IF NOT EXISTS challenge_invites (
      room_id TEXT NOT NULL,
      user_id TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
      PRIMARY KEY (room_id, user_id)
    ) STRICT;`,

  follows: (context) => ({ workouts: (userId, changes) => openBattleRows(context).follow(userId, changes) }),

  farewell: (context) => (leaver) => openBattleRows(context).withoutName(leaver),

  routes: (api, context) => {
    const invitees = openInvitees(context);
    const rows = openBattleRows(context);
    const invite = context.database.prepare('INSERT OR IGNORE INTO challenge_invites VALUES (?, ?)');

    serve(api, 'sendChallengeInvites', (request) => {
      const { userId, creatorProfileId } = authenticate(request);
      const body = readRecord(request.body);
      const roomId = readText(body, 'roomId');
      readChoice(body, 'challengeType', Object.values(challengeTypes));
      const targetUserId = readOptionalText(body, 'targetUserId');
      const squadId = readOptionalText(body, 'squadId');
      const conversationId = readOptionalText(body, 'conversationId');
      const invited = targetUserId
        ? invitees.one(userId, targetUserId)
        : squadId
          ? invitees.squad(userId, squadId)
          : conversationId && invitees.conversation(userId, conversationId);
      if (!invited) throw badInput('targetUserId', 'or another target must be given');
      for (const id of invited) {
        if (invite.run(roomId, id).changes === 0) continue; // they have heard of this room
        notify(context, id, {
          notificationType: 'ChallengeInvite',
          actorCreatorProfileId: creatorProfileId,
          metadata: { roomId },
        });
      }
      return answer();
    });

    serve(api, 'getPushupBattleLeaderboard', (request) => {
      const { userId } = authenticate(request);
      const query = { game: games.ONE_MIN_MAX, period: 'week', ...readRecord(request.query) };
      const game = readChoice(query, 'game', Object.values(games));
      const board = rows.rank(userId, game, readChoice(query, 'period', PERIODS));
      return answer(withAddresses(board, request));
    });
  },
};
