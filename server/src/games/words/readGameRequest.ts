import { corvantaWordsBotDifficultyEnum as difficulties } from '@corvanta/shared/src/api/valueSets/corvantaWordsBotDifficultyEnum.generated';
import { corvantaWordsModeEnum as modes } from '@corvanta/shared/src/api/valueSets/corvantaWordsModeEnum.generated';
import { MOST_PLAYERS, type Placement, TURN_LENGTHS } from '@corvanta/shared/src/games/words/WordGame';
import { ALPHABET, BLANK, BOARD_SIZE, RACK_SIZE } from '@corvanta/shared/src/games/words/wordRules';
import { badInput, readChoice, readCount, readList, readRecord, readText } from '../../api/input.ts';

/** What somebody wants to play, and against whom. */
export function readGameRequest(value: unknown) {
  const body = readRecord(value);
  const mode = readChoice(body, 'mode', Object.values(modes));
  const maxPlayers = readCount(body, 'maxPlayers');
  const turnSeconds = mode === 'UNTIMED' ? null : TURN_LENGTHS.find((length) => length === body.turnSeconds);
  if (turnSeconds === undefined) throw badInput('turnSeconds', `must be one of ${TURN_LENGTHS.join(', ')}`);
  const bots = readList(body, 'bots').map((difficulty) =>
    readChoice({ bots: difficulty }, 'bots', Object.values(difficulties)),
  );
  const userIds = [...new Set(readList(body, 'userIds').map((userId) => readText({ userId }, 'userId')))];
  if (maxPlayers < 2 || maxPlayers > MOST_PLAYERS) {
    throw badInput('maxPlayers', `must be from 2 to ${MOST_PLAYERS}`);
  }
  if (bots.length + userIds.length >= maxPlayers)
    throw badInput('maxPlayers', 'is too small for all of them');
  return {
    gameId: readText(body, 'gameId'),
    mode,
    turnSeconds,
    maxPlayers,
    bots,
    userIds,
    isOpen: body.isOpen === true,
  };
}

export function readPlacements(body: Record<string, unknown>): Placement[] {
  const placements = readList(body, 'placements').map((value): Placement => {
    const { row, col, letter, isBlank } = readRecord(value);
    const isCell = [row, col].every(
      (place) => Number.isInteger(place) && Number(place) >= 0 && Number(place) < BOARD_SIZE,
    );
    if (!isCell || !ALPHABET.includes(String(letter)))
      throw badInput('placements', 'need a cell and a letter each');
    return { row: Number(row), col: Number(col), letter: String(letter), isBlank: isBlank === true };
  });
  if (placements.length > RACK_SIZE) throw badInput('placements', 'are more than a rack has');
  return placements;
}

export const readLetters = (body: Record<string, unknown>): string[] =>
  readList(body, 'letters').map((letter) => {
    if (letter !== BLANK && !ALPHABET.includes(String(letter)))
      throw badInput('letters', 'must be capital letters');
    return String(letter);
  });
