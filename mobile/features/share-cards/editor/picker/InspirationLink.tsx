import { StyleSheet, View } from 'react-native';
import { Image } from '#/components/image/Image';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Icon } from '#/components/type/Icon';
import { borderRadius, spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { openLink } from '#/platform/links/links';
import { STUDIO } from '../../chrome/studioColors';
import { StudioText } from '../../chrome/StudioText';

/** Whom the studio thanks for its idea. The build names them. */
const INSPIRATION = {
  app: process.env.EXPO_PUBLIC_INSPIRATION_APP,
  author: process.env.EXPO_PUBLIC_INSPIRATION_AUTHOR,
  url: process.env.EXPO_PUBLIC_INSPIRATION_URL,
  picture: process.env.EXPO_PUBLIC_INSPIRATION_PICTURE,
};

/** Leads to the app that the studio learnt from. Shows nothing in builds that name none. */
export function InspirationLink() {
  const { t } = useLocalization();
  const { app, author, url, picture } = INSPIRATION;
  if (!app || !url) return null;
  return (
    <View style={styles.foot}>
      <View style={styles.divider} />
      <PressableOpacity
        accessibilityRole="link"
        accessibilityLabel={t('{app} on the App Store', { app })}
        onPress={() => openLink(url)}
        style={styles.link}
      >
        {picture && <Image source={{ uri: picture }} style={styles.logo} />}
        <View style={styles.words}>
          <StudioText variant="body" face="strong" numberOfLines={2}>
            {t('Inspired by {app}', { app })}
          </StudioText>
          {author && (
            <StudioText color={STUDIO.textDim}>{t('By {author}, on the App Store', { author })}</StudioText>
          )}
        </View>
        <Icon name="arrow-forward" size={18} color={STUDIO.textDim} />
      </PressableOpacity>
    </View>
  );
}

const styles = StyleSheet.create({
  foot: { marginTop: spacing.xl, paddingHorizontal: spacing.lg, gap: spacing.lg },
  divider: { height: StyleSheet.hairlineWidth, backgroundColor: STUDIO.divider },
  link: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: 44 },
  logo: { width: 44, height: 44, borderRadius: borderRadius.md },
  words: { flex: 1 },
});
