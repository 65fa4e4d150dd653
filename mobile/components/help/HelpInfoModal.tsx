import { ScrollView, StyleSheet, View } from 'react-native';
import { useLocalization } from '#/lib/localization/useLocalization';
import { BottomSheet } from '../sheet/BottomSheet';
import { useMobileTheme } from '../theme/useMobileTheme';
import { Icon } from '../type/Icon';
import { Text } from '../type/Text';
import { spacing } from '../type/tokens';
import { helpChipColors } from './helpChipColors';
import { type HelpItem, type HelpType, getHelpItems } from './helpTopics';

interface HelpInfoModalProps {
  visible: boolean;
  onClose: () => void;
  type: HelpType;
}

/** A sheet that explains one topic, a row for each thing to know. */
export const HelpInfoModal = ({ visible, onClose, type }: HelpInfoModalProps) => (
  <BottomSheet visible={visible} onClose={onClose} showCloseButton={false} maxHeight={0.8}>
    <ScrollView contentContainerStyle={styles.rows}>
      {getHelpItems(type).map((item) => (
        <HelpRow key={item.title.source} item={item} />
      ))}
    </ScrollView>
  </BottomSheet>
);

function HelpRow({ item }: { item: HelpItem }) {
  const { t } = useLocalization();
  return (
    <View style={styles.row}>
      <View style={styles.leading}>{item.customIcon ?? <HelpChip item={item} />}</View>
      <View style={styles.texts}>
        <View style={styles.titleLine}>
          <Text variant="label" style={styles.title}>
            {t(item.title)}
          </Text>
          {item.trailingLabel && (
            <Text variant="label" color="textSecondary">
              {t(item.trailingLabel)}
            </Text>
          )}
        </View>
        {item.description && (
          <Text variant="bodySmall" color="textSecondary" style={styles.description}>
            {t(item.description)}
          </Text>
        )}
      </View>
    </View>
  );
}

function HelpChip({ item }: { item: HelpItem }) {
  const { colors, themeShape, isDark } = useMobileTheme();
  const chip = helpChipColors(item, colors, isDark);
  const isSquare = item.iconShape === 'square';
  return (
    <View
      style={[
        styles.chip,
        isSquare ? { ...styles.square, borderRadius: themeShape.radii.lg } : styles.circle,
        {
          backgroundColor: chip.background,
          borderColor: chip.border,
          boxShadow: isSquare ? `0 4px 8px ${chip.shadow}` : `0 3px 6px ${chip.shadow}`,
        },
      ]}
    >
      <Icon name={item.icon} size={isSquare ? 20 : 16} color={chip.icon} />
    </View>
  );
}

const styles = StyleSheet.create({
  rows: { paddingHorizontal: spacing.lg, paddingTop: spacing.md, paddingBottom: spacing.sm, gap: spacing.xl },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: spacing.md },
  leading: { marginTop: 2 },
  texts: { flex: 1 },
  titleLine: { flexDirection: 'row', gap: spacing.md },
  title: { flex: 1 },
  description: { marginTop: 2, lineHeight: 19 },
  chip: { borderWidth: 1, alignItems: 'center', justifyContent: 'center' },
  square: { width: 44, height: 44 },
  circle: { width: 32, height: 32, borderRadius: 16 },
});
