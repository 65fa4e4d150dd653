import { corvantaWordsLeaderboardPeriodEnum as periods } from '@corvanta/shared/src/api/valueSets/corvantaWordsLeaderboardPeriodEnum.generated';
import { corvantaWordsLeaderboardSortEnum as sorts } from '@corvanta/shared/src/api/valueSets/corvantaWordsLeaderboardSortEnum.generated';
import { corvantaWordsMoveRequestTypeEnum as moveTypes } from '@corvanta/shared/src/api/valueSets/corvantaWordsMoveRequestTypeEnum.generated';
import { MAX_MESSAGE_LENGTH } from '@corvanta/shared/src/chat/chatLimits';
import { inEnglish, type Phrase } from '@corvanta/shared/src/localization/phrase';
import type { WordsPreview } from '@corvanta/shared/src/games/words/WordGame';
import type { FastifyRequest } from 'fastify';
import { authenticate } from '../../account/authenticate.ts';
import { answer } from '../../api/answer.ts';
import { newId } from '../../sync/answerOnce.ts';
import { openInvitees } from '../pushup-battles/invitees.ts';
import { withAddresses } from '../../api/content/content.ts';
import type { ServerContext, ServerModule } from '../../context.ts';
import { badInput, readChoice, readCount, readOptionalText, readRecord, readText } from '../../api/input.ts';
import { Refusal } from '../../api/refusal.ts';
import { serve } from '../../api/route.ts';
import { createGame, takeSeat } from './createGame.ts';
import { judgePlay, makeMove, startGame } from './gameRules.ts';
import { gameRowsSchema, openGameRows, unknownGame } from './gameRows.ts';
import { readLexicon } from './lexicon.ts';
import { messageRowsSchema, openMessageRows } from './messageRows.ts';
import { openGames } from './openGames.ts';
import { openPlayers } from './players.ts';
import { readGameRequest, readLetters, readPlacements } from './readGameRequest.ts';
import { openResultRows, resultRowsSchema } from './resultRows.ts';
import { isBot, seatOf, type StoredGame } from './StoredGame.ts';

/** More time is one more minute of a short turn, and one more day of a long one. */
const moreTime = (turnSeconds: number) => (turnSeconds < 3600 ? 60 : 86_400);

/** The word game: friends, strangers and opponents whom the server plays, at one board for days. */
export const words: ServerModule = {
  schema: gameRowsSchema + messageRowsSchema + resultRowsSchema,

  farewell: (context) => {
    const rows = openGameRows(context);
    const games = openGames(context);
    return ({ userId }) => {
      for (const game of rows.listAll(userId)) {
        if (game.status !== 'FINISHED' && seatOf(game, userId) >= 0) leave(context, game, userId);
        const left = rows.find(game.gameId);
        if (!left) continue;
        for (const player of left.players) if (player.userId === userId) player.userId = null;
        left.invitedIds = left.invitedIds.filter((id) => id !== userId);
        games.settle(left);
      }
    };
  },

  follows: (context) => ({
    blocks(userId, changes) {
      for (const { id } of changes) {
        for (const game of openGameRows(context).listUnfinished(userId)) part(context, game, userId, id);
      }
    },
  }),

  routes: (api, context) => {
    const rows = openGameRows(context);
    const games = openGames(context);
    const players = openPlayers(context);
    const messages = openMessageRows(context);
    const results = openResultRows(context);
    const invitees = openInvitees(context);
    /** Who has looked at what everybody says, and hears of more while they are connected. */
    const lobbyReaders = new Set<string>();
    games.begin();
    api.addHook('onClose', async () => games.close());

    /** Whoever has got the link may take a seat. */
    const mayJoin = (game: StoredGame, userId: string) =>
      game.status === 'LOBBY' &&
      !game.players.some((player) => player.userId && players.areApart(userId, player.userId));

    function requireGame(request: FastifyRequest) {
      const { userId } = authenticate(request);
      const { gameId } = request.params as { gameId: string };
      const game = rows.find(gameId);
      const seat = game ? seatOf(game, userId) : -1;
      if (game && seat < 0 && game.status !== 'LOBBY' && game.invitedIds.includes(userId)) {
        throw new Refusal(409, 'This game has begun without you.', 'started');
      }
      if (!game || (seat < 0 && !mayJoin(game, userId))) throw unknownGame();
      return { game, seat, userId };
    }

    function requireSeat(request: FastifyRequest) {
      const found = requireGame(request);
      if (found.seat < 0) throw unknownGame();
      return found;
    }

    const show = (game: StoredGame, userId: string, request: FastifyRequest) =>
      answer(withAddresses(players.toGame(game, userId), request));

    serve(api, 'getCorvantaWordsGames', (request) => {
      const { userId } = authenticate(request);
      const shown = rows.list(userId).filter((game) => seatOf(game, userId) >= 0 || mayJoin(game, userId));
      return answer(
        withAddresses(
          shown.map((game) => players.toSummary(game, userId)),
          request,
        ),
      );
    });

    serve(api, 'getCorvantaWordsGame', (request) => {
      const { game, userId } = requireGame(request);
      return show(game, userId, request);
    });

    serve(api, 'createCorvantaWordsGame', (request) => {
      const { userId } = authenticate(request);
      const { bots, userIds, ...wanted } = readGameRequest({
        gameId: newId(request),
        ...readRecord(request.body),
      });
      const known = rows.find(wanted.gameId);
      if (known) {
        if (seatOf(known, userId) !== 0) throw new Refusal(409, 'Another game has this id.', 'id_taken');
        const isAlone = known.players.every((player) => isBot(player) || player.userId === userId);
        if (!isAlone || known.moves.length > 0) return show(known, userId, request);
        rows.remove(known.gameId); // it is made as the last try wants it
      }
      const invitedIds = userIds.flatMap((id) => invitees.one(userId, id));
      const game = createGame({ ...wanted, invitedIds }, [userId]);
      game.players.push(...bots.map((difficulty) => takeSeat({ userId: null, difficulty })));
      if (game.players.length === game.maxPlayers) startGame(game, context.now());
      games.settle(game);
      return show(game, userId, request);
    });

    serve(api, 'joinCorvantaWordsGame', (request) => {
      const { game, seat, userId } = requireGame(request);
      if (seat >= 0) return show(game, userId, request);
      if (game.players.length >= game.maxPlayers) throw new Refusal(409, 'All seats are taken.', 'full');
      game.players.push(takeSeat({ userId }));
      game.version += 1;
      if (game.players.length === game.maxPlayers) startGame(game, context.now());
      games.settle(game);
      return show(game, userId, request);
    });

    serve(api, 'startCorvantaWordsGame', (request) => {
      const { game, seat, userId } = requireSeat(request);
      if (game.status !== 'LOBBY') return show(game, userId, request);
      if (seat !== game.players.findIndex((player) => !isBot(player))) {
        throw new Refusal(403, 'Whoever made this game begins it.', 'not_host');
      }
      if (game.players.length < 2) throw new Refusal(409, 'Somebody must join first.', 'alone');
      startGame(game, context.now());
      games.settle(game);
      return show(game, userId, request);
    });

    serve(api, 'giveCorvantaWordsTime', (request) => {
      const { game, userId } = requireSeat(request);
      if (players.toSummary(game, userId).canGiveTime && game.turnEndsAt && game.turnSeconds) {
        game.givenSeconds = moreTime(game.turnSeconds);
        game.turnEndsAt += game.givenSeconds * 1000;
        game.wakesAt = game.turnEndsAt;
        games.settle(game);
      }
      return show(game, userId, request);
    });

    serve(api, 'previewCorvantaWordsMove', async (request) => {
      const { game, seat } = requireSeat(request);
      const placements = readPlacements(readRecord(request.body));
      const play = judgePlay(game, seat, placements, await readLexicon());
      const preview: WordsPreview =
        'reason' in play
          ? { isValid: false, reason: play.reason, score: 0, words: [] }
          : { isValid: true, score: play.score, words: play.words };
      return answer(preview);
    });

    serve(api, 'makeCorvantaWordsMove', async (request) => {
      const lexicon = await readLexicon();
      const { game, seat, userId } = requireSeat(request);
      const body = readRecord(request.body);
      const type = readChoice(body, 'type', Object.values(moveTypes));
      if (game.status === 'LOBBY' && type === 'RESIGN') {
        leave(context, game, userId);
        return answer();
      }
      if (game.status !== 'ACTIVE') throw refuse('This game isn’t being played.');
      if (readCount(body, 'expectedVersion') !== game.version) {
        throw new Refusal(409, 'The game has gone on since.', 'old_version');
      }
      if (type === 'RESIGN' ? game.players[seat]?.hasResigned : seat !== game.currentSeat) {
        throw refuse('It isn’t your turn.');
      }
      const action =
        type === 'PLAY'
          ? { type, placements: readPlacements(body), lexicon }
          : type === 'EXCHANGE'
            ? { type, letters: readLetters(body) }
            : { type };
      const made = makeMove(game, seat, action, context.now());
      if (!('move' in made)) throw refuse(made.reason);
      games.settle(game);
      return answer(withAddresses({ game: players.toGame(game, userId), move: made.move }, request));
    });

    serve(api, 'getCorvantaWordsGameMessages', (request) => {
      const { game, userId } = requireSeat(request);
      return answer(withAddresses(messages.list(game.gameId, userId), request));
    });

    serve(api, 'postCorvantaWordsGameMessage', (request) => {
      const { game, userId } = requireSeat(request);
      const readers = game.players.flatMap((player) => player.userId ?? []);
      const message = { ...readMessage(request), gameId: game.gameId, userId };
      return answer(withAddresses(messages.post(message, readers), request));
    });

    serve(api, 'getCorvantaWordsLobbyMessages', (request) => {
      const { userId } = authenticate(request);
      lobbyReaders.add(userId);
      return answer(withAddresses(messages.list(null, userId), request));
    });

    serve(api, 'postCorvantaWordsLobbyMessage', (request) => {
      const { userId } = authenticate(request);
      const message = { ...readMessage(request), gameId: null, userId };
      return answer(withAddresses(messages.post(message, [...lobbyReaders]), request));
    });

    serve(api, 'getCorvantaWordsLeaderboard', (request) => {
      const { userId } = authenticate(request);
      const query = { period: 'week', sort: 'wins', ...readRecord(request.query) };
      const sort = readChoice(query, 'sort', Object.values(sorts));
      const isWeek = readChoice(query, 'period', Object.values(periods)) === 'week';
      return answer(withAddresses(results.rank(userId, sort, isWeek), request));
    });
  },
};

/** Takes somebody out of a game: they resign, or free their seat where it hasn't begun. */
function leave(context: ServerContext, game: StoredGame, userId: string) {
  const games = openGames(context);
  const seat = seatOf(game, userId);
  if (game.status === 'ACTIVE' && !game.players[seat]?.hasResigned) {
    makeMove(game, seat, { type: 'RESIGN' }, context.now());
  }
  if (game.status !== 'LOBBY') return games.settle(game);
  game.players = game.players.filter((player) => player.userId !== userId);
  game.version += 1;
  // Their other devices list it no longer.
  context.live.tell(userId, { type: 'wordGame', gameId: game.gameId });
  if (game.players.every(isBot)) return openGameRows(context).remove(game.gameId);
  return games.settle(game);
}

/** Ends a game of two of whom one has blocked the other, without a winner. In a larger one, the blocked one resigns. */
function part(context: ServerContext, game: StoredGame, userId: string, blockedId: string) {
  const playing = game.players.filter(({ hasResigned }) => !hasResigned);
  const isPlaying = (id: string) => playing.some((player) => player.userId === id);
  if (!isPlaying(userId) || !isPlaying(blockedId)) return;
  if (game.status === 'LOBBY' || playing.length > 2) return leave(context, game, blockedId);
  game.version += 1;
  openGames(context).settle({ ...game, status: 'FINISHED', turnEndsAt: null, wakesAt: null });
}

function refuse(reason: Phrase | string) {
  const message = typeof reason === 'string' ? reason : inEnglish(reason);
  return new Refusal(400, message, 'not_allowed', typeof reason === 'string' ? undefined : { reason });
}

function readMessage(request: FastifyRequest) {
  const body = readRecord(request.body);
  const text = readText(body, 'text').trim();
  if (text.length > MAX_MESSAGE_LENGTH) throw badInput('text', 'is too long');
  return { messageId: readOptionalText(body, 'messageId') ?? newId(request), text };
}
