import { isAnswered, shownAtDesk, toLetIn } from '@corvanta/shared/src/gyms/classes/deskRules';
import type { RosterMember } from '@corvanta/shared/src/gyms/members/MemberFile';
import { ask, type World } from './world.ts';

/** The desk types a name or scans a tag, and presses return. If the search fails, the last one is still there. */
export async function workAtDesk(world: World, memberId: string | null | undefined): Promise<void> {
  const { chance, orgId, members, owner, desk } = world;
  const member = members.find(memberId ?? '');
  if (!member) return;
  const wanted = (chance.happens(0.4) && member.file.keytag?.data) || member.name;
  const hasFailed = chance.happens(0.2);
  const path = `/orgs/${orgId}/members`;
  if (!hasFailed) {
    const search = `search=${encodeURIComponent(wanted)}&pageSize=6`;
    desk.members = (await ask<RosterMember[]>(world, owner, `GET ${path}?${search}`)).data;
  }
  const state = { wanted, asked: wanted, isWaiting: false, hasFailed, members: desk.members };
  const first = isAnswered(state) && toLetIn(shownAtDesk(state) ?? [], wanted);
  if (!first) return;
  await ask(world, owner, `POST ${path}/${first.memberId}/check-in`, '{"source":"DESK"}');
  desk.letIn = { wanted: member.memberId, memberId: first.memberId };
}
