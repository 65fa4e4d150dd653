import { isEmailAddress } from '../../account/contact.ts';
import type { GymMembershipStatusEnum } from '../../api/valueSets/gymMembershipStatusEnum.generated.ts';
import { type Phrase, phrase } from '../../localization/phrase.ts';
import { beltOf, withStripes } from './memberFacts.ts';
import { firstNameOf } from '../../text/firstNameOf.ts';
import type { OrgViewer } from '../LiveOrg.ts';
import type { MemberFile, MemberPatch } from './MemberFile.ts';
import { viewerCan } from '../team/orgRights.ts';
import { ORG_PERMISSION } from '../team/orgRoles.table.ts';

/** Which parts of a file the viewer may change. */
export interface MemberEditRights {
  profile: boolean;
  memberships: boolean;
  freeze: boolean;
  price: boolean;
  doors: boolean;
  belts: boolean;
}

export function memberEditRights(viewer: OrgViewer): MemberEditRights {
  const profile = viewerCan(viewer, ORG_PERMISSION.membersEditProfile);
  const memberships = profile && viewerCan(viewer, ORG_PERMISSION.membershipsEdit);
  return {
    profile,
    memberships,
    freeze: profile && viewerCan(viewer, ORG_PERMISSION.membershipsFreeze),
    price: memberships && viewerCan(viewer, ORG_PERMISSION.billingAmounts),
    doors: profile && viewerCan(viewer, ORG_PERMISSION.accessOverride),
    belts: profile && viewerCan(viewer, ORG_PERMISSION.beltsPromote),
  };
}

/** A file as it is typed. */
export interface MemberDraft {
  name: string;
  email: string;
  phone: string;
  emergencyName: string;
  emergencyPhone: string;
  emergencyRelation: string;
  /** What happens to the signature that the file holds. */
  waiver: 'keep' | 'signed' | 'cleared';
  standing: GymMembershipStatusEnum;
  coachStaffId: string | null;
  tierName: string;
  /** In dollars. */
  price: string;
  freezeReason: string;
  frozenUntil: string | null;
  has247Access: boolean;
  belt: string | null;
  stripes: number;
}

export const memberDraftFrom = (file: MemberFile): MemberDraft => ({
  name: file.name,
  email: file.email ?? '',
  phone: file.phone ?? '',
  emergencyName: file.emergencyContactName ?? '',
  emergencyPhone: file.emergencyContactPhone ?? '',
  emergencyRelation: file.emergencyContactRelation ?? '',
  waiver: 'keep',
  standing: file.membershipStatus,
  coachStaffId: file.assignedCoachStaffId ?? null,
  tierName: file.tierName ?? '',
  price: priceText(file.monthlyPriceCents),
  freezeReason: file.freezeReason ?? '',
  frozenUntil: file.frozenUntil ?? null,
  has247Access: file.has247Access,
  belt: beltOf(file.belt)?.value ?? null,
  stripes: file.stripes,
});

export function priceText(cents: number | null | undefined): string {
  if (cents == null) return '';
  return cents % 100 === 0 ? String(cents / 100) : (cents / 100).toFixed(2);
}

/** In cents. Null for no price, undefined for what is none. */
export function readPrice(typed: string): number | null | undefined {
  const plain = typed.replace(/[$\s]/g, '');
  if (plain === '') return null;
  // Some keyboards have a comma in place of the point: "12,50" is no 1,250.
  const text = /^\d{1,3}(,\d{3})+(\.|$)/.test(plain) ? plain.replaceAll(',', '') : plain.replace(',', '.');
  return /^\d{1,6}(\.\d{0,2})?$/.test(text) ? Math.round(Number(text) * 100) : undefined;
}

/** What keeps a draft from being saved. */
export function memberBlocker(file: MemberFile, draft: MemberDraft, rights: MemberEditRights): Phrase | null {
  if (!rights.profile) return null;
  if (!file.userId && !draft.name.trim()) return phrase('Give them a name first.');
  const email = draft.email.trim();
  if (email && email !== (file.email ?? '').trim() && !isEmailAddress(email)) {
    return phrase('That email doesn’t look complete yet.');
  }
  if (rights.price) {
    const cents = readPrice(draft.price);
    if (cents === undefined) return phrase('Type the monthly price in dollars, like 129 or 129.50.');
    if (cents === null && file.monthlyPriceCents != null) {
      return phrase('Type a monthly price, or 0 when they pay nothing.');
    }
  }
  if (draft.standing === 'FROZEN' && rights.freeze && !rights.memberships && !draft.freezeReason.trim()) {
    return phrase('Say why the membership is frozen.');
  }
  return null;
}

/**
 * What somebody has changed since they opened the file, and may change. Both sides are drafts: compared with the file, a
 * belt that isn't in our table would count as taken away, and what a colleague has saved meanwhile as undone.
 */
export function memberPatch(opened: MemberDraft, draft: MemberDraft, rights: MemberEditRights): MemberPatch {
  const patch: MemberPatch = {};
  const changed = (key: keyof MemberDraft) => {
    const [before, after] = [opened[key], draft[key]];
    return typeof before === 'string' && typeof after === 'string'
      ? before.trim() !== after.trim()
      : before !== after;
  };

  if (rights.profile) {
    if (changed('name')) patch.name = draft.name.trim();
    if (changed('email')) patch.email = draft.email.trim();
    if (changed('phone')) patch.phone = draft.phone.trim();
    if (changed('emergencyName')) patch.emergencyContactName = draft.emergencyName.trim();
    if (changed('emergencyPhone')) patch.emergencyContactPhone = draft.emergencyPhone.trim();
    if (changed('emergencyRelation')) patch.emergencyContactRelation = draft.emergencyRelation.trim();
    if (draft.waiver !== 'keep') patch.waiver = draft.waiver;
    if (changed('coachStaffId')) patch.assignedCoachStaffId = draft.coachStaffId;
  }
  if (rights.memberships || rights.freeze) {
    if (changed('standing')) patch.membershipStatus = draft.standing;
    if (changed('freezeReason')) patch.freezeReason = draft.freezeReason.trim();
    if (changed('frozenUntil')) patch.frozenUntil = draft.frozenUntil;
  }
  if (rights.memberships && changed('tierName')) patch.tierName = draft.tierName.trim();
  if (rights.price && changed('price')) {
    const cents = readPrice(draft.price);
    if (typeof cents === 'number' && cents !== readPrice(opened.price)) patch.monthlyPriceCents = cents;
  }
  if (rights.doors && changed('has247Access')) patch.has247Access = draft.has247Access;
  if (rights.belts) {
    if (changed('belt')) patch.belt = draft.belt;
    if (changed('stripes')) patch.stripes = draft.stripes;
  }
  return patch;
}

const STATUS_SAVED_LINES = {
  ACTIVE: (name) => phrase('{name}’s membership is active', { name }),
  TRIAL: (name) => phrase('{name} is on a trial', { name }),
  PAST_DUE: (name) => phrase('{name} is marked past due', { name }),
  FROZEN: (name) => phrase('{name}’s membership is frozen', { name }),
  CANCELLED: (name) => phrase('{name}’s membership is cancelled', { name }),
} satisfies Record<GymMembershipStatusEnum, (name: string) => Phrase>;

/** What a save has done, by what matters most of it. */
export function memberSavedLine(fullName: string, patch: MemberPatch, draft: MemberDraft): Phrase {
  const name = firstNameOf(fullName);
  if (patch.membershipStatus) return STATUS_SAVED_LINES[patch.membershipStatus](name);
  const belt = beltOf(draft.belt);
  if (belt && (patch.belt || patch.stripes !== undefined)) {
    return phrase('{name} is now {rank}', { name, rank: withStripes(belt.asRank, draft.stripes) });
  }
  return phrase('{name}’s file is saved', { name });
}
