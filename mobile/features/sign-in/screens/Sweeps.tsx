import Svg, { Path } from 'react-native-svg';
import { SWEEPS } from './sweeps.table';

export const Sweeps = (size: { width: number; height: number }) => (
  <Svg {...size} viewBox={SWEEPS.field} preserveAspectRatio="none">
    {SWEEPS.strokes.map(({ path, opacity }, index) => (
      <Path
        key={index}
        d={path}
        stroke="white"
        strokeWidth={SWEEPS.breadth}
        strokeOpacity={opacity}
        fill="none"
      />
    ))}
  </Svg>
);
