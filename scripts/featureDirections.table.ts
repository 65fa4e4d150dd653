/** The subjects of features, the highest first. Imports go down, as those between floors do. */
export const SUBJECTS = [
  'games',
  'gyms',
  'coaching',
  'settings',
  'debug',
  'demo-gallery',
  'hidden-modes',
  'people',
  'chat',
  'voice',
  'goals',
  'share-cards',
  'activity',
  'training',
  'onboarding',
  'body',
  'food',
  'account',
  'payments',
  'drops',
  'notifications',
  'health',
];

/** What still leads up: a subject, and the module of a higher one that it imports. Each has its reason. None is added. */
export const STILL_UPWARDS = [
  // The week of activities shows the goal that it fills.
  'activity → goals/goal-records/useGoals',
  // Muscles recover from what was trained.
  'body → training/training-stats/useTrainingStats',
  // What comes from the phone's health records, or goes there, belongs to those who keep it.
  'health → activity/recordings/healthExport',
  'health → goals/goal-records/syncWaterGoalFromMl',
  // The first questions and the welcome show the app's real parts, so that people know them again.
  'onboarding → goals/goal-logging/QuickTaskRow',
  'onboarding → gyms/gym-search/GymSearchResultsList',
  'onboarding → gyms/gym-search/createOrFindGymForGooglePlace',
  'onboarding → gyms/gym-search/useGymSearch',
  'onboarding → people/follows/FollowButton',
  'onboarding → people/follows/PersonRow',
  'onboarding → people/friends/PeopleSkeleton',
  'onboarding → people/friends/useFriendSuggestions',
  'onboarding → people/friends/usePeopleSearch',
  // News waits for the end of a workout, and the answers decide how workouts are made.
  'onboarding → training/active-workout/useActiveWorkout',
  'onboarding → training/workout-wishes/workoutWishesStore',
  // The search for exercises finds activities, too.
  'training → activity/launcher/RecordRow',
  'training → activity/launcher/useLastRecorded',
  // Finished workouts are clapped for on their own page, and Discover finds people.
  'training → people/claps/HighFiveButton',
  'training → people/claps/MilestoneCelebrationLayer',
  'training → people/claps/useFeedClaps',
  'training → people/follows/ProfileRow',
];
