import { expect, test } from 'vitest';
import { drawQrModules } from './drawQrModules';
import { type LinearBarcodeFormat, encodeLinearBarcode } from './encodeLinearBarcode';

/** Each pattern was read back as its data by an independent decoder. */
const CODES: [LinearBarcodeFormat, string, string][] = [
  [
    'code128',
    'a\t2026',
    '11010010000100101100001110101111010000110100101110111101100100111011100100110100110010001100011101011',
  ],
  ['code39', 'K7', '100010111011101011101010100011101010001011101110100010111011101'],
  ['code93', 'K7', '1010111101000110101010100001000101001101100101010111101'],
  [
    'ean13',
    '5901234123457',
    '10100010110100111011001100100110111101001110101010110011011011001000010101110010011101000100101',
  ],
  ['ean8', '96385074', '1010001011010111101111010110111010101001110111001010001001011100101'],
  [
    'upc_a',
    '036000291452',
    '10100011010111101010111100011010001101000110101010110110011101001100110101110010011101101100101',
  ],
  ['upc_e', '425261', '101001110100100110111001001101101011110011001010101'],
  [
    'itf14',
    '15400141288763',
    '101011100010100010111010101110001000111010001011101110100010001011101011100010001110101000111011101010111000100010001110001110101011101',
  ],
  ['codabar', '31', '101110001000101110001010101010111000101011100010001'],
];

test.each(CODES)('%s draws %j', (format, data, modules) => {
  expect(encodeLinearBarcode(data, format)).toBe(modules);
});

test('a missing check digit is added, a wrong one refused', () => {
  expect(encodeLinearBarcode('590123412345', 'ean13')).toBe(encodeLinearBarcode('5901234123457', 'ean13'));
  expect(encodeLinearBarcode('5901234123458', 'ean13')).toBeNull();
});

test.each<[LinearBarcodeFormat, string]>([
  ['ean13', 'MEMBER-7'],
  ['code39', 'member'],
  ['code128', 'Müller'],
  ['code128', ''],
  ['codabar', 'ACB'],
])('%s cannot carry %j', (format, data) => {
  expect(encodeLinearBarcode(data, format)).toBeNull();
});

test('a QR code carries a pass, but neither nothing nor a book', () => {
  expect(drawQrModules('pass/7f3a')?.count).toBe(21);
  expect(drawQrModules('')).toBeNull();
  expect(drawQrModules('x'.repeat(3000))).toBeNull();
});
