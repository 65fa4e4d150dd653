import { answerDanger } from '@corvanta/shared/src/health/care/dangerAnswers';
import { readCare } from '@corvanta/shared/src/health/care/readCare';
import { canDescribe, isLoggable } from '@corvanta/shared/src/food/food-engine/isLoggable';
import { isOutsideFood } from '@corvanta/shared/src/food/food-engine/Lexicon';
import { slugOf } from '@corvanta/shared/src/food/food-engine/look-ups/createResolvers';
import { pickParts } from '@corvanta/shared/src/food/food-engine/look-ups/menuPhrase';
import type { RealizedItem } from '@corvanta/shared/src/food/food-engine/types';
import { wholeText } from '@corvanta/shared/src/units/numberText';
import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';
import { ConfirmDialog } from '#/components/dialog/ConfirmDialog';
import { BottomBar } from '#/components/docked/BottomBar';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { MarkedTextInput } from '#/components/inputs/MarkedTextInput';
import { Button } from '#/components/kit/Button';
import { Card } from '#/components/kit/Card';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing, typography } from '#/components/type/tokens';
import { useLatest } from '#/hooks/useLatest';
import { useUnsavedChangesGuard } from '#/hooks/useUnsavedChangesGuard';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootRouteParams } from '#/shell/navigation/useRootRouteParams';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { useEnergyUnit } from '../diary/useNutritionIdentity';
import { refreshFoodPack } from '../food-look-ups/refreshFoodPack';
import { mealQueue } from '../meal-tray/mealQueue';
import { useBrandIndex } from '../restaurants/useBrandIndex';
import { DescribeItem } from './DescribeItem';
import { openDescribedMeal, stageMeal } from './describedMeal';
import { describeRoleColor, highlightSpans } from './highlightSpans';
import {
  addLineAfter,
  changeLine,
  editItem,
  forgetLooseLines,
  pickSource,
  removeLine,
  useDescription,
} from './useDescription';
import { useSpokenDescription } from './useSpokenDescription';

/** Tells a meal in words. Each line shows at once what was understood, and can be changed by words or by a tap. */
export function DescribeScreen() {
  const { text } = useRootRouteParams<'NutritionDescribe'>() ?? {};
  // Before the first draw, or the page would show the meal before for one frame.
  useState(() => openDescribedMeal(text));
  useEffect(() => void refreshFoodPack(), []);
  return <DescribePage isOffered={text !== undefined} />;
}

/** `isOffered` when it opens with what stands in a search. */
function DescribePage({ isOffered }: { isOffered: boolean }) {
  const { t } = useLocalization();
  const colors = useThemeColors();
  const navigation = useRootStackNavigation();
  const energyUnit = useEnergyUnit();
  const { lines, reading, followed, lookups } = useDescription();
  const { data: restaurants } = useBrandIndex();
  useSpokenDescription(lookups.isOnline);
  const fields = useRef(new Map<string, { focus: () => void }>());
  const [wanted, setWanted] = useState(lines.at(-1)?.id);

  const ready = reading.items.filter((item) => isLoggable(item) && !followed[item.key]);
  const kcal = Math.round(ready.reduce((sum, item) => sum + (item.nutrients.kcal ?? 0), 0));
  const isInMeal = Object.keys(followed).length > 0;
  const [openedLines] = useState(lines);
  const isKnown = lines === openedLines && (isInMeal || isOffered);
  const isLoose = reading.items.some(({ key }) => !followed[key]);
  const { allowNextNavigation, confirmDialog } = useUnsavedChangesGuard(navigation, isLoose && !isKnown, {
    onDiscard: forgetLooseLines,
  });
  const isAwaiting = reading.items.some((item) => !canDescribe(item) && lookups.isAwaited(item));
  const focus = (id: string) => {
    const field = fields.current.get(id);
    if (field) field.focus();
    else setWanted(id);
  };

  /** Those that were added while some of their foods were still being looked up. */
  const [addedLines, setAddedLines] = useState<typeof lines>();
  const isAdding = addedLines === lines;
  const stage = useLatest(() => {
    // The meal that the words name wins over the one that was chosen before.
    stageMeal(
      'AI_DESCRIBE',
      reading.meal && { date: null, ...mealQueue.snapshot().ctx, mealSlot: reading.meal },
    );
    haptics.success();
  });
  useEffect(() => {
    if (isAdding && ready.length > 0) stage.current();
  }, [isAdding, ready.length, stage]);
  const add = () => {
    stage.current();
    if (isAwaiting) return setAddedLines(lines);
    allowNextNavigation();
    navigation.goBack();
  };

  const statusOf = (item: RealizedItem) => {
    if (canDescribe(item)) return null;
    if (item.issues.includes('invalid-quantity')) return t('Nobody eats that much at once');
    if (!lookups.isOnline) return t('Needs a connection to look up');
    return lookups.isAwaited(item)
      ? t('Looking it up…')
      : t('Not found. Tap to look again, or try other words.');
  };
  const noteOf = (item: RealizedItem) => {
    const { key, origin, food = '' } = item;
    if (followed[key]) return t('In your meal');
    // Below its sign, people would take them for the restaurant's.
    if (signOf(item) && canDescribe(item) && !food.startsWith('ext:brand:')) {
      return t('Numbers of an ordinary one, not the restaurant’s');
    }
    const unknown = reading.lines
      .flatMap(({ unresolved }) => unresolved)
      .filter(({ itemKey }) => itemKey === key);
    if (unknown.length > 0 && canDescribe(item) && !isOutsideFood(food) && !lookups.isAwaited(item)) {
      return t('Estimated without “{words}”', { words: unknown.map(({ text }) => text).join(' ') });
    }
    if (origin === 'ai') return t('Estimated from the description');
    if (origin !== 'source') return null;
    return food.startsWith('ext:brand:') ? t('From the restaurant menu') : t('From the food database');
  };

  const signOf = ({ key, brand }: RealizedItem) => {
    const slug = pickParts(reading.sources[key]?.pick).slug ?? (brand && slugOf(brand));
    return restaurants?.brands.find((restaurant) => restaurant.slug === slug)?.iconUrl;
  };

  return (
    <View style={[styles.screen, { backgroundColor: colors.background }]}>
      <ScreenHeader title={t('Describe your meal')} />
      <ScrollView contentContainerStyle={styles.page} keyboardShouldPersistTaps="handled">
        {lines.map(({ id, text }, place) => {
          const read = reading.lines.find((line) => line.id === id);
          const items = reading.items.filter(({ key }) => read?.itemKeys.includes(key));
          const changed = reading.items.filter(
            ({ key }) => read?.mode === 'edit' && read.editedKeys.includes(key),
          );
          const missing = (read?.unresolved ?? []).filter(({ isMissing }) => isMissing);
          const danger = answerDanger(readCare(text));
          return (
            <Card key={id} style={styles.line}>
              {danger && <Text color="error">{t(danger)}</Text>}
              <MarkedTextInput
                ref={(field) => {
                  if (field) fields.current.set(id, field);
                  else fields.current.delete(id);
                }}
                runs={highlightSpans(text, read?.highlights ?? []).map(({ role, ...run }) => ({
                  ...run,
                  ...(role && {
                    style: {
                      color: describeRoleColor(role, colors),
                      fontWeight: role === 'food' || role === 'brand' ? ('600' as const) : ('400' as const),
                    },
                  }),
                }))}
                value={text}
                onChangeText={(next) => changeLine(id, next)}
                placeholder={placeholderOf(place, reading.items.length > 0)}
                placeholderTextColor={colors.textTertiary}
                accessibilityLabel={t('Food line {number}', { number: place + 1 })}
                autoFocus={wanted === id}
                returnKeyType="next"
                submitBehavior="submit"
                onSubmitEditing={() => focus(addLineAfter(id))}
                onKeyPress={({ nativeEvent }) => {
                  const before = lines[place - 1];
                  if (nativeEvent.key !== 'Backspace' || text !== '' || !before) return;
                  focus(before.id);
                  removeLine(id);
                }}
                style={[typography.bodyLarge, styles.input]}
              />
              {changed.length > 0 && (
                <Text variant="bodySmall" color="textSecondary">
                  {t('Changed {foods}', { foods: changed.map(({ label }) => label).join(', ') })}
                </Text>
              )}
              {missing.length > 0 && (
                <Text variant="bodySmall" color="textSecondary">
                  {t('Not in your meal: {foods}', { foods: missing.map((piece) => piece.text).join(', ') })}
                </Text>
              )}
              {items.map((item) => (
                <DescribeItem
                  key={item.key}
                  item={item}
                  source={reading.sources[item.key]}
                  status={statusOf(item)}
                  note={noteOf(item)}
                  sign={signOf(item)}
                  trailing={
                    !canDescribe(item) && lookups.isAwaited(item) ? (
                      <ActivityIndicator size="small" color={colors.textTertiary} />
                    ) : undefined
                  }
                  onLookUp={lookups.isOnline && !lookups.isAwaited(item) ? lookups.askAgain : undefined}
                  onEdit={(op) => editItem(item.key, op)}
                  onPickSource={(family, pick) => pickSource(item.key, family, pick)}
                />
              ))}
            </Card>
          );
        })}
      </ScrollView>
      <BottomBar>
        <Button
          size="lg"
          icon={ready.length === 0 && isInMeal ? 'checkmark' : 'add'}
          title={
            ready.length > 0
              ? t('Add to meal · {kcal} {unit}', { kcal: wholeText(kcal), unit: energyUnit })
              : isInMeal
                ? t('Done')
                : t('Add to meal')
          }
          disabled={ready.length === 0 && !isInMeal}
          loading={isAdding && isAwaiting}
          onPress={add}
        />
      </BottomBar>
      <ConfirmDialog {...confirmDialog} />
    </View>
  );

  function placeholderOf(place: number, hasItems: boolean): string {
    if (place === 0) return t('Three egg omelet with cheese');
    return hasItems ? t('Add more, or change it: make it wheat') : t('Add another…');
  }
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { ...pageColumn, paddingVertical: spacing.sm, gap: spacing.md },
  line: { gap: spacing.xs },
  input: { minHeight: 44, paddingVertical: 11, paddingHorizontal: 0 },
});
