import { correctFoodWord } from './correctFoodWord.ts';
import { type FoodIconCandidate, type Span, scoreFoodIcons } from './scoreFoodIcons.ts';

export interface ComposedFoodIcon {
  primary: string;
  /** What goes with it, such as the rice beside the chicken. */
  secondary?: string;
}

/** The plate that stands for foods which no icon fits. */
export const FALLBACK_ICON = 'i801';

/** What an icon needs to stand for a food, or beside it. */
const SECONDARY_MIN_SCORE = 8;
const MOST_REMEMBERED = 2000;
const remembered = new Map<string, ComposedFoodIcon>();

/** The icon of a food, with a second one where the name speaks of two foods. */
export function composeFoodIcon(name: string, brand?: string | null): ComposedFoodIcon {
  // A restaurant's dish, as in "Patty Lane · Vanilla shake", is no patty.
  const dish = name.split(' · ')[1];
  const query = dish ? toSpokenOrder(dish) : [brand, toSpokenOrder(name)].filter(Boolean).join(' ');
  const key = query.toLowerCase();
  const before = remembered.get(key);
  if (before) return before;
  const composed = compose(rankFoodIcons(query));
  if (remembered.size > MOST_REMEMBERED) remembered.clear();
  remembered.set(key, composed);
  return composed;
}

/** Labels say "Cheese, cheddar, sliced" and "Protein bar by Acme", people the other way round. */
export function toSpokenOrder(name: string): string {
  let spoken = name;
  const comma = name.indexOf(',');
  if (comma > 0) {
    const head = name.slice(0, comma).trim();
    const rest = name
      .slice(comma + 1)
      .replaceAll(',', ' ')
      .trim();
    if (head && rest && head.split(/\s+/).length <= 3) spoken = `${rest} ${head}`;
  }
  const [, food, maker] = /^(.*?) by (.*)$/i.exec(spoken) ?? [];
  if (food?.trim() && maker?.trim() && maker.trim().split(/\s+/).length <= 4) {
    spoken = `${maker.trim()} ${food.trim()}`;
  }
  return spoken;
}

function rankFoodIcons(query: string): FoodIconCandidate[] {
  const ranked = scoreFoodIcons(query);
  if (ranked[0]?.eligible) return ranked;
  const corrected = correctFoodWord(query);
  const again = corrected ? scoreFoodIcons(corrected) : [];
  return again[0]?.eligible ? again : ranked;
}

function compose(ranked: FoodIconCandidate[]): ComposedFoodIcon {
  const eligible = ranked.filter((candidate) => candidate.eligible);
  const [top] = eligible;
  if (!top) return { primary: FALLBACK_ICON };
  const primary = isStrong(top)
    ? top
    : (eligible.find((one) => (one.role === 'main' || one.isContainer) && isStrong(one)) ?? top);
  const secondary = eligible.find(
    (one) => one.icon !== primary.icon && one.score >= SECONDARY_MIN_SCORE && !isSaidBy(primary, one),
  );
  return secondary ? { primary: primary.icon, secondary: secondary.icon } : { primary: primary.icon };
}

const isStrong = ({ score, flavorOnly }: FoodIconCandidate) => score >= SECONDARY_MIN_SCORE && !flavorOnly;

/** Whether the first icon says already what the second would add. */
function isSaidBy(primary: FoodIconCandidate, other: FoodIconCandidate): boolean {
  const name = primary.name.toLowerCase();
  return (
    name.includes(other.name.toLowerCase()) ||
    other.matched.some((word) => name.includes(word)) ||
    other.spans.every((span) => primary.spans.some((taken) => overlap(span, taken)))
  );
}

const overlap = (a: Span, b: Span) => a[0] < b[1] && b[0] < a[1];
