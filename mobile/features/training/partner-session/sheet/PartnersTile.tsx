import type { SessionPartner } from '@corvanta/shared/src/training/partner-session/SessionPartner';
import { StyleSheet, View } from 'react-native';
import { Avatar } from '#/components/kit/Avatar';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { drawingOf } from '#/platform/accessibility/drawingOf';

const MOST_FACES = 3;
const OVERLAP = 12;
const RING = 3;

/** Who has joined. */
export function PartnersTile({ partners, size }: { partners: readonly SessionPartner[]; size: number }) {
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  const face = partners.length === 1 ? 64 : 44;
  return (
    <View
      {...drawingOf(t('{names} trains along', { names: partners.map(({ name }) => name).join(', ') }))}
      style={[
        styles.tile,
        {
          width: size,
          height: size,
          backgroundColor: colors.surface,
          borderColor: colors.borderLight,
          borderRadius: themeShape.radii['2xl'],
        },
      ]}
    >
      <View style={styles.faces}>
        {partners.slice(0, MOST_FACES).map(({ id, name, avatarUri, color }, place) => (
          <View key={id} style={[styles.ring, { borderColor: color }, place > 0 && styles.overlapping]}>
            <Avatar uri={avatarUri} name={name} isNamed size={face} />
          </View>
        ))}
      </View>
      <Icon name="checkmark-circle" size={22} color="success" />
    </View>
  );
}

const styles = StyleSheet.create({
  tile: { alignItems: 'center', justifyContent: 'center', gap: spacing.md, borderWidth: 1 },
  faces: { flexDirection: 'row' },
  ring: { borderWidth: RING, borderRadius: 999 },
  overlapping: { marginLeft: -OVERLAP - 2 * RING },
});
