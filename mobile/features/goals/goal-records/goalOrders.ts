import { sortBySavedOrder } from '@corvanta/shared/src/utils/sortBySavedOrder';
import { onUserChange } from '#/lib/session/userChange';
import { changeUserSettings, useUserSetting } from '#/lib/session/userSettings';
import { createPersistedExternalStore } from '#/lib/stores/createPersistedExternalStore';
import { deviceJson } from '#/lib/stores/deviceJson';
import { useExternalStore } from '#/lib/stores/useExternalStore';

const readOrder = (stored: unknown): readonly string[] =>
  Array.isArray(stored) ? [...new Set(stored.filter((id) => typeof id === 'string'))] : [];

/** The order in which a person put quick tasks. It stays on the device. */
const taskOrder = createPersistedExternalStore<readonly string[]>({
  ...deviceJson('quick-tasks-manual-order'),
  initialValue: [],
  sanitize: readOrder,
});
onUserChange(() => void taskOrder.set([]));

export const useTaskOrder = () => useExternalStore(taskOrder);
export const saveTaskOrder = (order: readonly string[]) => void taskOrder.set(order);

export const sortByTaskOrder = <Task extends { quickTaskId?: string }>(
  tasks: readonly Task[],
  order: readonly string[],
) => sortBySavedOrder(tasks, order, ({ quickTaskId }) => quickTaskId ?? '');

const NO_ORDER: readonly string[] = [];

/** The goals on the home screen's widgets, in the person's order. All devices share it. */
export const useGoalWidgetOrder = () => useUserSetting('goalWidgetOrder') ?? NO_ORDER;
export const saveGoalWidgetOrder = (order: readonly string[]) =>
  changeUserSettings({ goalWidgetOrder: [...order] });
