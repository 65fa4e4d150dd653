import { UnbuiltScreen } from './UnbuiltScreen';
import { UnbuiltTab } from './UnbuiltTab';

/** Each goes when its feature names a screen of its own in `app/routes`. */
export const unbuiltScreens = {
  NutritionTab: () => <UnbuiltTab tab="NutritionTab" />,
  FeedTab: () => <UnbuiltTab tab="FeedTab" />,
  DiscoverTab: () => (
    <UnbuiltScreen title="Discover" icon="compass-outline" line="Programs and workouts to try next." />
  ),
  ProgramsTab: () => (
    <UnbuiltScreen title="Programs" icon="albums-outline" line="Your programs, week by week." />
  ),
  WorkoutDetail: () => (
    <UnbuiltScreen title="Workout" icon="barbell-outline" line="A workout that somebody shared with you." />
  ),
  CompletedWorkout: () => (
    <UnbuiltScreen title="Workout saved" icon="checkmark-circle-outline" line="What it came to." />
  ),
  WorkoutPostDetails: () => (
    <UnbuiltScreen title="Your workout" icon="create-outline" line="A line, a photo, and who may see it." />
  ),
  TrainingStats: () => (
    <UnbuiltScreen title="Statistics" icon="stats-chart-outline" line="What your training adds up to." />
  ),
  ImportWorkouts: () => (
    <UnbuiltScreen title="Import workouts" icon="download-outline" line="Your training from other apps." />
  ),
  IntervalWorkout: () => (
    <UnbuiltScreen title="Intervals" icon="timer-outline" line="Work and rest by the clock." />
  ),
  PushupCounter: () => (
    <UnbuiltScreen title="Push-ups" icon="fitness-outline" line="Counted as you do them." />
  ),
  ProgramDetail: () => (
    <UnbuiltScreen title="Program" icon="albums-outline" line="A program with all its weeks." />
  ),
  IntervalTimerSetup: () => (
    <UnbuiltScreen
      title="Interval Timer"
      icon="timer-outline"
      line="Rounds of work and rest, called out loud."
    />
  ),
  Tools: () => (
    <UnbuiltScreen title="Tools" icon="calculator-outline" line="Plates, one-rep max and other sums." />
  ),
  TrainingProfile: () => (
    <UnbuiltScreen title="Training profile" icon="body-outline" line="What your training is fitted to." />
  ),
  GymExperience: () => (
    <UnbuiltScreen title="Experience" icon="ribbon-outline" line="How long you have been training." />
  ),
  FitnessGoals: () => <UnbuiltScreen title="Goals" icon="flag-outline" line="What you train for." />,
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
  NutritionGoals: () => (
    <UnbuiltScreen
      title="Nutrition goals"
      icon="nutrition-outline"
      line="Your calories and macros for a day."
    />
  ),
  GoalDetail: () => (
    <UnbuiltScreen title="Goal" icon="trophy-outline" line="A goal and the days on which it was kept." />
  ),
  RecordActivity: () => (
    <UnbuiltScreen
      title="Record"
      icon="navigate-outline"
      line="Your run, ride or hike on the map as you go."
    />
  ),
  ActivityPost: () => (
    <UnbuiltScreen title="Activity" icon="walk-outline" line="A run, ride or walk with its route." />
  ),
  Routes: () => <UnbuiltScreen title="Routes" icon="map-outline" line="Ways worth taking again." />,
  CreatorProfile: () => (
    <UnbuiltScreen title="Profile" icon="person-outline" line="What somebody trains, cooks and shares." />
  ),
  Profile: () => <UnbuiltScreen title="Profile" icon="person-outline" line="Your progress and settings." />,
  WeightHistory: () => <UnbuiltScreen title="Weight" icon="scale-outline" line="Your weight over time." />,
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
  WorkspaceSettings: () => (
    <UnbuiltScreen title="Settings" icon="options-outline" line="What this workspace shows and counts." />
  ),
};
