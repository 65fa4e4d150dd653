import type { OperationTable } from './operation.ts';

/** Training with a partner, the word game and the pet. */
export const gamesOperations = {
  getCorvantaWordsGames: {
    call: 'GET /corvantawords/games',
    answer: { type: 'WordsGameSummary[]', from: 'games/words/WordGame' },
  },
  createCorvantaWordsGame: {
    call: 'POST /corvantawords/games',
    takes: 'data',
    once: true,
    answer: { type: 'WordsGame', from: 'games/words/WordGame' },
  },
  getCorvantaWordsGame: {
    call: 'GET /corvantawords/games/{gameId}',
    answer: { type: 'WordsGame', from: 'games/words/WordGame' },
  },
  joinCorvantaWordsGame: {
    call: 'POST /corvantawords/games/{gameId}/join',
    answer: { type: 'WordsGame', from: 'games/words/WordGame' },
  },
  startCorvantaWordsGame: {
    call: 'POST /corvantawords/games/{gameId}/start',
    answer: { type: 'WordsGame', from: 'games/words/WordGame' },
  },
  giveCorvantaWordsTime: {
    call: 'POST /corvantawords/games/{gameId}/time',
    answer: { type: 'WordsGame', from: 'games/words/WordGame' },
  },
  makeCorvantaWordsMove: {
    call: 'POST /corvantawords/games/{gameId}/moves',
    takes: 'data',
    once: true,
    answer: { type: 'WordsMoveAnswer', from: 'games/words/WordGame' },
  },
  previewCorvantaWordsMove: {
    call: 'POST /corvantawords/games/{gameId}/preview',
    takes: 'data',
    answer: { type: 'WordsPreview', from: 'games/words/WordGame' },
  },
  getCorvantaWordsGameMessages: {
    call: 'GET /corvantawords/games/{gameId}/messages',
    answer: { type: 'WordsMessage[]', from: 'games/words/WordGame' },
  },
  postCorvantaWordsGameMessage: {
    call: 'POST /corvantawords/games/{gameId}/messages',
    takes: 'data',
    once: true,
    answer: { type: 'WordsMessage', from: 'games/words/WordGame' },
  },
  getCorvantaWordsLeaderboard: {
    call: 'GET /corvantawords/leaderboard',
    takes: 'params',
    answer: { type: 'WordsLeaderboard', from: 'games/words/WordsStanding' },
  },
  getCorvantaWordsLobbyMessages: {
    call: 'GET /corvantawords/lobby/messages',
    answer: { type: 'WordsMessage[]', from: 'games/words/WordGame' },
  },
  postCorvantaWordsLobbyMessage: {
    call: 'POST /corvantawords/lobby/messages',
    takes: 'data',
    once: true,
    answer: { type: 'WordsMessage', from: 'games/words/WordGame' },
  },

  getMarshrevuruAvatar: { call: 'GET /marshrevuru-avatar' },
  requestMarshrevuruAvatarServerCutout: { call: 'POST /marshrevuru-avatar/cutout/server' },

  getPartnerCloseFriends: {
    call: 'GET /partner-sessions/close-friends',
    answer: { type: 'CloseFriend[]', from: 'training/partner-session/CloseFriend' },
  },
  getPartnerLiveCloseFriends: {
    call: 'GET /partner-sessions/close-friends/live',
    answer: { type: 'LiveCloseFriend[]', from: 'training/partner-session/CloseFriend' },
  },
  removePartnerCloseFriend: { call: 'DELETE /partner-sessions/close-friends/{userId}' },
  recordPartnerSessionJoin: { call: 'POST /partner-sessions/joined', takes: 'data' },
  setPartnerLiveSession: { call: 'PUT /partner-sessions/live', takes: 'data' },
  clearPartnerLiveSession: { call: 'DELETE /partner-sessions/live', takes: 'params' },

  getRevuru: { call: 'GET /revuru', answer: { type: 'RevuruRecord', from: 'games/pets/RevuruRecord' } },
  saveRevuru: {
    call: 'PUT /revuru',
    takes: 'data',
    answer: { type: 'RevuruRecord', from: 'games/pets/RevuruRecord' },
  },
  readRevuruPhoto: {
    call: 'POST /revuru/photo',
    takes: 'data',
    answer: { type: 'PhotoAnswer', from: 'games/pets/RevuruRecord' },
  },
  unlockRevuruPieces: {
    call: 'POST /revuru/unlocks',
    takes: 'data',
    answer: { type: 'RevuruRecord', from: 'games/pets/RevuruRecord' },
  },
} satisfies OperationTable;
