import { nicheFromCode, NICHE_LABEL } from '@corvanta/shared/src/gyms/gymNiches';
import type { GymOrg } from '@corvanta/shared/src/gyms/GymOrg';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { gymGround } from '../marks/gymGround';
import { gymLook } from '../marks/gymLook';
import { GymMark } from '../marks/GymMark';

/** A gym introduces itself in its own colours. */
export function GymHero({ org }: { org: GymOrg }) {
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  const { name, city, niche: code, tagline, brandAccent, brandOnAccent } = org;
  const niche = nicheFromCode(code);
  const place = [city, niche && t(NICHE_LABEL[niche])].filter(Boolean).join(' · ');
  const look = gymLook(org);
  return (
    <LinearGradient
      role="heading"
      {...gymGround(org)}
      style={[styles.hero, { borderRadius: themeShape.radii.lg, borderColor: colors.borderLight }]}
    >
      <GymMark {...look} accent={brandOnAccent} onAccent={brandAccent} size={52} />
      <View style={styles.texts}>
        <Text variant="h2" role="none" color={brandOnAccent} numberOfLines={2}>
          {name}
        </Text>
        {place ? (
          <Text variant="label" color={brandOnAccent} numberOfLines={1} style={styles.faded}>
            {place}
          </Text>
        ) : null}
        {tagline ? (
          <Text color={brandOnAccent} numberOfLines={2} style={styles.faded}>
            {tagline}
          </Text>
        ) : null}
      </View>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  hero: { flexDirection: 'row', alignItems: 'center', gap: spacing.lg, padding: spacing.lg, borderWidth: 1 },
  texts: { flex: 1, gap: spacing.xs },
  faded: { opacity: 0.88 },
});
