import { useId } from 'react';
import { Circle, Defs, Ellipse, G, Path, RadialGradient, Stop } from 'react-native-svg';
import type { ThemeBackgroundTexture } from '../theme/themeTypes';
import { portalIn, scatterStars, swirlArms } from './swirlArms';

export type Swirl = NonNullable<ThemeBackgroundTexture['swirl']>;

interface PortalSwirlProps {
  swirl: Swirl;
  width: number;
  height: number;
  /** The arms turn in a layer of their own then. */
  isChurning: boolean;
}

const STARS = 36;

/** The still part of the portal: its glow, the nebula around it and the stars. */
export function PortalSwirl({ swirl, width, height, isChurning }: PortalSwirlProps) {
  const portal = portalIn(width, height);
  const id = useId();
  return (
    <G>
      <Defs>
        <RadialGradient id={`${id}glow`}>
          <Stop offset="0" stopColor={swirl.glowColor} stopOpacity={0.3} />
          <Stop offset="1" stopColor={swirl.glowColor} stopOpacity={0} />
        </RadialGradient>
        <RadialGradient id={`${id}nebula`}>
          <Stop offset="0" stopColor={swirl.nebulaColor} stopOpacity={0.22} />
          <Stop offset="1" stopColor={swirl.nebulaColor} stopOpacity={0} />
        </RadialGradient>
      </Defs>
      <Ellipse
        cx={portal.x}
        cy={portal.y}
        rx={portal.radius * 1.6}
        ry={portal.radius * 1.25}
        fill={`url(#${id}nebula)`}
      />
      <Circle cx={portal.x} cy={portal.y} r={portal.radius} fill={`url(#${id}glow)`} />
      {!isChurning && <SwirlArms swirl={swirl} arms={swirlArms(portal)} />}
      {scatterStars(portal, STARS).map((star, index) => (
        <Circle
          key={`${star.x}`}
          cx={star.x}
          cy={star.y}
          r={star.size}
          fill={swirl.starColors[index % swirl.starColors.length] ?? swirl.glowColor}
          fillOpacity={0.55}
        />
      ))}
    </G>
  );
}

export const SwirlArms = ({ swirl, arms }: { swirl: Swirl; arms: readonly string[] }) =>
  arms.map((path) => (
    <Path
      key={path}
      d={path}
      fill="none"
      stroke={swirl.ringColor}
      strokeOpacity={swirl.ringOpacity}
      strokeWidth={2}
      strokeLinecap="round"
    />
  ));
