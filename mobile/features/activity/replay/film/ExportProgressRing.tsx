import { clamp } from '@corvanta/shared/src/utils/clamp';
import Svg, { Circle } from 'react-native-svg';

const SIZE = 26;
const CIRCLE = { cx: SIZE / 2, cy: SIZE / 2, r: 10, strokeWidth: 2.5, fill: 'none', stroke: '#ffffff' };
const LENGTH = 2 * Math.PI * CIRCLE.r;

/** How much of a video is made, from 0 to 1. */
export function ExportProgressRing({ progress }: { progress: number }) {
  const share = clamp(progress, 0, 1);
  return (
    <Svg aria-hidden width={SIZE} height={SIZE}>
      <Circle {...CIRCLE} strokeOpacity={0.25} />
      {share > 0 && (
        <Circle
          {...CIRCLE}
          strokeLinecap="round"
          strokeDasharray={[LENGTH, LENGTH]}
          strokeDashoffset={LENGTH * (1 - share)}
          transform={`rotate(-90 ${SIZE / 2} ${SIZE / 2})`}
        />
      )}
    </Svg>
  );
}
