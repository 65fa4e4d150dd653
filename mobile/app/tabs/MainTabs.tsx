import { type BottomTabBarProps, createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useEffect, useState } from 'react';
import { FloatingTabBar } from '#/components/tab-bar/FloatingTabBar';
import {
  isMainDestinationKey,
  type MainDestination,
  MAIN_DESTINATIONS,
  mainDestinationForRoute,
} from '#/shell/navigation/mainDestinations';
import type { MainTabParams } from '#/shell/navigation/rootStackParams';
import { useWorkoutInProgress } from '#/shell/navigation/workoutInProgress';
import { DuoSceneInset } from '#/shell/rail/DuoSceneInset';
import { handleActiveTabPress } from '#/shell/requests/activeTabPress';
import { closeChatSheet, isChatSheetOpen } from '#/shell/requests/chatToggle';
import { getStoredMainTabSync, setStoredMainTab } from '#/shell/requests/rememberedPlaces';
import { tabScreens } from './tabScreens';
import { MainTabBarView } from './MainTabBarView';
import { MainTabScene, OpenTabContext } from './MainTabScene';

const Tabs = createBottomTabNavigator<MainTabParams>();
/** These routes have no button. Train is highlighted while one is open. */
const hiddenTabs = (Object.keys(tabScreens) as (keyof MainTabParams)[]).filter(
  (name) => !isMainDestinationKey(name),
);

/** The training workspace: the main tabs, opened on the one where it was left. */
export function MainTabs() {
  const [initialTab] = useState(getStoredMainTabSync);
  return (
    <Tabs.Navigator
      initialRouteName={initialTab}
      backBehavior="history"
      tabBar={(props) => <MainTabBar {...props} />}
      screenOptions={{ headerShown: false }}
      layout={({ state, children }) => (
        <OpenTabContext value={state.routes[state.index]?.key}>{children}</OpenTabContext>
      )}
      screenLayout={({ route, children }) => (
        <MainTabScene isAtStart={route.name === initialTab}>
          <DuoSceneInset>{children}</DuoSceneInset>
        </MainTabScene>
      )}
    >
      {MAIN_DESTINATIONS.map(({ key }) => (
        <Tabs.Screen
          key={key}
          name={key}
          component={tabScreens[key]}
          options={{ lazy: key !== 'WorkoutTab' }}
        />
      ))}
      {hiddenTabs.map((name) => (
        <Tabs.Screen key={name} name={name} component={tabScreens[name]} />
      ))}
    </Tabs.Navigator>
  );
}

/** Follows the open route, which may be one without a tab. */
function MainTabBar({ state, navigation }: BottomTabBarProps) {
  const workoutInProgress = useWorkoutInProgress();
  const route = state.routes[state.index];
  const routeName = route?.name ?? 'TodayTab';

  useEffect(() => void setStoredMainTab(routeName), [routeName]);

  const select = ({ key }: MainDestination) => {
    // The inbox lies over all tabs. Whoever presses the open one wants back to it, and nothing more.
    const wasCovered = isChatSheetOpen();
    closeChatSheet();
    const target = state.routes.find(({ name }) => name === key);
    const press = navigation.emit({ type: 'tabPress', target: target?.key ?? '', canPreventDefault: true });
    if (press.defaultPrevented) return;
    if (key !== routeName) navigation.navigate(key);
    else if (!wasCovered) handleActiveTabPress(key);
  };
  return (
    <FloatingTabBar>
      <MainTabBarView
        activeKey={mainDestinationForRoute(routeName)}
        workoutInProgress={workoutInProgress}
        onSelect={select}
      />
    </FloatingTabBar>
  );
}
