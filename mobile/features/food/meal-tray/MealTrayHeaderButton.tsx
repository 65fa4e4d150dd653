import { MealCartButton } from './MealCartButton';
import { useMealQueue } from './mealQueue';
import { mealTrayUi, useMealTrayOpen } from './mealTrayUi';
import { trayScans, usePhotoScans } from './photoScans';

export function MealTrayHeaderButton({ accent }: { accent: string }) {
  const { items } = useMealQueue();
  const scans = trayScans(usePhotoScans());
  return (
    <MealCartButton
      items={items}
      scans={scans}
      accent={accent}
      active={useMealTrayOpen()}
      onPress={mealTrayUi.toggle}
    />
  );
}
