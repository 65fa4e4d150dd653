import { nameExercise } from '@corvanta/shared/src/training/exercises/exerciseDisplayName';
import { isPrimaryItem } from '@corvanta/shared/src/training/program-import/exerciseMatches';
import { type MatchRow, toMatchRows } from '@corvanta/shared/src/training/program-import/matchRows';
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Bone } from '#/components/kit/Bone';
import { Button } from '#/components/kit/Button';
import { Card } from '#/components/kit/Card';
import { ListItem } from '#/components/kit/ListItem';
import { Section } from '#/components/rows/Section';
import { EntryPicture } from '#/components/thumbnails/EntryPicture';
import { Icon } from '#/components/type/Icon';
import { spacing } from '#/components/type/tokens';
import { ExerciseMatchSheet } from '#/features/training/history-import/ExerciseMatchSheet';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { ProgramMatching } from '../importWork';
import { chooseExercise, leaveOut } from '../programImport';
import { toMatchChoice } from './createDeviceMatcher';
import { OpenMatchCard } from './OpenMatchCard';
import { PlanReview } from './PlanReview';

/** What was read: first the exercises that only the person can tell, then the whole plan. */
export function MatchReview({
  program,
  groups,
  conflictIds,
}: Pick<ProgramMatching, 'program' | 'groups' | 'conflictIds'>) {
  const { t } = useLocalization();
  const [asked, setAsked] = useState<MatchRow | null>(null);
  const rows = useMemo(() => toMatchRows(groups, conflictIds), [groups, conflictIds]);
  if (rows.some(({ isLoading }) => isLoading)) return <SearchSkeleton />;
  const open = rows.filter((row) => !row.isSettled);
  // Every other exercise stands in the plan.
  const options = rows.filter(({ isSettled, itemIds }) => isSettled && !itemIds.some(isPrimaryItem));
  return (
    <View style={styles.review}>
      {open.length > 0 && (
        <Section title={t('Which exercises are these?')}>
          {open.map((row) => (
            <OpenMatchCard key={row.key} row={row} onChooseOther={() => setAsked(row)} />
          ))}
        </Section>
      )}
      <PlanReview program={program} rows={rows} onChoose={setAsked} />
      {options.length > 0 && (
        <Section title={t('Exercises to choose from')}>
          <Card padding="p-0">
            {options.map((row) => (
              <ListItem
                key={row.key}
                leading={<EntryPicture lookup={row.isLeftOut ? {} : (row.match ?? {})} size={44} />}
                title={row.match && !row.isLeftOut ? nameExercise(row.match, t) : row.sourceName}
                subtitle={
                  row.isLeftOut ? t('Left out') : t('"{name}" in your plan', { name: row.sourceName })
                }
                titleColor={row.isLeftOut ? 'textTertiary' : 'text'}
                right={<Icon name="create-outline" size={18} color="textTertiary" />}
                onPress={() => setAsked(row)}
              />
            ))}
          </Card>
        </Section>
      )}
      {asked && (
        <ExerciseMatchSheet
          key={asked.key}
          name={asked.sourceName}
          visible
          onClose={() => setAsked(null)}
          onChoose={(exercise) => chooseExercise(asked.itemIds, toMatchChoice(exercise))}
          actions={
            !asked.isLeftOut && (
              <Button
                variant="secondary"
                icon="remove-circle-outline"
                title={t('Leave it out')}
                onPress={() => {
                  leaveOut(asked.itemIds);
                  setAsked(null);
                }}
              />
            )
          }
        />
      )}
    </View>
  );
}

/** In the shape of the list, which comes all at once, so that nothing jumps under a finger. */
function SearchSkeleton() {
  const { t } = useLocalization();
  return (
    <Section title={t('Looking for your exercises')}>
      {[0, 1, 2, 3, 4, 5].map((place) => (
        <Bone key={place} height={60} borderRadius={12} delay={place * 80} />
      ))}
    </Section>
  );
}

const styles = StyleSheet.create({
  review: { gap: spacing.xl },
});
