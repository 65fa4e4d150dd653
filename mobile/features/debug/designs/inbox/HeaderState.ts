/** Somebody who has written. */
export interface InboxFace {
  name: string;
  avatarUri: string;
  /** The assistant has a face of its own. */
  isClaude: boolean;
}

/** What one header shows. */
export interface HeaderState {
  faces: readonly InboxFace[];
  /** Conversations with something new. */
  count: number;
}
