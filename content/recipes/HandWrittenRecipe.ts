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
  /** Drawings of the icon set: the dish, then what lies around it. */
  picture: string[];
}
