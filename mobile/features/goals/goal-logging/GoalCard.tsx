import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { buildSubtitle } from '@corvanta/shared/src/goals/buildSubtitle';
import type { GoalInstance } from '@corvanta/shared/src/goals/GoalInstance';
import { type GoalSummary, summarizeDayValues, valuesByDay } from '@corvanta/shared/src/goals/goalMath';
import type { LoggedDay } from '@corvanta/shared/src/goals/GoalProgressEntry';
import { isAutomatic } from '@corvanta/shared/src/goals/isAutomatic';
import { memo, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { PillBadge } from '#/components/pill/PillBadge';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { ReorderHandle } from '#/components/reorder/ReorderHandle';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useShownWidth } from '#/hooks/useShownWidth';
import { GoalIcon } from '../goal-look/GoalIcon';
import { CardInput, LowerCardInput } from './CardInput';
import { DoneCheckPop } from './DoneCheckPop';
import { CompletionSweep } from '#/components/aura/CompletionSweep';
import { scrubModelOf } from './scrub';
import { useCardScrub } from './useCardScrub';
import type { GoalChanges } from './useGoalChanges';

interface GoalCardProps {
  goal: GoalInstance;
  entries: readonly LoggedDay[];
  /** The day on show, YYYY-MM-DD. */
  day: string;
  today: string;
  /** For goals without a colour of their own. */
  fallbackAccent: string;
  /** What logs the goal. Without it, the card only tells how the goal stands. */
  changes?: GoalChanges | undefined;
  onOpen?: ((goal: GoalInstance) => void) | undefined;
}

/** Somebody's goal on a day: how it stands, and what logs it. It is opened by a press and moved after being held. */
export const GoalCard = memo(function GoalCard({
  goal,
  entries,
  day,
  today,
  fallbackAccent,
  changes,
  onOpen,
}: GoalCardProps) {
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  const [width, onLayout] = useShownWidth();
  const accent = goal.accentColor ?? fallbackAccent;
  const values = useMemo(() => valuesByDay(entries), [entries]);
  const stored = useMemo(() => summarizeDayValues(goal, values, day), [day, goal, values]);
  const { preview, gesture } = useCardScrub({
    model: isAutomatic(goal) || !changes ? null : scrubModelOf(goal),
    value: stored.todayValue,
    width,
    onCommit: (value) => changes?.set(goal, value),
  });
  const summary = useMemo(
    () => (preview === null ? stored : summarizeDayValues(goal, new Map(values).set(day, preview), day)),
    [day, goal, preview, stored, values],
  );
  const input = changes && {
    goal,
    accent,
    changes,
    value: summary.todayValue,
    isComplete: summary.complete,
  };
  const shape = { borderRadius: themeShape.radii.lg };
  const standing = t(buildSubtitle(goal, summary, today, day));
  const status = goal.isCoachAssigned ? t('{standing}, set by your coach', { standing }) : standing;
  return (
    <ReorderHandle>
      <GestureDetector gesture={gesture}>
        <View onLayout={onLayout}>
          <PressableOpacity
            accessibilityRole="link"
            accessibilityLabel={t('{goal}, {status}', { goal: goal.name, status })}
            activeOpacity={0.85}
            disabled={!onOpen}
            onPress={onOpen && (() => onOpen(goal))}
            style={[styles.card, shape, { backgroundColor: colors.card, borderColor: colors.borderLight }]}
          >
            <View
              aria-hidden
              style={[
                styles.fill,
                {
                  width: `${100 * shareOf(goal, summary)}%`,
                  backgroundColor: colorWithOpacity(accent, 0.12),
                },
              ]}
            />
            <View style={styles.row}>
              {/* Another day that was done before is nothing to celebrate: both begin anew with it. */}
              <DoneCheckPop key={day} done={stored.complete}>
                <GoalIcon iconKind={goal.iconKind} iconValue={goal.iconValue} accentColor={accent} />
              </DoneCheckPop>
              <View style={styles.texts}>
                <View style={styles.title}>
                  <Text variant="bodyLarge" numberOfLines={2} style={styles.name}>
                    {goal.name}
                  </Text>
                  {goal.isCoachAssigned && <PillBadge size="sm" label={t('Coach')} />}
                </View>
                <Text variant="bodySmall" color="textSecondary" numberOfLines={2}>
                  {standing}
                </Text>
              </View>
              {input ? (
                <CardInput {...input} day={day} standing={standing} />
              ) : (
                summary.complete && <Icon name="checkmark-circle" size={28} color={accent} />
              )}
            </View>
            {input && <LowerCardInput {...input} />}
            <CompletionSweep key={day} isComplete={stored.complete} width={width} accent={accent} />
          </PressableOpacity>
        </View>
      </GestureDetector>
    </ReorderHandle>
  );
});

/** How far the card is filled. */
function shareOf({ measurementType }: GoalInstance, { complete, periodProgress, todayValue }: GoalSummary) {
  if (measurementType === 'STAR_RATING') return todayValue / 10;
  if (complete) return 1;
  return measurementType === 'COUNTDOWN_TIMER' || measurementType === 'GOAL_COUNT'
    ? (periodProgress ?? 0)
    : 0;
}

const styles = StyleSheet.create({
  card: { borderWidth: 1, overflow: 'hidden', padding: spacing.md, gap: spacing.sm },
  fill: { position: 'absolute', left: 0, top: 0, bottom: 0 },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: 44 },
  title: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  name: { flexShrink: 1 },
  texts: { flex: 1 },
});
