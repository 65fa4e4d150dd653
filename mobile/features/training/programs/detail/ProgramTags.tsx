/*
 * Draws the visible tags of a program as a row of badges. A press fills the alert dialog with the
 * title and explanation of that tag, so one dialog at the end of the row serves all the badges.
 */
import { getVisibleProgramTags } from '@corvanta/shared/src/training/programs/programLabels';
import { StyleSheet, View } from 'react-native';
import { AlertDialog } from '#/components/dialog/AlertDialog';
import { useAlertDialog } from '#/components/dialog/useAlertDialog';
import { HIT_SLOP_12 } from '#/components/kit/constants';
import { PosterTypeBadge } from '#/components/poster/PosterTypeBadge';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useLocalization } from '#/lib/localization/useLocalization';

/** What a program is labelled with. A press explains the label. */
export function ProgramTags({ tags }: { tags: readonly string[] | null | undefined }) {
  const { t } = useLocalization();
  const { showAlert, alertProps } = useAlertDialog();
  // Null and undefined tags go straight in, so the caller need not check them. What comes back are
  // phrases, translated only where they are drawn.
  const shown = getVisibleProgramTags(tags);
  // Without this an empty row would still take up a gap in a parent that spaces its children.
  if (shown.length === 0) return null;
  return (
    <View style={styles.tags}>
      {shown.map(({ label, title, explanation }) => (
        <PressableOpacity
          key={label.source}
          hitSlop={HIT_SLOP_12}
          accessibilityHint={t(title)}
          onPress={() => showAlert({ title: t(title), description: t(explanation) })}
        >
          <PosterTypeBadge label={t(label)} tone="dark" />
        </PressableOpacity>
      ))}
      <AlertDialog {...alertProps} />
    </View>
  );
}

const styles = StyleSheet.create({ tags: { flexDirection: 'row', gap: 6 } });
