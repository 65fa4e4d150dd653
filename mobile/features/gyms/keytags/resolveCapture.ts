import type { GymTagCode } from '@corvanta/shared/src/gyms/MemberGym';
import { encodeLinearBarcode, type LinearBarcodeFormat } from '#/components/codes/encodeLinearBarcode';
import type { CodeType, ReadCode } from '#/platform/camera/code';

const LINEAR: readonly LinearBarcodeFormat[] = [
  'code128',
  'code39',
  'code93',
  'ean13',
  'ean8',
  'upc_a',
  'upc_e',
  'itf14',
  'codabar',
];

/** What may stand on a tag. */
export const TAG_CODE_TYPES: CodeType[] = ['qr', ...LINEAR];

/** A code that was read, in a form in which the app can draw it again. Null when there is none. */
export function resolveCapture({ text, type }: ReadCode): GymTagCode | null {
  if (text === '') return null;
  if (type === 'qr') return { data: text, format: 'qr' };
  const format = [...LINEAR.filter((one) => one === type), 'code128' as const].find((one) =>
    encodeLinearBarcode(text, one),
  );
  return format ? { data: text, format } : null;
}
