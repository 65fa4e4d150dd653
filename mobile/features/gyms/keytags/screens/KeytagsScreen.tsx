import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BottomBar } from '#/components/docked/BottomBar';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { Button } from '#/components/kit/Button';
import { EmptyState } from '#/components/kit/EmptyState';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { syncKeytags, useKeytags } from '../keytagStore';
import { TagPass } from './TagPass';

/** All codes with which a person gets into gyms. */
export function KeytagsScreen() {
  const { t } = useLocalization();
  const { background } = useThemeColors();
  const navigation = useRootStackNavigation();
  const { gyms, own } = useKeytags();
  useEffect(() => void syncKeytags(), []);
  const isEmpty = gyms.length + own.length === 0;
  return (
    <View style={[styles.fill, { backgroundColor: background }]}>
      <ScreenHeader title={t('Your tags')} />
      <ScrollView contentContainerStyle={[styles.content, isEmpty && styles.middle]}>
        {isEmpty && (
          <EmptyState
            icon="barcode-outline"
            title={t('Leave the tag at home')}
            message={t('Scan the code on your key ring once. From then on your phone opens the door.')}
          />
        )}
        {gyms.map((tag) => (
          <TagPass
            key={tag.orgId}
            tag={tag}
            onPress={() => navigation.navigate('Keytag', { tagId: tag.orgId })}
          />
        ))}
        {own.map((tag) => (
          <TagPass key={tag.id} tag={tag} onPress={() => navigation.navigate('Keytag', { tagId: tag.id })} />
        ))}
      </ScrollView>
      <BottomBar>
        <Button
          size="lg"
          icon="scan-outline"
          title={t('Add a tag')}
          onPress={() => navigation.navigate('KeytagScanner')}
        />
      </BottomBar>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: {
    ...pageColumn,
    flexGrow: 1,
    paddingTop: spacing.sm,
    paddingBottom: spacing['2xl'],
    gap: spacing.md,
  },
  middle: { justifyContent: 'center' },
});
