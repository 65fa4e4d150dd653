import type { ServerRunPlan } from '@corvanta/shared/src/activity/run-plans/ServerRunPlan';
import { expect, test } from 'vitest';
import { toSyncRecord } from './localRunPlan';
import { settleRunPlan } from './settleRunPlan';

const plan = (revision: number, recipeToken: string, userRunningPlanId = 'a'): ServerRunPlan => ({
  userRunningPlanId,
  revision,
  recipeToken,
  title: '',
  status: 'Active',
  completedSessionIds: [],
});
const local = (token: string, base?: ServerRunPlan) => ({ token, synced: base ? toSyncRecord(base) : null });

const replacing = (token: string, base: ServerRunPlan) => ({
  token,
  synced: { ...toSyncRecord(base), isReplaced: true },
});

test.each([
  ['nobody has a plan', null, null, 'same'],
  ['a second device opens', null, plan(1, 'x'), 'take'],
  ['a first plan was made without signal', local('x'), null, 'send'],
  ['it was changed without signal', local('y', plan(1, 'x')), plan(1, 'x'), 'send'],
  ['another device has changed it', local('x', plan(1, 'x')), plan(2, 'z'), 'take'],
  ['both have changed it', local('y', plan(1, 'x')), plan(2, 'z'), 'conflict'],
  [
    'it was changed again after a lost answer',
    { ...local('z', plan(1, 'x')), sent: 'y' },
    plan(2, 'y'),
    'send',
  ],
  [
    'a new one takes its place after a lost answer',
    { ...replacing('z', plan(1, 'x')), sent: 'y' },
    plan(2, 'y'),
    'replace',
  ],
  [
    'another one was begun after the answer to a new one got lost',
    { ...replacing('z', plan(1, 'x')), sent: 'y' },
    plan(1, 'y', 'b'),
    'send',
  ],
  ['both have made the same change', local('z', plan(1, 'x')), plan(2, 'z'), 'take'],
  ['two devices made a plan each', local('x'), plan(1, 'z'), 'conflict'],
  ['another plan became the active one', local('x', plan(1, 'x')), plan(1, 'z', 'b'), 'take'],
  ['a new one takes its place', replacing('y', plan(1, 'x')), plan(2, 'z'), 'replace'],
  ['the old one is put away already', replacing('y', plan(1, 'x')), null, 'send'],
  ['another device has begun one, too', replacing('y', plan(1, 'x')), plan(1, 'z', 'b'), 'conflict'],
  ['another device has ended it', local('x', plan(1, 'x')), null, 'drop'],
])('%s', (_case, device, server, expected) => expect(settleRunPlan(device, server)).toBe(expected));
