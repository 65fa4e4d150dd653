/** What to compare barcodes by, since one product may be read as 12 or as 13 digits. */
export const toBarcodeDigits = (code: string) => code.trim().replace(/^0+/, '');
