import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { ErrorState } from '#/components/feedback/ErrorState';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { webPageAddress } from '#/lib/links/webPageAddress';
import { useLocalization } from '#/lib/localization/useLocalization';
import { openLink } from '#/platform/links/links';
import { WebPage } from '#/platform/web-view/WebPage';
import { useRootRouteParams } from '#/shell/navigation/useRootRouteParams';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** A web page under the app's own header. */
export function WebViewScreen() {
  const { t } = useLocalization();
  const { background, primary } = useThemeColors();
  const { url, title = '' } = useRootRouteParams<'WebView'>();
  return (
    <View style={[styles.fill, { backgroundColor: background }]}>
      <ScreenHeader title={title} />
      {webPageAddress(url) === 'load' ? (
        <WebPage
          url={url}
          onLeadsTo={follow}
          loading={
            <View style={styles.loading}>
              <ActivityIndicator size="large" color={primary} />
            </View>
          }
        />
      ) : (
        <ErrorState variant="full" title={t("This page can't be opened here")} />
      )}
    </View>
  );
}

function follow(url: string): boolean {
  const action = webPageAddress(url);
  if (action === 'handOver') openLink(url).catch(reportUnexpected);
  return action === 'load';
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  loading: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
