import type { OperationTable } from './operation.ts';

/** Training with a partner, the word game and the pet. */
export const gamesOperations = {
  getCorvantaWordsGames: { call: 'GET /corvantawords/games' },
  getCorvantaWordsGame: { call: 'GET /corvantawords/games/{gameId}' },
  getCorvantaWordsGameMessages: { call: 'GET /corvantawords/games/{gameId}/messages' },
  postCorvantaWordsGameMessage: { call: 'POST /corvantawords/games/{gameId}/messages', takes: 'data' },
  makeCorvantaWordsMove: { call: 'POST /corvantawords/games/{gameId}/moves', takes: 'data' },
  previewCorvantaWordsMove: { call: 'POST /corvantawords/games/{gameId}/preview', takes: 'data' },
  startCorvantaWordsGame: { call: 'POST /corvantawords/games/{gameId}/start' },
  getCorvantaWordsLeaderboard: { call: 'GET /corvantawords/leaderboard', takes: 'params' },
  getCorvantaWordsLobbyMessages: { call: 'GET /corvantawords/lobby/messages' },
  postCorvantaWordsLobbyMessage: { call: 'POST /corvantawords/lobby/messages', takes: 'data' },

  getMarshrevuruAvatar: { call: 'GET /marshrevuru-avatar' },
  requestMarshrevuruAvatarServerCutout: { call: 'POST /marshrevuru-avatar/cutout/server' },

  getPartnerCloseFriends: {
    call: 'GET /partner-sessions/close-friends',
    answer: { type: 'CloseFriend[]', from: 'partner-session/CloseFriend' },
  },
  getPartnerLiveCloseFriends: {
    call: 'GET /partner-sessions/close-friends/live',
    answer: { type: 'LiveCloseFriend[]', from: 'partner-session/CloseFriend' },
  },
  removePartnerCloseFriend: { call: 'DELETE /partner-sessions/close-friends/{userId}' },
  recordPartnerSessionJoin: { call: 'POST /partner-sessions/joined', takes: 'data' },
  setPartnerLiveSession: { call: 'PUT /partner-sessions/live', takes: 'data' },
  clearPartnerLiveSession: { call: 'DELETE /partner-sessions/live', takes: 'params' },

  getRevuru: { call: 'GET /revuru', answer: { type: 'RevuruRecord', from: 'pets/RevuruRecord' } },
  saveRevuru: {
    call: 'PUT /revuru',
    takes: 'data',
    answer: { type: 'RevuruRecord', from: 'pets/RevuruRecord' },
  },
  readRevuruPhoto: {
    call: 'POST /revuru/photo',
    takes: 'data',
    answer: { type: 'PhotoAnswer', from: 'pets/RevuruRecord' },
  },
  unlockRevuruPieces: {
    call: 'POST /revuru/unlocks',
    takes: 'data',
    answer: { type: 'RevuruRecord', from: 'pets/RevuruRecord' },
  },
} satisfies OperationTable;
