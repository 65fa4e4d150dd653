import type { DiaryWeekDay } from '@corvanta/shared/src/food/nutrition/diary/diaryWeek';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { MacroCard } from './MacroCard';
import type { NutrientTileRecord } from './nutrientTileFor';

interface NutrientSheetProps {
  visible: boolean;
  /** The nutrient that was pressed. It stays while the sheet goes. */
  tile: NutrientTileRecord | null;
  day: string;
  today: string;
  week: readonly DiaryWeekDay[];
  onSelectDay: (day: string) => void;
  onClose: () => void;
  children?: ReactNode;
}

/** A nutrient over the week. */
export function NutrientSheet({ visible, tile, day, onClose, children, ...card }: NutrientSheetProps) {
  const { t } = useLocalization();
  return (
    <BottomSheet visible={visible} onClose={onClose} title={tile ? t(tile.label) : ''}>
      <ScrollView contentContainerStyle={styles.content}>
        {tile && <MacroCard {...card} tile={tile} selectedDay={day} />}
        {children}
      </ScrollView>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ content: { gap: spacing.xl, padding: spacing.lg } });
