import { useIsFocused } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { useState } from 'react';
import { AlertDialog } from '#/components/dialog/AlertDialog';
import { Bone } from '#/components/kit/Bone';
import { Button } from '#/components/kit/Button';
import { EmptyState } from '#/components/kit/EmptyState';
import { toast } from '#/components/toast/toast';
import { spacing } from '#/components/type/tokens';
import { useAwaitsFirstSync } from '#/db/sync/useAwaitsFirstSync';
import { useNewsInView } from '#/hooks/useNewsInView';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { useLocalization } from '#/lib/localization/useLocalization';
import { WorkspaceScroll } from '#/shell/chrome/WorkspaceScroll';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { useIsWorkspaceActive } from '#/shell/requests/activeWorkspace';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { useNutritionIdentity } from '../diary/useNutritionIdentity';
import { PlanPage } from './page/PlanPage';
import { startMealPlan } from './records/startMealPlan';
import { useMealPlans } from './records/useMealPlans';
import { PlanAssistantSheet } from './sheets/PlanAssistantSheet';
import { usePlanWork } from './usePlanWork';

/** The meal plan that the person follows, or the ways to one. */
export function MealPlans({ accent }: { accent: string }) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const { userId } = useNutritionIdentity();
  const { plans, ready } = useMealPlans();
  const awaitsSync = useAwaitsFirstSync();
  const planWork = usePlanWork();
  const isFocused = useIsFocused();
  useNewsInView(useIsWorkspaceActive('nutrition') && isFocused);
  const [isAsking, setIsAsking] = useState(false);
  const [open] = plans;
  const { guard } = useSubmitGuard();
  const newName = () => {
    const names = plans.map((_plan, place) => t('My week {number}', { number: place + 2 }));
    return [t('My week'), ...names].find((name) => !plans.some(({ plan }) => plan.name === name)) ?? '';
  };
  const start = () =>
    guard(() =>
      startMealPlan(userId, newName()).catch((failure: unknown) => {
        reportUnexpected(failure);
        toast.error(t('The plan could not be made'), t('Please try again.'));
      }),
    );

  return (
    <>
      {open ? (
        <PlanPage
          key={open.plan.mealPlanId}
          {...open}
          plans={plans}
          accent={accent}
          planWork={planWork}
          onAsk={() => setIsAsking(true)}
          onStart={start}
        />
      ) : (
        <WorkspaceScroll contentStyle={styles.page}>
          {!ready || awaitsSync ? (
            [72, 120, 160, 160].map((height, place) => (
              <Bone key={place} height={height} borderRadius={16} delay={100 * place} />
            ))
          ) : (
            <>
              <EmptyState
                icon="calendar-outline"
                title={t('Know what you will eat')}
                message={t('Plan a few days ahead, and get the shopping list with it.')}
                actionLabel={t('Plan a week')}
                onAction={start}
              />
              <Button
                variant="secondary"
                icon="sparkles-outline"
                title={t('Have one made for you')}
                onPress={() => setIsAsking(true)}
              />
              <Button
                variant="outline"
                icon="search-outline"
                title={t('Browse plans')}
                onPress={() => navigation.navigate('MealPlanBrowse')}
              />
            </>
          )}
        </WorkspaceScroll>
      )}
      <PlanAssistantSheet
        visible={isAsking}
        accent={accent}
        plan={open?.isReadOnly ? null : (open?.plan ?? null)}
        isWorking={planWork.work === 'ask'}
        onClose={() => setIsAsking(false)}
        onAsk={async (request, changed) => {
          const isDone = await (changed ? planWork.askToChange(request, changed) : planWork.ask(request));
          if (isDone) setIsAsking(false);
          return isDone === true;
        }}
      />
      <AlertDialog {...planWork.alertProps} />
    </>
  );
}

const styles = StyleSheet.create({ page: { gap: spacing.md } });
