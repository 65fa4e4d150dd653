import type { OperationTable } from './operation.ts';

/** Goals shared with others. */
export const goalsOperations = {
  getCreatorGoalInstances: {
    call: 'GET /goals/creators/{creatorProfileId}/instances',
    answer: { type: 'GoalInstance[]', from: 'goals/GoalInstance' },
  },
  discoverGoalInstances: {
    call: 'GET /goals/instances/discover',
    takes: 'params',
    answer: { type: 'DiscoveredGoal[]', from: 'goals/GoalMember' },
  },
  getGoalInstance: {
    call: 'GET /goals/instances/{goalInstanceId}',
    answer: { type: 'GoalInstance', from: 'goals/GoalInstance' },
  },
  getGoalInstanceMembers: {
    call: 'GET /goals/instances/{goalInstanceId}/members',
    takes: 'params',
    answer: { type: 'GoalMemberSummary[]', from: 'goals/GoalMember' },
  },
  inviteToGoalInstance: { call: 'POST /goals/instances/{goalInstanceId}/invites', takes: 'data' },
  joinGoalInstance: {
    call: 'POST /goals/instances/{goalInstanceId}/join',
    answer: { type: 'GoalInstance', from: 'goals/GoalInstance' },
  },
  leaveGoalInstance: { call: 'POST /goals/instances/{goalInstanceId}/leave', once: true },
  recomputeGoalInstance: { call: 'POST /goals/instances/{goalInstanceId}/recompute' },
  getGoalInvites: { call: 'GET /goals/invites', answer: { type: 'GoalInvite[]', from: 'goals/GoalMember' } },
  respondGoalInvite: {
    call: 'POST /goals/invites/{goalInviteId}/respond',
    takes: 'data',
    once: true,
    answer: { type: 'AnsweredInvite', from: 'goals/GoalMember' },
  },
  seedGoalCatalog: { call: 'POST /goals/seed-catalog' },
  suggestGoal: {
    call: 'POST /goals/suggest',
    takes: 'data',
    answer: { type: 'GoalSuggestion', from: 'goals/GoalConfig' },
  },
} satisfies OperationTable;
