import { type BarcodeModules, elementWidths, fromWidths, toBits } from './barcodeModules';
import {
  CODABAR_CHARACTERS,
  CODABAR_ELEMENTS,
  CODE_39_CHARACTERS,
  CODE_39_ELEMENTS,
  CODE_93_CHARACTERS,
  CODE_93_MODULES,
  ITF_ELEMENTS,
} from './barcodeSymbols.table';
import { encodeCode128 } from './encodeCode128';
import { encodeEan13, encodeEan8, encodeUpcA, encodeUpcE, withCheckDigit } from './encodeRetailCode';

const ENCODERS = {
  code128: encodeCode128,
  code39: encodeCode39,
  code93: encodeCode93,
  ean13: encodeEan13,
  ean8: encodeEan8,
  upc_a: encodeUpcA,
  upc_e: encodeUpcE,
  itf14: encodeItf14,
  codabar: encodeCodabar,
};

export type LinearBarcodeFormat = keyof typeof ENCODERS;

/** The bars of the data, or null when the format cannot carry it. */
export const encodeLinearBarcode = (data: string, format: LinearBarcodeFormat): BarcodeModules | null =>
  ENCODERS[format](data);

function encodeCode39(data: string): BarcodeModules | null {
  if (!isWrittenIn(CODE_39_CHARACTERS.replace('*', ''), data)) return null;
  return `*${data}*`
    .split('')
    .map((character) => CODE_39_ELEMENTS[CODE_39_CHARACTERS.indexOf(character)] ?? 0)
    .map((elements) => fromWidths(elementWidths(elements, 9)))
    .join('0');
}

const CODE_93_START = 47;

function encodeCode93(data: string): BarcodeModules | null {
  if (!isWrittenIn(CODE_93_CHARACTERS, data)) return null;
  const symbols = data.split('').map((character) => CODE_93_CHARACTERS.indexOf(character));
  symbols.push(code93Check(symbols, 20));
  symbols.push(code93Check(symbols, 15));
  const bars = [CODE_93_START, ...symbols, CODE_93_START].flatMap((symbol) =>
    toBits(CODE_93_MODULES[symbol] ?? 0, 9),
  );
  return `${bars.join('')}1`;
}

/** Weights count up from the right and start over after the largest. */
const code93Check = (symbols: readonly number[], largestWeight: number) =>
  symbols.toReversed().reduce((sum, symbol, index) => sum + symbol * ((index % largestWeight) + 1), 0) % 47;

function encodeItf14(data: string): BarcodeModules | null {
  const digits = withCheckDigit(data, 14);
  if (!digits) return null;
  const pairs = digits.match(/../g) ?? [];
  const widths = pairs.flatMap((pair) => {
    const [bars = [], spaces = []] = pair
      .split('')
      .map((digit) => elementWidths(ITF_ELEMENTS[Number(digit)] ?? 0, 5));
    return bars.flatMap((bar, index) => [bar, spaces[index] ?? 1]);
  });
  return fromWidths([1, 1, 1, 1, ...widths, 3, 1, 1]);
}

/** Codes are often written without the letters that start and end them. */
function encodeCodabar(data: string): BarcodeModules | null {
  const framed = /^[A-D].*[A-D]$/i.test(data) ? data.toUpperCase() : `A${data}A`;
  if (!/^[A-D][\d\-$:/.+]+[A-D]$/.test(framed)) return null;
  return framed
    .split('')
    .map((character) => CODABAR_ELEMENTS[CODABAR_CHARACTERS.indexOf(character)] ?? 0)
    .map((elements) => fromWidths(elementWidths(elements, 7)))
    .join('0');
}

const isWrittenIn = (characters: string, data: string) =>
  data !== '' && data.split('').every((character) => characters.includes(character));
