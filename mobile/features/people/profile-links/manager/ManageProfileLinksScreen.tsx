import { getCreatorProfile } from '@corvanta/shared/src/api/client/getCreatorProfile.generated';
import { getCreatorProfileLinks } from '@corvanta/shared/src/api/client/getCreatorProfileLinks.generated';
import { updateCreatorProfile } from '@corvanta/shared/src/api/client/updateCreatorProfile.generated';
import { updateCreatorProfileLinks } from '@corvanta/shared/src/api/client/updateCreatorProfileLinks.generated';
import type { CreatorProfileLink } from '@corvanta/shared/src/people/profile/CreatorProfileLink';
import type { PublicProfile } from '@corvanta/shared/src/account/PublicProfile';
import { isSectionVisible, setSectionVisible } from '@corvanta/shared/src/people/profile/profileSections';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSWRConfig } from 'swr';
import { AlertDialog } from '#/components/dialog/AlertDialog';
import { ConfirmDialog } from '#/components/dialog/ConfirmDialog';
import { useAlertDialog } from '#/components/dialog/useAlertDialog';
import { BottomBar } from '#/components/docked/BottomBar';
import { ErrorState } from '#/components/feedback/ErrorState';
import { LoadingSpinner } from '#/components/feedback/LoadingSpinner';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { Button } from '#/components/kit/Button';
import { EmptyState } from '#/components/kit/EmptyState';
import { SettingsSwitchRow } from '#/components/kit/SettingsSwitchRow';
import { SheetMenu } from '#/components/menu/SheetMenu';
import { ReorderList } from '#/components/reorder/ReorderList';
import { MenuSection } from '#/components/rows/MenuSection';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useLoaded } from '#/hooks/useLoaded';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { useUnsavedChangesGuard } from '#/hooks/useUnsavedChangesGuard';
import { useGetCreatorProfile } from '#/lib/api/hooks/useGetCreatorProfile.generated';
import { getCreatorProfileLinksQueryKey } from '#/lib/api/hooks/useGetCreatorProfileLinks.generated';
import { getFailureMessage } from '#/lib/client/apiErrors';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { askBeforeReload } from '#/platform/reload/askBeforeReload';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { LinkEditor, type OpenLink } from '../editors/LinkEditor';
import { INVITED_YOU_TITLE, invitePages, linkGroups } from '../invitePageSettings';
import { sectionHeading } from '../sectionHeading';
import { joinLinks, leadsSomewhere } from './linkPayload';
import { ManagedLinkRow } from './ManagedLinkRow';
import { type ListedLink, useLinkList } from './useLinkList';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** What the person points to on their profile, and in which order. */
export function ManageProfileLinksScreen() {
  const { t } = useLocalization();
  const { background } = useThemeColors();
  const user = useAuth().authData?.userInfo;
  const creatorProfileId = user?.creatorProfileId ?? user?.creatorProfile?.creatorProfileId;
  return (
    <View style={[styles.screen, { backgroundColor: background }]}>
      <ScreenHeader title={t('Links and pages')} />
      {creatorProfileId ? (
        <LoadedLinks key={creatorProfileId} creatorProfileId={creatorProfileId} />
      ) : (
        <LoadingSpinner />
      )}
    </View>
  );
}

/** Begins with what the server has now: this device may remember older links than another one has saved. */
function LoadedLinks({ creatorProfileId }: { creatorProfileId: string }) {
  const profile = useGetCreatorProfile(creatorProfileId);
  const links = useLoaded(() => getCreatorProfileLinks(creatorProfileId));
  const retry = () => {
    void profile.mutate();
    links.retry();
  };
  if (profile.data && links.value) {
    return (
      <LinkManager
        profile={profile.data.data}
        stored={links.value.data}
        refreshProfile={() => profile.mutate()}
      />
    );
  }
  return profile.error || links.hasFailed ? <ErrorState onRetry={retry} /> : <LoadingSpinner />;
}

interface LinkManagerProps {
  profile: PublicProfile;
  stored: readonly CreatorProfileLink[];
  refreshProfile: () => Promise<unknown>;
}

function LinkManager({ profile, stored, refreshProfile }: LinkManagerProps) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const { mutate } = useSWRConfig();
  const { alertProps, showAlert } = useAlertDialog();
  const list = useLinkList(stored);
  const { links } = list;
  const { guard, isBusy, unanswered } = useSubmitGuard(list.draftId);
  const isUnsaved = list.isChanged || unanswered !== undefined;
  const leaving = useUnsavedChangesGuard(navigation, isUnsaved, { onDiscard: list.forget });
  useEffect(() => (isUnsaved ? askBeforeReload() : undefined), [isUnsaved]);
  const [open, setOpen] = useState<OpenLink | null>(null);
  const [menuKey, setMenuKey] = useState<string | null>(null);
  const [isMenuOpen, setMenuOpen] = useState(false);
  const { creatorProfileId, profileVisibility } = profile;

  const showFailure = (failure: unknown) =>
    showAlert({ title: t('Error'), description: getFailureMessage(failure) || t('Failed to save links') });
  const showSection = async (isShown: boolean) => {
    try {
      const { data: known } = await getCreatorProfile(creatorProfileId);
      await updateCreatorProfile(creatorProfileId, {
        profileVisibility: setSectionVisible(known.profileVisibility, 'linkTree', isShown),
      });
      await refreshProfile();
    } catch (failure) {
      showFailure(failure);
      void refreshProfile().catch(reportUnexpected); // the switch tells what the server has
    }
  };
  const save = () =>
    guard(async (once) => {
      try {
        const { data: known } = await getCreatorProfileLinks(creatorProfileId);
        // After a lost answer, they are the ones that were sent: what is new among them isn't somebody else's.
        const joined = joinLinks(unanswered ? known : list.opened, known, links);
        await updateCreatorProfileLinks(creatorProfileId, { links: joined }, { once });
      } catch (failure) {
        return showFailure(failure);
      }
      list.forget();
      await mutate(getCreatorProfileLinksQueryKey(creatorProfileId)).catch(reportUnexpected); // only the saving counts
      leaving.allowNextNavigation();
      navigation.goBack();
    });
  const takeBack = (link: CreatorProfileLink) => {
    const isPage = link.linkType === 'content';
    if (!link.title.trim() || (!isPage && !link.url.trim())) {
      showAlert({ title: t('Missing info'), description: t('A title and URL are required.') });
      return false;
    }
    if (!isPage && !leadsSomewhere(link.url)) {
      showAlert({
        title: t('This address leads nowhere'),
        description: t('Copy it from your browser, or write it like example.com.'),
      });
      return false;
    }
    list.place(link, open?.key ?? null);
    return true;
  };
  const edit = ({ key, ...link }: ListedLink) => setOpen({ key, link });
  const add = (linkType: CreatorProfileLink['linkType'], isInvitation = false) =>
    setOpen({ key: null, link: { title: '', url: '', linkType }, isInvitation });

  const sections = linkGroups.sectionProfileLinks(links);
  const groupAt = new Map(
    sections.map(({ startIndex }, place) => [startIndex, sectionHeading(sections, place, t('More'))]),
  );
  const chosen = links.find(({ key }) => key === menuKey);
  const index = chosen ? links.indexOf(chosen) : -1;
  const hasInvitation = links.some(({ url }) => invitePages.isInvitedYouUrl(url));
  return (
    <>
      <ScrollView contentContainerStyle={styles.page}>
        <MenuSection margin="mx-0" marginBottom="mb-0">
          <SettingsSwitchRow
            title={t('Show them on your profile')}
            description={t('Nobody sees them until this is on.')}
            value={isSectionVisible(profileVisibility, 'linkTree')}
            onValueChange={(isShown) => void showSection(isShown)}
          />
        </MenuSection>
        {links.length === 0 && (
          <EmptyState
            compact
            icon="link-outline"
            title={t('Where can people find you?')}
            message={t('Add your shop, a channel or a discount, or write a page of your own.')}
          />
        )}
        <ReorderList
          keys={links.map(({ key }) => key)}
          gap={spacing.sm}
          onDrop={({ order }) => list.reorder(order)}
          renderRow={(key) => {
            const place = links.findIndex((link) => link.key === key);
            const link = links[place];
            return (
              link && (
                <ManagedLinkRow
                  link={link}
                  groupTitle={groupAt.get(place) ?? null}
                  onEdit={() => edit(link)}
                  onMenu={() => {
                    setMenuKey(key);
                    setMenuOpen(true);
                  }}
                />
              )
            );
          }}
        />
        <View style={styles.adding}>
          <Button
            variant="secondary"
            icon="link-outline"
            title={t('Add a link')}
            onPress={() => add('external')}
          />
          <Button
            variant="secondary"
            icon="document-text-outline"
            title={t('Write a page')}
            onPress={() => add('content')}
          />
          {INVITED_YOU_TITLE && !hasInvitation && (
            <Button
              variant="secondary"
              icon="person-add-outline"
              title={INVITED_YOU_TITLE}
              onPress={() => add('external', true)}
            />
          )}
        </View>
      </ScrollView>
      <BottomBar>
        <Button size="lg" title={t('Save')} disabled={!isUnsaved} loading={isBusy} onPress={save} />
      </BottomBar>
      <LinkEditor
        open={open}
        groupTitles={linkGroups.profileLinkGroupTitles(links)}
        onSave={takeBack}
        onClose={() => setOpen(null)}
      />
      <SheetMenu
        visible={isMenuOpen}
        onClose={() => setMenuOpen(false)}
        title={chosen?.title}
        items={
          chosen
            ? [
                { icon: 'create-outline', title: t('Edit'), onPress: () => edit(chosen) },
                index > 0 && {
                  icon: 'arrow-up',
                  title: t('Earlier'),
                  onPress: () => list.move(chosen.key, -1),
                },
                index < links.length - 1 && {
                  icon: 'arrow-down',
                  title: t('Later'),
                  onPress: () => list.move(chosen.key, 1),
                },
                chosen.isActive === false
                  ? {
                      icon: 'eye-outline',
                      title: t('Show'),
                      onPress: () => list.setActive(chosen.key, true),
                    }
                  : {
                      icon: 'eye-off-outline',
                      title: t('Hide'),
                      onPress: () => list.setActive(chosen.key, false),
                    },
                {
                  icon: 'trash-outline',
                  title: t('Remove'),
                  destructive: true,
                  onPress: () => list.remove(chosen.key),
                },
              ]
            : []
        }
      />
      <AlertDialog {...alertProps} />
      <ConfirmDialog {...leaving.confirmDialog} />
    </>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { ...pageColumn, gap: spacing.lg, paddingTop: spacing.sm, paddingBottom: spacing['2xl'] },
  adding: { gap: spacing.sm },
});
