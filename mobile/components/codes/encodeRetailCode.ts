import type { BarcodeModules } from './barcodeModules';
import { EAN_13_PARITIES, EAN_MODULES, UPC_E_PARITIES } from './barcodeSymbols.table';

const GUARD = '101';
const MIDDLE = '01010';
const UPC_E_END = '010101';

/** The digits with their check digit, which may be left out. Null when they are not so many, or the last one is wrong. */
export function withCheckDigit(data: string, length: number): string | null {
  if (!/^\d+$/.test(data) || data.length < length - 1 || data.length > length) return null;
  const body = data.slice(0, length - 1);
  const complete = body + checkDigit(body);
  return complete.startsWith(data) ? complete : null;
}

/** From the right, every other digit counts three times. */
function checkDigit(body: string): number {
  const sum = body
    .split('')
    .toReversed()
    .reduce((total, digit, index) => total + Number(digit) * (index % 2 === 0 ? 3 : 1), 0);
  return (10 - (sum % 10)) % 10;
}

export function encodeEan13(data: string): BarcodeModules | null {
  const digits = withCheckDigit(data, 13);
  if (!digits) return null;
  const parities = EAN_13_PARITIES[Number(digits[0])] ?? '';
  return GUARD + leftDigits(digits.slice(1, 7), parities) + MIDDLE + rightDigits(digits.slice(7)) + GUARD;
}

export function encodeEan8(data: string): BarcodeModules | null {
  const digits = withCheckDigit(data, 8);
  if (!digits) return null;
  return GUARD + leftDigits(digits.slice(0, 4), 'OOOO') + MIDDLE + rightDigits(digits.slice(4)) + GUARD;
}

export function encodeUpcA(data: string): BarcodeModules | null {
  const digits = withCheckDigit(data, 12);
  return digits && encodeEan13(`0${digits}`);
}

/** Six digits that stand for a UPC-A full of zeros, with or without its number system and check digit. */
export function encodeUpcE(data: string): BarcodeModules | null {
  const [, system = '0', digits, check] = /^([01])?(\d{6})(\d)?$/.exec(data) ?? [];
  if (!digits) return null;
  const full = withCheckDigit(system + expandUpcE(digits) + (check ?? ''), 12);
  if (!full) return null;
  const parities = UPC_E_PARITIES[Number(full[11])] ?? '';
  return GUARD + leftDigits(digits, system === '0' ? parities : swapParities(parities)) + UPC_E_END;
}

/** The last digit says where the zeros stood. */
function expandUpcE(digits: string): string {
  const last = Number(digits[5]);
  if (last <= 2) return `${digits.slice(0, 2)}${last}0000${digits.slice(2, 5)}`;
  if (last === 3) return `${digits.slice(0, 3)}00000${digits.slice(3, 5)}`;
  if (last === 4) return `${digits.slice(0, 4)}00000${digits.slice(4, 5)}`;
  return `${digits.slice(0, 5)}0000${last}`;
}

const swapParities = (parities: string) =>
  parities.replace(/[EO]/g, (parity) => (parity === 'E' ? 'O' : 'E'));

const leftDigits = (digits: string, parities: string) =>
  digits
    .split('')
    .map((digit, index) => (parities[index] === 'E' ? evenDigit(digit) : oddDigit(digit)))
    .join('');

const rightDigits = (digits: string) => digits.split('').map(rightDigit).join('');

const oddDigit = (digit: string) => EAN_MODULES[Number(digit)] ?? '';
const rightDigit = (digit: string) =>
  oddDigit(digit).replace(/[01]/g, (module) => (module === '1' ? '0' : '1'));
const evenDigit = (digit: string) => rightDigit(digit).split('').toReversed().join('');
