/** Arguments come from a model: what isn't of its kind counts as missing. */

/** Models also send numbers as texts. */
export function num(value: unknown): number | undefined {
  const number = typeof value === 'string' && value.trim() ? Number(value.replace(',', '.')) : value;
  return typeof number === 'number' && Number.isFinite(number) ? number : undefined;
}

export const str = (value: unknown): string | undefined =>
  typeof value === 'string' && value.trim() ? value.trim() : undefined;
