import type { ElevationSample } from '@corvanta/shared/src/activity/geo/routeGeometry';
import { clamp } from '@corvanta/shared/src/utils/clamp';
import { StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { NOOP } from '#/components/kit/constants';
import { adjustableProps } from '#/components/pickers/adjustableProps';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { useScrubGesture } from '#/hooks/useScrubGesture';
import { useShownWidth } from '#/hooks/useShownWidth';
import { useLocalization } from '#/lib/localization/useLocalization';
import { ElevationChart } from '../../heights/ElevationChart';

interface WayScrubberProps {
  /** Empty where the heights aren't known. */
  profile: readonly ElevationSample[];
  /** 0 is the start of the way, 1 its end. */
  share: number;
  /** Says where that is. */
  text: string;
  color: string;
  onChange: (share: number) => void;
}

/** With the arrow keys the whole way takes fifty steps. */
const KEY_STEP = 0.02;
const KNOB = 20;

/** Takes a finger along a way: over its heights, or over a plain line. */
export function WayScrubber({ profile, share, text, color, onChange }: WayScrubberProps) {
  const { t } = useLocalization();
  const { border } = useThemeColors();
  const [width, onLayout] = useShownWidth();
  const gesture = useScrubGesture((x) => onChange(clamp(x / Math.max(1, width), 0, 1)), NOOP);
  return (
    <GestureDetector gesture={gesture}>
      <View
        onLayout={onLayout}
        style={styles.track}
        {...adjustableProps({
          label: t('Place on the way'),
          text,
          onStep: (direction) => onChange(clamp(share + direction * KEY_STEP, 0, 1)),
        })}
      >
        {profile.length > 1 ? (
          <ElevationChart profile={profile} cursor={share} />
        ) : (
          <View style={styles.plain}>
            <View style={[styles.line, { backgroundColor: border }]} />
            <View style={[styles.knob, { left: share * (width - KNOB), backgroundColor: color }]} />
          </View>
        )}
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  track: { width: '100%', userSelect: 'none' },
  plain: { height: 44, justifyContent: 'center' },
  line: { height: 6, borderRadius: 3 },
  knob: { position: 'absolute', width: KNOB, height: KNOB, borderRadius: KNOB / 2 },
});
