import type { ComponentType } from 'react';
import type { MainDestinationKey } from '#/shell/navigation/mainDestinations';
import type { MainTabParams, RootStackParams } from '#/shell/navigation/rootStackParams';
import type { PaneProps } from '#/shell/workspaces/panes';
import type { WorkspaceKey } from '#/shell/workspaces/workspaceKey';
import { createLazyScreen } from './screens/createLazyScreen';
import { UnbuiltProfile } from './unbuilt/UnbuiltProfile';
import { UnbuiltScreen } from './unbuilt/UnbuiltScreen';
import { UnbuiltTab } from './unbuilt/UnbuiltTab';
import { UnbuiltToday } from './unbuilt/UnbuiltToday';
import { createUnbuiltPane } from './unbuilt/unbuiltWorkspaces';

const WorkoutTab = createLazyScreen(async () => (await import('#/workspaces/train/TrainScreen')).TrainScreen);
/** The main tabs always hold it, so it is fetched before they are drawn. */
export const warmTraining = WorkoutTab.warm;

/**
 * Every screen of the app by its route's name, and every workspace's pane. A feature takes its line over with
 * `createLazyScreen(async () => (await import('#/features/…')).ItsScreen)`, which fetches the code when the screen is first
 * opened. Screens are given nothing: they read their parameters with `useRootRouteParams`.
 */

export const mainTabScreens: Record<MainDestinationKey, ComponentType> = {
  TodayTab: UnbuiltToday,
  WorkoutTab,
  NutritionTab: () => <UnbuiltTab tab="NutritionTab" />,
  FeedTab: () => <UnbuiltTab tab="FeedTab" />,
  ProfileTab: UnbuiltProfile,
};

/** Main tabs without a button: Train stands highlighted meanwhile. */
export const hiddenTabScreens: Record<Exclude<keyof MainTabParams, MainDestinationKey>, ComponentType> = {
  DiscoverTab: () => (
    <UnbuiltScreen title="Discover" icon="compass-outline" line="Programs and workouts to try next." />
  ),
  DududaruTab: createLazyScreen(
    async () => (await import('#/features/training/exercises/DududaruScreen')).DududaruScreen,
  ),
  ProgramsTab: () => (
    <UnbuiltScreen title="Programs" icon="albums-outline" line="Your programs, week by week." />
  ),
};

export const rootScreens: Record<Exclude<keyof RootStackParams, 'MainTabs'>, ComponentType> = {
  FeatureHub: createLazyScreen(async () => (await import('./hub/FeatureHubScreen')).FeatureHubScreen),
  WebView: createLazyScreen(async () => (await import('./screens/WebViewScreen')).WebViewScreen),

  ExercisePicker: createLazyScreen(
    async () => (await import('#/features/training/exercises/ExercisePickerScreen')).ExercisePickerScreen,
  ),
  WorkoutDetail: () => (
    <UnbuiltScreen title="Workout" icon="barbell-outline" line="A workout that somebody shared with you." />
  ),
  ProgramDetail: () => (
    <UnbuiltScreen title="Program" icon="albums-outline" line="A program with all its weeks." />
  ),
  ExerciseDetail: createLazyScreen(
    async () => (await import('#/features/training/exercises/ExerciseDetailScreen')).ExerciseDetailScreen,
  ),
  CreateExercise: createLazyScreen(
    async () => (await import('#/features/training/exercises/CreateExerciseScreen')).CreateExerciseScreen,
  ),
  GoalDetail: () => (
    <UnbuiltScreen title="Goal" icon="trophy-outline" line="A goal and the days on which it was kept." />
  ),
  ActivityPost: () => (
    <UnbuiltScreen title="Activity" icon="walk-outline" line="A run, ride or walk with its route." />
  ),
  CreatorProfile: () => (
    <UnbuiltScreen title="Profile" icon="person-outline" line="What somebody trains, cooks and shares." />
  ),
  NutritionRecipeDetail: () => (
    <UnbuiltScreen title="Recipe" icon="restaurant-outline" line="A recipe with its steps and macros." />
  ),
  SharedMealPlan: () => (
    <UnbuiltScreen
      title="Meal plan"
      icon="calendar-outline"
      line="A week of meals to take over as your own."
    />
  ),
  IntervalTimerSetup: () => (
    <UnbuiltScreen
      title="Interval Timer"
      icon="timer-outline"
      line="Rounds of work and rest, called out loud."
    />
  ),
  RecordActivity: () => (
    <UnbuiltScreen
      title="Record"
      icon="navigate-outline"
      line="Your run, ride or hike on the map as you go."
    />
  ),
  Routes: () => <UnbuiltScreen title="Routes" icon="map-outline" line="Ways worth taking again." />,
  Tools: () => (
    <UnbuiltScreen title="Tools" icon="calculator-outline" line="Plates, one-rep max and other sums." />
  ),
  Profile: () => <UnbuiltScreen title="Profile" icon="person-outline" line="Your progress and settings." />,
  WorkspaceSettings: () => (
    <UnbuiltScreen title="Settings" icon="options-outline" line="What this workspace shows and counts." />
  ),
  WeightHistory: () => <UnbuiltScreen title="Weight" icon="scale-outline" line="Your weight over time." />,
  GymExperience: () => (
    <UnbuiltScreen title="Experience" icon="ribbon-outline" line="How long you have been training." />
  ),
  FitnessGoals: () => <UnbuiltScreen title="Goals" icon="flag-outline" line="What you train for." />,
  TrainingProfile: () => (
    <UnbuiltScreen title="Training profile" icon="body-outline" line="What your training is fitted to." />
  ),
  NutritionGoals: () => (
    <UnbuiltScreen
      title="Nutrition goals"
      icon="nutrition-outline"
      line="Your calories and macros for a day."
    />
  ),
  Welcome: () => <UnbuiltScreen title="Welcome" icon="hand-left-outline" line="A first look around." />,
  Onboarding: () => (
    <UnbuiltScreen title="About you" icon="chatbox-outline" line="A few questions to fit the app to you." />
  ),
  WhatsNew: () => (
    <UnbuiltScreen title="What's New" icon="sparkles-outline" line="What the latest version brought." />
  ),
  RateApp: () => (
    <UnbuiltScreen title="Rate Corvanta" icon="star-outline" line="Tell others how you like it." />
  ),
};

/** The workspaces beside training, whose pane is the main tabs. */
export const workspacePanes: Record<Exclude<WorkspaceKey, 'workout'>, ComponentType<PaneProps>> = {
  nutrition: createUnbuiltPane('nutrition'),
  goals: createUnbuiltPane('goals'),
  activity: createUnbuiltPane('activity'),
  coaches: createUnbuiltPane('coaches'),
  chat: createUnbuiltPane('chat'),
  poop: createUnbuiltPane('poop'),
  corvantawords: createUnbuiltPane('corvantawords'),
  gyms: createUnbuiltPane('gyms'),
};
