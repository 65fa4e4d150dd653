import { readableResources } from '@corvanta/shared/src/programs/programRecords';
import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { toast } from '#/components/toast/toast';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useGetProgramResources } from '#/lib/api/hooks/useGetProgramResources.generated';
import { webPageAddress } from '#/lib/links/webPageAddress';
import { useLocalization } from '#/lib/localization/useLocalization';
import { openLink } from '#/platform/links/links';

/** What the author gives along to read elsewhere. */
export function ProgramResourcesList({ programId }: { programId: string }) {
  const { t } = useLocalization();
  const { data } = useGetProgramResources(programId, {
    shouldFetch: programId !== '',
    query: { revalidateOnFocus: false },
  });
  // Documents of our own open once the app has a place to read them.
  const links = readableResources(data?.data ?? []).filter(
    ({ url }) => url && webPageAddress(url) === 'load',
  );
  if (links.length === 0) return null;
  return (
    <View style={styles.list}>
      <Text variant="caption" color="textTertiary" style={styles.label}>
        {t('More from this program')}
      </Text>
      {links.map(({ programResourceId, title, url }) => (
        <ExternalLinkRow key={programResourceId} title={title ?? ''} url={url ?? ''} />
      ))}
    </View>
  );
}

function ExternalLinkRow({ title, url }: { title: string; url: string }) {
  const { t } = useLocalization();
  const open = () => openLink(url).catch(() => toast.error(t('This link could not be opened')));
  return (
    <Card onPress={open} padding="px-4 py-3" style={styles.row} accessibilityLabel={title}>
      <View style={styles.texts}>
        <Text variant="label">{title}</Text>
        <Text variant="bodySmall" color="textTertiary">
          {hostOf(url)}
        </Text>
      </View>
      <Icon name="open-outline" size={18} color="textTertiary" />
    </Card>
  );
}

const hostOf = (url: string) => (URL.canParse(url) ? new URL(url).host.replace(/^www\./, '') : url);

const styles = StyleSheet.create({
  list: { gap: spacing.sm },
  label: { textTransform: 'uppercase', letterSpacing: 0.6 },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1 },
});
