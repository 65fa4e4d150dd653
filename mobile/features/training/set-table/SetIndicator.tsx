import type { SetType } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { getRpeHexColor, getSetTypeEffortRingValues } from '#/components/amount-keyboard/rpeScale';

interface SetIndicatorProps {
  /** The letter of a special set, or null for a working set, which shows its number. */
  label: string | null;
  color: string;
  setNumber: number | null;
  setType?: SetType | null | undefined;
  rpeValue?: number | null | undefined;
  rpePlaceholder?: number | null | undefined;
  /** The set continues the chain above it. */
  isDropSub?: boolean | undefined;
  /** Its row is green then, on which a grey disc looks like a stain. */
  isDone?: boolean | undefined;
  /** How the set went against its target. */
  outcomeColor?: string | null | undefined;
}

const SIZE = 32;
const RING = 2.5;
const RADIUS = (SIZE - RING) / 2;
const LENGTH = 2 * Math.PI * RADIUS;

/** The badge that opens a set's row: its number or letter, in a ring that closes with the effort. */
export function SetIndicator({
  label,
  color,
  setNumber,
  setType,
  rpeValue,
  rpePlaceholder,
  isDropSub = false,
  isDone = false,
  outcomeColor,
}: SetIndicatorProps) {
  const { surface, border } = useThemeColors();
  const effort = getSetTypeEffortRingValues({ setType, rpeValue, rpePlaceholder });
  const rpe = effort.rpeValue ?? effort.rpePlaceholder;
  return (
    <View style={[styles.badge, !isDone && { backgroundColor: surface }]}>
      {rpe !== null && rpe > 0 && (
        <View style={styles.ring}>
          <Svg width={SIZE} height={SIZE}>
            <Circle
              cx={SIZE / 2}
              cy={SIZE / 2}
              r={RADIUS}
              fill="none"
              stroke={effort.rpeValue === null ? border : getRpeHexColor(rpe)}
              strokeWidth={RING}
              strokeLinecap="round"
              strokeDasharray={`${(Math.min(rpe, 10) / 10) * LENGTH} ${LENGTH}`}
              transform={`rotate(-90 ${SIZE / 2} ${SIZE / 2})`}
            />
          </Svg>
        </View>
      )}
      {isDropSub ? (
        <Icon name="return-down-forward" size={15} color={color} />
      ) : (
        <Text variant="numberSmall" color={color} allowFontScaling={false}>
          {label ?? setNumber}
        </Text>
      )}
      {outcomeColor && <View style={[styles.outcome, { backgroundColor: outcomeColor }]} />}
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  ring: { position: 'absolute' },
  outcome: { position: 'absolute', right: 1, bottom: 1, width: 8, height: 8, borderRadius: 4 },
});
