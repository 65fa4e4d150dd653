import { buildDefaultGoalCatalog } from '@corvanta/shared/src/goals/goalCatalog';
import type { GoalInstance } from '@corvanta/shared/src/goals/GoalInstance';
import { daysBetween } from '@corvanta/shared/src/utils/localDay';
import { useMemo } from 'react';
import { ListItem } from '#/components/kit/ListItem';
import { MenuSection } from '#/components/rows/MenuSection';
import { GoalOffer } from '#/features/goals/goal-editor/GoalOffer';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';

const IDEAS = ['default-stretch', 'default-steps', 'default-sleep'];
/** Whoever has more goals knows where they come from. */
const MOST_GOALS = 2;
/** So does whoever has had one for longer. */
const DAYS_TO_BEGIN = 14;

interface GoalIdeasProps {
  accent: string;
  today: string;
  goals: readonly GoalInstance[];
}

/** A few goals to begin with, below the first one. */
export function GoalIdeas({ accent, today, goals }: GoalIdeasProps) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const ideas = useMemo(
    () => buildDefaultGoalCatalog(t).filter(({ goalConfigId }) => IDEAS.includes(goalConfigId)),
    [t],
  );
  const isOld = goals.some(({ startDate = today }) => daysBetween(startDate, today) > DAYS_TO_BEGIN);
  if (goals.length === 0 || goals.length > MOST_GOALS || isOld) return null;
  const names = new Set(goals.map(({ name }) => name));
  return (
    <MenuSection title={t('Good for you, too')} margin="mx-0" marginBottom="mb-0" dividerInset={72}>
      {ideas.map(
        (config) =>
          !names.has(config.name) && <GoalOffer key={config.goalConfigId} config={config} accent={accent} />,
      )}
      <ListItem title={t('More ideas')} showChevron onPress={() => navigation.navigate('GoalAdd')} />
    </MenuSection>
  );
}
