/*
 * Loads the resources of a program and lists as cards those that can be opened here. An entry with
 * a url becomes a row that hands the address to openLink. An entry without one becomes a row that
 * holds its rich text and shows it in a bottom sheet. Both kinds draw themselves through the same
 * card, so they differ in icon, second line and what a press does.
 */
import { readableResources } from '@corvanta/shared/src/training/programs/programRecords';
import type { ProgramResource } from '@corvanta/shared/src/training/programs/ProgramResource';
import { normalizeToTipTapNode } from '@corvanta/shared/src/text/rich-text/normalizeToTipTapNode';
import { prepareInstructionContent } from '@corvanta/shared/src/text/rich-text/prepareInstructionContent';
import { useMemo, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { TipTapContentView } from '#/components/rich-text/TipTapContentView';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { toast } from '#/components/toast/toast';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useGetProgramResources } from '#/lib/api/hooks/useGetProgramResources.generated';
import { webPageAddress } from '#/lib/links/webPageAddress';
import { useLocalization } from '#/lib/localization/useLocalization';
import { openLink } from '#/platform/links/links';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** Documents of our own, and web pages: an author's link may lead to any other place. */
const canOpen = ({ url, contentTipTapJson }: ProgramResource) =>
  url ? webPageAddress(url) === 'load' : Boolean(contentTipTapJson);

/** What the author gives along to read. */
export function ProgramResourcesList({ programId }: { programId: string }) {
  const { t } = useLocalization();
  // An empty id holds the request back, so the component can be mounted before the program is
  // known. Coming back into focus does not ask again.
  const { data } = useGetProgramResources(programId, {
    shouldFetch: programId !== '',
    query: { revalidateOnFocus: false },
  });
  // Until data arrives the list is empty, and the heading stays away with it. The filter looks at
  // url first, as the rows below do: an entry with both a url and a text is judged and shown as a
  // link, and its text is not used.
  const resources = readableResources(data?.data ?? []).filter(canOpen);
  if (resources.length === 0) return null;
  return (
    <View style={styles.list}>
      <Text variant="caption" color="textTertiary" style={styles.label}>
        {t('More from this program')}
      </Text>
      {resources.map(({ programResourceId, title, url, contentTipTapJson }) =>
        url ? (
          <ExternalLinkRow key={programResourceId} title={title ?? ''} url={url} />
        ) : (
          <ResourcePageRow key={programResourceId} title={title ?? ''} content={contentTipTapJson} />
        ),
      )}
    </View>
  );
}

function ExternalLinkRow({ title, url }: { title: string; url: string }) {
  const { t } = useLocalization();
  // A rejected openLink ends here: it is reported and the person gets a toast, so the press leaves
  // no unhandled rejection behind.
  const open = () =>
    openLink(url).catch((failure: unknown) => {
      reportUnexpected(failure);
      toast.error(t('This link could not be opened'));
    });
  return <ResourceRow icon="open-outline" {...{ title }} line={hostOf(url)} onPress={open} />;
}

function ResourcePageRow({ title, content }: { title: string; content: unknown }) {
  const { t } = useLocalization();
  const [isOpen, setIsOpen] = useState(false);
  // The preparation gets a deep copy, so whatever it changes in the tree cannot reach the fetched
  // content, which other readers may share. The memo keeps one document while the sheet opens and
  // closes; only new content builds another.
  const document = useMemo(
    () => prepareInstructionContent(structuredClone(normalizeToTipTapNode(content))),
    [content],
  );
  return (
    <>
      <ResourceRow
        icon="document-text-outline"
        title={title}
        line={t('To read')}
        onPress={() => setIsOpen(true)}
      />
      <BottomSheet visible={isOpen} onClose={() => setIsOpen(false)} title={title} deferContent>
        <ScrollView contentContainerStyle={styles.page}>
          <TipTapContentView content={document} />
        </ScrollView>
      </BottomSheet>
    </>
  );
}

interface ResourceRowProps {
  icon: IconName;
  title: string;
  /**
   * The second line of the card: the host for a link, a fixed phrase for a text.
   */
  line: string;
  /**
   * Typed as unknown so that a handler may return a promise, as the one of the link row does.
   */
  onPress: () => unknown;
}

const ResourceRow = ({ icon, title, line, onPress }: ResourceRowProps) => (
  <Card onPress={onPress} padding="px-4 py-3" style={styles.row} accessibilityLabel={title}>
    <View style={styles.texts}>
      <Text variant="label">{title}</Text>
      <Text variant="bodySmall" color="textTertiary">
        {line}
      </Text>
    </View>
    <Icon name={icon} size={18} color="textTertiary" />
  </Card>
);

const hostOf = (url: string) => (URL.canParse(url) ? new URL(url).host.replace(/^www\./, '') : url);

const styles = StyleSheet.create({
  list: { gap: spacing.sm },
  label: { textTransform: 'uppercase', letterSpacing: 0.6 },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1 },
  page: { paddingHorizontal: spacing.lg, paddingBottom: spacing.lg },
});
