import type { NavigatorScreenParams } from '@react-navigation/native';

/** The main tabs, and the screens that stand among them without a tab. */
export type MainTabParams = {
  TodayTab: undefined;
  WorkoutTab:
    | {
        /** From a link that invites to train together. */
        partnerSessionCode?: string;
      }
    | undefined;
  NutritionTab: undefined;
  FeedTab: { openSquadId?: string; shareCode?: string; initialFeedType?: string } | undefined;
  ProfileTab: undefined;
  DiscoverTab: undefined;
  DududaruTab: undefined;
  ProgramsTab: undefined;
};

/**
 * The screens that cover the whole app, with what they are given. A feature adds its line here and one in `app/routes`,
 * which loads the screen.
 */
export type RootStackParams = {
  MainTabs: NavigatorScreenParams<MainTabParams> | undefined;
  /** A workspace on its own, outside the pager. */
  FeatureHub: { feature: string; tab?: string | undefined };
  WebView: { url: string; title?: string };

  WorkoutDetail: { workoutId: string };
  ProgramDetail: { programId: string };
  ExerciseDetail: { exerciseCode: string };
  GoalDetail: { goalInstanceId: string };
  ActivityPost: { fitnessActivityId: string };
  CreatorProfile: { creatorProfileId: string };
  NutritionRecipeDetail: { recipeId: string };
  SharedMealPlan: { slug: string };

  IntervalTimerSetup: undefined;
  RecordActivity: { activityId?: string } | undefined;
  Routes: undefined;
  Profile: undefined;
  WorkspaceSettings: { workspace: string };
};
