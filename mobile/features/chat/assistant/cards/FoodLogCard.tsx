import type { ChatCard } from '@corvanta/shared/src/chat/ChatRecords';
import { MACRO_COLORS } from '@corvanta/shared/src/food/nutrition/macroColors';
import { getEnergyUnitLabel } from '@corvanta/shared/src/units/energyUnit';
import { wholeText } from '@corvanta/shared/src/units/numberText';
import { isYmd } from '@corvanta/shared/src/utils/localDay';
import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { FoodAvatar } from '#/features/food/food-icons/FoodAvatar';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { numberOf, recordsOf, textOf } from './cardFields';
import { CardShell, OverlineHeader } from './CardShell';
import { Bar, MacroDot } from './measures';
import { useOpenFromChat } from './useOpenFromChat';

/** What the assistant has written into the diary, and where the day stands. */
export function FoodLogCard({ card, accent }: { card: ChatCard; accent: string }) {
  const { t } = useLocalization();
  const energy = getEnergyUnitLabel(useAuth().measurementSystem);
  const open = useOpenFromChat();
  const macros = toRecord(card.macros);
  const [day, goal] = [numberOf(macros.dayCalories), numberOf(macros.dayCalorieGoal)];
  const title = textOf(card.title) || t('Meal');
  return (
    <CardShell
      accessibilityLabel={t('Open {meal} in the diary', { meal: title })}
      onPress={() => open.diary(isYmd(card.date) ? card.date : undefined)}
    >
      <OverlineHeader icon="checkmark-circle" label={title} />
      <View style={styles.figure}>
        <Text variant="numberLarge">{wholeText(numberOf(macros.calories))}</Text>
        <Text color="textSecondary">{energy}</Text>
      </View>
      {recordsOf(card.rows).map(({ label, value }, place) => (
        // oxlint-disable-next-line react/no-array-index-key -- a meal may hold the same food twice
        <View key={place} style={styles.row}>
          <FoodAvatar name={textOf(label)} size={28} />
          <Text numberOfLines={1} style={styles.name}>
            {textOf(label)}
          </Text>
          <Text variant="bodySmall" color="textSecondary" numberOfLines={1}>
            {textOf(value)}
          </Text>
        </View>
      ))}
      <View style={styles.macros}>
        <MacroDot color={MACRO_COLORS.protein} grams={numberOf(macros.proteinG)} label={t('Protein')} />
        <MacroDot color={MACRO_COLORS.carbs} grams={numberOf(macros.carbsG)} label={t('Carbs')} />
        <MacroDot color={MACRO_COLORS.fat} grams={numberOf(macros.fatG)} label={t('Fat')} />
      </View>
      {goal > 0 && (
        <View style={styles.day}>
          <Bar ratio={day / goal} color={accent} />
          <Text variant="caption" color="textTertiary">
            {t('{eaten} of {goal} {unit} on this day', {
              eaten: wholeText(day),
              goal: wholeText(goal),
              unit: energy,
            })}
          </Text>
        </View>
      )}
    </CardShell>
  );
}

const styles = StyleSheet.create({
  figure: { flexDirection: 'row', alignItems: 'baseline', gap: spacing.xs },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  name: { flex: 1 },
  macros: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.md, rowGap: 2 },
  day: { gap: spacing.xs, paddingTop: 2 },
});
