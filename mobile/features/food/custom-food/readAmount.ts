/** An amount as people type it, with a comma or a point. Null for what is none. */
export function readAmount(text: string): number | null {
  const amount = Number.parseFloat(text.replace(',', '.'));
  return Number.isFinite(amount) && amount >= 0 ? amount : null;
}
