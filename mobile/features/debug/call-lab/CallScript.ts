import type { ChatCard } from '@corvanta/shared/src/chat/ChatRecords';
import type { ReceiptKind } from '@corvanta/shared/src/voice/tools/receiptKind';

export interface LabFood {
  label: string;
  calories: number;
  proteinG: number;
  carbsG: number;
  fatG: number;
}

/** Something that Ziv notes down during a call. */
export interface LabLog {
  /** What its receipt says. */
  text: string;
  kind: ReceiptKind;
  /** A few words for the recap, and for the receipt of its undoing. */
  line: string;
  foods?: readonly LabFood[];
  card?: ChatCard;
}

/** What the person says, and what Ziv does and answers. */
export interface CallTurn {
  you: string;
  ziv: string;
  logs?: readonly LabLog[];
  /** The answer tells of a failure. */
  trouble?: true;
}

export interface CallScript {
  id: string;
  title: string;
  /** What Ziv writes after the call. It names nothing that can be undone. */
  recap: string;
  turns: readonly CallTurn[];
}
