import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '#/components/type/Icon';
import { useLocalization } from '#/lib/localization/useLocalization';
import { STUDIO } from './studioColors';

export const DELETE_TARGET_HEIGHT = 108;

/** Where a sticker is dropped to be rid of it. */
export function DeleteTarget({ over }: { over: boolean }) {
  const { t } = useLocalization();
  const { bottom } = useSafeAreaInsets();
  return (
    <Animated.View
      accessible
      role="status"
      accessibilityLabel={over ? t('Release to delete') : t('Delete')}
      entering={FadeIn.duration(120)}
      exiting={FadeOut.duration(120)}
      style={[styles.bar, { height: DELETE_TARGET_HEIGHT + bottom, paddingBottom: bottom + 24 }]}
    >
      <View style={[styles.ring, over && styles.over]}>
        <Icon name="trash" size={over ? 26 : 22} color={STUDIO.text} />
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    alignItems: 'center',
    justifyContent: 'flex-end',
    pointerEvents: 'none',
  },
  ring: {
    width: 56,
    height: 56,
    borderRadius: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: STUDIO.text,
    backgroundColor: STUDIO.glass,
  },
  over: { transform: [{ scale: 1.2 }], backgroundColor: STUDIO.danger, borderColor: STUDIO.danger },
});
