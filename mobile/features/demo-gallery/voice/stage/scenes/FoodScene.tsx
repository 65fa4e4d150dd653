/*
 * Draws the breakfast screen in two parts: a header that seats the microphone inside the search
 * field, and a body of food cards. Only the first card depends on the session, and it appears with
 * the first food receipt. The foods and recipes below it are fixed text that fills out the screen.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { splitReceipt } from '../lines';
import { useVoicePart } from '../useVoiceDemo';
import { isFoodReceipt } from '../voiceSession';
import { Card } from './Card';
import { Row } from './Row';

/**
 * The search field is a picture of one and takes no typing. Its text grows to fill the row, which
 * pushes the seat to the right end.
 */
export function FoodHeader({ seat }: { seat: ReactNode }) {
  const { colors, themeShape } = useMobileTheme();
  return (
    <View style={styles.header}>
      <View style={styles.bar}>
        <Icon name="chevron-back" size={24} />
        <Text variant="h2">Breakfast</Text>
      </View>
      <View style={[styles.field, { backgroundColor: colors.surface, borderRadius: themeShape.radii.full }]}>
        <Icon name="search" size={20} color="textSecondary" />
        <Text variant="bodyLarge" color="textSecondary" numberOfLines={1} style={styles.grow}>
          Search or describe a meal
        </Text>
        {seat}
      </View>
    </View>
  );
}

/**
 * The labels serve as React keys in the list, so no two may be the same.
 */
const USUAL: { icon: IconName; label: string; value: string }[] = [
  { icon: 'cafe-outline', label: 'Black coffee', value: '2 kcal' },
  { icon: 'nutrition-outline', label: 'Apple', value: '95 kcal' },
  { icon: 'leaf-outline', label: 'Porridge with berries', value: '310 kcal' },
  { icon: 'fish-outline', label: 'Salmon on rye', value: '280 kcal' },
  { icon: 'pizza-outline', label: 'Avocado toast', value: '290 kcal' },
  { icon: 'egg-outline', label: 'Scrambled eggs', value: '180 kcal' },
  { icon: 'water-outline', label: 'Orange juice', value: '110 kcal' },
];

/** Breakfast is being put together. What is spoken comes in above what the person usually has. */
export function FoodBody() {
  // The selector returns the history itself and the filter runs outside it, because `filter` makes
  // a new array on each call, and a fresh array never equals the one before.
  const foods = useVoicePart(({ history }) => history).filter(isFoodReceipt);
  return (
    <>
      {foods.length > 0 && (
        <Card>
          {foods.map(({ id, kind, text }) => {
            // “Boiled eggs · 156 kcal” becomes the label “Boiled eggs” and the value “156 kcal”. A
            // text without a separator has no label, hence the empty string that `Row` gets below.
            const { label, value } = splitReceipt(text);
            // A queued food still lacks its amount, so “Yogurt · waits in your tray” keeps its
            // label, but shows “How much?” for a value, a clock for an icon and no tick.
            const isWaiting = kind === 'queued';
            return (
              <Row
                key={id}
                icon={isWaiting ? 'time-outline' : 'restaurant-outline'}
                label={label ?? ''}
                value={isWaiting ? 'How much?' : value}
                done={!isWaiting}
              />
            );
          })}
        </Card>
      )}
      <Text variant="h4">Eaten lately</Text>
      <Card>
        {USUAL.map((food) => (
          <Row key={food.label} {...food} done={false} />
        ))}
      </Card>
      <Text variant="h4">Your recipes</Text>
      <Card>
        <Row icon="book-outline" label="Overnight oats" value="380 kcal" done={false} />
        <Row icon="book-outline" label="Green shakshuka" value="420 kcal" done={false} />
        <Row icon="book-outline" label="Banana pancakes" value="350 kcal" done={false} />
      </Card>
    </>
  );
}

const styles = StyleSheet.create({
  header: { gap: spacing.sm },
  bar: { minHeight: 40, flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  field: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, paddingLeft: spacing.lg },
  grow: { flex: 1 },
});
