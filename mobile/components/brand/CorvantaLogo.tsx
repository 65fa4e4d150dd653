import Svg, { Circle, Path } from 'react-native-svg';
import type { ThemeColors } from '../theme/themeTypes';
import { useThemeColors } from '../theme/useMobileTheme';
import { themeColor } from '../type/themeColor';

const SIZES = { sm: 22, md: 30, lg: 44 } as const;

interface CorvantaLogoProps {
  /** The mark alone. */
  variant?: 'icon';
  size?: keyof typeof SIZES | number | undefined;
  color?: keyof ThemeColors | (string & {}) | undefined;
}

/** The app's mark: a weight plate that opens into a C. */
export function CorvantaLogo({ size = 'md', color = 'text' }: CorvantaLogoProps) {
  const colors = useThemeColors();
  const side = typeof size === 'number' ? size : SIZES[size];
  const ink = themeColor(color, colors);
  return (
    <Svg width={side} height={side} viewBox="0 0 32 32" aria-hidden>
      <CorvantaMark ink={ink} />
    </Svg>
  );
}

/** The mark inside a drawing, 32 points wide and high. */
export const CorvantaMark = ({ ink }: { ink: string }) => (
  <>
    <Path d="M25.9 9.1a12 12 0 1 0 0 13.8" stroke={ink} strokeWidth={5} strokeLinecap="round" fill="none" />
    <Circle cx={16} cy={16} r={3.6} fill={ink} />
  </>
);
