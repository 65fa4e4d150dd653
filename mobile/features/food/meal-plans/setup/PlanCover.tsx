import type { MealPlanDocument } from '@corvanta/shared/src/food/meal-plans/MealPlanDocument';
import { withChange } from '@corvanta/shared/src/food/meal-plans/planChanges';
import { Image } from '#/components/image/Image';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadingSpinner } from '#/components/feedback/LoadingSpinner';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { toast } from '#/components/toast/toast';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useUploadMedia } from '#/hooks/useUploadMedia';
import { useLocalization } from '#/lib/localization/useLocalization';
import { pickImages } from '#/platform/images/images';
import { changeMealPlan } from '../records/mealPlanStore';

/** A plan's picture. It belongs to the plan that it was chosen for, whichever is open when it has been sent. */
export function PlanCover({ plan }: { plan: MealPlanDocument }) {
  const { t } = useLocalization();
  const { surface } = useThemeColors();
  const { uploading, uploadMedia } = useUploadMedia();
  const [picked, setPicked] = useState<string | null>(null);
  const shown = picked ?? plan.coverImage?.fileUrl;

  const pick = async () => {
    const [photo] = await pickImages({ aspect: [16, 9] });
    if (!photo) return;
    setPicked(photo.uri);
    const file = {
      uri: photo.uri,
      name: photo.fileName || 'meal-plan-cover.jpg',
      type: photo.mimeType || 'image/jpeg',
    };
    const asset = await uploadMedia(file, { mediaType: 'IMAGE', directory: 'meal-plan-covers' });
    setPicked(null);
    const { mediaAssetId, fileUrl } = asset ?? {};
    if (!mediaAssetId) {
      toast.error(t('The picture could not be sent'), t('Please try again.'));
      return;
    }
    await changeMealPlan(plan.mealPlanId, (now) =>
      withChange(now, {
        coverMediaAssetId: mediaAssetId,
        coverImage: fileUrl ? { mediaAssetId, fileUrl } : null,
      }),
    );
  };

  return (
    <PressableOpacity
      accessibilityLabel={shown ? t('Change the picture') : t('Add a picture')}
      disabled={uploading}
      onPress={() => void pick()}
      style={[styles.cover, { backgroundColor: surface }]}
    >
      {shown ? (
        <Image source={shown} contentFit="cover" style={StyleSheet.absoluteFill} />
      ) : (
        <View style={styles.empty}>
          <Icon name="image-outline" size={24} color="textSecondary" />
          <Text variant="bodySmall" color="textSecondary">
            {t('Add a picture')}
          </Text>
        </View>
      )}
      {uploading && <LoadingSpinner />}
    </PressableOpacity>
  );
}

const styles = StyleSheet.create({
  cover: {
    aspectRatio: 16 / 7,
    borderRadius: 16,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
  },
  empty: { alignItems: 'center', gap: spacing.xs },
});
