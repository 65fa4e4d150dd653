import type { GymTagCode } from './MemberGym.ts';

/** The same for all readings of one tag: an EAN-13 that begins with 0 may also be read as UPC-A. */
export const toTagKey = ({ data, format }: GymTagCode): string =>
  format === 'ean13' && /^0\d{12}$/.test(data) ? `upc_a ${data.slice(1)}` : `${format} ${data}`;
