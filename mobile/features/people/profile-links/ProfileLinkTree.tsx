import { registerCreatorProfileLinkClick } from '@corvanta/shared/src/api/client/registerCreatorProfileLinkClick.generated';
import type { CreatorProfileLink } from '@corvanta/shared/src/people/profile/CreatorProfileLink';
import type { PublicProfile } from '@corvanta/shared/src/account/PublicProfile';
import { isSectionVisible } from '@corvanta/shared/src/people/profile/profileSections';
import { withoutSocialProfileDuplicates } from '@corvanta/shared/src/account/socialAccounts';
import { toOpenableAddress } from '@corvanta/shared/src/utils/toOpenableAddress';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { SectionTitle } from '#/components/rows/SectionTitle';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useGetCreatorProfileLinks } from '#/lib/api/hooks/useGetCreatorProfileLinks.generated';
import { useLocalization } from '#/lib/localization/useLocalization';
import { copyText } from '#/platform/clipboard/clipboard';
import { openLink } from '#/platform/links/links';
import { showsForeignPages } from '#/platform/web-view/foreignPages';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { deriveTitle } from './deriveTitle';
import { invitePages, linkGroups } from './invitePageSettings';
import { LinkAvatar } from './LinkAvatar';
import { sectionHeading } from './sectionHeading';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

interface ProfileLinkTreeProps {
  profile: PublicProfile;
  isOwn: boolean;
}

const opensOutside = ({ linkType, openMode }: CreatorProfileLink) =>
  linkType === 'external' && (openMode === 'external' || !showsForeignPages);

/** Opens a link, and counts it for whoever put it there. */
function useOpenProfileLink(profileId: string) {
  const navigation = useRootStackNavigation();
  return (link: CreatorProfileLink) => {
    const { creatorProfileLinkId, linkType } = link;
    const url = toOpenableAddress(link.url);
    if (!url) return;
    if (creatorProfileLinkId) {
      registerCreatorProfileLinkClick(profileId, creatorProfileLinkId).catch(reportUnexpected);
    }
    if (linkType === 'content' && creatorProfileLinkId) {
      navigation.navigate('ProfileContentPage', { linkId: creatorProfileLinkId });
    } else if (opensOutside(link) || !/^https?:/i.test(url)) openLink(url).catch(reportUnexpected);
    else navigation.navigate('WebView', { title: link.title || deriveTitle(url), url });
  };
}

/** What somebody points to: their shop, their channels, pages of their own. */
export function ProfileLinkTree({ profile, isOwn }: ProfileLinkTreeProps) {
  const { creatorProfileId, profileVisibility, socialMediaAccounts } = profile;
  const isShown = isSectionVisible(profileVisibility, 'linkTree');
  const { data } = useGetCreatorProfileLinks(creatorProfileId, { shouldFetch: isShown });
  const { t } = useLocalization();
  const [copiedId, setCopiedId] = useState<string>();
  const open = useOpenProfileLink(creatorProfileId);
  const active = (isShown ? (data?.data ?? []) : []).filter(({ isActive }) => isActive !== false);
  const links = withoutSocialProfileDuplicates(active, socialMediaAccounts);
  if (links.length === 0) return null;
  const copyCode = async ({ promoCode = '', creatorProfileLinkId }: CreatorProfileLink) => {
    await copyText(promoCode);
    setCopiedId(creatorProfileLinkId);
  };
  const sections = linkGroups.sectionProfileLinks(links);
  return (
    <View style={styles.tree} testID={isOwn ? 'own-links' : 'links'}>
      {sections.map(({ links: shown, startIndex }, place) => {
        const heading = sectionHeading(sections, place, t('More'));
        return (
          <View key={startIndex} style={styles.group}>
            {heading && <SectionTitle title={heading} />}
            {shown.map((link) => (
              <ProfileLinkRow
                key={link.creatorProfileLinkId ?? link.url}
                link={link}
                isCopied={link.creatorProfileLinkId === copiedId}
                onOpen={() => open(link)}
                onCopyCode={() => void copyCode(link)}
              />
            ))}
          </View>
        );
      })}
    </View>
  );
}

interface ProfileLinkRowProps {
  link: CreatorProfileLink;
  isCopied: boolean;
  onOpen: () => void;
  onCopyCode: () => void;
}

function ProfileLinkRow({ link, isCopied, onOpen, onCopyCode }: ProfileLinkRowProps) {
  const { t } = useLocalization();
  const colors = useThemeColors();
  const { title, subtitle, url, promoCode, layout } = link;
  const isInvitation = invitePages.isInvitedYouUrl(url);
  return (
    <Card
      hasButtons
      padding="p-3"
      onPress={onOpen}
      style={[styles.row, (layout === 'featured' || isInvitation) && { borderColor: colors.primary }]}
    >
      <LinkAvatar link={link} fallbackColor={colors.textTertiary} />
      <View style={styles.texts}>
        <Text variant="label" numberOfLines={1}>
          {title || deriveTitle(url)}
        </Text>
        {subtitle && (
          <Text variant="bodySmall" color="textSecondary" numberOfLines={1}>
            {subtitle}
          </Text>
        )}
        {promoCode && (
          <PressableOpacity
            accessibilityLabel={t('Copy the code {code}', { code: promoCode })}
            haptic="selection"
            hitSlop={8}
            onPress={onCopyCode}
            style={[styles.code, { borderColor: colors.border }]}
          >
            <Text variant="labelSmall" style={styles.letters}>
              {promoCode}
            </Text>
            <Icon name={isCopied ? 'checkmark' : 'copy-outline'} size={14} color="textSecondary" />
          </PressableOpacity>
        )}
      </View>
      <Icon name={opensOutside(link) ? 'open-outline' : 'chevron-forward'} size={18} color="textTertiary" />
    </Card>
  );
}

const styles = StyleSheet.create({
  tree: { gap: spacing.lg },
  group: { gap: spacing.sm },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: 2 },
  code: {
    alignSelf: 'flex-start',
    minHeight: 28,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    marginTop: spacing.xs,
    paddingHorizontal: spacing.sm,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: 8,
  },
  letters: { fontFamily: 'monospace', letterSpacing: 0.8 },
});
