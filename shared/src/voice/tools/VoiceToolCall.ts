import { inEnglish, type Phrase, phraseFromData } from '../../localization/phrase.ts';
import type { ReceiptKind } from './receiptKind.ts';
import type { VoiceToolName } from './voiceTools.table.ts';

/** What the assistant is to do. The model and the phrase parsers make these; one executor carries them out. */
export interface VoiceToolCall {
  name: VoiceToolName;
  /** Any of them may be missing. */
  args: VoiceToolArgs;
}

export type VoiceToolArgs = Readonly<Record<string, unknown>>;

/** What is known of a call that the model makes. Calls from phrases have none. */
export interface VoiceToolTurn {
  /** The response that issued the call, with others perhaps. Empty when it had no id. */
  responseId: string;
  /** The person's words that the response answers. */
  heard?: string;
  /** The person's turn in the conversation. */
  userItem?: string;
}

export interface VoiceToolResult {
  /** It was done, or there was nothing to change. */
  ok: boolean;
  /** One short sentence for the person and the model. */
  message: Phrase;
  /** The app as it is afterwards, for the model. */
  state?: object;
  /** Only when something changed. */
  receipt?: ReceiptKind;
  /** A set or a food was logged. */
  landed?: boolean;
  /** Nothing had to change. */
  unchanged?: boolean;
  /** What the foods still leave open. The first one is asked. */
  questions?: readonly FoodQuestion[];
  /** The session stops listening. */
  control?: 'stop';
}

export interface FoodQuestion {
  prompt: string;
  /** What may be said to it. */
  answers?: readonly string[];
  /** Any number is an answer. */
  takesNumber?: true;
  /** The food that it is about. */
  about?: string;
  /** Tells it from the food's other questions. */
  id?: string;
}

/** A request that can't be carried out, and why. */
export class VoiceRefusal extends Error {
  readonly phrase: Phrase;

  constructor(why: Phrase) {
    super(inEnglish(why));
    this.phrase = why;
  }
}

/** What people and the model are told of a failure. */
export const toFailure = (error: unknown, otherwise: Phrase): VoiceToolResult => {
  if (error instanceof VoiceRefusal) return { ok: false, message: error.phrase };
  const isTold = error instanceof Error && error.message !== '';
  return { ok: false, message: isTold ? phraseFromData(error.message) : otherwise };
};
