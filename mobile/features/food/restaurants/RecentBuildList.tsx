import { refusedIn } from '@corvanta/shared/src/food/diets/refusedIn';
import { wholeText } from '@corvanta/shared/src/units/numberText';
import { Section } from '#/components/rows/Section';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useEnergyUnit } from '../diary/useNutritionIdentity';
import { RefusedLine } from '../eater/RefusedLine';
import { useEater } from '../eater/useEater';
import { FoodRow } from '../food-icons/FoodRow';
import { QueueAddControl } from '../meal-tray/QueueAddControl';
import type { RecentBuild } from './recentBuilds';
import { useOpenMealBuilder } from './useOpenMealBuilder';

interface RecentBuildListProps {
  builds: readonly RecentBuild[];
  accent: string;
}

/** What the person put together lately, to be eaten again or changed. */
export function RecentBuildList({ builds, accent }: RecentBuildListProps) {
  const { t } = useLocalization();
  const energyUnit = useEnergyUnit();
  const openBuilder = useOpenMealBuilder();
  const eater = useEater();
  if (builds.length === 0) return null;
  return (
    <Section title={t('Ordered lately')}>
      {builds.map(({ key, kcal, summary, spec, selections, contents, ...build }) => {
        const energy =
          kcal === null
            ? t('Calories unknown')
            : t('{kcal} {unit}', { kcal: wholeText(kcal), unit: energyUnit });
        const dish = contents ?? { name: build.itemName, madeOf: summary ? [summary] : [] };
        return (
          <FoodRow
            key={key}
            name={build.itemName}
            imageUrl={build.itemImageUrl}
            line={t('{amount} · {source}', { amount: energy, source: summary ?? build.brandName })}
            note={<RefusedLine refused={refusedIn(dish, eater)} />}
            onPress={() => openBuilder({ ...build, initialSelections: selections })}
            trailing={<QueueAddControl spec={spec} accent={accent} />}
          />
        );
      })}
    </Section>
  );
}
