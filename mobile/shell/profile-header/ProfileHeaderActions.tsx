import { StyleSheet, View } from 'react-native';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { useInDuoRail } from '#/components/two-pane/duoContexts';
import { Icon } from '#/components/type/Icon';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { InboxDoor } from '../chrome/inboxDoor';
import { useRootStackNavigation } from '../navigation/useRootStackNavigation';
import { COACHING_FEATURE_NAME } from '../workspaces/coaching';
import { HeaderPill } from './HeaderPill';

interface ProfileHeaderActionsProps {
  /** The actions lie on the cover picture. */
  onImage: boolean;
  /** This is the signed-in person's own profile. Only they get these actions. */
  isOwn: boolean;
  hasCoaching: boolean;
  hasGyms: boolean;
  onSettings: () => void;
}

/** The profile's way to coaching, gyms, settings and the inbox. */
export function ProfileHeaderActions({
  onImage,
  isOwn,
  hasCoaching,
  hasGyms,
  onSettings,
}: ProfileHeaderActionsProps) {
  const { t } = useLocalization();
  const { text, textOnImage } = useThemeColors();
  const navigation = useRootStackNavigation();
  const isInRail = useInDuoRail();
  const ink = onImage ? textOnImage : text;
  const pill = { ink, onImage };
  return (
    <View style={isInRail ? styles.column : styles.row}>
      {isOwn && hasCoaching && (
        <HeaderPill
          {...pill}
          icon="people-outline"
          label={t(COACHING_FEATURE_NAME)}
          onPress={() => navigation.navigate('FeatureHub', { feature: 'coaches' })}
        />
      )}
      {isOwn && hasGyms && (
        <HeaderPill
          {...pill}
          icon="business-outline"
          label={t('Gyms')}
          onPress={() => navigation.navigate('FeatureHub', { feature: 'gyms' })}
        />
      )}
      <IconHitboxButton
        accessibilityLabel={t('Settings')}
        onPress={onSettings}
        hitSlop={0}
        style={styles.icon}
      >
        <Icon name="settings-outline" size={23} color={ink} />
      </IconHitboxButton>
      {isOwn && <InboxDoor color={ink} />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  column: { alignItems: 'center', gap: spacing.xs },
  icon: { width: 44, height: 44 },
});
