/** A code's black and white modules from left to right, as ones and zeros. */
export type BarcodeModules = string;

/** Bars and spaces in turn, a bar first, from their widths in modules. */
export const fromWidths = (widths: readonly number[]): BarcodeModules =>
  widths.map((width, index) => (index % 2 === 0 ? '1' : '0').repeat(width)).join('');

const WIDE = 3;

/** The widths of elements that are given as bits: 1 is wide. */
export const elementWidths = (elements: number, count: number): number[] =>
  toBits(elements, count).map((bit) => (bit === '1' ? WIDE : 1));

export const toBits = (value: number, count: number): string[] =>
  value.toString(2).padStart(count, '0').split('');
