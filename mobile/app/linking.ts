import { findFocusedRoute, getStateFromPath, type LinkingOptions } from '@react-navigation/native';
import { trimSlashes } from '#/lib/links/decodeSegment';
import { normalizeIncomingPath } from '#/lib/links/normalizeIncomingPath';
import { SITE_ORIGIN } from '#/lib/site/siteOrigin';
import { stateForWorkspaceLink } from '#/shell/navigation/mainDestinations';
import { isWorkspaceKey, type WorkspaceKey } from '#/shell/workspaces/workspaceKey';
import type { RootRoutes } from './rootRoutes';

/** Which screen an address opens. The browser shows these paths; on the phone links carry them. */
const config: NonNullable<LinkingOptions<RootRoutes>['config']> = {
  initialRouteName: 'MainTabs',
  screens: {
    SignIn: {
      initialRouteName: 'Login',
      screens: {
        Login: 'login',
        Signup: 'signup',
        SmsLogin: 'login/text',
        ForgotPassword: 'forgot-password',
        ResetPassword: 'reset-password',
      },
    },
    MainTabs: {
      path: '',
      screens: {
        TodayTab: 'today',
        WorkoutTab: { path: 'workout', alias: ['active-workout/:liveActivityWorkoutId'] },
        NutritionTab: 'fuel',
        FeedTab: { path: 'feed', alias: ['squads/id/:openSquadId', 'squads/:shareCode'] },
        ProfileTab: { path: 'you', alias: ['progress'] },
        DiscoverTab: 'discover',
        DududaruTab: 'dududaru',
        ProgramsTab: 'programs',
      },
    },
    FeatureHub: 'hub/:feature/:tab?',
    WorkoutDetail: 'w/:workoutId',
    ProgramDetail: 'p/:programId',
    ExerciseDetail: 'e/:exerciseCode',
    GoalDetail: 'g/:goalInstanceId',
    ActivityPost: 'a/:fitnessActivityId',
    CreatorProfile: 'creator/:creatorProfileId',
    // A recipe's address has three segments, the site's form: with two it would name a person.
    NutritionRecipeDetail: { path: 'recipes/shared/:recipeId', alias: ['recipes/:recipeId'] },
    SharedMealPlan: 'meal-plans/:slug',
    IntervalTimerSetup: 'interval-timer',
    RecordActivity: 'record',
    Routes: 'routes',
    Profile: 'profile',
    WorkspaceSettings: 'settings/:workspace',
  },
};

/** The workspace that an address names, such as "goals". */
export function workspaceInPath(path: string): WorkspaceKey | undefined {
  const [name] = trimSlashes(path).split('?');
  return isWorkspaceKey(name) ? name : undefined;
}

/** The screens that an address leads to: the app's own, or one of the public site. */
export const stateOfPath: typeof getStateFromPath = (incoming, options = config) => {
  const path = normalizeIncomingPath(incoming);
  const workspace = workspaceInPath(path);
  const state =
    workspace && workspace !== 'workout' ? stateForWorkspaceLink(workspace) : getStateFromPath(path, options);
  const opened = state && findFocusedRoute(state);
  // The browser goes on showing the address as it came, so that a reload reads the same one.
  if (opened) Object.assign(opened, { path: incoming });
  return state;
};

export const linking: LinkingOptions<RootRoutes> = {
  prefixes: ['corvanta://', SITE_ORIGIN],
  config,
  getStateFromPath: stateOfPath,
};
