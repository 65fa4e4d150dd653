import { useEffect, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  type SharedValue,
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue,
  withDelay,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { useLocalization } from '#/lib/localization/useLocalization';
import { drawingOf } from '#/platform/accessibility/drawingOf';
import { getAppPhase, onAppPhaseChange } from '#/platform/app-state/appState';
import { PartnerGhostValue } from '../PartnerGhostValue';

interface PartnerPeekDemoProps {
  size: 'sm' | 'md';
  /** Says how far the phone is leaned. */
  showReadout: boolean;
}

const PARTNER = '#3B82F6';
const HEIGHTS = { sm: 26, md: 36 };
const ROWS = [
  { weight: '60', reps: '10', theirWeight: '85', theirReps: '8' },
  { weight: '62.5', reps: null, theirWeight: '90', theirReps: '6' },
];
const EASING = Easing.inOut(Easing.cubic);

/** Leans a tiny table of sets to and fro, and shows what the lean reveals. */
export function PartnerPeekDemo({ size, showReadout }: PartnerPeekDemoProps) {
  const { t } = useLocalization();
  const isStill = useReducedMotion();
  const isSeen = useSyncExternalStore(onAppPhaseChange, getAppPhase) === 'active';
  const isRunning = isSeen && !isStill;
  const lean = useSharedValue(0);
  useEffect(() => {
    if (!isRunning) return undefined;
    const to = (value: number, pause: number, duration: number) =>
      withDelay(pause, withTiming(value, { duration, easing: EASING }));
    lean.value = withRepeat(
      withSequence(to(1, 500, 850), to(0, 420, 650), to(-0.6, 260, 850), to(0, 420, 650)),
      -1,
    );
    return () => {
      cancelAnimation(lean);
      lean.value = withTiming(0, { duration: 260 });
    };
  }, [isRunning, lean]);
  const reveal = useDerivedValue(() => Math.abs(lean.value));
  const phone = useAnimatedStyle(() => ({
    transform: [{ perspective: 300 }, { rotateY: `${lean.value * 28}deg` }],
  }));
  return (
    <View {...drawingOf(t('A phone that is leaned shows what a partner has logged.'))} style={styles.demo}>
      <Animated.View style={[styles.table, phone]}>
        {ROWS.map(({ weight, reps, theirWeight, theirReps }) => (
          <View key={weight} style={[styles.row, { height: HEIGHTS[size] }]}>
            <MiniCell own={weight} unit="kg" partner={theirWeight} reveal={reveal} />
            <MiniCell own={reps} partner={theirReps} reveal={reveal} />
          </View>
        ))}
      </Animated.View>
      {showReadout && (
        <View style={styles.readout}>
          <Icon name="phone-portrait-outline" size={16} color="textSecondary" />
          <Text variant="caption" color="textSecondary">
            {t('Lean to either side')}
          </Text>
        </View>
      )}
    </View>
  );
}

interface MiniCellProps {
  own: string | null;
  unit?: string;
  partner: string;
  reveal: Readonly<SharedValue<number>>;
}

function MiniCell({ own, unit, partner, reveal }: MiniCellProps) {
  const colors = useThemeColors();
  return (
    <View style={[styles.cell, { borderColor: colors.borderLight, backgroundColor: colors.background }]}>
      {own !== null && (
        <Text style={styles.own}>
          {own}
          {unit && <Text style={styles.unit}>{` ${unit}`}</Text>}
        </Text>
      )}
      <View style={styles.ghost}>
        <PartnerGhostValue compact reveal={reveal} color={PARTNER} text={partner} unit={unit} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  demo: { alignItems: 'center', gap: spacing.sm },
  table: { width: 112, gap: 4 },
  row: { flexDirection: 'row', gap: 4 },
  cell: { flex: 1, alignItems: 'center', justifyContent: 'center', borderWidth: 1, borderRadius: 6 },
  own: { fontSize: 11, lineHeight: 14, fontFamily: 'Inter-Bold' },
  unit: { fontSize: 7, opacity: 0.6 },
  ghost: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  readout: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
});
