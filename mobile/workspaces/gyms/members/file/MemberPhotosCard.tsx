import { deleteOrgMemberPhoto } from '@corvanta/shared/src/api/client/deleteOrgMemberPhoto.generated';
import { updateOrgMemberPhoto } from '@corvanta/shared/src/api/client/updateOrgMemberPhoto.generated';
import { firstNameOf } from '@corvanta/shared/src/text/firstNameOf';
import type { LiveOrg } from '@corvanta/shared/src/gyms/LiveOrg';
import type { MemberFile, MemberPhoto } from '@corvanta/shared/src/gyms/members/MemberFile';
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Image } from '#/components/image/Image';
import { Button } from '#/components/kit/Button';
import { SheetMenu } from '#/components/menu/SheetMenu';
import { PressableScale } from '#/components/press/PressableScale';
import { Section } from '#/components/rows/Section';
import { useThemeColors, useThemeShape } from '#/components/theme/useMobileTheme';
import { toast } from '#/components/toast/toast';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { pickImages, takePhoto } from '#/platform/images/images';
import { CameraRefused } from '#/platform/images/pickedImage';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { ProblemLine } from '../../data/ProblemLine';
import { useGymWrite } from '../../data/useGymWrite';
import { useRefreshOrg } from '../../data/useRefreshOrg';
import { memberPhotoDataUri } from './memberPhotoDataUri';
import { PHOTO_KINDS } from './photoKinds.table';

interface MemberPhotosCardProps {
  org: LiveOrg;
  file: MemberFile;
  canEdit: boolean;
  onPicked: (dataUri: string) => void;
}

/** The photos that a gym keeps of a member. By one of them the desk knows who stands there. */
export function MemberPhotosCard({ org, file, canEdit, onPicked }: MemberPhotosCardProps) {
  const { t } = useLocalization();
  const { primaryButton, borderLight } = useThemeColors();
  const { radii } = useThemeShape();
  const [asked, setAsked] = useState<MemberPhoto | null>(null);
  const refresh = useRefreshOrg(org.orgId);
  const { write, isBusy, problem } = useGymWrite();
  const { pick, source, isRefused } = usePhotoPick(isBusy, onPicked);
  if (!canEdit && file.photos.length === 0) return null;

  const makeDeskPhoto = ({ photoId }: MemberPhoto) =>
    write(
      () => updateOrgMemberPhoto(org.orgId, file.memberId, photoId, { setAsPrimaryDeskPhoto: true }),
      t('Couldn’t change the desk ID. Try again.'),
      async () => {
        haptics.selection();
        toast.success(
          t('Desk ID updated'),
          t('Staff see this photo when they check {name} in.', { name: firstNameOf(file.name) }),
        );
        await refresh();
      },
    );
  const remove = ({ photoId }: MemberPhoto) =>
    write(
      () => deleteOrgMemberPhoto(org.orgId, file.memberId, photoId),
      t('Couldn’t delete that photo. Try again.'),
      async () => {
        haptics.selection();
        toast.success(t('Photo deleted'));
        await refresh();
      },
    );

  return (
    <Section title={t('Photos')}>
      {file.photos.length > 0 && (
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.photos}>
          {file.photos.map((photo) => {
            const name = photo.label || t(PHOTO_KINDS[photo.kind]);
            const words = photo.isPrimaryDeskPhoto ? t('Desk ID') : name;
            return (
              <PressableScale
                key={photo.photoId}
                accessibilityRole="button"
                accessibilityLabel={words}
                disabled={!canEdit || isBusy}
                onPress={() => setAsked(photo)}
                style={styles.photo}
              >
                <Image
                  source={photo.imageUrl}
                  contentFit="cover"
                  style={[
                    styles.picture,
                    {
                      borderRadius: radii.md,
                      borderColor: photo.isPrimaryDeskPhoto ? primaryButton : borderLight,
                    },
                  ]}
                />
                <Text variant="caption" color="textSecondary" numberOfLines={1}>
                  {words}
                </Text>
              </PressableScale>
            );
          })}
        </ScrollView>
      )}
      {canEdit && (
        <View style={styles.buttons}>
          <Button
            flex={1}
            variant="secondary"
            icon="camera-outline"
            title={t('Take a photo')}
            loading={source === 'camera'}
            disabled={source === 'library' || isBusy}
            onPress={() => pick('camera')}
          />
          <Button
            flex={1}
            variant="secondary"
            icon="image-outline"
            title={t('Choose a photo')}
            loading={source === 'library'}
            disabled={source === 'camera' || isBusy}
            onPress={() => pick('library')}
          />
        </View>
      )}
      {isRefused && (
        <Text variant="bodySmall" color="textSecondary">
          {t('The app may not use the camera. Allow it in the phone’s settings, or choose a photo.')}
        </Text>
      )}
      <ProblemLine text={problem} />
      <SheetMenu
        visible={asked !== null}
        onClose={() => setAsked(null)}
        title={asked?.label || (asked && t(PHOTO_KINDS[asked.kind])) || undefined}
        items={[
          asked &&
            !asked.isPrimaryDeskPhoto && {
              icon: 'id-card-outline',
              title: t('Make it the desk ID'),
              onPress: () => makeDeskPhoto(asked),
            },
          asked && {
            icon: 'trash-outline',
            title: t('Delete'),
            destructive: true,
            confirm: {
              title: t('Delete this photo?'),
              message: t('It leaves the gym’s file. Their own profile photo is unchanged.'),
              confirmLabel: t('Delete'),
            },
            onPress: () => remove(asked),
          },
        ]}
      />
    </Section>
  );
}

type Source = 'camera' | 'library';

/** One picture at a time, made small enough to be kept. */
function usePhotoPick(isBusy: boolean, onPicked: (dataUri: string) => void) {
  const { t } = useLocalization();
  const [source, setSource] = useState<Source | null>(null);
  const [isRefused, setRefused] = useState(false);
  const isPicking = useRef(false);

  const open = async (from: Source) => {
    try {
      return from === 'camera' ? await takePhoto() : ((await pickImages())[0] ?? null);
    } catch (failure) {
      if (failure instanceof CameraRefused) setRefused(true);
      else {
        toast.error(
          from === 'camera'
            ? t('The camera didn’t open. Choose a photo instead.')
            : t('Your photos didn’t open. Try again.'),
        );
      }
      return null;
    }
  };
  const pick = async (from: Source) => {
    if (isBusy || isPicking.current) return;
    isPicking.current = true;
    setRefused(false);
    const picture = await open(from);
    if (picture) {
      setSource(from);
      try {
        const dataUri = await memberPhotoDataUri(picture.uri);
        if (dataUri) onPicked(dataUri);
        else toast.error(t('That photo is too large to keep, even shrunk. Try another one.'));
      } catch (failure) {
        reportUnexpected(failure);
        toast.error(t('Couldn’t read that photo. Try another one.'));
      }
    }
    setSource(null);
    isPicking.current = false;
  };
  return { pick, source, isRefused };
}

const styles = StyleSheet.create({
  photos: { gap: spacing.sm },
  photo: { width: 96, gap: spacing.xs },
  picture: { width: 96, height: 96, borderWidth: 2 },
  buttons: { flexDirection: 'row', gap: spacing.sm },
});
