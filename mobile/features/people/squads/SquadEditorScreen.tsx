import { createCreatorSquad } from '@corvanta/shared/src/api/client/createCreatorSquad.generated';
import { updateCreatorSquad } from '@corvanta/shared/src/api/client/updateCreatorSquad.generated';
import type { CreatorSquad } from '@corvanta/shared/src/social/squads/CreatorSquad';
import {
  getSquadBannerColors,
  getSquadBannerUri,
  getSquadIconUri,
} from '@corvanta/shared/src/social/squads/squadArt';
import { createSquadPayload, updateSquadPayload } from '@corvanta/shared/src/social/squads/squadForm';
import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BottomBar } from '#/components/docked/BottomBar';
import { LoadingSpinner } from '#/components/feedback/LoadingSpinner';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { Image } from '#/components/image/Image';
import { FormInput } from '#/components/inputs/FormInput';
import { Button } from '#/components/kit/Button';
import { SettingsSwitchRow } from '#/components/kit/SettingsSwitchRow';
import { PressableScale } from '#/components/press/PressableScale';
import { toast } from '#/components/toast/toast';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { useGetCreatorSquad } from '#/lib/api/hooks/useGetCreatorSquad.generated';
import { useLocalization } from '#/lib/localization/useLocalization';
import { uploadPicture } from '#/lib/media/uploadPicture';
import { pickImages } from '#/platform/images/images';
import type { PickedMedia } from '#/platform/images/pickedImage';
import { useRootRouteParams } from '#/shell/navigation/useRootRouteParams';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { useRefreshSquads } from './data/squadQueries';

/** Makes a squad, or changes one. */
export function SquadEditorScreen() {
  const { t } = useLocalization();
  const { background } = useMobileTheme().colors;
  const squadId = useRootRouteParams<'SquadEditor'>()?.squadId;
  const { data } = useGetCreatorSquad(squadId ?? '', undefined, { shouldFetch: squadId !== undefined });
  return (
    <View style={[styles.screen, { backgroundColor: background }]}>
      <ScreenHeader title={squadId ? t('Edit squad') : t('New squad')} />
      {squadId && !data ? <LoadingSpinner /> : <SquadEditForm squad={data?.data} />}
    </View>
  );
}

const ICON = { aspect: [1, 1] as [number, number], uploadDirectory: 'squad-icons' };
const BANNER = { aspect: [16, 9] as [number, number], uploadDirectory: 'squad-banners' };

const send = async (picked: PickedMedia, uploadDirectory: string) =>
  (await uploadPicture(picked, uploadDirectory)).mediaAssetId ?? null;

function SquadEditForm({ squad }: { squad: CreatorSquad | undefined }) {
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  const navigation = useRootStackNavigation();
  const refresh = useRefreshSquads();
  const { guard, isBusy } = useSubmitGuard();
  const [name, setName] = useState(squad?.name ?? '');
  const [description, setDescription] = useState(squad?.description ?? '');
  const [isPrivate, setPrivate] = useState(squad?.isPrivate ?? false);
  const [icon, setIcon] = useState<PickedMedia | null>(null);
  const [banner, setBanner] = useState<PickedMedia | null>(null);

  const pick = async ({ aspect }: typeof ICON, take: (picked: PickedMedia) => void) => {
    const [picked] = await pickImages({ aspect });
    if (picked) take(picked);
  };
  const save = () =>
    guard(async () => {
      try {
        const iconId = icon && (await send(icon, ICON.uploadDirectory));
        const bannerId = banner && (await send(banner, BANNER.uploadDirectory));
        const form = { name: name.trim(), description: description.trim(), isPrivate, iconId, bannerId };
        if (squad?.creatorSquadId) {
          await updateCreatorSquad(squad.creatorSquadId, updateSquadPayload(form));
          await refresh(squad.creatorSquadId);
          navigation.goBack();
          return;
        }
        const { data } = await createCreatorSquad(createSquadPayload(form));
        await refresh();
        if (data.creatorSquadId) navigation.replace('Squad', { squadId: data.creatorSquadId });
      } catch {
        toast.error(
          t('Save failed'),
          squad ? t('Could not update this squad right now.') : t('Could not make this squad right now.'),
        );
      }
    });

  const iconUri = icon?.uri ?? (squad && getSquadIconUri(squad));
  const bannerUri = banner?.uri ?? (squad && getSquadBannerUri(squad));
  const ground = getSquadBannerColors(squad?.creatorSquadId ?? '');
  return (
    <>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.form}>
        <View>
          <PressableScale
            accessibilityRole="button"
            accessibilityLabel={t('Choose a banner')}
            onPress={() => void pick(BANNER, setBanner)}
            style={[styles.banner, { borderRadius: themeShape.radii.xl }]}
          >
            <LinearGradient colors={ground} style={StyleSheet.absoluteFill} />
            {bannerUri && <Image source={bannerUri} contentFit="cover" style={StyleSheet.absoluteFill} />}
            <View style={styles.camera}>
              <Icon name="camera" size={18} color="#ffffff" />
            </View>
          </PressableScale>
          <PressableScale
            accessibilityRole="button"
            accessibilityLabel={t('Choose a picture')}
            onPress={() => void pick(ICON, setIcon)}
            style={[styles.icon, { backgroundColor: colors.surface, borderColor: colors.background }]}
          >
            {iconUri ? (
              <Image source={iconUri} contentFit="cover" style={StyleSheet.absoluteFill} />
            ) : (
              <Icon name="camera-outline" size={28} color="textSecondary" />
            )}
          </PressableScale>
        </View>
        <FormInput
          label={t('Name')}
          placeholder={t('Such as Sunday Lifters')}
          value={name}
          maxLength={60}
          onChangeText={setName}
          autoFocus={!squad}
        />
        <FormInput
          label={t('What you do together')}
          value={description}
          maxLength={200}
          multiline
          onChangeText={setDescription}
        />
        <SettingsSwitchRow
          title={t('Private')}
          description={t('Only admins invite, and nobody else finds it.')}
          value={isPrivate}
          onValueChange={setPrivate}
          paddingHorizontal={0}
        />
        {!squad && (
          <Text variant="bodySmall" color="textSecondary">
            {t('You invite your people in the next step.')}
          </Text>
        )}
      </ScrollView>
      <BottomBar>
        <Button
          size="lg"
          title={squad ? t('Save') : t('Create squad')}
          disabled={name.trim() === ''}
          loading={isBusy}
          onPress={save}
        />
      </BottomBar>
    </>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  form: { ...pageColumn, gap: spacing.xl, paddingTop: spacing.sm, paddingBottom: spacing['2xl'] },
  banner: { height: 148, marginBottom: 40, overflow: 'hidden' },
  camera: {
    position: 'absolute',
    right: spacing.md,
    bottom: spacing.md,
    width: 36,
    height: 36,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#00000080',
  },
  icon: {
    position: 'absolute',
    left: spacing.lg,
    bottom: 0,
    width: 88,
    height: 88,
    borderRadius: 24,
    borderWidth: 4,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
  },
});
