import type { ValueSetTable } from './valueSet.ts';

export const gamesValues = {
  corvantaWordsGameStatusEnum: ['LOBBY', 'ACTIVE', 'FINISHED'],
  corvantaWordsModeEnum: ['STANDARD', 'UNTIMED'],
  corvantaWordsBotDifficultyEnum: ['EASY', 'NORMAL', 'HARD'],
  corvantaWordsMoveRequestTypeEnum: ['PLAY', 'EXCHANGE', 'PASS', 'RESIGN'],
  corvantaWordsMoveTypeEnum: ['PLAY', 'EXCHANGE', 'PASS', 'TIMEOUT', 'RESIGN'],
  corvantaWordsLeaderboardPeriodEnum: ['week', 'all'],
  corvantaWordsLeaderboardSortEnum: ['wins', 'totalScore', 'bestGame', 'bestWord'],
  marshrevuruAvatarStateEnum: ['Generating', 'AwaitingCutout', 'Cutting', 'Ready', 'Failed'],
} satisfies ValueSetTable;
