import { getCreatorProfile } from '@corvanta/shared/src/api/client/getCreatorProfile.generated';
import type { PublicProfile } from '@corvanta/shared/src/account/PublicProfile';
import {
  decodeProfileVisibility,
  type ProfileSection,
  type ProfileVisibilityFlags,
} from '@corvanta/shared/src/people/profile/profileSections';
import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { getMediaAssetImageUrl } from '@corvanta/shared/src/media/mediaAssetImage';
import { sanitizeUsername } from '@corvanta/shared/src/account/userName';
import { getCreatorDisplayName } from '@corvanta/shared/src/account/getCreatorDisplayName';
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ConfirmDialog } from '#/components/dialog/ConfirmDialog';
import { BottomBar } from '#/components/docked/BottomBar';
import { useDraft } from '#/components/draft/useDraft';
import { ErrorState } from '#/components/feedback/ErrorState';
import { LoadingSpinner } from '#/components/feedback/LoadingSpinner';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { FormInput } from '#/components/inputs/FormInput';
import { Avatar } from '#/components/kit/Avatar';
import { Button } from '#/components/kit/Button';
import { ListItem } from '#/components/kit/ListItem';
import { SettingsSwitchRow } from '#/components/kit/SettingsSwitchRow';
import { MenuSection } from '#/components/rows/MenuSection';
import { SectionTitle } from '#/components/rows/SectionTitle';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { toast } from '#/components/toast/toast';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useLoaded } from '#/hooks/useLoaded';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { useUnsavedChangesGuard } from '#/hooks/useUnsavedChangesGuard';
import { useGetCreatorProfile } from '#/lib/api/hooks/useGetCreatorProfile.generated';
import { getFailureMessage } from '#/lib/client/apiErrors';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { askBeforeReload } from '#/platform/reload/askBeforeReload';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { toAccounts, toNames } from './editorPayload';
import { SocialAccountsField } from './SocialAccountsField';
import { COVER_FACE, CoverFields } from '../pictures/CoverFields';
import { usePendingPicture } from '../pictures/usePendingPicture';
import { useSaveProfile } from './useSaveProfile';

const SECTIONS: { section: ProfileSection; label: Phrase; detail?: Phrase }[] = [
  {
    section: 'workoutLogs',
    label: phrase('What you trained'),
    detail: phrase('This is about your profile. In the feed, each workout has its own switch.'),
  },
  { section: 'statistics', label: phrase('Your numbers and muscles') },
  { section: 'myWorkouts', label: phrase('Workouts that you wrote') },
  { section: 'myPrograms', label: phrase('Programs that you wrote') },
  { section: 'recipes', label: phrase('Recipes that you wrote') },
  {
    section: 'linkTree',
    label: phrase('Your links'),
    detail: phrase('Nobody sees them until this is on.'),
  },
];

/** How the person shows themselves to others. */
export function EditProfileScreen() {
  const { t } = useLocalization();
  const { background } = useMobileTheme().colors;
  const user = useAuth().authData?.userInfo;
  const creatorProfileId = user?.creatorProfileId ?? user?.creatorProfile?.creatorProfileId;
  return (
    <View style={[styles.screen, { backgroundColor: background }]}>
      <ScreenHeader title={t('Edit profile')} />
      {creatorProfileId ? (
        <ProfileEditor key={creatorProfileId} creatorProfileId={creatorProfileId} />
      ) : (
        <LoadingSpinner />
      )}
    </View>
  );
}

/** Begins with what the server has now: this device may remember an older profile than another one has saved. */
function ProfileEditor({ creatorProfileId }: { creatorProfileId: string }) {
  const { value, hasFailed, retry } = useLoaded(() => getCreatorProfile(creatorProfileId));
  if (value) return <ProfileEditorForm opened={value.data} />;
  return hasFailed ? <ErrorState onRetry={retry} /> : <LoadingSpinner />;
}

const toFields = ({ displayName, userName, bio, socialMediaAccounts }: PublicProfile) => ({
  displayName: displayName ?? '',
  userName: userName ?? '',
  bio: bio ?? '',
  accounts: toNames(socialMediaAccounts),
  /** Those that were switched. The links have a switch of their own on the next page. */
  sections: {} as Partial<ProfileVisibilityFlags>,
});

function ProfileEditorForm({ opened }: { opened: PublicProfile }) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const saveProfile = useSaveProfile();
  const [start] = useState(() => toFields(opened));
  const { fields, change, forget, isChanged, draftId } = useDraft('profile', start);
  const { guard, isBusy, unanswered } = useSubmitGuard(draftId);
  const photo = usePendingPicture('profile-photos', [1, 1]);
  const banner = usePendingPicture('profile-banners', [3, 1]);
  const isUnsaved = isChanged || photo.uri !== null || banner.uri !== null || unanswered !== undefined;
  const isDiscarded = useRef(false);
  const leaving = useUnsavedChangesGuard(navigation, isUnsaved, {
    onDiscard: () => {
      isDiscarded.current = true;
      forget();
    },
  });
  useEffect(() => (isUnsaved ? askBeforeReload() : undefined), [isUnsaved]);
  const { data: shown } = useGetCreatorProfile(opened.creatorProfileId);
  const { profileVisibility } = shown?.data ?? opened;
  const visibility = { ...decodeProfileVisibility(profileVisibility), ...fields.sections };

  const save = () =>
    guard(async (once) => {
      let pictures;
      try {
        pictures = await Promise.all([photo.whenSent(), banner.whenSent()]);
      } catch {
        return; // whoever chose it has been told
      }
      if (isDiscarded.current) return;
      const [newPhoto, newBanner] = pictures;
      const values = {
        displayName: fields.displayName,
        bio: fields.bio,
        visibility: fields.sections,
        pendingPhotoAssetId: newPhoto?.mediaAssetId ?? null,
        pendingBannerAssetId: newBanner?.mediaAssetId ?? null,
        socialMediaAccounts: toAccounts(fields.accounts),
      };
      try {
        await saveProfile(opened, values, fields.userName, { once, unanswered });
      } catch (failure) {
        const fallback = t('Something went wrong. Please try again.');
        return toast.error(t('Error'), getFailureMessage(failure) || fallback);
      }
      forget();
      leaving.allowNextNavigation();
      navigation.goBack();
    });

  return (
    <>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.form}>
        <CoverFields
          bannerUri={banner.uri ?? getMediaAssetImageUrl(opened.profileBanner, 800)}
          onPickBanner={() => !isBusy && banner.pick()}
          face={
            <Avatar
              uri={photo.uri ?? getMediaAssetImageUrl(opened.profilePhoto, 320)}
              name={getCreatorDisplayName(opened, t('User'))}
              size={COVER_FACE}
            />
          }
          faceRadius={COVER_FACE / 2}
          onPickFace={() => !isBusy && photo.pick()}
        />
        <FormInput
          label={t('Name')}
          value={fields.displayName}
          maxLength={60}
          autoComplete="name"
          editable={!isBusy}
          onChangeText={(displayName) => change({ displayName })}
        />
        <FormInput
          label={t('Handle')}
          value={fields.userName}
          autoCapitalize="none"
          autoCorrect={false}
          editable={!isBusy}
          onChangeText={(typed) => change({ userName: sanitizeUsername(typed) })}
        />
        <FormInput
          label={t('About you')}
          placeholder={t('What you do, and what you love about it')}
          value={fields.bio}
          maxLength={300}
          showCharCount
          multiline
          editable={!isBusy}
          onChangeText={(bio) => change({ bio })}
        />
        <MenuSection margin="mx-0" marginBottom="mb-0">
          <ListItem
            icon="link-outline"
            title={t('Links and pages')}
            subtitle={t('Your shop, your channels, a discount, a page of your own')}
            showChevron
            onPress={() => navigation.navigate('ManageProfileLinks')}
          />
        </MenuSection>
        <MenuSection title={t('What others see')} margin="mx-0" marginBottom="mb-0">
          {SECTIONS.map(({ section, label, detail }) => (
            <SettingsSwitchRow
              key={section}
              title={t(label)}
              description={detail && t(detail)}
              value={visibility[section]}
              disabled={isBusy}
              onValueChange={(isShown) => change({ sections: { ...fields.sections, [section]: isShown } })}
            />
          ))}
        </MenuSection>
        <View style={styles.accounts}>
          <SectionTitle title={t('Elsewhere on the web')} />
          <SocialAccountsField
            names={fields.accounts}
            editable={!isBusy}
            onChange={(accounts) => change({ accounts })}
          />
        </View>
      </ScrollView>
      <BottomBar>
        <Button size="lg" title={t('Save')} disabled={!isUnsaved} loading={isBusy} onPress={save} />
      </BottomBar>
      <ConfirmDialog {...leaving.confirmDialog} />
    </>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  form: { ...pageColumn, gap: spacing.xl, paddingTop: spacing.sm, paddingBottom: spacing['2xl'] },
  accounts: { gap: spacing.md },
});
