import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useGoBack } from '#/components/header/ScreenHeaderButton';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { StudioBackButton } from '../../chrome/StudioBackButton';
import { StudioIconButton } from '../../chrome/StudioIconButton';
import type { useVaviDocument } from '../document/useVaviDocument';

export const STUDIO_BAR_HEIGHT = 52;

type StudioBarProps = Pick<ReturnType<typeof useVaviDocument>, 'undo' | 'redo' | 'canUndo' | 'canRedo'>;

/** One step back, one forth, and the way out. */
export function StudioBar({ undo, redo, canUndo, canRedo }: StudioBarProps) {
  const { t } = useLocalization();
  const { top } = useSafeAreaInsets();
  const goBack = useGoBack();
  return (
    <View style={[styles.bar, { top }]}>
      <StudioBackButton onPress={goBack} />
      <StudioIconButton
        icon="arrow-undo"
        surface="bare"
        disabled={!canUndo}
        accessibilityLabel={t('Undo')}
        onPress={undo}
      />
      <StudioIconButton
        icon="arrow-redo"
        surface="bare"
        disabled={!canRedo}
        accessibilityLabel={t('Redo')}
        onPress={redo}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: spacing.xs,
    height: STUDIO_BAR_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xs,
  },
});
