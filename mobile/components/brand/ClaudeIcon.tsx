import Svg, { Path } from 'react-native-svg';
import { CLAUDE_MARK } from './claudeMark.table';

export const ClaudeIcon = ({ size, color = CLAUDE_MARK.color }: { size: number; color?: string }) => (
  <Svg aria-hidden width={size} height={size} viewBox="0 0 256 257">
    <Path d={CLAUDE_MARK.path} fill={color} />
  </Svg>
);
