/** Stored on devices and exchanged with the server, so a key never changes. */
export type WorkspaceKey =
  | 'workout'
  | 'nutrition'
  | 'goals'
  | 'activity'
  | 'coaches'
  | 'chat'
  | 'poop'
  | 'corvantawords'
  | 'gyms';
