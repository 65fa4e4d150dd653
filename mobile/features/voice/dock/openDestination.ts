import { todayIso } from '@corvanta/shared/src/utils/localDay';
import type { VoiceDestination } from '@corvanta/shared/src/voice/tools/voiceDestinations.table';
import type { MainDestinationKey } from '#/shell/navigation/mainDestinations';
import { setTrainSection, type TrainSection } from '#/shell/navigation/trainSection';
import type { RootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { requestAddFood } from '#/shell/requests/addFood';
import { openWorkspaceFromDeepLink, openWorkspaceTabFromDeepLink } from '#/shell/requests/openWorkspace';

/** The way to each screen that can be asked for. */
export function openDestination(
  destination: VoiceDestination,
  { navigate }: Pick<RootStackNavigation, 'navigate'>,
) {
  const openTab = (screen: MainDestinationKey) => {
    openWorkspaceFromDeepLink('workout');
    navigate('MainTabs', { screen });
  };
  const openTrain = (section: TrainSection) => {
    setTrainSection(section);
    openTab('WorkoutTab');
  };
  const openFuel = (tab: string) => {
    openTab('NutritionTab');
    openWorkspaceTabFromDeepLink('nutrition', tab);
  };
  const ways: Record<VoiceDestination, () => void> = {
    today: () => openTab('TodayTab'),
    workout: () => openTrain('workout'),
    cardio: () => openTrain('cardio'),
    history: () => openTrain('history'),
    library: () => openTrain('library'),
    diary: () => openFuel('diary'),
    recipes: () => openFuel('recipes'),
    meal_plans: () => openFuel('plans'),
    nutrition_stats: () => openFuel('stats'),
    add_food: () => requestAddFood({ date: todayIso() }),
    barcode: () => {
      // What is scanned waits in the tray, which is logged when that screen is left.
      navigate('NutritionAdd', undefined, { pop: true });
      navigate('NutritionBarcodeScanner');
    },
    shopping_list: () => navigate('ShoppingList'),
    pantry: () => navigate('Pantry'),
    squads: () => openTab('FeedTab'),
    profile: () => openTab('ProfileTab'),
    stats: () => navigate('TrainingStats'),
    weight: () => navigate('WeightHistory'),
    record_run: () => navigate('RecordActivity'),
    routes: () => navigate('Routes'),
    run_plan: () => navigate('DovAroru'),
    sleep: () => navigate('HealthTrends', {}),
    tools: () => navigate('Tools'),
    interval_timer: () => navigate('IntervalTimerSetup'),
    lap_counter: () => navigate('LapCounter'),
  };
  ways[destination]();
}
