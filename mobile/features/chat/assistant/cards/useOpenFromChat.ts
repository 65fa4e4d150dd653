import { openDestination } from '#/features/voice/dock/openDestination';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { closeChatSheet } from '#/shell/requests/chatToggle';
import { requestDiaryDay } from '#/shell/requests/diaryDay';

/** The ways from a card to the screen that it is about. What stands among the tabs lies below the chat. */
export function useOpenFromChat() {
  const navigation = useRootStackNavigation();
  const openTab = (destination: Parameters<typeof openDestination>[0]) => {
    closeChatSheet();
    openDestination(destination, navigation);
  };
  return {
    diary: (day?: string) => {
      if (day) requestDiaryDay(day);
      openTab('diary');
    },
    mealPlans: () => openTab('meal_plans'),
    weight: () => navigation.navigate('WeightHistory'),
    route: (routeId: string) => navigation.navigate('RouteDetail', { routeId }),
    goal: (goalInstanceId: string) => navigation.navigate('GoalDetail', { goalInstanceId }),
  };
}
