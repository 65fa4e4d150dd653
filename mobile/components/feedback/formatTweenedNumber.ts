/** Writes a number with exactly these decimals, its whole part in groups of three. Runs on the UI thread too. */
export function formatTweenedNumber(value: number, decimals: number, thousandsSeparator: string): string {
  'worklet';
  const rounded = decimals > 0 ? value.toFixed(decimals) : String(Math.round(value) + 0);
  if (!thousandsSeparator) return rounded;
  const [whole = '', fraction] = rounded.split('.');
  const grouped = whole.replace(/\B(?=(\d{3})+$)/g, thousandsSeparator);
  return fraction === undefined ? grouped : `${grouped}.${fraction}`;
}
