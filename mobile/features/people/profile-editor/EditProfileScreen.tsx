import type { PublicProfile } from '@corvanta/shared/src/creator/PublicProfile';
import {
  decodeProfileVisibility,
  type ProfileSection,
  type ProfileVisibilityFlags,
} from '@corvanta/shared/src/creator/profileSections';
import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { getMediaAssetImageUrl } from '@corvanta/shared/src/media/mediaAssetImage';
import { sanitizeUsername } from '@corvanta/shared/src/account/userName';
import { getCreatorDisplayName } from '@corvanta/shared/src/units/formatters';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ConfirmDialog } from '#/components/dialog/ConfirmDialog';
import { BottomBar } from '#/components/docked/BottomBar';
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
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { useUnsavedChangesGuard } from '#/hooks/useUnsavedChangesGuard';
import { useGetCreatorProfile } from '#/lib/api/hooks/useGetCreatorProfile.generated';
import { getFailureMessage } from '#/lib/client/apiErrors';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { askBeforeReload } from '#/platform/reload/askBeforeReload';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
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
  const creatorProfileId = user?.creatorProfileId ?? user?.creatorProfile?.creatorProfileId ?? '';
  // What isn't read yet would be overwritten by its defaults.
  const { data, error, mutate } = useGetCreatorProfile(creatorProfileId, undefined, {
    shouldFetch: creatorProfileId !== '',
  });
  return (
    <View style={[styles.screen, { backgroundColor: background }]}>
      <ScreenHeader title={t('Edit profile')} />
      {data ? (
        <ProfileEditorForm profile={data.data} />
      ) : error ? (
        <ErrorState onRetry={() => void mutate()} />
      ) : (
        <LoadingSpinner />
      )}
    </View>
  );
}

function ProfileEditorForm({ profile }: { profile: PublicProfile }) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const saveProfile = useSaveProfile();
  const { guard, isBusy } = useSubmitGuard();
  const [isDirty, setDirty] = useState(false);
  const leaving = useUnsavedChangesGuard(navigation, isDirty);
  useEffect(() => (isDirty ? askBeforeReload() : undefined), [isDirty]);
  const [stored] = useState(profile); // later answers don't change what is being typed
  const [displayName, setDisplayName] = useState(stored.displayName ?? '');
  const [userName, setUserName] = useState(stored.userName ?? '');
  const [bio, setBio] = useState(stored.bio ?? '');
  // The links have a switch of their own on the next page.
  const [changedSections, setChangedSections] = useState<Partial<ProfileVisibilityFlags>>({});
  const visibility = { ...decodeProfileVisibility(profile.profileVisibility), ...changedSections };
  const [accounts, setAccounts] = useState(stored.socialMediaAccounts ?? []);
  const [hasNewAccounts, setHasNewAccounts] = useState(false);
  const photo = usePendingPicture('profile-photos', [1, 1]);
  const banner = usePendingPicture('profile-banners', [3, 1]);

  const changing =
    <Value,>(set: (value: Value) => void) =>
    (value: Value) => {
      set(value);
      setDirty(true);
    };
  const pick = async (picture: typeof photo) => {
    if (await picture.pick()) setDirty(true);
  };
  const save = () =>
    guard(async () => {
      let pictures;
      try {
        pictures = await Promise.all([photo.whenSent(), banner.whenSent()]);
      } catch {
        return; // whoever chose it has been told
      }
      const [newPhoto, newBanner] = pictures;
      const values = {
        displayName,
        bio,
        visibility: changedSections,
        pendingPhotoAssetId: newPhoto?.mediaAssetId ?? null,
        pendingBannerAssetId: newBanner?.mediaAssetId ?? null,
        socialMediaAccounts: hasNewAccounts ? accounts : null,
      };
      try {
        await saveProfile(stored, values, userName);
      } catch (failure) {
        const fallback = t('Something went wrong. Please try again.');
        return toast.error(t('Error'), getFailureMessage(failure) || fallback);
      }
      leaving.allowNextNavigation();
      navigation.goBack();
    });

  return (
    <>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.form}>
        <CoverFields
          bannerUri={banner.uri ?? getMediaAssetImageUrl(stored.profileBanner, 800)}
          onPickBanner={() => pick(banner)}
          face={
            <Avatar
              uri={photo.uri ?? getMediaAssetImageUrl(stored.profilePhoto, 320)}
              name={getCreatorDisplayName(stored, t('User'))}
              size={COVER_FACE}
            />
          }
          faceRadius={COVER_FACE / 2}
          onPickFace={() => pick(photo)}
        />
        <FormInput
          label={t('Name')}
          value={displayName}
          maxLength={60}
          autoComplete="name"
          onChangeText={changing(setDisplayName)}
        />
        <FormInput
          label={t('Handle')}
          value={userName}
          autoCapitalize="none"
          autoCorrect={false}
          onChangeText={(typed) => changing(setUserName)(sanitizeUsername(typed))}
        />
        <FormInput
          label={t('About you')}
          placeholder={t('What you do, and what you love about it')}
          value={bio}
          maxLength={300}
          showCharCount
          multiline
          onChangeText={changing(setBio)}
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
              onValueChange={(isShown) =>
                changing(setChangedSections)({ ...changedSections, [section]: isShown })
              }
            />
          ))}
        </MenuSection>
        <View style={styles.accounts}>
          <SectionTitle title={t('Elsewhere on the web')} />
          <SocialAccountsField
            accounts={accounts}
            onChange={(next) => {
              changing(setAccounts)(next);
              setHasNewAccounts(true);
            }}
          />
        </View>
      </ScrollView>
      <BottomBar>
        <Button size="lg" title={t('Save')} disabled={!isDirty} loading={isBusy} onPress={save} />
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
