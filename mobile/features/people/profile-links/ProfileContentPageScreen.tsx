import { ScrollView, StyleSheet, View } from 'react-native';
import { ErrorState } from '#/components/feedback/ErrorState';
import { LoadingSpinner } from '#/components/feedback/LoadingSpinner';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { Image } from '#/components/image/Image';
import { TipTapContentView } from '#/components/rich-text/TipTapContentView';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useGetCreatorProfileContentPage } from '#/lib/api/hooks/useGetCreatorProfileContentPage.generated';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootRouteParams } from '#/shell/navigation/useRootRouteParams';

/** A page that somebody has written for their profile. */
export function ProfileContentPageScreen() {
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  const { linkId } = useRootRouteParams<'ProfileContentPage'>();
  const { data, error, mutate } = useGetCreatorProfileContentPage(linkId);
  const page = data?.data;
  return (
    <View style={[styles.screen, { backgroundColor: colors.background }]}>
      <ScreenHeader title={page?.title ?? ''} />
      {page ? (
        <ScrollView contentContainerStyle={styles.page}>
          {page.thumbnail?.fileUrl && (
            <Image
              source={page.thumbnail.fileUrl}
              contentFit="cover"
              style={[styles.picture, { borderRadius: themeShape.radii.xl }]}
            />
          )}
          {page.subtitle && (
            <Text variant="bodyLarge" color="textSecondary">
              {page.subtitle}
            </Text>
          )}
          <TipTapContentView content={page.content} />
        </ScrollView>
      ) : error ? (
        <ErrorState
          variant="full"
          title={t('This page is not there')}
          message={t('It may have been taken down, or there is no connection.')}
          onRetry={() => void mutate()}
        />
      ) : (
        <LoadingSpinner />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { ...pageColumn, gap: spacing.lg, paddingTop: spacing.sm, paddingBottom: spacing['3xl'] },
  picture: { width: '100%', aspectRatio: 2 },
});
