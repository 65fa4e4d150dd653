/** In the order in which workspaces are listed. Devices store the keys and exchange them with the server, so they stay. */
export const WORKSPACE_KEYS = [
  'workout',
  'nutrition',
  'goals',
  'activity',
  'coaches',
  'chat',
  'poop',
  'corvantawords',
  'gyms',
] as const;

export type WorkspaceKey = (typeof WORKSPACE_KEYS)[number];

/** For keys from outside: links, the device's store, the server. */
export const isWorkspaceKey = (key: unknown): key is WorkspaceKey =>
  WORKSPACE_KEYS.some((known) => known === key);
