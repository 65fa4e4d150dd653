interface AmountOptions {
  /** Nothing but a whole number makes sense, so that "10.000" is ten thousand, too. */
  isWhole?: boolean;
}

const WITH_POINTS = /^[1-9]\d{0,2}(\.\d{3})+$/;

/** An amount as people type it: "82,5", "10,000" or "1,234.5 kcal". Null for what is none. */
export function readAmount(typed: string, { isWhole = false }: AmountOptions = {}): number | null {
  // Some write ten thousand as "10 000".
  const joined = typed.trim().replace(/(?<=\d)[\s'’](?=\d{3}(?!\d))/g, '');
  const digits = /^[\d.,]*\d/.exec(joined)?.[0] ?? '';
  const plain = isWhole && WITH_POINTS.test(digits) ? digits.replaceAll('.', '') : withDecimalPoint(digits);
  const amount = plain ? Number(plain) : NaN;
  return Number.isFinite(amount) ? amount : null;
}

/** The last sign parts the decimals, unless it groups thousands: "1,234.5", "1.234,5", "82,5", "10,000". */
export function withDecimalPoint(digits: string): string {
  const [comma, point] = [digits.lastIndexOf(','), digits.lastIndexOf('.')];
  if (comma >= 0 && point >= 0) {
    return comma > point ? digits.replaceAll('.', '').replace(',', '.') : digits.replaceAll(',', '');
  }
  return /^-?[1-9]\d{0,2}(,\d{3})+$/.test(digits) ? digits.replaceAll(',', '') : digits.replace(',', '.');
}
