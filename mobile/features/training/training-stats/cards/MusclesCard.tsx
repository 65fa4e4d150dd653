/*
 * Ranks the muscle groups of a period by the share of their weekly set target that they reached,
 * and draws them as a body figure and as rows with bars. The figure is fed from the period's
 * distribution, the rows from its weekly sets. A press on a row or on a body section ends in the
 * same `open` step, which fills a bottom sheet with the exercises behind that group. The rows
 * share one scale, so their bars can be compared with one another. The header button opens a
 * separate sheet about the figure.
 */
import { nameExercise } from '@corvanta/shared/src/training/exercises/exerciseDisplayName';
import { findMuscleGroup } from '@corvanta/shared/src/body/muscles/muscleGroups';
import { sectionToMuscleCodesMap } from '@corvanta/shared/src/body/muscles/muscleSections';
import type { MuscleGroupSets } from '@corvanta/shared/src/training/training-stats/muscleGroupSets';
import {
  formatWeightedSets,
  muscleGroupDisplayName,
} from '@corvanta/shared/src/training/training-stats/muscleGroupTexts';
import { buildMuscleDistributionOverview } from '@corvanta/shared/src/training/training-stats/muscleDistributionOverview';
import type { PeriodOverview } from '@corvanta/shared/src/training/training-stats/periodOverview';
import { useMemo, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { MuscleDiagram } from '#/components/body-map/MuscleDiagram';
import { Button } from '#/components/kit/Button';
import { ListItem } from '#/components/kit/ListItem';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Separator } from '#/components/rows/Separator';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { MuscleGroupThumbnail } from '#/components/thumbnails/MuscleGroupThumbnail';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { MuscleDiagramPersonalizationSheet } from '#/features/body/muscle-map/MuscleDiagramPersonalizationSheet';
import { playBarChime } from '#/lib/workout-sounds/playBarChime';
import { useLocalization } from '#/lib/localization/useLocalization';
import { StatsSection } from '#/components/stats/StatsSection';

const BODY_HEIGHT = 250;
const PICTURE = 40;
/**
 * With this many groups or fewer the whole list is on screen and the button for the rest is not
 * drawn.
 */
const FIRST_SHOWN = 6;

/** Which muscles get enough, and which too little. A press on one tells by which exercises. */
export function MusclesCard({ period }: { period: PeriodOverview }) {
  const { t } = useLocalization();
  const muscles = useMemo(() => buildMuscleDistributionOverview(period.distribution), [period.distribution]);
  // What the sheet shows and whether it is up are held apart. Closing changes only isOpen, so the
  // title and the list keep their content while the sheet goes away.
  const [opened, setOpened] = useState<MuscleGroupSets | null>(null);
  const [isOpen, setIsOpen] = useState(false);
  const [isFigureOpen, setIsFigureOpen] = useState(false);
  // Goes one way: nothing here sets it back to false, so the list stays long until the card
  // unmounts.
  const [showsAll, setShowsAll] = useState(false);
  // Lowest share first: 3 of 10 sets (0.3) stands before 8 of 10 (0.8). toSorted returns a new
  // array, so the list inside the period keeps its order.
  const groups = period.weeklySets.toSorted((a, b) => reachedShare(a) - reachedShare(b));
  // The largest number of sets or target among the groups, hidden ones included, so the bars keep
  // their length when the rest is shown. With 8 of 10 and 15 of 12 sets it is 15. The floor of 1
  // keeps the divisions below from dividing by zero.
  const scale = Math.max(1, ...groups.flatMap((group) => [group.weightedSets, group.weeklySetTarget]));
  // A group whose target is 0 is not counted, since its sets cannot be below 0.
  const short = groups.filter(({ weightedSets, weeklySetTarget }) => weightedSets < weeklySetTarget).length;
  const open = (group: MuscleGroupSets) => {
    setOpened(group);
    setIsOpen(true);
  };
  // Turns a section of the figure into a group of the list. A section that the map doesn't know
  // gives an empty list of codes, and the press does nothing.
  const openSection = (section: string) => {
    const codes = (sectionToMuscleCodesMap[section] ?? []).map(
      (code) => findMuscleGroup(code)?.muscleGroupCode,
    );
    // Where a section covers several groups, the first match wins, and because the list is sorted
    // that is the one furthest behind its target.
    const group = groups.find(({ muscleGroupCode }) => codes.includes(muscleGroupCode));
    // Without contributing exercises the sheet would be empty, so it stays closed. The rows keep
    // the same rule through their disabled state.
    if (group?.contributors.length) open(group);
  };
  return (
    <StatsSection
      title={t('Muscles')}
      action={
        <IconHitboxButton accessibilityLabel={t('Your figure')} onPress={() => setIsFigureOpen(true)}>
          <Icon name="body-outline" size={22} color="textSecondary" />
        </IconHitboxButton>
      }
      line={
        short === 0
          ? t('Every muscle gets the sets that it needs.')
          : t('Sets a week. Those that need more stand first.')
      }
    >
      <View style={styles.body}>
        <MuscleDiagram muscles={muscles} height={BODY_HEIGHT} onSectionPress={openSection} />
      </View>
      {groups.slice(0, showsAll ? groups.length : FIRST_SHOWN).map((group) => (
        <GroupRow
          key={group.muscleGroupCode}
          group={group}
          scale={scale}
          onPress={() => {
            // The first value is the share of the row that the bar fills, from 0 to 1, so what is
            // heard follows what is seen. The promise is dropped on purpose: the sheet opens
            // without waiting for the sound.
            void playBarChime(group.weightedSets / scale, group.weightedSets === 0);
            open(group);
          }}
        />
      ))}
      {!showsAll && groups.length > FIRST_SHOWN && (
        <Button variant="secondary" title={t('Show all muscles')} onPress={() => setShowsAll(true)} />
      )}
      <BottomSheet
        visible={isOpen}
        onClose={() => setIsOpen(false)}
        title={opened ? t(muscleGroupDisplayName(opened.muscleGroupCode)) : ''}
        showCloseButton
      >
        <ScrollView>
          {opened?.contributors.map(({ exerciseCode, exerciseName, weightedSets }, index) => (
            <View key={exerciseCode}>
              {index > 0 && <Separator mx={16} />}
              <ListItem
                title={nameExercise({ exerciseName }, t)}
                right={
                  <Text variant="numberSmall" color="primaryText">
                    {formatWeightedSets(weightedSets)}
                  </Text>
                }
              />
            </View>
          ))}
        </ScrollView>
      </BottomSheet>
      <MuscleDiagramPersonalizationSheet visible={isFigureOpen} onClose={() => setIsFigureOpen(false)} />
    </StatsSection>
  );
}

/** What lacks most stands first; what has no target, last. */
const reachedShare = ({ weightedSets, weeklySetTarget }: MuscleGroupSets) => weightedSets / weeklySetTarget;

interface GroupRowProps {
  /**
   * Its contributors decide whether the row can be pressed, its target whether a mark and a "/
   * target" are drawn.
   */
  group: MuscleGroupSets;
  /** As many sets as fill the row. */
  scale: number;
  onPress: () => void;
}

/**
 * Draws one group as a picture, a name with its numbers, and a bar. Bar and target mark are both
 * percentages of the scale: at 8 of 10 sets and a scale of 15, the bar fills 53% and the mark
 * stands at 67%.
 */
function GroupRow({ group, scale, onPress }: GroupRowProps) {
  const { t } = useLocalization();
  const { surface, primaryButton, success, textSecondary } = useThemeColors();
  const { muscleGroupCode, weightedSets, weeklySetTarget, contributors } = group;
  // Without a target nothing counts as enough, so such a row keeps the plain bar colour however
  // many sets it has. Reaching the target exactly is enough: 10 of 10 turns the bar to the success
  // colour.
  const isEnough = weeklySetTarget > 0 && weightedSets >= weeklySetTarget;
  const name = t(muscleGroupDisplayName(muscleGroupCode));
  // Formatted once, so the spoken label and the visible number agree.
  const sets = formatWeightedSets(weightedSets);
  return (
    <PressableOpacity
      accessibilityLabel={
        weeklySetTarget > 0
          ? t('{muscle}: {sets} of {target} sets a week', { muscle: name, sets, target: weeklySetTarget })
          : t('{muscle}: {sets} sets a week', { muscle: name, sets })
      }
      disabled={contributors.length === 0}
      onPress={onPress}
      style={styles.row}
    >
      <MuscleGroupThumbnail
        muscleGroupCode={muscleGroupCode}
        size={PICTURE}
        borderRadius={10}
        backgroundColor={surface}
      />
      <View style={styles.grow}>
        <View style={styles.names}>
          <Text variant="label" numberOfLines={1} style={styles.grow}>
            {name}
          </Text>
          <Text variant="labelSmall">{sets}</Text>
          {weeklySetTarget > 0 && (
            <Text variant="bodySmall" color="textSecondary">
              / {weeklySetTarget}
            </Text>
          )}
        </View>
        <View style={styles.track}>
          <View style={[styles.ground, { backgroundColor: surface }]}>
            <View
              style={[
                styles.bar,
                {
                  width: `${(weightedSets / scale) * 100}%`,
                  backgroundColor: isEnough ? success : primaryButton,
                },
              ]}
            />
          </View>
          {weeklySetTarget > 0 && (
            <View
              style={[
                styles.mark,
                { left: `${(weeklySetTarget / scale) * 100}%`, backgroundColor: textSecondary },
              ]}
            />
          )}
        </View>
      </View>
    </PressableOpacity>
  );
}

/**
 * The mark is twice as tall as the bar's ground and sits beside it in the track, not inside it,
 * where the hidden overflow would cut it off. Its negative margin equals its width, so its right
 * edge lies on the target and a mark at 100% stays within the track.
 */
const styles = StyleSheet.create({
  body: { alignItems: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  grow: { flex: 1 },
  names: { flexDirection: 'row', alignItems: 'baseline', gap: spacing.xs },
  track: { height: 12, justifyContent: 'center', marginTop: 2 },
  ground: { height: 6, borderRadius: 3, overflow: 'hidden' },
  bar: { height: '100%', borderRadius: 3 },
  mark: { position: 'absolute', width: 2, height: 12, marginLeft: -2, borderRadius: 1 },
});
