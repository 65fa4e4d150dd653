import { isEmailAddress } from '@corvanta/shared/src/account/contact';
import { gymMembershipStatusEnum } from '@corvanta/shared/src/api/valueSets/gymMembershipStatusEnum.generated';
import type { OrgViewer } from '@corvanta/shared/src/gyms/LiveOrg';
import type { MemberPatch } from '@corvanta/shared/src/gyms/members/MemberFile';
import { viewerCan } from '@corvanta/shared/src/gyms/team/orgRights';
import { ORG_PERMISSION, type OrgPermission } from '@corvanta/shared/src/gyms/team/orgRoles.table';
import type { StoredFile, StoredMember } from '../openMembers.ts';
import { badInput, readChoice, readDay } from '../../api/input.ts';
import { Refusal } from '../../api/refusal.ts';

const LONGEST = 200;
const HIGHEST_CENTS = 99_999_999;

/** What each field of a file asks of whoever changes it, besides the right to change files at all. */
const NEEDED: Readonly<Record<keyof MemberPatch, readonly OrgPermission[]>> = {
  name: [],
  email: [],
  phone: [],
  emergencyContactName: [],
  emergencyContactPhone: [],
  emergencyContactRelation: [],
  waiver: [],
  assignedCoachStaffId: [],
  membershipStatus: [ORG_PERMISSION.membershipsEdit],
  tierName: [ORG_PERMISSION.membershipsEdit],
  planId: [ORG_PERMISSION.membershipsEdit],
  clearPlan: [ORG_PERMISSION.membershipsEdit],
  monthlyPriceCents: [ORG_PERMISSION.membershipsEdit, ORG_PERMISSION.billingAmounts],
  // Whoever may freeze may also say why and until when.
  freezeReason: [],
  frozenUntil: [],
  has247Access: [ORG_PERMISSION.accessOverride],
  belt: [ORG_PERMISSION.beltsPromote],
  stripes: [ORG_PERMISSION.beltsPromote],
};

const TEXTS = ['phone', 'emergencyContactName', 'emergencyContactPhone', 'emergencyContactRelation'] as const;

const notYours = () => new Refusal(403, 'This isn’t part of your role here.', 'not_your_role');

/** Refuses what is beyond the viewer's role: the app hides it, which stops nobody. */
function checkRights(body: Record<string, unknown>, viewer: OrgViewer, member: StoredMember) {
  const can = (permission: OrgPermission) => viewerCan(viewer, permission);
  const mayFreeze = can(ORG_PERMISSION.membershipsFreeze) || can(ORG_PERMISSION.membershipsEdit);
  const isFreeze =
    // Thawing makes a membership active, so that a cancelled or unpaid one could be revived by freezing it.
    (member.membershipStatus === 'ACTIVE' && body.membershipStatus === 'FROZEN') ||
    (member.membershipStatus === 'FROZEN' && ['ACTIVE', 'FROZEN'].includes(String(body.membershipStatus)));
  for (const field of Object.keys(NEEDED) as (keyof MemberPatch)[]) {
    if (!(field in body)) continue;
    if ((field === 'freezeReason' || field === 'frozenUntil') && !mayFreeze) throw notYours();
    if (field === 'membershipStatus' && isFreeze && mayFreeze) continue;
    if (!NEEDED[field].every(can)) throw notYours();
  }
}

/** The new member after a change of their file. Fields that aren't named stay as they are. */
export function readMemberPatch(
  body: Record<string, unknown>,
  viewer: OrgViewer,
  member: StoredMember,
  { now, coaches }: { now: number; coaches: readonly string[] },
): StoredMember {
  checkRights(body, viewer, member);
  const file: StoredFile = { ...member.file };
  const changed: StoredMember = { ...member, file };
  const text = (name: string) => {
    const value = body[name] ?? '';
    if (typeof value !== 'string') throw badInput(name, 'must be a text');
    return value.trim().slice(0, LONGEST);
  };

  for (const name of TEXTS) if (name in body) file[name] = text(name) || null;
  if ('name' in body && (!member.userId || file.invitedEmail)) {
    if (!text('name')) throw badInput('name', 'is missing');
    changed.name = text('name');
  }
  if ('email' in body) {
    const email = text('email');
    if (email && !isEmailAddress(email)) throw badInput('email', 'is no email address');
    file.email = email || null;
  }
  if ('waiver' in body) {
    const waiver = readChoice(body, 'waiver', ['signed', 'cleared']);
    file.waiverSignedAt = waiver === 'signed' ? new Date(now).toISOString() : null;
  }
  if ('assignedCoachStaffId' in body) {
    const staffId = text('assignedCoachStaffId') || null;
    if (staffId && !coaches.includes(staffId)) throw badInput('assignedCoachStaffId', 'is not on the team');
    changed.coachStaffId = staffId;
  }
  if ('membershipStatus' in body) {
    changed.membershipStatus = readChoice(body, 'membershipStatus', Object.values(gymMembershipStatusEnum));
  }
  if ('freezeReason' in body) file.freezeReason = text('freezeReason') || null;
  if ('frozenUntil' in body) {
    changed.frozenUntil = body.frozenUntil === null ? null : readDay(body, 'frozenUntil');
  }
  if ('tierName' in body) file.tierName = text('tierName') || null;
  if ('monthlyPriceCents' in body)
    file.monthlyPriceCents = readWhole(body, 'monthlyPriceCents', HIGHEST_CENTS);
  if ('has247Access' in body) file.has247Access = body.has247Access === true;
  if ('belt' in body) file.belt = text('belt') || null;
  if ('stripes' in body) file.stripes = readWhole(body, 'stripes', 10);
  return changed;
}

function readWhole(body: Record<string, unknown>, name: string, most: number): number {
  const value = body[name];
  if (!Number.isSafeInteger(value) || Number(value) < 0 || Number(value) > most) {
    throw badInput(name, `must be a whole number up to ${most}`);
  }
  return Number(value);
}
