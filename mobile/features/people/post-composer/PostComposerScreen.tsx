import { ScrollView, StyleSheet, View } from 'react-native';
import { ConfirmDialog } from '#/components/dialog/ConfirmDialog';
import { BottomBar } from '#/components/docked/BottomBar';
import { useDraft } from '#/components/draft/useDraft';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { NativeTextInput } from '#/components/inputs/NativeTextInput';
import { Avatar } from '#/components/kit/Avatar';
import { Button } from '#/components/kit/Button';
import { AddPhotoTiles } from '#/components/media-tiles/AddPhotoTiles';
import { MediaTile } from '#/components/media-tiles/MediaTile';
import { MediaUploadingTile } from '#/components/media-tiles/MediaUploadingTile';
import { PostMediaStrip } from '#/components/media-tiles/PostMediaStrip';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing, typography } from '#/components/type/tokens';
import { useUnsavedChangesGuard } from '#/hooks/useUnsavedChangesGuard';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { useRootRouteParams } from '#/shell/navigation/useRootRouteParams';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { type PostMedium, usePostMedia } from './usePostMedia';
import { useSubmitPost } from './useSubmitPost';

const LONGEST_POST = 5000;
const MOST_MEDIA = 10;
const EMPTY = { text: '', media: [] as readonly PostMedium[] };

/** Writes something to one's followers, or to a squad. */
export function PostComposerScreen() {
  const { t } = useLocalization();
  const colors = useThemeColors();
  const navigation = useRootStackNavigation();
  const { squadId, squadName } = useRootRouteParams<'PostComposer'>() ?? {};
  const { userName, creatorProfile } = useAuth().authData?.userInfo ?? {};
  const { fields, change, forget, draftId } = useDraft(`feedPost:${squadId ?? ''}`, EMPTY);
  const { text } = fields;
  const { media, add, remove } = usePostMedia(fields.media, (edit) =>
    change((now) => ({ media: edit(now.media) })),
  );
  const isWritten = text.trim() !== '' || media.length > 0;
  const { confirmDialog, allowNextNavigation } = useUnsavedChangesGuard(navigation, isWritten, {
    onDiscard: () => {
      discard();
      forget();
    },
  });
  const isUploading = media.some(({ mediaAssetId }) => mediaAssetId === null);
  const { submit, discard, isSubmitting } = useSubmitPost({
    text,
    mediaAssetIds: media.flatMap(({ mediaAssetId }) => mediaAssetId ?? []),
    squadId,
    canPost: isWritten && !isUploading,
    draftId,
    onDone: () => {
      forget();
      allowNextNavigation();
      navigation.goBack();
    },
  });
  return (
    <View style={[styles.screen, { backgroundColor: colors.background }]}>
      <ScreenHeader title={t('New post')} />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
        <View style={styles.author}>
          <Avatar
            uri={creatorProfile?.profilePhoto?.fileUrl}
            name={creatorProfile?.displayName || userName || ''}
            size={44}
          />
          <View style={styles.texts}>
            <Text variant="label">{creatorProfile?.displayName || userName}</Text>
            <Text variant="bodySmall" color="textSecondary">
              {squadName ? t('To {squad}', { squad: squadName }) : t('Everybody on Corvanta can see it')}
            </Text>
          </View>
        </View>
        <NativeTextInput
          multiline
          autoFocus
          editable={!isSubmitting}
          value={text}
          onChangeText={(typed) => change({ text: typed })}
          maxLength={LONGEST_POST}
          accessibilityLabel={t('Your post')}
          placeholder={t('How is your training going?')}
          placeholderTextColor={colors.textTertiary}
          selectionColor={colors.primary}
          style={[typography.bodyLarge, styles.input, { color: colors.text }]}
        />
        <View style={styles.bleed}>
          <PostMediaStrip contentStyle={styles.strip}>
            {media.map(({ uri, mediaAssetId, isVideo }) =>
              mediaAssetId === null ? (
                <MediaUploadingTile key={uri} accessibilityLabel={t('Sending the photo')} />
              ) : (
                <MediaTile
                  key={uri}
                  uri={uri}
                  isVideo={isVideo}
                  accessibilityLabel={isVideo ? t('Video') : t('Photo')}
                  removeLabel={isVideo ? t('Remove the video') : t('Remove the photo')}
                  {...(!isSubmitting && { onRemove: () => remove(uri) })}
                />
              ),
            )}
            <AddPhotoTiles withVideos room={MOST_MEDIA - media.length} disabled={isSubmitting} onAdd={add} />
          </PostMediaStrip>
        </View>
      </ScrollView>
      <BottomBar>
        <Button
          size="lg"
          title={t('Post', 'publish')}
          disabled={!isWritten || isUploading}
          loading={isSubmitting}
          onPress={submit}
        />
      </BottomBar>
      <ConfirmDialog {...confirmDialog} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { ...pageColumn, gap: spacing.lg, paddingTop: spacing.sm, paddingBottom: spacing['2xl'] },
  author: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: 2 },
  input: { minHeight: 140, textAlignVertical: 'top', paddingVertical: 0 },
  // The strip runs to the screen's edges, and begins with the page's other content.
  bleed: { marginHorizontal: -spacing.lg },
  strip: { paddingHorizontal: spacing.lg },
});
