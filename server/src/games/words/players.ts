import type { CorvantaWordsBotDifficultyEnum } from '@corvanta/shared/src/api/valueSets/corvantaWordsBotDifficultyEnum.generated';
import type { WordsGame, WordsGameSummary, WordsProfile } from '@corvanta/shared/src/games/words/WordGame';
import { openAccess } from '../../access/access.ts';
import { openChatPeople } from '../../chat/chatPeople.ts';
import type { ServerContext } from '../../context.ts';
import { oncePerServer } from '../../database/oncePerServer.ts';
import { isBot, seatOf, type StoredGame, type StoredPlayer } from './StoredGame.ts';

/** Opponents of one strength have their own names, by the order of their seats. */
const NAMES: Record<CorvantaWordsBotDifficultyEnum, readonly string[]> = {
  EASY: ['Pebble', 'Clover', 'Biscuit'],
  NORMAL: ['Quill', 'Harbor', 'Maple'],
  HARD: ['Onyx', 'Raven', 'Cobalt'],
};

/** Games and their players as one of them sees them: nobody gets another one's letters or the order of the bag. */
export const openPlayers = oncePerServer((context: ServerContext) => {
  const people = openChatPeople(context);

  const areApart = (one: string, other: string) => openAccess(context).is('apart', one, other);

  function toProfile(
    readerId: string,
    { userId }: Pick<StoredPlayer, 'userId'>,
    name = 'Somebody',
  ): WordsProfile {
    const account = userId ? people.find(userId) : undefined;
    if (!account) return { userId, displayName: name, userName: null, profilePhotoUrl: null };
    const { displayName, avatarUrl } = people.toUser(readerId, account);
    return { userId, displayName, userName: account.userName, profilePhotoUrl: avatarUrl };
  }

  const nameOfBot = (game: StoredGame, seat: number) => {
    const { difficulty } = game.players[seat] ?? {};
    if (!difficulty) return undefined;
    const before = game.players.slice(0, seat).filter((player) => player.difficulty === difficulty).length;
    return NAMES[difficulty][before];
  };

  function toSummary(game: StoredGame, userId: string): WordsGameSummary {
    const ownSeat = seatOf(game, userId);
    const isActive = game.status === 'ACTIVE';
    const current = game.players[game.currentSeat];
    const { turnEndsAt, turnSeconds, givenSeconds, winnerSeats } = game;
    return {
      gameId: game.gameId,
      version: game.version,
      status: game.status,
      mode: game.mode,
      players: game.players.map((player, seat) => ({
        seat,
        isYou: seat === ownSeat,
        isBot: isBot(player),
        ...(player.difficulty && { difficulty: player.difficulty }),
        score: player.score,
        tileCount: player.rack.length,
        hasResigned: player.hasResigned,
        profile: toProfile(userId, player, nameOfBot(game, seat)),
      })),
      maxPlayers: game.maxPlayers,
      isHost: ownSeat >= 0 && game.players.findIndex((player) => !isBot(player)) === ownSeat,
      canJoin: game.status === 'LOBBY' && ownSeat < 0 && game.players.length < game.maxPlayers,
      currentSeat: game.currentSeat,
      isYourTurn: isActive && game.currentSeat === ownSeat,
      ...(turnEndsAt && { turnDeadline: new Date(turnEndsAt).toISOString() }),
      ...(turnSeconds && { turnSeconds: turnSeconds + givenSeconds }),
      canGiveTime:
        isActive &&
        turnEndsAt !== null &&
        givenSeconds === 0 &&
        ownSeat >= 0 &&
        ownSeat !== game.currentSeat &&
        current?.userId !== null,
      winnerUserIds: winnerSeats.flatMap((seat) => game.players[seat]?.userId ?? []),
      winnerSeats,
      lastMove: game.moves.at(-1) ?? null,
      changedAt: new Date(game.changedAt).toISOString(),
      serverTime: new Date(context.now()).toISOString(),
    };
  }

  return {
    areApart,
    toProfile,
    toSummary,
    toGame: (game: StoredGame, userId: string): WordsGame => ({
      ...toSummary(game, userId),
      board: game.board,
      rack: game.players[seatOf(game, userId)]?.rack ?? [],
      bagCount: game.bag.length,
      moves: game.moves,
    }),
  };
});
