import { account } from './account/account.ts';
import { activities } from './activity/activities.ts';
import { activityImport } from './activity/activityImport.ts';
import { followZones } from './activity/followZones.ts';
import { assistant } from './chat/assistant/assistant.ts';
import { keptAnswers } from './sync/answerOnce.ts';
import { battles } from './games/pushup-battles/battles.ts';
import { claims } from './people/claims/claims.ts';
import { chat } from './chat/chat.ts';
import { bodyMap } from './body/bodyMap.ts';
import { bodyTracking } from './body/bodyTracking.ts';
import { collab } from './sync/collab/collab.ts';
import type { ServerModule } from './context.ts';
import { dailyActivities } from './health/dailyActivities.ts';
import { diagnostics } from './api/diagnostics.ts';
import { diaryImport } from './food/diary-import/diaryImport.ts';
import { clientPlans } from './coaching/clientPlans.ts';
import { coachBilling } from './coaching/coachBilling.ts';
import { coachClients } from './coaching/coachClients.ts';
import { clientForms } from './coaching/clientForms.ts';
import { clientNotes } from './coaching/clientNotes.ts';
import { coachSettings } from './coaching/coachSettings.ts';
import { coachSquads } from './coaching/coachSquads.ts';
import { formTemplates } from './coaching/formTemplates.ts';
import { clientProfiles } from './coaching/clientProfiles.ts';
import { clientTargets } from './coaching/clientTargets.ts';
import { coachGoals } from './coaching/coachGoals.ts';
import { coachContacts } from './coaching/coachContacts.ts';
import { coaching } from './coaching/coaching.ts';
import { coachLibrary } from './coaching/coachLibrary.ts';
import { planGeneration } from './coaching/planGeneration.ts';
import { content } from './api/content/content.ts';
import { drops } from './drops/drops.ts';
import { exercises } from './training/exercises/exercises.ts';
import { cheers } from './people/feed/cheers.ts';
import { feed } from './people/feed/feed.ts';
import { talk } from './people/feed/talk.ts';
import { workoutNews } from './people/feed/workoutNews.ts';
import { foods } from './food/foods/foods.ts';
import { generation } from './training/generation/generateWorkout.ts';
import { goals } from './goals/goals.ts';
import { gymFiles } from './gyms/staff/gymFiles.ts';
import { gymRoster } from './gyms/staff/gymRoster.ts';
import { gymTimetable } from './gyms/staff/gymTimetable.ts';
import { gymLocations } from './gyms/gymLocations.ts';
import { gymBilling } from './gyms/staff/gymBilling.ts';
import { orgs } from './gyms/staff/orgs.ts';
import { team } from './gyms/staff/team.ts';
import { gymPictures } from './gyms/gymPictures.ts';
import { keytags } from './gyms/keytags.ts';
import { myGymBilling } from './gyms/myGymBilling.ts';
import { myGyms } from './gyms/myGyms.ts';
import { healthCheck } from './api/healthCheck.ts';
import { icons } from './api/content/icons.ts';
import { imports } from './training/program-import/imports.ts';
import { discover } from './training/library/discover.ts';
import { payments } from './payments/payments.ts';
import { programs } from './training/programs/programs.ts';
import { mealPlans } from './food/meal-plans/mealPlans.ts';
import { languageRequests } from './account/languageRequests.ts';
import { magicImages } from './share-cards/magic-images/magicImages.ts';
import { media } from './uploads/media.ts';
import { notifications } from './notifications/notifications.ts';
import { diary } from './food/nutrition/diary.ts';
import { dietaryProfile } from './food/nutrition/dietaryProfile.ts';
import { nutritionTargets } from './food/nutrition/nutritionTargets.ts';
import { brandLogos } from './food/packaged-foods/brandLogos.ts';
import { foodFacts } from './food/packaged-foods/foodFacts.ts';
import { packagedFoods } from './food/packaged-foods/packagedFoods.ts';
import { pantry } from './food/pantry/pantry.ts';
import { findingPeople } from './people/findingPeople.ts';
import { ownProfile } from './people/ownProfile.ts';
import { people } from './people/people.ts';
import { profileLinks } from './people/profileLinks.ts';
import { welcomeFaces } from './people/welcomeFaces.ts';
import { pets } from './games/pets/pets.ts';
import { programWriting } from './training/programs/programWriting.ts';
import { privacyZones } from './activity/privacy-zones/privacyZones.ts';
import { recipeMaker } from './food/recipe-maker/recipeMaker.ts';
import { recipes } from './food/recipes/recipes.ts';
import { emptyRoutes } from './api/emptyRoutes.ts';
import { runningPlans } from './activity/run-plans/runningPlans.ts';
import { voicePack } from './activity/run-plans/voicePack.ts';
import { savedRoutes } from './activity/routes/savedRoutes.ts';
import { segments } from './activity/segments/segments.ts';
import { shoppingLists } from './food/shopping-list/shoppingLists.ts';
import { authoredContent } from './people/discover-search/authoredContent.ts';
import { discoverSearch } from './people/discover-search/discoverSearch.ts';
import { demoClients } from './seeds/demo-clients/demoClients.ts';
import { squadWidgets } from './people/squads/squadWidgets.ts';
import { squads } from './people/squads/squads.ts';
import { standings } from './people/leaderboard/standings.ts';
import { stories } from './people/stories/stories.ts';
import { sync } from './sync/sync.ts';
import { garminConnection } from './watch/garminConnection.ts';
import { garminSends } from './watch/garminSends.ts';
import { wearables } from './watch/wearables.ts';
import { historyImport } from './training/workout-import/historyImport.ts';
import { voiceSessions } from './voice/voiceSessions.ts';
import { videoImport } from './training/workout-import/videoImport.ts';
import { words } from './games/words/words.ts';
import { startFromTemplate } from './training/workouts/startFromTemplate.ts';
import { workouts } from './training/workouts/workouts.ts';

/**
 * All parts of the server. The empty answers come last. The order of the others doesn't matter, because the router
 * prefers a literal segment to a placeholder.
 */
export const modules: ServerModule[] = [
  healthCheck,
  keptAnswers,
  account,
  notifications,
  people,
  profileLinks,
  ownProfile,
  findingPeople,
  welcomeFaces,
  chat,
  assistant,
  diagnostics,
  languageRequests,
  sync,
  workouts,
  voiceSessions,
  collab,
  battles,
  words,
  startFromTemplate,
  generation,
  programs,
  programWriting,
  discover,
  feed,
  cheers,
  talk,
  stories,
  magicImages,
  workoutNews,
  standings,
  pets,
  squads,
  squadWidgets,
  gymLocations,
  myGyms,
  myGymBilling,
  keytags,
  gymPictures,
  orgs,
  gymBilling,
  team,
  gymRoster,
  gymFiles,
  gymTimetable,
  claims,
  authoredContent,
  discoverSearch,
  historyImport,
  imports,
  videoImport,
  foodFacts,
  packagedFoods,
  brandLogos,
  exercises,
  foods,
  content,
  media,
  mealPlans,
  diary,
  diaryImport,
  dietaryProfile,
  nutritionTargets,
  recipes,
  recipeMaker,
  pantry,
  shoppingLists,
  activities,
  dailyActivities,
  savedRoutes,
  segments,
  privacyZones,
  followZones,
  activityImport,
  runningPlans,
  voicePack,
  goals,
  bodyMap,
  bodyTracking,
  icons,
  wearables,
  garminConnection,
  garminSends,
  drops,
  payments,
  coaching,
  coachClients,
  clientProfiles,
  clientTargets,
  coachGoals,
  clientNotes,
  planGeneration,
  formTemplates,
  clientForms,
  clientPlans,
  coachLibrary,
  coachSettings,
  coachSquads,
  coachBilling,
  coachContacts,
  demoClients,
  emptyRoutes,
];
