import { useFastingConfig } from '../diary/useFastingConfig';
import { FastingTimerPill } from './FastingTimerPill';
import { MealTrayHeaderButton } from './MealTrayHeaderButton';

/** People with an eating window see how long it lasts. They open the tray by its bar. */
export const NutritionAddHeaderRight = ({ accent }: { accent: string }) =>
  useFastingConfig()?.enabled ? (
    <FastingTimerPill accent={accent} />
  ) : (
    <MealTrayHeaderButton accent={accent} />
  );
