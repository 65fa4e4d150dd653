import { DEMO_MINUTE } from '@corvanta/shared/src/gyms/demoClock';
import { formatMinuteClock } from '@corvanta/shared/src/utils/clockTime';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '#/components/kit/Button';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing, tabColumn } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { COMPACT_BUTTON } from '../marks/compactButton';

interface DemoBarProps {
  onCreate: () => void;
  /** The page has a next step of its own. */
  isQuiet?: boolean;
  /** The page above stands at the start of wide windows, as tabs do. */
  isBelowTabs?: boolean;
}

/** Says on every page that it isn't real, and leads to a gym that is. */
export function DemoBar({ onCreate, isQuiet = false, isBelowTabs = false }: DemoBarProps) {
  const { t } = useLocalization();
  const { bottom } = useSafeAreaInsets();
  const { card, borderLight } = useThemeColors();
  return (
    <View
      style={{ backgroundColor: card, borderTopWidth: 1, borderColor: borderLight, paddingBottom: bottom }}
    >
      <View style={[styles.row, isBelowTabs && tabColumn]}>
        <View style={styles.texts}>
          <Text variant="label">{t('This is a demo')}</Text>
          <Text variant="caption" color="textSecondary">
            {t('Always Wednesday, {time}. Nothing is sent or charged.', {
              time: formatMinuteClock(DEMO_MINUTE),
            })}
          </Text>
        </View>
        <Button
          variant={isQuiet ? 'secondary' : 'primary'}
          title={t('Create yours')}
          onPress={onCreate}
          style={COMPACT_BUTTON}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    ...pageColumn,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingVertical: spacing.sm,
  },
  texts: { flex: 1, gap: 1 },
});
