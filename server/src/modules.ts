import { account } from './account/account.ts';
import { activities } from './activities/activities.ts';
import { activityImport } from './activities/activityImport.ts';
import { followZones } from './activities/followZones.ts';
import { assistant } from './assistant/assistant.ts';
import { keptAnswers } from './answerOnce.ts';
import { battles } from './battles/battles.ts';
import { claims } from './claims/claims.ts';
import { chat } from './chat/chat.ts';
import { bodyMap } from './body/bodyMap.ts';
import { bodyTracking } from './body/bodyTracking.ts';
import { collab } from './collab/collab.ts';
import type { ServerModule } from './context.ts';
import { dailyActivities } from './days/dailyActivities.ts';
import { diagnostics } from './diagnostics/diagnostics.ts';
import { diaryImport } from './diary-import/diaryImport.ts';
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
import { content } from './content/content.ts';
import { drops } from './drops/drops.ts';
import { exercises } from './exercises/exercises.ts';
import { cheers } from './feed/cheers.ts';
import { feed } from './feed/feed.ts';
import { talk } from './feed/talk.ts';
import { workoutNews } from './feed/workoutNews.ts';
import { foods } from './foods/foods.ts';
import { generation } from './generation/generateWorkout.ts';
import { goals } from './goals/goals.ts';
import { gymFiles } from './gym-staff/gymFiles.ts';
import { gymRoster } from './gym-staff/gymRoster.ts';
import { gymTimetable } from './gym-staff/gymTimetable.ts';
import { gymLocations } from './gyms/gymLocations.ts';
import { gymBilling } from './gym-staff/gymBilling.ts';
import { orgs } from './gym-staff/orgs.ts';
import { team } from './gym-staff/team.ts';
import { gymPictures } from './gyms/gymPictures.ts';
import { keytags } from './gyms/keytags.ts';
import { myGymBilling } from './gyms/myGymBilling.ts';
import { myGyms } from './gyms/myGyms.ts';
import { health } from './health.ts';
import { icons } from './icons.ts';
import { imports } from './imports/imports.ts';
import { discover } from './library/discover.ts';
import { payments } from './payments/payments.ts';
import { programs } from './programs/programs.ts';
import { mealPlans } from './meal-plans/mealPlans.ts';
import { languageRequests } from './languages/languageRequests.ts';
import { magicImages } from './magic-images/magicImages.ts';
import { media } from './media/media.ts';
import { notifications } from './notifications/notifications.ts';
import { diary } from './nutrition/diary.ts';
import { dietaryProfile } from './nutrition/dietaryProfile.ts';
import { nutritionTargets } from './nutrition/nutritionTargets.ts';
import { brandLogos } from './packaged-foods/brandLogos.ts';
import { foodFacts } from './packaged-foods/foodFacts.ts';
import { packagedFoods } from './packaged-foods/packagedFoods.ts';
import { pantry } from './pantry/pantry.ts';
import { findingPeople } from './people/findingPeople.ts';
import { ownProfile } from './people/ownProfile.ts';
import { people } from './people/people.ts';
import { profileLinks } from './people/profileLinks.ts';
import { welcomeFaces } from './people/welcomeFaces.ts';
import { pets } from './pets/pets.ts';
import { programWriting } from './programs/programWriting.ts';
import { privacyZones } from './privacy-zones/privacyZones.ts';
import { recipeMaker } from './recipe-maker/recipeMaker.ts';
import { recipes } from './recipes/recipes.ts';
import { emptyRoutes } from './routes/emptyRoutes.ts';
import { runningPlans } from './running-plans/runningPlans.ts';
import { voicePack } from './running-plans/voicePack.ts';
import { savedRoutes } from './saved-routes/savedRoutes.ts';
import { segments } from './segments/segments.ts';
import { shoppingLists } from './shopping-lists/shoppingLists.ts';
import { authoredContent } from './discover-search/authoredContent.ts';
import { discoverSearch } from './discover-search/discoverSearch.ts';
import { demoClients } from './demo-clients/demoClients.ts';
import { squadWidgets } from './squads/squadWidgets.ts';
import { squads } from './squads/squads.ts';
import { standings } from './standings/standings.ts';
import { stories } from './stories/stories.ts';
import { sync } from './sync/sync.ts';
import { garminConnection } from './wearables/garminConnection.ts';
import { garminSends } from './wearables/garminSends.ts';
import { wearables } from './wearables/wearables.ts';
import { historyImport } from './workout-import/historyImport.ts';
import { voiceSessions } from './voice/voiceSessions.ts';
import { videoImport } from './workout-import/videoImport.ts';
import { words } from './words/words.ts';
import { startFromTemplate } from './workouts/startFromTemplate.ts';
import { workouts } from './workouts/workouts.ts';

/**
 * All parts of the server. The empty answers come last. The order of the others doesn't matter, because the router
 * prefers a literal segment to a placeholder.
 */
export const modules: ServerModule[] = [
  health,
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
