import type { Phrase } from '@corvanta/shared/src/localization/phrase';
import type { VideoCue } from '@corvanta/shared/src/training/video-cues/VideoCue';
import { videoCueLabel } from '@corvanta/shared/src/training/video-cues/videoCuePosition';
import { StyleSheet, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { useShownWidth } from '#/hooks/useShownWidth';
import { useLocalization } from '#/lib/localization/useLocalization';
import { cueColor } from './cueColor';

interface CueTrackProps {
  cues: readonly VideoCue[];
  issues: ReadonlyMap<string | undefined, Phrase>;
  selectedId: string | undefined;
  onSelect: (cue: VideoCue) => void;
}

const LEAST_WIDTH = 2;

/** All cues on the video's time line: the work as bars, the rests as lines. */
export function CueTrack({ cues, issues, selectedId, onSelect }: CueTrackProps) {
  const { t } = useLocalization();
  const colors = useThemeColors();
  const [width, onLayout] = useShownWidth();
  const total = cues.at(-1)?.restEndSeconds ?? 0;
  if (!(total > 0)) return null;
  const toPoints = (seconds: number) => (seconds / total) * width;
  return (
    <View onLayout={onLayout} style={[styles.track, { backgroundColor: colors.surface }]}>
      {cues.map((cue) => {
        const isSelected = cue.id === selectedId;
        const { startSeconds, endSeconds, restEndSeconds } = cue;
        return (
          <View key={cue.id} style={styles.cue}>
            <View
              style={[
                styles.rest,
                {
                  left: toPoints(endSeconds),
                  width: toPoints(restEndSeconds - endSeconds),
                  backgroundColor: isSelected ? colors.primaryButton : colors.border,
                },
              ]}
            />
            <PressableOpacity
              accessibilityLabel={videoCueLabel(cue, t)}
              onPress={() => onSelect(cue)}
              style={[
                styles.work,
                {
                  left: toPoints(startSeconds),
                  width: Math.max(LEAST_WIDTH, toPoints(endSeconds - startSeconds)),
                  backgroundColor: colors[cueColor(issues.get(cue.id), isSelected)],
                  borderRightColor: colors.background,
                },
              ]}
            />
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  track: { height: 28, borderRadius: 6, overflow: 'hidden' },
  cue: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
  work: { position: 'absolute', top: 0, bottom: 0, borderRightWidth: StyleSheet.hairlineWidth },
  rest: { position: 'absolute', top: 12, height: 4, opacity: 0.6, pointerEvents: 'none' },
});
