/*
 * Draws two closed silhouettes, the nearer over the farther, and stretches them sideways to the
 * given width while their height stays at 160.
 */
import Svg, { Path } from 'react-native-svg';

const FAR = 'M0 70L48 34L80 58L132 12L176 52L214 30L262 66L308 22L352 60L400 28V160H0Z';
const NEAR = 'M0 112L56 78L104 104L160 66L220 108L276 82L330 112L372 90L400 104V160H0Z';

/** Mountains against the sky. */
export const Ridge = ({ width, colors }: { width: number; colors: readonly [string, string] }) => (
  <Svg width={width} height={160} viewBox="0 0 400 160" preserveAspectRatio="none">
    <Path d={FAR} fill={colors[0]} />
    <Path d={NEAR} fill={colors[1]} />
  </Svg>
);
