import { ActivityIndicator, StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { borderRadius, spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { STUDIO } from './studioColors';
import { StudioText } from './StudioText';

interface BusyOverlayProps {
  title: string;
  /** From 0 to 1, where it is known. */
  progress?: number | null | undefined;
  onCancel?: (() => void) | undefined;
}

/** Holds the studio still while something is made. */
export function BusyOverlay({ title, progress, onCancel }: BusyOverlayProps) {
  const { t } = useLocalization();
  const percent = typeof progress === 'number' ? Math.round(progress * 100) : null;
  return (
    <Animated.View entering={FadeIn.duration(160)} style={styles.scrim}>
      <View style={styles.card}>
        {percent === null && <ActivityIndicator accessibilityLabel={title} color={STUDIO.text} />}
        <StudioText variant="body" face="strong" align="center">
          {title}
        </StudioText>
        {percent !== null && (
          <>
            <View
              accessibilityRole="progressbar"
              accessibilityLabel={title}
              aria-valuenow={percent}
              style={styles.track}
            >
              <View style={[styles.done, { width: `${percent}%` }]} />
            </View>
            <StudioText color={STUDIO.textDim} style={styles.percent}>{`${percent}%`}</StudioText>
          </>
        )}
        {onCancel && (
          <PressableOpacity
            accessibilityRole="button"
            accessibilityLabel={t('Cancel')}
            haptic="selection"
            onPress={onCancel}
            style={styles.cancel}
          >
            <StudioText variant="body" color={STUDIO.textDim}>
              {t('Cancel')}
            </StudioText>
          </PressableOpacity>
        )}
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  scrim: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.6)',
  },
  card: {
    width: 240,
    padding: spacing.xl,
    paddingBottom: spacing.lg,
    gap: spacing.md,
    alignItems: 'center',
    borderRadius: borderRadius.xl,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: STUDIO.dockBorder,
    backgroundColor: STUDIO.dock,
  },
  track: {
    width: '100%',
    height: 6,
    borderRadius: 3,
    overflow: 'hidden',
    backgroundColor: STUDIO.button,
  },
  done: { height: '100%', borderRadius: 3, backgroundColor: STUDIO.active },
  percent: { fontVariant: ['tabular-nums'] },
  cancel: { minHeight: 44, paddingHorizontal: spacing.lg, justifyContent: 'center' },
});
