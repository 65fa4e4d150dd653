import { StyleSheet, View } from 'react-native';
import { useLocalization } from '#/lib/localization/useLocalization';
import { IconHitboxButton } from '../press/IconHitboxButton';
import { useThemeColors } from '../theme/useMobileTheme';
import { Icon } from '../type/Icon';
import type { RailBeside } from './duoTypes';

interface RailNavProps {
  beside: RailBeside;
  /** The control stands inside what the rail is beside, and reaches out over the rail. */
  within?: boolean | undefined;
  onBack: () => void;
}

/** The way back, in the rail beside a screen. */
export function RailNav({ beside: { rail, top }, within = false, onBack }: RailNavProps) {
  const { t } = useLocalization();
  const colors = useThemeColors();
  const edge = within ? -rail.width : 0;
  return (
    <View style={[styles.place, { top, width: rail.width, [rail.side]: edge }]}>
      <IconHitboxButton
        accessibilityLabel={t('Back')}
        onPress={onBack}
        hitSlop={8}
        style={[styles.button, { backgroundColor: colors.card, borderColor: colors.borderLight }]}
      >
        <Icon name="chevron-back" size={24} />
      </IconHitboxButton>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', alignItems: 'center', pointerEvents: 'box-none', zIndex: 12 },
  button: { width: 48, height: 48, borderRadius: 24, borderWidth: 1 },
});
