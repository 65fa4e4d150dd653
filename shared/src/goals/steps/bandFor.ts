const BANDS = ['#F97316', '#EC4899', '#8B5CF6', '#3B82F6', '#14B8A6', '#22C55E', '#EAB308', '#EF4444'];

/** A small hash of a text that stays the same everywhere. */
export function revuruBandHash(text: string): number {
  let hash = 2_166_136_261;
  for (let place = 0; place < text.length; place += 1) {
    hash = Math.imul(hash ^ text.charCodeAt(place), 16_777_619) >>> 0;
  }
  return hash;
}

/** A person's own colour among others. */
export const bandFor = (personId: string): string => BANDS[revuruBandHash(personId) % BANDS.length] ?? '';
