import type { DateOrder } from '@corvanta/shared/src/food/diary-import/looseValues';
import { parseDiary } from '@corvanta/shared/src/food/diary-import/parseExport';
import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { ChoiceMark } from '#/components/kit/ChoiceMark';
import { ListItem } from '#/components/kit/ListItem';
import { MenuSection } from '#/components/rows/MenuSection';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { fullDayText } from './fullDayText';
import type { DiaryReview } from './useDiaryImport';

const ORDERS: readonly { order: DateOrder; label: Phrase }[] = [
  { order: 'mdy', label: phrase('The month comes first') },
  { order: 'dmy', label: phrase('The day comes first') },
];

interface DateOrderQuestionProps {
  review: DiaryReview;
  onChoose: (order: DateOrder) => void;
}

/** Asks which number of 3/4/2024 is the month. Each answer shows from when to when the diary would go. */
export function DateOrderQuestion({ review, onChoose }: DateOrderQuestionProps) {
  const { t, language } = useLocalization();
  const { tables, dateOrder } = review;
  const choices = useMemo(
    () =>
      ORDERS.map((choice) => {
        const days = tables
          .flatMap((table) => parseDiary(table, choice.order)?.entries ?? [])
          .map(({ entryDate }) => entryDate)
          .toSorted();
        return { ...choice, first: days[0], last: days.at(-1) };
      }),
    [tables],
  );
  return (
    <View style={styles.question}>
      <View>
        <Text variant="h4">{t('How does this file write its days?')}</Text>
        <Text color="textSecondary">{t('It leaves open which number is the month.')}</Text>
      </View>
      <MenuSection margin="mx-0" marginBottom="mb-0" dividerInset={spacing.lg}>
        {choices.map(({ order, label, first, last }) => (
          <ListItem
            key={order}
            title={t(label)}
            subtitle={
              first && last
                ? t('{start} to {end}', {
                    start: fullDayText(first, language),
                    end: fullDayText(last, language),
                  })
                : undefined
            }
            right={<ChoiceMark selected={order === dateOrder} />}
            onPress={() => onChoose(order)}
          />
        ))}
      </MenuSection>
    </View>
  );
}

const styles = StyleSheet.create({ question: { gap: spacing.md } });
