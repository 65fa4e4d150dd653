const YEAR_MS = 365.25 * 86_400_000;

interface Age {
  ageYears: number | null;
  /** ISO 8601. It counts before the age, which grows old. */
  birthDate: string | null;
}

/** The highest heart rate to expect, or null for an unknown or impossible age. */
export function resolveMaxHeartRate({ ageYears, birthDate }: Age, now: number): { bpm: number } | null {
  const born = Date.parse(birthDate ?? '');
  const age = Number.isNaN(born) ? ageYears : Math.floor((now - born) / YEAR_MS);
  if (age === null || !(age >= 5 && age <= 120)) return null;
  return { bpm: Math.round(208 - 0.7 * age) }; // Tanaka, Monahan, Seals 2001
}
