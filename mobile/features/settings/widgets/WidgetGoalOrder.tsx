import { getGoalPermissions } from '@corvanta/shared/src/goals/getGoalPermissions';
import type { GoalInstance } from '@corvanta/shared/src/goals/GoalInstance';
import { goalIdOrder } from '@corvanta/shared/src/goals/goalLayoutItems';
import { sortBySavedOrder } from '@corvanta/shared/src/utils/sortBySavedOrder';
import { ListItem } from '#/components/kit/ListItem';
import { ReorderHandle } from '#/components/reorder/ReorderHandle';
import { ReorderList } from '#/components/reorder/ReorderList';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { GoalIcon } from '#/features/goals/goal-look/GoalIcon';
import { useGoalLayout } from '#/features/goals/goal-records/goalLayout';
import { saveGoalWidgetOrder, useGoalWidgetOrder } from '#/features/goals/goal-records/goalOrders';
import { useLocalGoalInstances } from '#/features/goals/goal-records/useGoals';
import { useGoalsIdentity } from '#/features/goals/goal-records/useGoalsIdentity';
import { useLocalization } from '#/lib/localization/useLocalization';
import { SettingsGroup } from '../SettingsGroup';

/** Puts the goals of the widget in an order. Until somebody does, it is that of Today. */
export function WidgetGoalOrder() {
  const { t } = useLocalization();
  const { creatorProfileId } = useGoalsIdentity();
  const { items } = useGoalLayout();
  const chosen = useGoalWidgetOrder();
  const own = useLocalGoalInstances().filter((goal) => getGoalPermissions(goal, creatorProfileId).canTrack);
  const order = chosen.length > 0 ? chosen : goalIdOrder(items);
  const goals = sortBySavedOrder(own, order, ({ goalInstanceId }) => goalInstanceId);
  if (goals.length < 2) return null;
  return (
    <SettingsGroup
      title={t('Order of your goals')}
      detail={t('The first ones stand on the widget. Hold one to move it.')}
    >
      <ReorderList
        keys={goals.map(({ goalInstanceId }) => goalInstanceId)}
        onDrop={({ order: moved }) => void saveGoalWidgetOrder(moved)}
        renderRow={(key) => {
          const goal = goals.find(({ goalInstanceId }) => goalInstanceId === key);
          return goal && <GoalRow goal={goal} />;
        }}
      />
    </SettingsGroup>
  );
}

function GoalRow({ goal: { name, iconKind, iconValue, accentColor } }: { goal: GoalInstance }) {
  const { primary } = useThemeColors();
  return (
    <ReorderHandle>
      <ListItem
        title={name}
        leading={
          <GoalIcon
            iconKind={iconKind}
            iconValue={iconValue}
            accentColor={accentColor ?? primary}
            size={36}
          />
        }
        right={<Icon name="reorder-three" color="textTertiary" />}
        padding="px-0 py-2"
      />
    </ReorderHandle>
  );
}
