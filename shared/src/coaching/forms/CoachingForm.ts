import type { CoachingFormAssignmentStatusEnum } from '../../api/valueSets/coachingFormAssignmentStatusEnum.generated.ts';
import type { CoachingFormBlockKindEnum } from '../../api/valueSets/coachingFormBlockKindEnum.generated.ts';
import type { CoachingFormScheduleItemStatusEnum } from '../../api/valueSets/coachingFormScheduleItemStatusEnum.generated.ts';

export interface CoachingFormOption {
  id: string;
  label: string;
}

/** A question, or a paragraph that tells clients what to do. */
export interface CoachingFormBlock {
  /** Unique within its form, whatever the case of its letters. */
  id: string;
  /** A later version may know more than this one. */
  kind: CoachingFormBlockKindEnum | (string & {});
  label: string;
  helpText: string | null;
  required: boolean;
  /** 2 to 20 for a choice, none for anything else. */
  options: CoachingFormOption[];
}

/** The answer to one question. Only what its kind takes is set. */
export interface CoachingFormAnswer {
  blockId: string;
  text: string | null;
  /** From 1 to 10. */
  rating: number | null;
  selectedOptionIds: string[];
}

/** What a coach writes of a questionnaire. */
export interface CoachingFormContent {
  name: string;
  /** For the coach alone. */
  description: string | null;
  blocks: CoachingFormBlock[];
  /** New clients get it by themselves. */
  isOnboarding: boolean;
}

export interface CoachingFormTemplate extends CoachingFormContent {
  id: string;
  /** A change names the one that it builds on. */
  version: number;
  archivedAt: string | null;
}

/** A questionnaire as one client got it: later changes of the template don't reach it. */
export interface CoachingFormAssignment {
  id: string;
  relationshipId: string;
  name: string;
  status: CoachingFormAssignmentStatusEnum;
  /** The day on which it opens for the client, YYYY-MM-DD. */
  dueDate: string;
  submittedAt?: string | null;
  /** Whether the person who asks may change the answers now. */
  canEdit: boolean;
  isOnboarding: boolean;
  blocks: CoachingFormBlock[];
  answers: CoachingFormAnswer[];
  /** Whoever saves answers names the one that they have seen. */
  version: number;
}

export interface CoachingFormScheduleItem {
  assignmentId: string;
  name: string;
  dueDate: string;
  status: CoachingFormScheduleItemStatusEnum;
  version: number;
}
