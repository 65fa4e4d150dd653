import type { OrgRoleEnum } from '../../api/valueSets/orgRoleEnum.generated.ts';
import { type Phrase, phrase } from '../../localization/phrase.ts';

/** What somebody on a gym's team may do. The server sends the keys that a viewer holds, and decides by them. */
export const ORG_PERMISSION = {
  /** Reads the roster and the members' files. */
  membersView: 'members.view',
  /** Changes a file, signs people up and invites them. */
  membersEditProfile: 'members.edit.profile',
  /** Gives, changes and ends memberships, and takes people off the roster. */
  membershipsEdit: 'memberships.edit',
  membershipsFreeze: 'memberships.freeze',
  /** Gives passes to whoever asks for one at the desk, and takes them back. */
  passesGive: 'passes.give',
  beltsPromote: 'belts.promote',
  accessOverride: 'access.override.member',
  memberNotes: 'members.notes',
  /** Checks people in and out, and changes who comes to a class. */
  desk: 'desk',
  timetableEdit: 'timetable.edit',
  bookingRulesEdit: 'timetable.rules',
  staffView: 'staff.view',
  /** Invites people onto the team, changes their seats and takes them off. */
  staffEdit: 'staff.edit',
  billingAmounts: 'billing.view.amounts',
  insightsBusiness: 'insights.business',
  settingsEdit: 'settings.edit',
  transfer: 'ownership.transfer',
} as const;

export type OrgPermission = (typeof ORG_PERMISSION)[keyof typeof ORG_PERMISSION];

const { transfer, ...allButTransfer } = ORG_PERMISSION;

const DESK: readonly OrgPermission[] = [
  ORG_PERMISSION.membersView,
  ORG_PERMISSION.membersEditProfile,
  ORG_PERMISSION.memberNotes,
  ORG_PERMISSION.desk,
];

interface OrgRole {
  label: Phrase;
  /** As it follows "is now" and "joins as". */
  inSentence: Phrase;
  line: Phrase;
  /** What this role doesn't see. */
  never?: Phrase;
  permissions: readonly OrgPermission[];
  /** What it may do once the team has switched it on for this person. */
  canPromote?: readonly OrgPermission[];
  canSell?: readonly OrgPermission[];
}

/** The highest role comes first. */
export const ORG_ROLES: Readonly<Record<OrgRoleEnum, OrgRole>> = {
  OWNER: {
    label: phrase('Owner'),
    inSentence: phrase('the owner'),
    line: phrase('Runs everything, and alone can hand the gym over.'),
    permissions: [...Object.values(allButTransfer), transfer],
  },
  ADMIN: {
    label: phrase('Admin'),
    inSentence: phrase('an admin'),
    line: phrase('Runs the gym: members, classes, team, payments and settings.'),
    never: phrase('Admins can’t hand the gym over.'),
    permissions: Object.values(allButTransfer),
  },
  COACH: {
    label: phrase('Coach'),
    inSentence: phrase('a coach'),
    line: phrase('Runs classes, checks people in and keeps notes on members.'),
    never: phrase('Coaches never see payments.'),
    permissions: [...DESK, ORG_PERMISSION.timetableEdit],
    canPromote: [ORG_PERMISSION.beltsPromote],
    canSell: [ORG_PERMISSION.membershipsEdit, ORG_PERMISSION.passesGive],
  },
  FRONT_DESK: {
    label: phrase('Front desk'),
    inSentence: phrase('front desk staff'),
    line: phrase('Checks people in, signs up new members, gives passes and freezes memberships.'),
    never: phrase('The front desk never sees payments or the team.'),
    permissions: [...DESK, ORG_PERMISSION.membershipsFreeze, ORG_PERMISSION.passesGive],
  },
};
