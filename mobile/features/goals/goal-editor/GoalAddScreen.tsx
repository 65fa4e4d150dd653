import { buildDefaultGoalCatalog, GOAL_GROUPS } from '@corvanta/shared/src/goals/goalCatalog';
import type { GoalConfig } from '@corvanta/shared/src/goals/GoalConfig';
import { goalsToAdd } from '@corvanta/shared/src/goals/goalsToAdd';
import { useMemo } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { Button } from '#/components/kit/Button';
import { ListItem } from '#/components/kit/ListItem';
import { MenuSection } from '#/components/rows/MenuSection';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { toast } from '#/components/toast/toast';
import { Icon } from '#/components/type/Icon';
import { pageColumn, spacing } from '#/components/type/tokens';
import { optional } from '#/db/optional';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { triggerBackgroundSync } from '#/lib/connectivity/connectivity';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { getWorkspaceMeta } from '#/shell/workspaces/workspaceMeta';
import { GoalIcon } from '../goal-look/GoalIcon';
import { adoptCatalogConfig, createGoalFromConfig } from '../goal-records/goalChanges';
import { useGoalFailureText } from '../goal-records/useGoalFailureText';
import { useLocalGoalConfigs, useLocalGoalInstances } from '../goal-records/useGoals';
import { useGoalsIdentity } from '../goal-records/useGoalsIdentity';

/** Goals to take over as they are, and the way to one's own. */
export function GoalAddScreen() {
  const { t } = useLocalization();
  const { background } = useThemeColors();
  const navigation = useRootStackNavigation();
  return (
    <View style={[styles.screen, { backgroundColor: background }]}>
      <ScreenHeader title={t('Add a goal')} titleAlign="left" />
      <ScrollView contentContainerStyle={styles.page}>
        <Button
          variant="secondary"
          icon="create-outline"
          title={t('Make my own')}
          onPress={() => navigation.replace('GoalEditor', {})}
        />
        <GoalsNew accent={getWorkspaceMeta('goals').accent} />
      </ScrollView>
    </View>
  );
}

function GoalsNew({ accent }: { accent: string }) {
  const { t } = useLocalization();
  const own = useLocalGoalConfigs();
  const goals = useLocalGoalInstances();
  const catalog = useMemo(() => buildDefaultGoalCatalog(t), [t]);
  const offered = useMemo(() => goalsToAdd(catalog, own), [catalog, own]);
  const kept = useMemo(() => new Set(goals.map(({ goalConfigId }) => goalConfigId)), [goals]);
  const add = useAddGoal();
  return GOAL_GROUPS.map(({ key, label }) => (
    <MenuSection key={key} title={t(label)} margin="mx-0" marginBottom="mb-0" dividerInset={72}>
      {offered
        .filter(({ category }) => category === key)
        .map((config) => {
          const isKept = kept.has(config.goalConfigId);
          return (
            <ListItem
              key={config.goalConfigId}
              title={config.name}
              leading={
                <GoalIcon
                  iconKind={config.iconKind}
                  iconValue={config.iconValue}
                  accentColor={config.accentColor ?? accent}
                  size={40}
                />
              }
              right={<Icon name={isKept ? 'checkmark-circle' : 'add-circle-outline'} color={accent} />}
              accessibilityLabel={
                isKept
                  ? t('{goal}, one of yours', { goal: config.name })
                  : t('Add {goal}', { goal: config.name })
              }
              disabled={isKept}
              onPress={() => add(config)}
            />
          );
        })}
    </MenuSection>
  ));
}

/** The person's own kind of goal begins anew, one of the catalogue becomes theirs. */
function useAddGoal() {
  const { t } = useLocalization();
  const { creatorProfileId } = useGoalsIdentity();
  const toText = useGoalFailureText();
  const { guard } = useSubmitGuard();
  return (config: GoalConfig) =>
    guard(async () => {
      try {
        await (config.creatorProfileId
          ? createGoalFromConfig(config, creatorProfileId)
          : adoptCatalogConfig(config, creatorProfileId));
        triggerBackgroundSync(optional.syncDatabase);
        toast.success(t('{goal} is on your list', { goal: config.name }));
      } catch (error) {
        toast.error(t('Couldn’t save this goal'), toText(error));
      }
    });
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { ...pageColumn, gap: spacing.xl, paddingTop: spacing.sm, paddingBottom: spacing['3xl'] },
});
