import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import type { WhatsNewChannel } from '@corvanta/shared/src/onboarding/whats-new/objectKeys';
import type {
  WhatsNewDocument,
  WhatsNewFeature,
  WhatsNewItem,
} from '@corvanta/shared/src/onboarding/whats-new/parseWhatsNew';
import { StyleSheet, View } from 'react-native';
import { Image } from '#/components/image/Image';
import { Bone } from '#/components/kit/Bone';
import { Card } from '#/components/kit/Card';
import { EmptyState } from '#/components/kit/EmptyState';
import { Section } from '#/components/rows/Section';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { isIconName } from '#/components/type/isIconName';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { MEDIA_BASE_URL } from '#/lib/content/contentHost';
import { useLocalization } from '#/lib/localization/useLocalization';
import { ActionLink } from './ActionLink';
import { useWhatsNew } from './useWhatsNew';

interface WhatsNewBodyProps {
  release: string | null;
  channel?: WhatsNewChannel;
  onOpenLink: (path: string) => void;
}

const toIcon = (name: string) => (isIconName(name) ? name : 'sparkles');

/** The news of one release. */
export function WhatsNewBody({ release, channel = 'live', onOpenLink }: WhatsNewBodyProps) {
  const { t } = useLocalization();
  const notes = useWhatsNew(release, channel);
  if (!notes) {
    return (
      <View aria-busy style={styles.features}>
        {[0, 1, 2].map((row) => (
          <Bone key={row} height={132} borderRadius={16} />
        ))}
      </View>
    );
  }
  if (notes.kind === 'ready') return <Notes notes={notes.release} onOpenLink={onOpenLink} />;
  return (
    <EmptyState
      icon="sparkles-outline"
      title={notes.kind === 'missing' ? t('No news yet') : t('The news could not be fetched')}
      message={
        notes.kind === 'missing'
          ? t('We write here what a new version brings.')
          : t('Try it again with a connection.')
      }
    />
  );
}

function Notes({ notes, onOpenLink }: { notes: WhatsNewDocument; onOpenLink: (path: string) => void }) {
  const { features, alsoNew } = notes;
  return (
    <View style={styles.notes}>
      <View style={styles.features}>
        {features.map((feature) => (
          <Feature key={feature.title} feature={feature} onOpenLink={onOpenLink} />
        ))}
      </View>
      {alsoNew && (
        <Section title={alsoNew.title}>
          <View style={styles.rows}>
            {alsoNew.items.map((item) => (
              <Row key={item.title} item={item} onOpenLink={onOpenLink} />
            ))}
          </View>
        </Section>
      )}
    </View>
  );
}

function Feature({ feature, onOpenLink }: { feature: WhatsNewFeature; onOpenLink: (path: string) => void }) {
  const { primaryText } = useThemeColors();
  const { title, body, icon, tint, image, link, action } = feature;
  const color = tint ?? primaryText;
  return (
    <Card style={styles.feature}>
      {image && <Image source={`${MEDIA_BASE_URL}/${image}`} contentFit="cover" style={styles.picture} />}
      <View style={[styles.tile, { backgroundColor: colorWithOpacity(color, 0.16) }]}>
        <Icon name={toIcon(icon)} size={26} color={color} />
      </View>
      <View style={styles.texts}>
        <Text variant="h4" role="heading">
          {title}
        </Text>
        <Text color="textSecondary">{body}</Text>
        {link && <ActionLink path={link} label={action ?? undefined} onOpenLink={onOpenLink} />}
      </View>
    </Card>
  );
}

const Row = ({ item, onOpenLink }: { item: WhatsNewItem; onOpenLink: (path: string) => void }) => (
  <View style={styles.row}>
    <Icon name={toIcon(item.icon)} size={22} color="textSecondary" />
    <View style={styles.texts}>
      <Text variant="label">{item.title}</Text>
      <Text variant="bodySmall" color="textSecondary">
        {item.body}
      </Text>
      {item.link && <ActionLink path={item.link} label={item.action ?? undefined} onOpenLink={onOpenLink} />}
    </View>
  </View>
);

const styles = StyleSheet.create({
  notes: { gap: spacing['2xl'] },
  features: { gap: spacing.md },
  feature: { gap: spacing.md },
  picture: { width: '100%', aspectRatio: 2, borderRadius: 12 },
  tile: { width: 48, height: 48, borderRadius: 14, alignItems: 'center', justifyContent: 'center' },
  texts: { flexShrink: 1, gap: spacing.xs },
  rows: { gap: spacing.xl, paddingHorizontal: spacing.xs },
  row: { flexDirection: 'row', gap: spacing.md },
});
