/** A food that somebody has at home. */
export interface PantryItem {
  name: string;
  quantity?: number | null;
  /** As it was written. None for what is counted in pieces. */
  unit?: string | null;
}

export interface Pantry {
  items: PantryItem[];
}
