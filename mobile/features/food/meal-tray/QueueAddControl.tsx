import { dishName } from '@corvanta/shared/src/localization/phrase';
import { lineStartCount } from '@corvanta/shared/src/food/nutrition/defaultFoodLineSpec';
import type { MealLineSpec, TrayContext } from '@corvanta/shared/src/food/nutrition/MealLine';
import { useStorePart } from '#/hooks/useStorePart';
import { useLocalization } from '#/lib/localization/useLocalization';
import { mealQueue } from './mealQueue';
import { PortionCounter } from './PortionCounter';
import { mealTray } from './tray/trays';

interface QueueAddControlProps {
  spec: MealLineSpec;
  /** Moves the whole tray to this meal. */
  ctx?: TrayContext | undefined;
  accent: string;
  onAdded?: (() => void) | undefined;
}

/** Puts something into the tray, and then counts it up and down. */
export function QueueAddControl({ spec, ctx, accent, onAdded }: QueueAddControlProps) {
  const { t } = useLocalization();
  const quantity = useStorePart(mealTray, () => mealQueue.quantityFor(spec.lineKey));
  const add = (by: number) => mealQueue.bump(spec, by, ctx);
  return (
    <PortionCounter
      name={t(dishName(spec.name))}
      quantity={quantity}
      accent={accent}
      onAdd={() => {
        add(quantity === 0 ? lineStartCount(spec) : 1);
        onAdded?.();
      }}
      onTake={() => add(-Math.min(1, quantity))}
    />
  );
}
