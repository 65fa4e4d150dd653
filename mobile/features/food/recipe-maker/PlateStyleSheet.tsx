/*
 * Shows the plate styles in a bottom sheet and closes it once one is picked. The parent owns both
 * the visibility and the chosen style; the sheet reports through onChange and onClose.
 */
import type { RecipePlateStyle } from '@corvanta/shared/src/food/meals/plateStyles';
import { ScrollView, StyleSheet } from 'react-native';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { PlateStyleOptions } from './describe/PlateStyleOptions';

interface PlateStyleSheetProps {
  /**
   * The sheet can't hide itself: onClose has to make this false.
   */
  visible: boolean;
  onClose: () => void;
  value: RecipePlateStyle;
  onChange: (value: RecipePlateStyle) => void;
}

/** Asks what the dish is to be drawn on. */
export function PlateStyleSheet({ visible, onClose, value, onChange }: PlateStyleSheetProps) {
  const { t } = useLocalization();
  return (
    <BottomSheet visible={visible} onClose={onClose} title={t('Plate')}>
      <ScrollView contentContainerStyle={styles.options}>
        <PlateStyleOptions
          value={value}
          onChange={(style) => {
            // The choice is reported first, then the sheet closes, also when the style picked is
            // the current one.
            onChange(style);
            onClose();
          }}
        />
      </ScrollView>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ options: { padding: spacing.lg } });
