const GUEST_COLORS = [
  '#22C55E',
  '#3B82F6',
  '#8B5CF6',
  '#EC4899',
  '#F97316',
  '#14B8A6',
  '#EF4444',
  '#06B6D4',
  '#6366F1',
] as const;

/** The colour of somebody without an account, the same wherever they are shown. */
export function guestColorForId(id: string): string {
  let hash = 0;
  for (let at = 0; at < id.length; at += 1) hash = (Math.imul(hash, 31) + id.charCodeAt(at)) >>> 0;
  return GUEST_COLORS[hash % GUEST_COLORS.length] ?? GUEST_COLORS[0];
}
