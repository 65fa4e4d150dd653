import type { Phrase } from '@corvanta/shared/src/localization/phrase';
import { cueTime, restSeconds } from '@corvanta/shared/src/training/video-cues/cueTimes';
import type { VideoCue } from '@corvanta/shared/src/training/video-cues/VideoCue';
import { videoCueLabel } from '@corvanta/shared/src/training/video-cues/videoCuePosition';
import { StyleSheet, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { cueColor } from './cueColor';

interface CueRowProps {
  cue: VideoCue;
  index: number;
  issue: Phrase | undefined;
  isSelected: boolean;
  onPress: () => void;
}

/** A cue with its times, or with what is wrong with them. */
export function CueRow({ cue, index, issue, isSelected, onPress }: CueRowProps) {
  const { t } = useLocalization();
  const { border } = useThemeColors();
  const from = cueTime(cue.startSeconds);
  const to = cueTime(cue.endSeconds);
  const rest = restSeconds(cue);
  const times =
    rest > 0 ? t('{from} – {to} · {rest}s rest', { from, to, rest }) : t('{from} – {to}', { from, to });
  return (
    <PressableOpacity
      accessibilityState={{ selected: isSelected }}
      onPress={onPress}
      style={[styles.row, index > 0 && { borderTopColor: border, borderTopWidth: StyleSheet.hairlineWidth }]}
    >
      <Text variant="numberSmall" color={cueColor(issue, isSelected)} style={styles.number}>
        {index + 1}
      </Text>
      <View style={styles.texts}>
        <Text variant={isSelected ? 'label' : 'body'} numberOfLines={1}>
          {videoCueLabel(cue, t) || t('No exercise')}
        </Text>
        <Text variant="bodySmall" color={issue ? 'error' : 'textTertiary'}>
          {issue ? t(issue) : times}
        </Text>
      </View>
    </PressableOpacity>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: 52 },
  number: { minWidth: 24 },
  texts: { flex: 1 },
});
