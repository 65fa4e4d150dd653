import type { ActivityMoment } from '@corvanta/shared/src/activity/FitnessActivity';
import { formatMomentOffset } from '@corvanta/shared/src/activity/formatMomentOffset';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Svg, { Circle, Line, Path } from 'react-native-svg';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { useLocalization } from '#/lib/localization/useLocalization';

interface MomentsDialProps {
  moments: readonly ActivityMoment[];
  /** One turn of the dial. */
  durationSeconds: number;
  selected: number | null;
  onSelect: (place: number | null) => void;
  color: string;
  /** Stands in the middle. */
  children: ReactNode;
}

const SIZE = 176;
const CENTRE = SIZE / 2;
const RING = 64;
const TOP = -Math.PI / 2;
const GLOW = 0.11;
const TARGET = 32;

const at = (angle: number, radius: number) => ({
  x: CENTRE + radius * Math.cos(angle),
  y: CENTRE + radius * Math.sin(angle),
});

/** The moments of a session around a ring, from its start at the top. */
export function MomentsDial(props: MomentsDialProps) {
  const { moments, durationSeconds, selected, onSelect, color, children } = props;
  const { t } = useLocalization();
  const { borderLight } = useThemeColors();
  const angles = moments.map(
    ({ offsetSeconds }) => TOP + (2 * Math.PI * offsetSeconds) / Math.max(1, durationSeconds),
  );
  return (
    <View style={styles.dial}>
      <Svg aria-hidden width={SIZE} height={SIZE}>
        <Circle cx={CENTRE} cy={CENTRE} r={RING} fill="none" stroke={borderLight} strokeWidth={3} />
        {angles.map((angle, place) => (
          <Path key={place} d={glowAt(angle)} {...GLOW_LINE} stroke={color} />
        ))}
        {angles.map((angle, place) => {
          const isSelected = place === selected;
          const reach = isSelected ? 11 : 8;
          const [inner, outer] = [at(angle, RING - reach), at(angle, RING + reach)];
          return (
            <Line
              key={place}
              x1={inner.x}
              y1={inner.y}
              x2={outer.x}
              y2={outer.y}
              stroke={color}
              strokeWidth={isSelected ? 4.5 : 3}
              strokeLinecap="round"
            />
          );
        })}
      </Svg>
      <View style={styles.middle}>{children}</View>
      {angles.map((angle, place) => {
        const { x, y } = at(angle, RING);
        const time = formatMomentOffset(moments[place]?.offsetSeconds ?? 0);
        return (
          <Pressable
            key={place}
            accessibilityRole="button"
            accessibilityLabel={t('Moment at {time}', { time })}
            accessibilityState={{ selected: place === selected }}
            onPress={() => onSelect(place === selected ? null : place)}
            onHoverIn={() => onSelect(place)}
            onHoverOut={() => place === selected && onSelect(null)}
            style={[styles.target, { left: x - TARGET / 2, top: y - TARGET / 2 }]}
          />
        );
      })}
    </View>
  );
}

const GLOW_LINE = { fill: 'none', strokeWidth: 13, strokeOpacity: 0.16, strokeLinecap: 'round' } as const;

function glowAt(angle: number): string {
  const [from, to] = [at(angle - GLOW, RING), at(angle + GLOW, RING)];
  return `M${from.x} ${from.y}A${RING} ${RING} 0 0 1 ${to.x} ${to.y}`;
}

const styles = StyleSheet.create({
  dial: { width: SIZE, height: SIZE, alignSelf: 'center' },
  middle: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: CENTRE - RING + 12,
    pointerEvents: 'none',
  },
  target: { position: 'absolute', width: TARGET, height: TARGET, borderRadius: TARGET / 2 },
});
