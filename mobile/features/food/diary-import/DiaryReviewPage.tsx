import type { DateOrder } from '@corvanta/shared/src/food/diary-import/looseValues';
import type { ParsedEntry } from '@corvanta/shared/src/food/diary-import/parseExport';
import { wholeText } from '@corvanta/shared/src/units/numberText';
import { groupBy } from '@corvanta/shared/src/utils/groupBy';
import { useMemo } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { BottomBar } from '#/components/docked/BottomBar';
import { Button } from '#/components/kit/Button';
import { ListItem } from '#/components/kit/ListItem';
import { MenuSection } from '#/components/rows/MenuSection';
import { StatStripCard } from '#/components/rows/StatStripCard';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useEnergyUnit } from '../diary/useNutritionIdentity';
import { DateOrderQuestion } from './DateOrderQuestion';
import { fullDayText } from './fullDayText';
import { countDays, type DiaryReview } from './useDiaryImport';

interface DiaryReviewPageProps {
  review: DiaryReview;
  onChooseDateOrder: (order: DateOrder) => void;
  onImport: () => unknown;
  onTry: () => unknown;
}

const DAYS_SHOWN = 3;
const FOODS_TOLD = 3;

/** What was understood of the file, to be checked before it is in the diary. */
export function DiaryReviewPage({ review, onChooseDateOrder, onImport, onTry }: DiaryReviewPageProps) {
  const { t, language } = useLocalization();
  const energyUnit = useEnergyUnit();
  const { diaries, dateOrder } = review;
  const entries = useMemo(() => diaries.flatMap((diary) => diary.entries), [diaries]);
  const lastDays = useMemo(() => latestDays(entries), [entries]);
  const skipped = diaries.reduce((sum, { skippedRowCount }) => sum + skippedRowCount, 0);
  const isOpen = diaries.some(({ dateOrderAmbiguous }) => dateOrderAmbiguous);
  return (
    <>
      <ScrollView contentContainerStyle={styles.page}>
        <StatStripCard
          items={[
            { key: 'days', label: t('Days'), value: wholeText(countDays(diaries)) },
            { key: 'entries', label: t('Entries'), value: wholeText(entries.length) },
          ]}
        />
        {(isOpen || dateOrder) && <DateOrderQuestion review={review} onChoose={onChooseDateOrder} />}
        {!isOpen && (
          <MenuSection
            title={t('The last days of it')}
            margin="mx-0"
            marginBottom="mb-0"
            dividerInset={spacing.lg}
          >
            {lastDays.map(([day, eaten]) => (
              <ListItem
                key={day}
                title={fullDayText(day, language)}
                subtitle={foodsText(eaten)}
                right={`${wholeText(eaten.reduce((sum, { kcal }) => sum + kcal, 0))} ${energyUnit}`}
              />
            ))}
          </MenuSection>
        )}
        {skipped > 0 && (
          <Text variant="bodySmall" color="textSecondary">
            {t(
              skipped === 1
                ? '{count} row is left out: it is no food, or has no day, name or calories.'
                : '{count} rows are left out: they are no food, or have no day, name or calories.',
              { count: wholeText(skipped) },
            )}
          </Text>
        )}
      </ScrollView>
      <BottomBar>
        <Button
          size="lg"
          title={t('Import {count} entries', { count: wholeText(entries.length) })}
          disabled={isOpen || entries.length === 0}
          onPress={onImport}
        />
        <Button variant="secondary" title={t('See what is new first')} disabled={isOpen} onPress={onTry} />
      </BottomBar>
    </>
  );
}

const latestDays = (entries: readonly ParsedEntry[]) =>
  [...groupBy(entries, ({ entryDate }) => entryDate)]
    .toSorted(([a], [b]) => b.localeCompare(a))
    .slice(0, DAYS_SHOWN);

function foodsText(eaten: readonly ParsedEntry[]): string {
  const names = [...new Set(eaten.map(({ name }) => name))];
  const left = names.length - FOODS_TOLD;
  return [...names.slice(0, FOODS_TOLD), ...(left > 0 ? [`+${left}`] : [])].join(', ');
}

const styles = StyleSheet.create({
  page: { ...pageColumn, paddingVertical: spacing.sm, gap: spacing.xl },
});
