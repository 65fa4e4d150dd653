import type { CreatorProfileLink } from '@corvanta/shared/src/people/profile/CreatorProfileLink';
import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { ReorderHandle } from '#/components/reorder/ReorderHandle';
import { SectionLabel } from '#/components/rows/SectionLabel';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { LinkAvatar } from '../LinkAvatar';

interface ManagedLinkRowProps {
  link: CreatorProfileLink;
  /** Above the first link of a group. */
  groupTitle: string | null;
  onEdit: () => void;
  onMenu: () => void;
}

/** One of the person's own links: to change, to drag, or to do more with. */
export function ManagedLinkRow({ link, groupTitle, onEdit, onMenu }: ManagedLinkRowProps) {
  const { t } = useLocalization();
  const { textTertiary } = useThemeColors();
  const { title, url, linkType, promoCode } = link;
  const isHidden = link.isActive === false;
  const place = linkType === 'content' ? t('A page of your own') : url.replace(/^https?:\/\/(www\.)?/i, '');
  return (
    <View style={styles.group}>
      {groupTitle && <SectionLabel>{groupTitle}</SectionLabel>}
      <Card hasButtons padding="p-3" onPress={onEdit} style={styles.row}>
        <ReorderHandle>
          <View style={styles.grip}>
            <Icon name="reorder-three" size={22} color="textTertiary" />
          </View>
        </ReorderHandle>
        <View style={[styles.link, isHidden && styles.hidden]}>
          <LinkAvatar link={link} fallbackColor={textTertiary} />
          <View style={styles.texts}>
            <Text variant="label" numberOfLines={1}>
              {title}
            </Text>
            <Text variant="bodySmall" color="textSecondary" numberOfLines={1}>
              {[isHidden ? t('Hidden') : null, place, promoCode].filter(Boolean).join(' · ')}
            </Text>
          </View>
        </View>
        <IconHitboxButton
          accessibilityLabel={t('More for {title}', { title })}
          onPress={onMenu}
          style={styles.grip}
        >
          <Icon name="ellipsis-horizontal" size={20} color="textSecondary" />
        </IconHitboxButton>
      </Card>
    </View>
  );
}

const styles = StyleSheet.create({
  group: { gap: spacing.sm },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  grip: { width: 32, height: 44, alignItems: 'center', justifyContent: 'center' },
  link: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  hidden: { opacity: 0.5 },
  texts: { flex: 1, gap: 2 },
});
