import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AddMark } from '#/components/kit/AddMark';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { FoodAvatar } from './FoodAvatar';

interface FoodRowProps {
  name: string;
  brand?: string | null | undefined;
  imageUrl?: string | null | undefined;
  /** Its calories and serving. */
  line: string;
  /** Stands below the line. */
  note?: ReactNode;
  /** Without it the row only shows the food. */
  onPress?: (() => void) | undefined;
  /** What adds it, where that isn't the press itself. */
  trailing?: ReactNode;
}

/** A food that can be opened, or added at once. */
export function FoodRow({ name, brand, imageUrl, line, note, onPress, trailing }: FoodRowProps) {
  const food = (
    <>
      <FoodAvatar name={name} brand={brand} imageUrl={imageUrl} size={44} />
      <View style={styles.texts}>
        <Text variant="label" numberOfLines={2}>
          {name}
        </Text>
        <Text variant="bodySmall" color="textSecondary" numberOfLines={1}>
          {brand ? `${brand} · ${line}` : line}
        </Text>
        {note}
      </View>
    </>
  );
  return (
    <View style={styles.row}>
      {onPress ? (
        <PressableOpacity accessibilityRole="button" onPress={onPress} style={styles.food}>
          {food}
          {!trailing && <AddMark />}
        </PressableOpacity>
      ) : (
        <View style={styles.food}>{food}</View>
      )}
      {trailing}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, minHeight: 64 },
  food: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: 60 },
  texts: { flex: 1, gap: 2, paddingVertical: spacing.sm },
});
