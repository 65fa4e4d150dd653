import { phrase, type Phrase } from '@corvanta/shared/src/localization/phrase';
import { firstNameOf } from '@corvanta/shared/src/text/firstNameOf';
import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import type {
  WordsGameSummary,
  WordsMove,
  WordsPlayer,
  WordsProfile,
} from '@corvanta/shared/src/games/words/WordGame';
import { getErrorMessage } from '#/lib/client/apiErrors';
import { getT } from '#/lib/localization/chosenLanguage';

const MINUTE = 60;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

/** A time that is left: "1:05", from an hour on "5 h 20 min", from a day on "2 d 4 h". */
export function formatClock(milliseconds: number): string {
  const seconds = Math.max(0, Math.ceil(milliseconds / 1000));
  if (seconds >= DAY) return `${Math.floor(seconds / DAY)} d ${Math.floor((seconds % DAY) / HOUR)} h`;
  if (seconds >= HOUR) return `${Math.floor(seconds / HOUR)} h ${Math.floor((seconds % HOUR) / MINUTE)} min`;
  return `${Math.floor(seconds / MINUTE)}:${String(seconds % MINUTE).padStart(2, '0')}`;
}

export const shortName = ({ displayName }: Pick<WordsProfile, 'displayName'>) => firstNameOf(displayName);

/** Where a game stands, in one line. */
export function statusLine(game: WordsGameSummary, now: number): Phrase {
  const { status, players, maxPlayers, winnerUserIds, turnDeadline } = game;
  if (status === 'LOBBY') {
    return phrase('Waiting for players · {count} of {most}', { count: players.length, most: maxPlayers });
  }
  if (status === 'FINISHED') {
    const [best = 0, ...others] = players.map(({ score }) => score).toSorted((one, other) => other - one);
    const scores = others.reduce<Phrase | number>(
      (all, score) => phrase('{one} to {other}', { one: all, other: score }),
      best,
    );
    const own = players.find(({ isYou }) => isYou)?.profile.userId;
    return own && winnerUserIds.includes(own)
      ? phrase('You won · {scores}', { scores })
      : phrase('Finished · {scores}', { scores });
  }
  const time = turnDeadline && formatClock(Date.parse(turnDeadline) - now);
  if (game.isYourTurn) return time ? phrase('Your turn · {time} left', { time }) : phrase('Your turn');
  const current = players.find(({ seat }) => seat === game.currentSeat);
  const name = current ? shortName(current.profile) : '';
  return time ? phrase('{name}’s turn · {time} left', { name, time }) : phrase('{name}’s turn', { name });
}

/** Announces a move. */
export function describeMove(
  move: WordsMove,
  players: readonly WordsPlayer[],
  userId: string | undefined,
): Phrase {
  const player = players.find(({ seat }) => seat === move.seat);
  const isYou = player !== undefined && player.profile.userId !== null && player.profile.userId === userId;
  const name = player ? shortName(player.profile) : '';
  const { type, score, exchanged = 0 } = move;
  const word = move.words[0]?.word ?? '';
  switch (type) {
    case 'PLAY':
      if (isYou) {
        return move.isBingo
          ? phrase('{word}, with all seven tiles! {score} points', { word, score })
          : phrase('{word} brings you {score} points', { word, score });
      }
      return phrase('{name} played {word} for {score}', { name, word, score });
    case 'EXCHANGE':
      if (exchanged === 1) {
        return isYou ? phrase('You exchanged 1 tile') : phrase('{name} exchanged 1 tile', { name });
      }
      return isYou
        ? phrase('You exchanged {count} tiles', { count: exchanged })
        : phrase('{name} exchanged {count} tiles', { name, count: exchanged });
    case 'PASS':
      return isYou ? phrase('You passed') : phrase('{name} passed', { name });
    case 'TIMEOUT':
      return isYou ? phrase('Your time ran out') : phrase('{name}’s time ran out', { name });
    case 'RESIGN':
      return isYou ? phrase('You resigned') : phrase('{name} resigned', { name });
  }
}

export function errorStatus(failure: unknown): number | undefined {
  const { status } = toRecord(failure);
  return typeof status === 'number' ? status : undefined;
}

/** Why a request has failed. The server's reason comes with what it speaks of, such as the word. */
export function errorMessage(failure: unknown, fallback?: string): string {
  const { data } = toRecord(toRecord(failure).error);
  const { reason } = toRecord(data);
  const { source } = toRecord(reason);
  if (typeof source === 'string') return getT()(reason as Phrase);
  return fallback === undefined ? getErrorMessage(failure) : getErrorMessage(failure, fallback);
}
