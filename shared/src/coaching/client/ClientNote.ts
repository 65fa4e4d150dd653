/** What a coach writes of a note about a client. */
export interface ClientNoteContent {
  /** The day that it is about, YYYY-MM-DD. */
  noteDate: string;
  title: string | null;
  body: string;
  isPinned: boolean;
}

export interface ClientNote extends ClientNoteContent {
  id: string;
  /** A change names the one that it builds on. */
  version: number;
  archivedAt?: string | null;
}

export interface ClientNotePage {
  notes: ClientNote[];
  total: number;
}
