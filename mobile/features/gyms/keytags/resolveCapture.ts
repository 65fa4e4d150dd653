import { gymKeytagFormatEnum } from '@corvanta/shared/src/api/valueSets/gymKeytagFormatEnum.generated';
import type { GymTagCode } from '@corvanta/shared/src/gyms/MemberGym';
import { encodeLinearBarcode } from '#/components/codes/encodeLinearBarcode';
import type { ReadCode } from '#/platform/camera/code';

/** What may stand on a tag. */
export const TAG_CODE_TYPES = Object.values(gymKeytagFormatEnum);

/** A code that was read, in a form in which the app can draw it again. Null when there is none. */
export function resolveCapture({ text, type }: ReadCode): GymTagCode | null {
  if (text === '') return null;
  if (type === 'qr') return { data: text, format: 'qr' };
  const own = TAG_CODE_TYPES.filter((one) => one === type);
  const format = [...own, 'code128' as const].find((one) => one !== 'qr' && encodeLinearBarcode(text, one));
  return format ? { data: text, format } : null;
}
