import type { GymBookingStatusEnum } from '../../api/valueSets/gymBookingStatusEnum.generated.ts';
import type { GymMemberPhotoKindEnum } from '../../api/valueSets/gymMemberPhotoKindEnum.generated.ts';
import type { GymMembershipStatusEnum } from '../../api/valueSets/gymMembershipStatusEnum.generated.ts';
import type { GymMemberStatusEnum } from '../../api/valueSets/gymMemberStatusEnum.generated.ts';
import type { ClassPayer, MemberGymPass, MemberMembership } from '../MemberGym.ts';
import type { InvitationFailure } from '../team/OrgTeam.ts';

/** One row of a gym's roster. */
export interface RosterMember {
  memberId: string;
  /** Set when the person has an account of their own. */
  userId?: string | null;
  name: string;
  /** What they are to the gym. */
  status: GymMemberStatusEnum;
  /** How it stands with what they pay for. */
  membershipStatus: GymMembershipStatusEnum;
  /** Classes need a membership or a pass here, and they have neither. */
  needsPass?: boolean;
  tierName?: string | null;
  assignedCoachName?: string | null;
  referencePhotoCount: number;
  profilePhotoUrl?: string | null;
  /** The photo by which the desk knows them. */
  deskPhotoUrl?: string | null;
  checkedInNow: boolean;
  visits30d: number;
}

export type RosterFilter = 'ALL' | 'ACTIVE' | 'INVITED' | 'TRIAL' | 'PAST_DUE' | 'FROZEN' | 'FORMER';

export interface MemberPhoto {
  photoId: string;
  kind: GymMemberPhotoKindEnum;
  label?: string | null;
  imageUrl: string;
  isPrimaryDeskPhoto: boolean;
  createdAt: string;
}

export interface MemberNote {
  noteId: string;
  authorName: string;
  createdAt: string;
  pinned: boolean;
  body: string;
}

/** A booking of a member, ahead or past. */
export interface MemberBooking {
  bookingId: string;
  title: string;
  date?: string | null;
  startMinutes: number;
  status: GymBookingStatusEnum;
  checkedIn: boolean;
  /** The gym has let the penalty go. */
  forgiven?: boolean;
  feeCents?: number | null;
  feePaid?: boolean;
  /** Of a late cancellation or a missed class, only where it has cost one. */
  paidBy?: ClassPayer | null;
}

export interface MemberClasses {
  usePasses: boolean;
  passes: MemberGymPass[];
  recent: MemberBooking[];
  membership?: MemberMembership | null;
  /** The gym's calendar day. */
  today: string;
}

/** What a gym keeps of a member. What the viewer may not see is null. */
export interface MemberFile extends RosterMember {
  email?: string | null;
  phone?: string | null;
  emergencyContactName?: string | null;
  emergencyContactPhone?: string | null;
  emergencyContactRelation?: string | null;
  waiverSignedAt?: string | null;
  waiverVersion?: string | null;
  planId?: string | null;
  monthlyPriceCents?: number | null;
  frozenUntil?: string | null;
  freezeReason?: string | null;
  belt?: string | null;
  stripes: number;
  has247Access: boolean;
  assignedCoachStaffId?: string | null;
  joinedAt?: string | null;
  photos: MemberPhoto[];
  /** Pinned ones first, then the newest. */
  notes: MemberNote[];
  passes: MemberGymPass[];
  classes: MemberClasses;
  /** What is charged by card for their plan. Null for whoever pays at the desk. */
  charged?: ChargedPlan | null;
}

export interface ChargedPlan {
  /** What they pay for, and what follows with the next charge. Prices are for those who may see amounts. */
  agreed: { planId: string; priceCents: number | null; priceMonths: number }[];
  /** A day of the gym: the next charge, or the end of what is paid. Null while a pause without an end runs. */
  on: string | null;
  /** Nothing is charged any more: the member has ended it, or staff have. A failed payment is still owed. */
  state: 'RENEWS' | 'ENDED_BY_MEMBER' | 'ENDED_BY_GYM' | 'FAILED';
}

/** The changed fields of a file. An empty text and null clear a field. */
export interface MemberPatch {
  name?: string;
  email?: string;
  phone?: string;
  emergencyContactName?: string;
  emergencyContactPhone?: string;
  emergencyContactRelation?: string;
  /** "signed" stores today as the day of signing, "cleared" takes it away. */
  waiver?: 'signed' | 'cleared';
  membershipStatus?: GymMembershipStatusEnum;
  tierName?: string;
  monthlyPriceCents?: number;
  freezeReason?: string;
  frozenUntil?: string | null;
  has247Access?: boolean;
  belt?: string | null;
  stripes?: number;
  assignedCoachStaffId?: string | null;
  /** Moves them to another membership. */
  planId?: string;
  clearPlan?: true;
}

export type AddMembersBody =
  | { userIds: readonly string[]; emails: readonly string[]; message?: string }
  | { people: readonly WalkIn[] };

export interface WalkIn {
  name: string;
  email?: string;
  phone?: string;
  tierName?: string;
  membershipStatus: GymMembershipStatusEnum;
  assignedCoachStaffId?: string;
}

export interface AddedMembers {
  members: RosterMember[];
  failed: InvitationFailure[];
}

export interface RestartedMember {
  status: GymMemberStatusEnum;
  tierName?: string | null;
}

/** Ids of what is added are made on the device, so that a repeated request adds nothing. */
export interface NewMemberNote {
  noteId: string;
  body: string;
  pinned: boolean;
}

export interface NewMemberPhoto {
  photoId: string;
  kind: GymMemberPhotoKindEnum;
  label?: string;
  /** A JPEG as a data address. */
  imageUrl: string;
  setAsPrimaryDeskPhoto: boolean;
}

export interface NewMemberPass {
  passId: string;
  planId: string;
}
