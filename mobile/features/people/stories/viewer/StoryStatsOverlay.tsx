import { nameExercise } from '@corvanta/shared/src/training/exercises/exerciseDisplayName';
import { buildOverlayModel } from '@corvanta/shared/src/people/stories/storyOverlay';
import type { StoryItem } from '@corvanta/shared/src/people/stories/storyGroups';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { ActivityIcon } from '#/components/activity-icon/ActivityIcon';
import { RouteLine } from '#/components/route-line/RouteLine';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { SourceMark } from '#/features/activity/activity-history/SourceMark';
import { useShownActivity } from '#/features/activity/privacy-zones/useShownActivity';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';

const ACCENT = '#F2B233';
const WAY_HEIGHT = 96;
const WAY_WIDTH = 132;
const NARROW = 360;

/** What was done, over the picture that was taken of it. */
export function StoryStatsOverlay({ item }: { item: StoryItem }) {
  const { t } = useLocalization();
  const { measurementSystem } = useAuth();
  const isNarrow = useWindowDimensions().width < NARROW;
  const fitnessActivity = useShownActivity(item.fitnessActivity);
  const { title, figures, muscleGroups, bestSet, polyline, glyph } = buildOverlayModel(
    { ...item, ...(fitnessActivity && { fitnessActivity }) },
    measurementSystem,
    t,
  );
  return (
    <View style={styles.overlay}>
      {polyline && (
        <View style={styles.way}>
          <RouteLine
            polyline={polyline}
            width={WAY_WIDTH}
            height={WAY_HEIGHT}
            color={ACCENT}
            strokeWidth={4}
          />
        </View>
      )}
      <View style={styles.head}>
        {glyph && <ActivityIcon name={glyph} size={30} />}
        <Text variant="h3" color="#fff" numberOfLines={2} style={styles.title}>
          {typeof title === 'string' ? title : t(title)}
        </Text>
        {item.fitnessActivity && <SourceMark activity={item.fitnessActivity} tone="onImage" />}
      </View>
      {muscleGroups.length > 0 && (
        <Text variant="label" color="rgba(255, 255, 255, 0.86)" numberOfLines={1} style={styles.muscles}>
          {muscleGroups.map((group) => t(group)).join(' · ')}
        </Text>
      )}
      <View style={styles.figures}>
        {figures.map(({ label, value, unit }) => (
          <View key={label.source} style={styles.figure}>
            <Text
              variant={isNarrow ? 'number' : 'numberLarge'}
              color="#fff"
              numberOfLines={1}
              maxFontSizeMultiplier={1.2}
            >
              {value}
              {unit && (
                <Text variant="label" color="#fff">
                  {` ${typeof unit === 'string' ? unit : t(unit)}`}
                </Text>
              )}
            </Text>
            <Text variant="labelSmall" color="rgba(255, 255, 255, 0.86)" numberOfLines={1}>
              {t(label)}
            </Text>
          </View>
        ))}
      </View>
      {bestSet && (
        <View style={styles.best}>
          <Icon name="trophy" size={16} color={ACCENT} />
          <Text variant="label" color="#fff" numberOfLines={1} style={styles.exercise}>
            {nameExercise(bestSet, t)}
          </Text>
          <Text variant="label" color={ACCENT} numberOfLines={1} style={styles.result}>
            {bestSet.result}
          </Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  overlay: { gap: spacing.md, paddingHorizontal: spacing.lg },
  way: { width: WAY_WIDTH, height: WAY_HEIGHT },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  title: { flexShrink: 1 },
  muscles: { marginTop: -spacing.sm },
  figures: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.lg, rowGap: spacing.sm },
  figure: { maxWidth: '100%' },
  best: {
    alignSelf: 'flex-start',
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    paddingHorizontal: spacing.md,
    paddingVertical: 7,
    borderRadius: 999,
    backgroundColor: 'rgba(0, 0, 0, 0.42)',
  },
  exercise: { flexShrink: 1 },
  /** A number that is cut is another number. */
  result: { flexShrink: 0 },
});
