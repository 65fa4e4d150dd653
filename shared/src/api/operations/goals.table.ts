import type { OperationTable } from './operation.ts';

/** Goals shared with others. */
export const goalsOperations = {
  getCreatorGoalInstances: { call: 'GET /goals/creators/{creatorProfileId}/instances' },
  discoverGoalInstances: { call: 'GET /goals/instances/discover', takes: 'params' },
  inviteToGoalInstance: { call: 'POST /goals/instances/{goalInstanceId}/invites', takes: 'data' },
  joinGoalInstance: { call: 'POST /goals/instances/{goalInstanceId}/join' },
  leaveGoalInstance: { call: 'POST /goals/instances/{goalInstanceId}/leave' },
  recomputeGoalInstance: { call: 'POST /goals/instances/{goalInstanceId}/recompute' },
  getGoalInvites: { call: 'GET /goals/invites' },
  respondGoalInvite: { call: 'POST /goals/invites/{goalInviteId}/respond', takes: 'data' },
  seedGoalCatalog: { call: 'POST /goals/seed-catalog' },
  suggestGoal: { call: 'POST /goals/suggest', takes: 'data' },
} satisfies OperationTable;
