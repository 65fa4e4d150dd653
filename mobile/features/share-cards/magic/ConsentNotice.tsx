import { GARMIN_CREDIT } from '@corvanta/shared/src/health/garminNames';
import { StyleSheet } from 'react-native';
import { LiveRegion } from '#/components/feedback/LiveRegion';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { borderRadius, spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { DOCK } from '../chrome/studioColors';
import { StudioText } from '../chrome/StudioText';

/** Why no pictures were made of a watch's data, and where that is decided. */
export function ConsentNotice({ onOpen }: { onOpen: () => void }) {
  const { t } = useLocalization();
  return (
    <LiveRegion role="alert" style={styles.notice}>
      <StudioText variant="body">
        {t(
          'This activity comes from {source}. Pictures can be made of it once you allow AI features to use that data.',
          { source: GARMIN_CREDIT },
        )}
      </StudioText>
      <PressableOpacity accessibilityRole="button" onPress={onOpen} style={styles.button}>
        <StudioText variant="body" face="strong" color="#FFD60A">
          {t('Open the settings')}
        </StudioText>
      </PressableOpacity>
    </LiveRegion>
  );
}

const styles = StyleSheet.create({
  notice: {
    maxWidth: 420,
    padding: spacing.lg,
    paddingBottom: spacing.xs,
    borderRadius: borderRadius.lg,
    borderWidth: 1,
    borderColor: DOCK.chipBorder,
    backgroundColor: DOCK.chipBg,
  },
  button: { height: 44, justifyContent: 'center', alignSelf: 'flex-start' },
});
