import Svg, { Path } from 'react-native-svg';
import {
  LOGO_COOK_BODY_PATH,
  LOGO_COOK_HAT_PATH,
  LOGO_COOK_LEAF_PATH,
  LOGO_COOK_VIEWBOX,
  LOGO_COOK_WHISK_PATH,
} from './cookMark';

interface CorvantaCookMarkProps {
  /** The height. */
  size?: number | undefined;
  bodyColor?: string | undefined;
  accentColor?: string | undefined;
}

const ASPECT = 0.7394996281992853;

export const CorvantaCookMark = ({
  size = 72,
  bodyColor = '#050402',
  accentColor = '#FFFFFF',
}: CorvantaCookMarkProps) => (
  <Svg width={size * ASPECT} height={size} viewBox={LOGO_COOK_VIEWBOX} aria-hidden>
    <Path d={LOGO_COOK_BODY_PATH} fill={bodyColor} />
    <Path d={LOGO_COOK_LEAF_PATH} fill={bodyColor} />
    <Path d={LOGO_COOK_HAT_PATH} fill={accentColor} />
    <Path d={LOGO_COOK_WHISK_PATH} fill={accentColor} />
  </Svg>
);
