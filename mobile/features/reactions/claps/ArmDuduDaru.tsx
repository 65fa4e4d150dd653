/*
 * Draws a one-colour icon on a 24 by 24 grid that scales to the given size; the variant decides
 * whether the shape is filled or left open with one more line inside.
 */
import Svg, { Path } from 'react-native-svg';

interface ArmDuduDaruProps {
  size: number;
  variant: 'filled' | 'outlined';
  color: string;
}

const ARM =
  'M5.2 3.4c1.4-.6 3-.4 4 .5.5.5.6 1.2.2 1.8L8 7.9l.5 3.1c.2 0 .4-.1.6-.2 1.2-1.7 3.2-2.7 5.4-2.7 4 0 7 3 7 6.7 0 3.5-2.9 5.8-6.9 5.8H8.4C5 20.6 2.5 18.300 2.500 15c0-1.900.4-3.700.8-5.700l.7-3.700c.200-1 .600-1.800 1.200-2.200Z';
/**
 * Left out of the filled variant, where it would have the colour of its background and vanish.
 */
const BICEPS = 'M9.2 14.600c1.300-1.200 3.300-1.300 4.700-.200';

/** A flexed arm: somebody is cheered. */
export const ArmDuduDaru = ({ size, variant, color }: ArmDuduDaruProps) => (
  <Svg width={size} height={size} viewBox="0 0 24 24" aria-hidden>
    <Path
      d={ARM}
      fill={variant === 'filled' ? color : 'none'}
      stroke={color}
      strokeWidth={1.9}
      strokeLinejoin="round"
    />
    {variant === 'outlined' && (
      <Path d={BICEPS} fill="none" stroke={color} strokeWidth={1.9} strokeLinecap="round" />
    )}
  </Svg>
);
