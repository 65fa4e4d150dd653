/*
 * Compares how many additional steps each study arm brought, as a radio group of labelled bars,
 * and links to the study below. The selection is local and changes emphasis only: the numbers and
 * bar lengths stay as they are. Opening the link goes through useStudyLink, whose alertProps feed
 * the dialog at the end.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AlertDialog } from '#/components/dialog/AlertDialog';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { PressableScale } from '#/components/press/PressableScale';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { additionalSteps, MOST_STEPS, STEP_UP_ARMS, STUDY_URL, TOGETHER_ACCENT } from './study.table';
import { useStudyLink } from './useStudyLink';

/** What each kind of company brought, and the way to read it there. */
export function Evidence() {
  // Starts on the first arm. The optional access gives undefined for an empty table, in which case
  // no bar is drawn and nothing is selected.
  const [selected, select] = useState(STEP_UP_ARMS[0]?.id);
  // The two results belong together: the dialog has to be rendered with these alertProps, or an
  // alert from the hook would have nowhere to appear.
  const { alertProps, openStudy } = useStudyLink();
  return (
    <View style={styles.evidence}>
      <View role="radiogroup" style={styles.evidence}>
        {STEP_UP_ARMS.map((arm) => (
          <Arm
            key={arm.id}
            title={arm.title}
            steps={additionalSteps(arm)}
            isChecked={selected === arm.id}
            onPress={() => select(arm.id)}
          />
        ))}
      </View>
      <PressableOpacity accessibilityRole="link" onPress={() => openStudy(STUDY_URL)} style={styles.link}>
        <Text variant="label">Read the study</Text>
        <Icon name="open-outline" size={16} />
      </PressableOpacity>
      <AlertDialog {...alertProps} />
    </View>
  );
}

interface ArmProps {
  title: string;
  /**
   * Used three times: in the spoken label, after the plus sign, and for the width of the bar.
   */
  steps: number;
  isChecked: boolean;
  onPress: () => void;
}

/**
 * Draws one choice with its bar. The width is a share of MOST_STEPS, so an arm with half that
 * number fills 50% of the track and the one that equals it fills 100%. MOST_STEPS must therefore
 * be above zero and no smaller than the largest arm.
 */
function Arm({ title, steps, isChecked, onPress }: ArmProps) {
  // The light border colour paints the track, and the tertiary text colour paints the bars that
  // are not selected, which leaves the accent to the chosen one.
  const { borderLight, textTertiary } = useThemeColors();
  return (
    <PressableScale
      accessibilityRole="radio"
      accessibilityLabel={`${title}, ${steps} additional steps per day`}
      accessibilityState={{ checked: isChecked }}
      haptic="selection"
      onPress={onPress}
      style={styles.arm}
    >
      <View style={styles.row}>
        <Text variant={isChecked ? 'label' : 'body'} style={styles.grow}>
          {title}
        </Text>
        <Text variant="numberSmall" color="textSecondary">
          +{steps}
        </Text>
      </View>
      <View style={[styles.track, { backgroundColor: borderLight }]}>
        <View
          style={[
            styles.bar,
            {
              width: `${(100 * steps) / MOST_STEPS}%`,
              backgroundColor: isChecked ? TOGETHER_ACCENT : textTertiary,
            },
          ]}
        />
      </View>
    </PressableScale>
  );
}

/**
 * The track clips its bar, so a width beyond 100% would be cut off and look the same as a full
 * one.
 */
const styles = StyleSheet.create({
  evidence: { gap: spacing.md },
  arm: { minHeight: 44, gap: spacing.sm, justifyContent: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  grow: { flex: 1 },
  track: { height: 5, borderRadius: 3, overflow: 'hidden' },
  bar: { height: 5, borderRadius: 3 },
  link: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xs,
    alignSelf: 'flex-start',
  },
});
