import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { type AnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useHoldsDockedTop } from '#/components/docked/useDockedRowTop';
import { Button } from '#/components/kit/Button';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { pageColumn, spacing } from '#/components/type/tokens';
import { TourZone } from '#/features/tours/guided-tours/TourZone';
import { useLocalization } from '#/lib/localization/useLocalization';

interface CompletionBarProps {
  /** "Continue" right after the workout, "Done" when an older workout is opened again. */
  next: 'continue' | 'done';
  onNext: () => void;
  onShare: () => unknown;
  /** Stands above the two buttons. */
  children?: ReactNode;
  style: AnimatedStyle<ViewStyle>;
  onHeightChange: (height: number) => void;
}

const FADE = spacing['2xl'];

/** What to do next, over the foot of the page. */
export function CompletionBar({
  next,
  onNext,
  onShare,
  children,
  style,
  onHeightChange,
}: CompletionBarProps) {
  const { t } = useLocalization();
  const { background } = useThemeColors();
  const { bottom } = useSafeAreaInsets();
  const [height, setHeight] = useState(0);
  useHoldsDockedTop(height - FADE);
  return (
    <Animated.View
      onLayout={({ nativeEvent: { layout } }) => {
        setHeight(layout.height);
        onHeightChange(layout.height);
      }}
      style={[styles.bar, style]}
    >
      <LinearGradient colors={[colorWithOpacity(background, 0), background]} style={styles.fade} />
      <View
        style={[styles.ground, { backgroundColor: background, paddingBottom: Math.max(bottom, spacing.lg) }]}
      >
        {children}
        <View style={styles.row}>
          <View style={styles.share}>
            <Button size="lg" variant="secondary" icon="share-outline" title={t('Share')} onPress={onShare} />
          </View>
          <TourZone
            stepKey="next"
            name={t('Make it yours')}
            description={t('Give it a name and a photo, and decide who may see it.')}
            style={styles.next}
          >
            {next === 'continue' ? (
              <Button size="lg" icon="arrow-forward" title={t('Continue')} onPress={onNext} />
            ) : (
              <Button size="lg" icon="checkmark" title={t('Done')} onPress={onNext} />
            )}
          </TourZone>
        </View>
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', left: 0, right: 0, bottom: 0, pointerEvents: 'box-none' },
  fade: { height: FADE, pointerEvents: 'none' },
  ground: { ...pageColumn, maxWidth: undefined, gap: spacing.md },
  row: { width: '100%', maxWidth: 688, alignSelf: 'center', flexDirection: 'row', gap: spacing.md },
  share: { minWidth: '32%' },
  next: { flex: 1 },
});
