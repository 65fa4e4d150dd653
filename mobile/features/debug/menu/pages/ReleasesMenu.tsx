import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { MenuSection } from '#/components/rows/MenuSection';
import { spacing } from '#/components/type/tokens';
import { SectionTitle } from '#/features/debug/kit/SectionTitle';
import { ReviewAsk } from '#/features/onboarding/reviews/ReviewAsk';
import { currentReleaseKey } from '#/features/onboarding/whats-new/releaseSeen';
import { WhatsNewBody } from '#/features/onboarding/whats-new/WhatsNewBody';
import { showRequiredUpdatePreview } from '#/lib/health-check/requiredUpdate';
import { SITE_ORIGIN } from '#/lib/site/siteOrigin';
import { appVersion } from '#/platform/app-info/appInfo';
import { openAddress } from '#/shell/requests/openAddress';
import { MenuLink } from '../MenuLink';

/** Looking at these counts for nothing: no release counts as seen, and nobody as asked. */
export function ReleasesMenu() {
  const [isAsking, setAsking] = useState(false);
  const [showsNews, setShowsNews] = useState(false);
  const release = currentReleaseKey();
  return (
    <View style={styles.page}>
      <MenuSection margin="mx-0">
        <MenuLink
          staysHere
          title="Required update"
          subtitle="The notice for versions that the server no longer takes"
          icon="arrow-up-circle-outline"
          onPress={() =>
            showRequiredUpdatePreview({
              currentVersion: appVersion,
              minimumVersion: '99.0.0',
              updateUrl: SITE_ORIGIN,
            })
          }
        />
        <MenuLink
          staysHere
          title="Review card"
          subtitle="Asks the store for nothing"
          icon="star-outline"
          onPress={() => setAsking(true)}
        />
        <MenuLink
          staysHere
          title="News on their preview channel"
          subtitle={`Of ${release ?? appVersion}, or of the release after it`}
          icon="sparkles-outline"
          onPress={() => setShowsNews(true)}
        />
      </MenuSection>
      {isAsking && (
        <ReviewAsk isPreview source="hidden-menu" release={release} onClose={() => setAsking(false)} />
      )}
      {showsNews && (
        <>
          <SectionTitle title="Preview channel" />
          <WhatsNewBody
            release={release}
            channel="preview"
            onOpenLink={(path) => openAddress(`${SITE_ORIGIN}${path}`)}
          />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ page: { gap: spacing.sm } });
