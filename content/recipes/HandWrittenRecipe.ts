/** A recipe as the tables of this folder hold it. */
export interface HandWrittenRecipe {
  name: string;
  description: string;
  meals: ('breakfast' | 'lunch' | 'dinner' | 'snack')[];
  servings: number;
  /** To prepare, then to cook. */
  minutes: [number, number];
  cuisine: string;
  /** What all of it weighs, by name, and how a cook measures it: "80 g = 1 cup". */
  foods: Record<string, string>;
  /** Braces name what a step uses. "# " begins a section, "Tip: " a tip. */
  steps: string[];
  picture: DishPicture;
}

/** A dish seen from above. */
export interface DishPicture {
  in: 'plate' | 'bowl' | 'pan' | 'glass';
  /** The colour of porridge, soup or sauce. */
  filling?: string;
  /** Up to five drawings of the icon set or of our own. */
  foods: string[];
}
