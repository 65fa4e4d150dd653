import { mixHex } from '@corvanta/shared/src/utils/colour/mixHex';

/** Lightens a colour by this amount. Returns colours unchanged that aren't six-digit hexadecimal. */
export const lightenColor = (colour: string, amount: number) =>
  /^#[0-9a-f]{6}$/i.test(colour.trim()) ? mixHex(colour.trim(), '#ffffff', amount) : colour;
