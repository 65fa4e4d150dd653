import { createCreatorSquad } from '@corvanta/shared/src/api/client/createCreatorSquad.generated';
import { updateCreatorSquad } from '@corvanta/shared/src/api/client/updateCreatorSquad.generated';
import type { CreatorSquad } from '@corvanta/shared/src/people/squads/CreatorSquad';
import {
  getSquadBannerColors,
  getSquadBannerUri,
  getSquadIconUri,
} from '@corvanta/shared/src/people/squads/squadArt';
import { createSquadPayload, updateSquadPayload } from '@corvanta/shared/src/people/squads/squadForm';
import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ThemedBackground } from '#/components/background/ThemedBackground';
import { BottomBar } from '#/components/docked/BottomBar';
import { LoadingSpinner } from '#/components/feedback/LoadingSpinner';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { Image } from '#/components/image/Image';
import { ConfirmDialog } from '#/components/dialog/ConfirmDialog';
import { useDraft } from '#/components/draft/useDraft';
import { FormInput } from '#/components/inputs/FormInput';
import { Button } from '#/components/kit/Button';
import { SettingsSwitchRow } from '#/components/kit/SettingsSwitchRow';
import { toast } from '#/components/toast/toast';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { useUnsavedChangesGuard } from '#/hooks/useUnsavedChangesGuard';
import { useGetCreatorSquad } from '#/lib/api/hooks/useGetCreatorSquad.generated';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootRouteParams } from '#/shell/navigation/useRootRouteParams';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { COVER_FACE, CoverFields } from '../pictures/CoverFields';
import { usePendingPicture } from '../pictures/usePendingPicture';
import { useRefreshSquads } from './data/squadQueries';

/** Makes a squad, or changes one. */
export function SquadEditorScreen() {
  const { t } = useLocalization();
  const squadId = useRootRouteParams<'SquadEditor'>()?.squadId;
  const { data } = useGetCreatorSquad(squadId ?? '', undefined, { shouldFetch: squadId !== undefined });
  return (
    <ThemedBackground>
      <ScreenHeader title={squadId ? t('Edit squad') : t('New squad')} />
      {squadId && !data ? <LoadingSpinner /> : <SquadEditForm squad={data?.data} />}
    </ThemedBackground>
  );
}

const ICON_RADIUS = 24;

function SquadEditForm({ squad }: { squad: CreatorSquad | undefined }) {
  const { t } = useLocalization();
  const { surface } = useMobileTheme().colors;
  const navigation = useRootStackNavigation();
  const refresh = useRefreshSquads();
  const [opened] = useState(() => ({
    name: squad?.name ?? '',
    description: squad?.description ?? '',
    isPrivate: squad?.isPrivate ?? false,
  }));
  const { fields, change, forget, isChanged, draftId } = useDraft(
    `squad:${squad?.creatorSquadId ?? 'new'}`,
    opened,
  );
  const { name, description, isPrivate } = fields;
  const { guard, isBusy, unanswered } = useSubmitGuard(draftId);
  const icon = usePendingPicture('squad-icons', [1, 1]);
  const banner = usePendingPicture('squad-banners', [16, 9]);

  const { allowNextNavigation, confirmDialog } = useUnsavedChangesGuard(
    navigation,
    isChanged || Boolean(icon.uri || banner.uri),
    { onDiscard: forget },
  );
  const leave = () => {
    forget();
    allowNextNavigation();
  };

  const save = () =>
    guard(async (once) => {
      let pictures;
      try {
        pictures = await Promise.all([icon.whenSent(), banner.whenSent()]);
      } catch {
        return; // whoever chose it has been told
      }
      const [newIcon, newBanner] = pictures;
      const form = {
        name: name.trim(),
        description: description.trim(),
        isPrivate,
        iconId: newIcon?.mediaAssetId ?? null,
        bannerId: newBanner?.mediaAssetId ?? null,
      };
      try {
        if (squad?.creatorSquadId) {
          const changes = updateSquadPayload(opened, form, unanswered);
          await updateCreatorSquad(squad.creatorSquadId, changes, { once });
          await refresh(squad.creatorSquadId);
          leave();
          navigation.goBack();
          return;
        }
        const { data } = await createCreatorSquad(createSquadPayload(form), { once });
        await refresh();
        leave();
        if (data.creatorSquadId) navigation.replace('Squad', { squadId: data.creatorSquadId });
      } catch (failure) {
        reportUnexpected(failure);
        toast.error(
          t('Save failed'),
          squad ? t('Could not update this squad right now.') : t('Could not make this squad right now.'),
        );
      }
    });

  const iconUri = icon.uri ?? (squad && getSquadIconUri(squad));
  const ground = getSquadBannerColors(squad?.creatorSquadId ?? '');
  return (
    <>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.form}>
        <CoverFields
          bannerUri={banner.uri ?? (squad && getSquadBannerUri(squad))}
          ground={<LinearGradient colors={ground} style={StyleSheet.absoluteFill} />}
          onPickBanner={() => banner.pick()}
          face={
            <View style={[styles.icon, { backgroundColor: surface }]}>
              {iconUri ? (
                <Image source={iconUri} contentFit="cover" style={StyleSheet.absoluteFill} />
              ) : (
                <Icon name="people-outline" size={36} color="textTertiary" />
              )}
            </View>
          }
          faceRadius={ICON_RADIUS}
          onPickFace={() => icon.pick()}
        />
        <FormInput
          label={t('Name')}
          placeholder={t('Such as Sunday Lifters')}
          value={name}
          maxLength={60}
          onChangeText={(text) => change({ name: text })}
          autoFocus={!squad}
        />
        <FormInput
          label={t('What you do together')}
          value={description}
          maxLength={200}
          multiline
          onChangeText={(text) => change({ description: text })}
        />
        <SettingsSwitchRow
          title={t('Private')}
          description={t('Only admins invite, and nobody else finds it.')}
          value={isPrivate}
          onValueChange={(isOn) => change({ isPrivate: isOn })}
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
      <ConfirmDialog {...confirmDialog} />
    </>
  );
}

const styles = StyleSheet.create({
  form: { ...pageColumn, gap: spacing.xl, paddingTop: spacing.sm, paddingBottom: spacing['2xl'] },
  icon: {
    width: COVER_FACE,
    height: COVER_FACE,
    borderRadius: ICON_RADIUS,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
  },
});
