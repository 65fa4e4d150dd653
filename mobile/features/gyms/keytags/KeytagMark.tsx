import type { GymTagCode } from '@corvanta/shared/src/gyms/MemberGym';
import { Icon } from '#/components/type/Icon';
import type { GymLook } from '../marks/gymLook';
import { GymMark } from '../marks/GymMark';

interface KeytagMarkProps {
  tag: Pick<GymTagCode, 'format'> & { look?: GymLook };
  size: number;
}

/** The gym that has given a tag, or what kind of code it is. */
export const KeytagMark = ({ tag: { look, format }, size }: KeytagMarkProps) =>
  look ? (
    <GymMark {...look} size={size} />
  ) : (
    <Icon name={format === 'qr' ? 'qr-code-outline' : 'barcode-outline'} size={size} color="text" />
  );
