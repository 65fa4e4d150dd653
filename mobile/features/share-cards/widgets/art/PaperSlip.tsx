import { Path } from 'react-native-svg';
import { Art } from './Art';
import type { DrawingProps } from './DrawingProps';

const TOOTH = 9;

/** A strip torn off at both ends. */
export function PaperSlip(props: DrawingProps) {
  const { rect, fill } = props.layer;
  const { width, height } = rect;
  const teeth = Math.floor(height / TOOTH / 2);
  const step = height / teeth / 2;
  const torn = (out: number) => `l${out} ${step}l${-out} ${step}`.repeat(teeth);
  const path = `M${TOOTH} 0${torn(-TOOTH)}H${width - TOOTH}${`l${TOOTH} ${-step}l${-TOOTH} ${-step}`.repeat(teeth)}Z`;
  return (
    <Art {...props}>
      <Path d={path} fill="#000000" fillOpacity={0.22} transform="translate(3 6)" />
      <Path d={path} fill={fill} />
    </Art>
  );
}
