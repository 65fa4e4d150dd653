import { sanitizeUsername, validateUsername } from '@corvanta/shared/src/account/userName';
import { isRealPhotoUrl } from '@corvanta/shared/src/media/isRealPhotoUrl';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { FormInput } from '#/components/inputs/FormInput';
import { Avatar } from '#/components/kit/Avatar';
import { Button } from '#/components/kit/Button';
import { PressableScale } from '#/components/press/PressableScale';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { toast } from '#/components/toast/toast';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { createUuidV4 } from '#/lib/ids/recordIds';
import { useLocalization } from '#/lib/localization/useLocalization';
import { revuruAvatarSeed, revuruAvatarUrl } from '#/lib/media/revuruAvatar';
import { pickImages } from '#/platform/images/images';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { keepPicture, useKeptPicture } from '../../draft/keptPicture';
import { ProfileLinkWindow } from '../../profile-link/ProfileLinkWindow';
import type { StepProps } from '../StepProps';
import type { Handle } from '../useHandle';

interface ProfileStepProps extends StepProps {
  hasNameError: boolean;
  handle: Handle;
  existingPhotoUrl: string | null;
}

const MOST_LETTERS = 60;

/** The name, the handle and the picture by which others know a person. */
export function ProfileStep({
  draft,
  onChangeDraft,
  hasNameError,
  handle,
  existingPhotoUrl,
}: ProfileStepProps) {
  const { t } = useLocalization();
  const { textTertiary, card, borderLight } = useThemeColors();
  const face = draft.avatarSeed && revuruAvatarUrl(revuruAvatarSeed(draft.avatarSeed, draft.gender));
  const picture = useKeptPicture(draft.avatarUri) ?? face ?? existingPhotoUrl;
  const hasPhoto = draft.avatarUri !== null || (!face && isRealPhotoUrl(existingPhotoUrl));
  const typed = handle.text.trim();
  const choosePicture = async () => {
    try {
      const [image] = await pickImages({ aspect: [1, 1] });
      if (image)
        onChangeDraft({ avatarUri: await keepPicture(image), avatarSeed: null, avatarTouched: true });
    } catch (failure) {
      reportUnexpected(failure);
      toast.error(t('This picture could not be read'), t('Try another one.'));
    }
  };
  const handleError =
    typed !== '' && !validateUsername(typed).allMet
      ? t('3 letters or more: a to z, digits, dots and underscores')
      : handle.available === false
        ? t('Somebody has this one already')
        : null;
  return (
    <View style={styles.step}>
      <PressableScale
        accessibilityRole="button"
        accessibilityLabel={picture ? t('Change your picture') : t('Add a picture')}
        onPress={() => void choosePicture()}
        style={styles.picture}
      >
        <Avatar isNamed uri={picture} name={draft.displayName || ' '} size={112} />
        <View style={[styles.camera, { backgroundColor: card, borderColor: borderLight }]}>
          <Icon name="camera" size={18} />
        </View>
      </PressableScale>
      {!hasPhoto && (
        <Button
          size="sm"
          variant="secondary"
          icon="color-palette-outline"
          title={face ? t('Draw another face') : t('Draw a face for me')}
          onPress={() => onChangeDraft({ avatarSeed: createUuidV4(), avatarTouched: true })}
          style={styles.picture}
        />
      )}
      <FormInput
        label={t('Name')}
        value={draft.displayName}
        onChangeText={(displayName) => onChangeDraft({ displayName })}
        maxLength={MOST_LETTERS}
        autoComplete="name"
        autoCapitalize="words"
        error={hasNameError && draft.displayName.trim() === '' ? t('We need something to call you') : null}
      />
      <FormInput
        label={t('Handle')}
        value={handle.text}
        onChangeText={(text) => handle.change(sanitizeUsername(text))}
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete="username-new"
        placeholder={t('Your account will need one')}
        error={handleError}
        trailing={
          handle.checking ? (
            <ActivityIndicator size="small" color={textTertiary} />
          ) : handle.available ? (
            <Icon name="checkmark-circle" size={18} color="success" />
          ) : null
        }
      />
      <Text accessibilityLiveRegion="polite" variant="bodySmall" color="textSecondary">
        {handle.available
          ? t('@{handle} is yours', { handle: typed.toLowerCase() })
          : handle.error
            ? t('We could not check this handle. You can go on.')
            : ' '}
      </Text>
      {handle.available && <ProfileLinkWindow handle={typed.toLowerCase()} />}
    </View>
  );
}

const styles = StyleSheet.create({
  step: { gap: spacing.lg },
  picture: { alignSelf: 'center' },
  camera: {
    position: 'absolute',
    right: -2,
    bottom: -2,
    width: 36,
    height: 36,
    borderRadius: 18,
    borderWidth: 1,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
