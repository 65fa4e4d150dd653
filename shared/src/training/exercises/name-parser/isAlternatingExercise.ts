const LIMB = '(?:legs?|sides?|arms?)';

// The first of these that occurs decides.
const SIDE_PATTERNS = [
  new RegExp(String.raw`[-–: ]\W*\b(?:left|right|other|switch)\b(?:\s+${LIMB}\b)?`),
  /[([]\s*(?:left|right|other|change|switch)[^)\]]*[)\]]/,
  new RegExp(String.raw`\b(?:left(?!\W+right)|right(?!\W+left)|other|change|switch)\W*${LIMB}\W?$`),
  new RegExp(String.raw`\b(?:left|right)(?:\W*${LIMB}\W?)?$`),
  /\b(?:alternate|alternating)\b/,
  /\balt\b/,
  /\b(?:left|right)\b\W+(?:leg|arm)\b/,
  /\bone\b\W+side\b/,
];

/** Whether a name describes one side at a time, and the name without the words that say so. */
export function isAlternatingExercise(name: string): { isAlternating: boolean; cleaned: string } {
  const lower = name.toLowerCase();
  const pattern = SIDE_PATTERNS.find((candidate) => candidate.test(lower));
  if (!pattern) return { isAlternating: false, cleaned: collapseBlanks(lower) };
  const rest = lower.replace(pattern, (match) => (/leg|arm/.test(match) ? ' ' : ''));
  return { isAlternating: true, cleaned: collapseBlanks(rest.trim().replace(/^,+|,+$/g, '')) };
}

export const collapseBlanks = (text: string) => text.replace(/\s+/g, ' ').trim();
