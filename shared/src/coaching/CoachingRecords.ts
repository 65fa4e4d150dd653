import type { CoachingContactInvitationStatusEnum } from '../api/valueSets/coachingContactInvitationStatusEnum.generated.ts';
import type { CoachingFeedItemKindEnum } from '../api/valueSets/coachingFeedItemKindEnum.generated.ts';
import type { CoachingAssignmentKindEnum } from '../api/valueSets/coachingAssignmentKindEnum.generated.ts';
import type { CoachingAssignmentStatusEnum } from '../api/valueSets/coachingAssignmentStatusEnum.generated.ts';
import type { CoachingEmailInvitationStatusEnum } from '../api/valueSets/coachingEmailInvitationStatusEnum.generated.ts';
import type { CoachingRelationshipAdherenceStatusEnum } from '../api/valueSets/coachingRelationshipAdherenceStatusEnum.generated.ts';
import type { CoachingRelationshipStatusEnum } from '../api/valueSets/coachingRelationshipStatusEnum.generated.ts';
import type { CoachInvitePreviewStatusEnum } from '../api/valueSets/coachInvitePreviewStatusEnum.generated.ts';

import type { TimeOffPeriod } from '../training/programs/programTimeOff.ts';
import type { CoachWelcomeVideo } from './practice/CoachSettings.ts';
import type { CoachingGoal } from './goals/CoachingGoal.ts';

export type PlanKind = CoachingAssignmentKindEnum;

/** One of the two people of a coaching relationship, as the other sees them. */
export interface CoachingPerson {
  userId: string;
  /** By it every request about a client names them. */
  creatorProfileId: string;
  displayName: string;
  userName: string | null;
  photoUrl: string | null;
}

/** How well somebody keeps to the goals that their coach counts. Absent while no goal counts. */
export interface CoachingStanding {
  adherenceStatus?: CoachingRelationshipAdherenceStatusEnum;
  /** Of the current week. */
  adherencePercent?: number;
  /** Of the last seven full days. */
  pacePercent?: number;
}

export interface CoachingRelationship extends CoachingStanding {
  id: string;
  status: CoachingRelationshipStatusEnum;
  /** When the coach asked, as ISO 8601 text. */
  createdAt?: string;
  /** When the client accepted. */
  startedAt?: string | null;
  conversationId?: string | null;
  coach: CoachingPerson;
  client: CoachingPerson;
}

/** A plan that a coach has given to a client, who has a copy of their own. */
export interface CoachingAssignment {
  id: string;
  kind: PlanKind;
  /** What it was copied from in the coach's library. */
  sourceId?: string;
  /** The client's copy. */
  assignedId: string;
  status: CoachingAssignmentStatusEnum;
  /** YYYY-MM-DD in the client's calendar. */
  startDate?: string | null;
  title: string;
  notes?: string | null;
  /** A program that was trained to its end: it is in nobody's way. */
  isOver?: boolean;
}

/** A row of the coach's list. */
export interface CoachingClient extends CoachingRelationship {
  /** The plans in force and those that begin later. */
  assignments: CoachingAssignment[];
  /** What the last seven days came to, from 0 to 100 each, the newest last. */
  trend?: number[];
  /** The break that their program is in. */
  timeOff?: TimeOffPeriod | null;
  /** When they last trained, recorded or weighed something. */
  lastActiveAt?: string | null;
  /** Made up, to try coaching with. */
  demoKey?: string | null;
  /** Which day it is where they are: YYYY-MM-DD. */
  day?: string;
}

/** Somebody made up, whom the coach may have among their clients. */
export interface CoachingDemoClient {
  demoKey: string;
  displayName: string;
  photoUrl: string;
  /** Null while they aren't there. */
  relationshipId: string | null;
}

export interface CoachingClientDetail {
  relationship: CoachingClient;
  /** All of them, those that were removed included. */
  assignments: CoachingAssignment[];
  /** Those that the coach has set, the newest first. */
  goals?: CoachingGoal[];
  /** The last weigh-in, or what they told at first. */
  weightKg?: number | null;
  hasWeighedIn?: boolean;
  /** The weigh-ins of the last 90 days, the newest last. */
  weightHistory?: number[];
  /** The client's calendar day. */
  day: string;
}

/** What the signed-in person is to others, on both sides. */
export interface CoachingSession {
  isCoach: boolean;
  /** The coach's own link ends on it. */
  slug?: string | null;
  /** Their own coaching, as a client. */
  relationship?: CoachingRelationship | null;
  /** Somebody coaches them or has coached them. */
  wasCoached?: boolean;
  pendingInvites?: CoachingRelationship[] | null;
}

/** What a client has from their coach. */
export interface MyCoaching extends CoachingStanding {
  /** What the coach says to everybody who begins. */
  welcomeMessage?: string | null;
  /** The coach's film for them. */
  welcomeVideo?: CoachWelcomeVideo | null;
  /** The colours of the client's app, as far as the coach decides on them. */
  allowedThemes?: string[];
  appTheme?: string | null;
  /** What the client weighed when the goal weight was set. */
  weightGoalStartKg?: number | null;
  relationship: CoachingRelationship | null;
  assignments: CoachingAssignment[];
}

export interface Coach extends CoachingPerson {
  slug: string;
  /** They have coached whoever asks. It begins again only when they invite them anew. */
  hasEnded?: boolean;
}

export interface CoachInvitePreview {
  status: CoachInvitePreviewStatusEnum;
  coach: Coach;
}

export interface CoachEmailInvitation {
  id: string;
  email: string;
  status: CoachingEmailInvitationStatusEnum;
  createdAt: string;
}

export interface SentCoachInvitations {
  invitations?: CoachEmailInvitation[];
  failed?: { email: string; reason?: string }[];
}

/** Something that a coach can hand to clients. */
export interface CoachingLibraryItem {
  id: string;
  kind: PlanKind;
  name: string;
  description?: string | null;
  updatedAt?: string | null;
  imageUrl?: string | null;
  exercises?: { exerciseCode: string; exerciseName?: string | null }[];
  exerciseCount?: number;
  /** Of a program. */
  weekCount?: number;
  workoutCount?: number;
  /** Of a meal plan. */
  dayCount?: number;
  /** How many clients follow it now. */
  activeClientCount?: number;
}

export interface CoachingLibraryKindSummary {
  kind: PlanKind;
  count: number;
}

export interface CoachingConversation {
  conversationId?: string | null;
}

export interface CoachLinkAnswer {
  /** Null for whoever has declined. */
  relationship: CoachingRelationship | null;
}

/** Something that a client has logged. */
export interface CoachingFeedItem {
  id: string;
  kind: CoachingFeedItemKindEnum;
  /** The client's. */
  creatorProfileId: string;
  at: string;
  title?: string | null;
  weightKg?: number | null;
  distanceMeters?: number | null;
  durationSeconds?: number | null;
  coachCommented?: boolean;
}

/** Somebody on a coach's private list. */
export interface CoachingContact {
  id: string;
  /** Grows with each change, so that no device undoes another's. */
  version: number;
  email: string;
  firstName: string | null;
  lastName: string | null;
  phone: string | null;
  assignedTrainerName: string | null;
  internalNotes: string | null;
  invitationStatus: CoachingContactInvitationStatusEnum;
}

export interface ImportedContacts {
  /** How many are new: those that were there already don't count. */
  imported: number;
}

/** A group of clients, with their coach. */
export interface CoachSquad {
  creatorSquadId: string;
  name: string;
  description: string | null;
  /** Whoever becomes a client joins by themselves, and leaves with the coaching. */
  autoAddClients: boolean;
  memberCount: number;
  /** Some of the clients in it. */
  clients: CoachingPerson[];
}
