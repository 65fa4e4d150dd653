interface Known {
  profileKg: number | null | undefined;
  /** When the profile's weight was typed into the goals. */
  toldAt?: string | undefined;
  weighIns: readonly { weightKg: number; recordedAt: string }[];
}

/** What somebody weighs: what the scale said last, unless they have told another weight since. */
export function presentWeightKg({ profileKg, toldAt = '', weighIns }: Known): number | undefined {
  const last = weighIns.toSorted((a, b) => Date.parse(b.recordedAt) - Date.parse(a.recordedAt))[0];
  const isToldSince = profileKg && last && Date.parse(toldAt) > Date.parse(last.recordedAt);
  return (isToldSince ? profileKg : last?.weightKg) ?? profileKg ?? undefined;
}
