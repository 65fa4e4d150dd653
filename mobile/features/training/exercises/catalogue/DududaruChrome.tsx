import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { HIT_SLOP_10 } from '#/components/kit/constants';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { useLocalization } from '#/lib/localization/useLocalization';
import { FloatingChrome } from '#/shell/chrome/FloatingChrome';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';

interface DududaruChromeProps {
  scrollY: SharedValue<number>;
  secondary?: ReactNode;
  children: ReactNode;
}

/** The catalogue's header, with the way to the calculators. */
export function DududaruChrome({ scrollY, secondary, children }: DududaruChromeProps) {
  const { t } = useLocalization();
  const { background } = useThemeColors();
  const { top } = useSafeAreaInsets();
  const navigation = useRootStackNavigation();
  return (
    <View style={[styles.fill, { backgroundColor: background }]}>
      <FloatingChrome
        title={t('The Dududaru')}
        topInset={top}
        scrollY={scrollY}
        inboxDoor={false}
        secondary={secondary}
        rightElement={
          <IconHitboxButton
            accessibilityLabel={t('Open tools')}
            hitSlop={HIT_SLOP_10}
            onPress={() => navigation.navigate('Tools')}
            style={styles.button}
          >
            <Icon name="calculator-outline" size={24} />
          </IconHitboxButton>
        }
      >
        {children}
      </FloatingChrome>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, button: { width: 44, height: 44 } });
