import type { GoalTrackingSourceEnum } from '@corvanta/shared/src/api/valueSets/goalTrackingSourceEnum.generated';
import type { LoggedViaEnum } from '@corvanta/shared/src/api/valueSets/loggedViaEnum.generated';
import type { MealSlotEnum } from '@corvanta/shared/src/api/valueSets/mealSlotEnum.generated';
import type { ChallengeGame } from '@corvanta/shared/src/games/pushups/challengeGames';
import type { BattleSources } from '@corvanta/shared/src/training/workout/Workout';
import type { ChallengeTarget } from '@corvanta/shared/src/games/pushups/ChallengeTarget';
import type { FitnessActivity } from '@corvanta/shared/src/activity/FitnessActivity';
import type { GoalTrackingConfig } from '@corvanta/shared/src/goals/GoalConfig';
import type { PublicProfile } from '@corvanta/shared/src/account/PublicProfile';
import type { FoodSnapshot } from '@corvanta/shared/src/food/nutrition/FoodSnapshot';
import type { BuildSelection } from '@corvanta/shared/src/food/restaurants/BuilderMenu';
import type { GuidedRun } from '@corvanta/shared/src/activity/run-plans/GuidedRun';
import type { WorkoutProgram } from '@corvanta/shared/src/training/programs/WorkoutProgram';
import type { ExerciseListItem } from '@corvanta/shared/src/training/exercises/Exercise';
import type { ExerciseGroupType } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import type { NavigatorScreenParams } from '@react-navigation/native';

/** The main tabs, and the screens that stand among them without a tab. */
export type MainTabParams = {
  TodayTab: undefined;
  WorkoutTab:
    | ({
        /** From a link that invites to train together. */
        partnerSessionCode?: string;
        /** Names a run of the benchmark that the hidden menu has made ready. */
        debugRunWorkoutDndBenchmark?: string | undefined;
      } & PickedExercises &
        WorkoutActionLink)
    | undefined;
  NutritionTab: undefined;
  FeedTab: { openSquadId?: string | undefined; initialFeedType?: string | undefined } | undefined;
  ProfileTab: undefined;
  DiscoverTab: undefined;
  DududaruTab: undefined;
  ProgramsTab: undefined;
};

/** What the welcome shows, one after another: its greeting, a chapter for each main workspace, and the person's name. */
export type WelcomeActs = {
  Greeting: undefined;
  work: undefined;
  move: undefined;
  fuel: undefined;
  reach: undefined;
  You: undefined;
  /** For whoever has an account. */
  Return: undefined;
};

/** What the exercise picker is asked for. */
export interface ExercisePickerRequest {
  /** Names the caller. The picker returns it with the exercises, so that only the caller takes them. */
  selectionContext: string;
  /** The entry that the picked exercise replaces. */
  replacingEntryKey?: string | undefined;
  replacingExerciseCode?: string | undefined;
  /** The picked exercises become one group of this type. */
  groupType?: ExerciseGroupType | undefined;
  groupName?: string | undefined;
  /** The exercise before the new ones. The picker suggests what usually follows it. */
  lastExerciseCode?: string | undefined;
  /** The exercises that are in the workout already. */
  currentExerciseCodes?: readonly string[] | undefined;
}

/** The picker passes this to the screen that opened it, as parameters. That screen clears them. */
export type PickedExercises = {
  [Key in keyof ExercisePickerRequest]?: ExercisePickerRequest[Key] | undefined;
} & {
  /** In the order of picking. */
  selectedExercises?: ExerciseListItem[] | undefined;
};

/** An action on the open workout, from a link of its notification. */
export interface WorkoutActionLink {
  liveActivityWorkoutId?: string | undefined;
  liveActivityAction?: string | undefined;
  actionId?: string | undefined;
  entryKey?: string | undefined;
  exerciseIndex?: string | undefined;
  setNumber?: string | undefined;
  restEndsAtMs?: string | undefined;
}

export type SquadSection = 'today' | 'chat' | 'week' | 'members';

/**
 * The screens that cover the whole app, with what they are given. A feature adds its line here and one in `app/routes`,
 * which loads the screen.
 */
export type RootStackParams = {
  MainTabs: NavigatorScreenParams<MainTabParams> | undefined;
  /** A workspace on its own, outside the pager. */
  FeatureHub: { feature: string; tab?: string | undefined };
  WebView: { url: string; title?: string };

  ExercisePicker: ExercisePickerRequest;
  WorkoutDetail: {
    workoutId: string;
    /** The import of a video link that the workout comes from. */
    importId?: string | undefined;
    openComments?: boolean | undefined;
  };
  /** The summary of a workout, right after it was finished. */
  CompletedWorkout: { workoutId: string };
  /** A finished workout's text, photos and audience: right after finishing, or later. */
  WorkoutPostDetails: { workoutId: string; isEdit?: boolean | undefined };
  /** Writes a new workout of the person's own. */
  CreateWorkout: PickedExercises | undefined;
  /** With `coachingClientId` it is a workout that a coach has planned for them. */
  EditWorkout: { workoutId: string; coachingClientId?: string } & PickedExercises;
  TrainingStats: undefined;
  ImportWorkouts: undefined;
  ImportDiary: undefined;
  DiscoverSection: { discoverSectionId: string; title?: string | undefined };
  /** Questions that lead to programs that fit. */
  FindProgram: undefined;
  /** Makes a program or a workout of a text, a link, photos or a document. */
  ImportProgram: undefined;
  ProgramDetail: { programId: string; previewProgram?: WorkoutProgram | undefined };
  /** Writes a new program of the person's own. */
  CreateProgram: undefined;
  EditProgram: {
    programId: string;
    /** A coach edits this client's copy. */
    coachingClientId?: string | undefined;
  };
  /** These two stand over a program's editor, and write into its draft. */
  EditProgramDay: { editor: string; weekNumber: number; dayNumber: number } & PickedExercises;
  CompareProgramWeeks: { editor: string; dayNumber: number };
  ExerciseDetail: { exerciseCode: string; exerciseName?: string; creatorProfileId?: string };
  CreateExercise: { exerciseName?: string } | undefined;
  GoalDetail: { goalInstanceId: string };
  /** Changes a goal, or makes a new one. */
  GoalEditor:
    | {
        goalInstanceId?: string | undefined;
        /** A set-up that fits this name is suggested first. */
        suggestName?: string | undefined;
        initialName?: string | undefined;
        /** Begins with the form, and not with the name. */
        manual?: boolean | undefined;
        initialTrackingSource?: GoalTrackingSourceEnum | undefined;
        initialTrackingConfig?: GoalTrackingConfig | undefined;
      }
    | undefined;
  GoalAdd: undefined;
  /** The server's id, or that of a recording that waits for its upload. */
  ActivityPost: { fitnessActivityId: string; openComments?: boolean | undefined };
  ActivityReplay: { fitnessActivityId: string };
  /** Makes a share card of a finished workout, or of an activity: one of the person's own, or the one that is given. */
  CreateVavi: {
    workoutId?: string | undefined;
    fitnessActivityId?: string | undefined;
    activity?: FitnessActivity | undefined;
    /** The studio also copies how the card is made. */
    offersDescription?: boolean | undefined;
  };
  CreatorProfile: {
    creatorProfileId: string;
    /** What a list knew of them, until the server has answered. */
    initialProfile?: PublicProfile | undefined;
  };
  /** Who follows somebody, or whom they follow. */
  Connections: { creatorProfileId: string; side: 'followers' | 'following' };
  /** The person's own past stories. */
  StoryArchive: undefined;
  /** Writes to everybody, or to one of the person's squads. */
  PostComposer: { squadId?: string | undefined; squadName?: string | undefined } | undefined;
  /** One of the person's squads. */
  Squad: { squadId: string; section?: SquadSection | undefined };
  /** What an invitation to a squad leads to. */
  SharedSquad: { shareCode: string };
  /** A client's own coaching. */
  /** `order` is what a link asks to pay. */
  MyCoach: { order?: string | undefined } | undefined;
  /** A coach's page of one client, by the client's creator profile. With the others, it opens answers of theirs. */
  CoachClientDetail: {
    clientId: string;
    formId?: string | undefined;
    relationshipId?: string | undefined;
    /** Whom the answers are for. */
    coachingAccountId?: string | undefined;
  };
  /** Makes a squad of a coach's clients. */
  NewCoachSquad: undefined;
  /** The people whom a coach has noted down. */
  CoachContacts: undefined;
  /** A client's own app, as far as they share it. The tab is one of its main tabs. */
  CoachClientPreview: { clientId: string; tab?: string };
  CoachClientWorkout: { clientId: string; workoutId: string };
  CoachMealPlan: { clientId: string; mealPlanId: string };
  /** The weeks of a program that a client follows. */
  CoachProgramDays: { clientId: string; programId: string };
  /** What a coach's link leads to. The token names a mailed invitation. */
  CoachInvitation: { slug: string; token?: string };
  /** Changes a squad, or makes a new one. */
  SquadEditor: { squadId?: string | undefined } | undefined;
  UserPost: { userPostId: string; openComments?: boolean | undefined };
  /** The link of somebody's invitation, which leads to their profile. */
  Invitation: { inviteCode: string };
  /** With the keyboard ready for a name, where somebody is searched. */
  FindFriends: { isSearching?: boolean | undefined } | undefined;
  /** A conversation, or somebody with whom there is none yet. */
  ChatConversation: { conversationId?: string | undefined; pendingUserId?: string | undefined };
  ChatNewMessage: undefined;
  ChatMembers: { conversationId: string };
  NutritionRecipeDetail: {
    recipeId?: string | undefined;
    /** Its name in links, or its id where it has none. */
    slug: string;
    /** The meal that the person was adding food to. */
    mealSlot?: MealSlotEnum | undefined;
    date?: string | undefined;
    loggedAt?: string | undefined;
  };
  /** The recipes for one meal. */
  NutritionRecipePicker: { mealSlot?: MealSlotEnum | undefined; date?: string | undefined } | undefined;
  /** Writes a new recipe, or changes one of the person's own. */
  NutritionRecipeBuilder: { recipeId?: string | undefined } | undefined;
  /** Finds foods for the recipe that is being written, or for a meal plan. */
  NutritionIngredientSearch: { target?: 'recipe' | 'plan' | undefined } | undefined;
  /** Makes a recipe of a description or of photos. */
  NutritionRecipeMaker: undefined;
  /** Somebody's plan: by its name in links, or by its id if it is public. */
  SharedMealPlan: { slug: string };
  /** Everybody's meal plans. */
  MealPlanBrowse: undefined;

  /** Puts a meal together. `requestAddFood` opens it for a day and a meal. */
  NutritionAdd: undefined;
  /** Chooses how much of a food: for a meal, for the recipe that is being written or for a plan, or only to look at it. */
  NutritionFoodDetail: {
    food: Partial<FoodSnapshot> & { name: string };
    mealSlot?: MealSlotEnum | undefined;
    mode?: 'add' | 'view' | 'ingredient' | 'plan' | undefined;
    loggedVia?: LoggedViaEnum | undefined;
  };
  NutritionEntryDetail: { diaryEntryId: string };
  NutritionBarcodeScanner: { mode?: 'ingredient' | 'plan' | undefined } | undefined;
  /** Tells a meal in words. */
  NutritionDescribe: { text?: string | undefined } | undefined;
  NutritionPhotoScan: undefined;
  NutritionQuickAdd: undefined;
  NutritionRestaurants: undefined;
  NutritionRestaurantMenu: { slug: string; name: string; menuUrl: string };
  /** Puts a restaurant's dish together for a meal. It has no address, since it loads whatever it is given. */
  NutritionMealBuilder: {
    builderUrl: string;
    itemName?: string | undefined;
    brandName?: string | undefined;
    /** A build to begin from. */
    initialSelections?: BuildSelection[] | undefined;
    mealSlot?: MealSlotEnum | undefined;
    /** YYYY-MM-DD, or null for today. */
    date?: string | null | undefined;
    loggedAt?: string | undefined;
  };
  /** Describes a food that nobody knows, or corrects one. */
  NutritionCustomFood:
    | {
        name?: string | undefined;
        gtin?: string | undefined;
        food?: FoodSnapshot | undefined;
        /** What it is for, if not for a meal. */
        mode?: 'ingredient' | 'plan' | undefined;
      }
    | undefined;

  /** The everyday list, if none is named. */
  ShoppingList: { shoppingListId?: string | undefined } | undefined;
  Pantry: undefined;
  NutritionPantryScan: undefined;

  /** A workout made from the person's logs and wishes. */
  MakeWorkout:
    | ({
        /** Begins with today's, and not with the choices. */
        opensToday?: boolean;
      } & PickedExercises)
    | undefined;
  /** A workout made from a description, or one that is changed by it. */
  DescribeWorkout:
    | {
        prompt?: string;
        /** The workout to be changed; without it a new one is made. */
        sourceWorkoutId?: string;
      }
    | undefined;
  /** Tools for administrators, which run the generator of workouts. */
  OptimDemo: undefined;
  OptimConfig: undefined;
  /** With `running` it leads on to the timer that runs. */
  IntervalTimerSetup: { running?: string } | undefined;
  /** A timed session that was registered before, by its id. */
  IntervalWorkout: { sessionId: string };
  LapCounter: undefined;
  PushupCounter: undefined;
  /** With a target, they are challenged. Otherwise it offers who can be played against at once. */
  PushupStart: { target?: ChallengeTarget } | undefined;
  PushupChallenge: {
    roomId: string;
    role?: 'creator' | 'guest';
    /** Against drawn opponents. */
    demo?: boolean;
    /** Alone. */
    solo?: boolean;
    game?: ChallengeGame;
  } & BattleSources;
  PushupLeaderboard: undefined;
  /** One word game, also before it begins. */
  CorvantaWordsGame: { gameId: string };
  /** Dice that say what to do next. */
  WorkoutDice: undefined;
  /** Where people dress their pet. */
  RevuruMaker: undefined;
  /** For staff: compares how push-ups can be measured. */
  TrackingLab: undefined;
  /** Sessions that need no map: those before, and a way to begin one. */
  SessionHub: undefined;
  /** Records with a route. With a run of a plan, the coach speaks. */
  RecordActivity: { activityId?: string; guidedRun?: GuidedRun } | undefined;
  /** These record by time: any activity of the catalogue, and two that have more to tell. */
  StartActivitySession: { activityId: string };
  StartDanceSession: undefined;
  StartSwimSession: undefined;
  /** The person's run plan, or the one of a link; `savedPlanId` names one that the server keeps. */
  DovAroru: { plan?: string; savedPlanId?: string } | undefined;
  Routes: undefined;
  RouteDetail: { routeId: string };
  SegmentDetail: { segmentId: string };
  RouteBuilder: undefined;
  PrivacyZones: undefined;
  /** What the phone's health platform may hand over and take. */
  HealthPermissions: undefined;
  /** Connects a watch through its maker's service. */
  Garmin: undefined;
  /** Nights and recovery of the last 7 days, or of 30. */
  HealthTrends: { range?: 7 | 30 | undefined } | undefined;
  Tools: undefined;
  Profile: undefined;
  EditProfile: undefined;
  ManageProfileLinks: undefined;
  /** A page that somebody has written for their profile. */
  ProfileContentPage: { linkId: string };
  Settings: undefined;
  Appearance: undefined;
  WorkoutSettings: undefined;
  Widgets: undefined;
  NotificationSettings: undefined;
  ChatSettings: undefined;
  InjuryTracking: undefined;
  WorkspaceSettings: { workspace: string };
  WeightHistory: undefined;
  /** What photos in fixed poses tell of a body. */
  BodyScan: undefined;
  BodyScanCapture: undefined;
  MuscleRecovery: undefined;
  BreathWork: undefined;
  MaxSquat: undefined;
  MaxBench: undefined;
  MaxDeadlift: undefined;
  EnergyCalculator: undefined;
  HeartRateCalculator: undefined;
  PeptideCalculator: undefined;
  GymExperience: undefined;
  /** The places at which somebody trains. */
  MyGyms: undefined;
  /** The codes that open their doors. */
  Keytags: undefined;
  /** One of them, for the scanner: a gym's by the gym, and a person's own by its id. */
  Keytag: { tagId: string };
  KeytagScanner: undefined;
  FitnessGoals: undefined;
  TrainingProfile: undefined;
  NutritionGoals: undefined;
  /** Sets up a person's target, eating window and diet. */
  NutritionOnboardingDemo: undefined;
  Welcome: NavigatorScreenParams<WelcomeActs> | undefined;
  Onboarding: undefined;
  WhatsNew: {
    source: 'update';
    release: string;
    /** Opens the release's gift first. */
    start?: 'gift' | undefined;
  };
  RateApp: { source: string };
  /** The hidden menu, or one of its pages. */
  DebugMenu: { menu?: string } | undefined;
  ExerciseSyncDebug: undefined;
  InboxHeaderLab: undefined;
  ZivCallLab: undefined;
  InteractionLab: undefined;
  NativeCompareLab: undefined;
  NativeCompareHeaderNative: undefined;
  NativeCompareHeaderOurs: undefined;
  WorkoutPosterCardLab: undefined;
  OnboardingShowcase: undefined;
  IntroPhysicsPlayground: undefined;
  ActivityIconShowcase: undefined;
  DemoGallery: undefined;
  /** A page of the gallery. */
  DemoScreen: { id: string };
};
