/** What the server knows of somebody's pet. */
export interface RevuruRecord {
  /** The saved look, or null for a pet that nobody has changed yet. */
  code: string | null;
  imageUrl: string | null;
  /** The pieces that were paid for. */
  owned: string[];
  /** The pieces that came with a photo, and cost nothing. */
  generated: string[];
  earnedXp: number;
  spentXp: number;
  /** Never below 0, even if workouts were deleted since. */
  spendableXp: number;
}

/** What a photo says about a pet. */
export interface PhotoReading {
  summary: string | null;
  /** The body's colour. */
  body: string;
  /** Pieces that match the photo, in its colours. */
  pieces: { id: string; color: string }[];
}

export interface PhotoAnswer {
  result: PhotoReading;
  revuru: RevuruRecord;
}
