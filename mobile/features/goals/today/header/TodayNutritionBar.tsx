import { StyleSheet, View } from 'react-native';
import { Bone } from '#/components/kit/Bone';
import { Card } from '#/components/kit/Card';
import { spacing } from '#/components/type/tokens';
import { requestDiaryDay } from '#/shell/requests/diaryDay';
import { openWorkspaceTabFromDeepLink } from '#/shell/requests/openWorkspace';
import { TodayFoodCard } from '../TodayFoodCard';
import { CardPlace } from './CardPlace';
import { useTodayFoodShortcut } from './useTodayFoodShortcut';

/** How the person's own eating stands. A press opens their diary. */
export function TodayNutritionBar({ day, today }: { day: string; today: string }) {
  const { ready, tab, ...food } = useTodayFoodShortcut(day);
  const open = () => {
    requestDiaryDay(day);
    openWorkspaceTabFromDeepLink('nutrition', tab);
  };
  return (
    <CardPlace card="food" isToday={day === today} isLoading={!ready} skeleton={<BarSkeleton />}>
      {(food.eatingWindow || food.energyLine) && <TodayFoodCard food={food} onPress={open} />}
    </CardPlace>
  );
}

const BarSkeleton = () => (
  <Card testID="today-nutrition-loading" style={styles.card}>
    <View aria-busy style={styles.card}>
      <Bone height={18} width="50%" borderRadius={9} />
      <Bone height={6} borderRadius={3} />
    </View>
  </Card>
);

const styles = StyleSheet.create({ card: { gap: spacing.sm } });
