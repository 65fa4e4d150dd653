import { exerciseName, phraseFromData } from '@corvanta/shared/src/localization/phrase';
import { Image } from '#/components/image/Image';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { ErrorState } from '#/components/feedback/ErrorState';
import { LoadingSpinner } from '#/components/feedback/LoadingSpinner';
import { EmptyState } from '#/components/kit/EmptyState';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { toRows } from '../picker/pickerRows';
import { PickRows, type PickRowsProps } from '../picker/PickRows';
import type { useExerciseImageSearch } from './useExerciseImageSearch';

interface PhotoResultsProps extends Omit<PickRowsProps, 'rows' | 'question' | 'onEndReached'> {
  photo: ReturnType<typeof useExerciseImageSearch>;
}

/** The photo that was searched by, and the exercises that it may show. */
export function PhotoResults({ photo, ...picking }: PhotoResultsProps) {
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  const { bestMatchName, equipmentName, imageUri } = photo;
  return (
    <View style={styles.fill}>
      <View style={[styles.photo, { borderColor: colors.borderLight }]}>
        <Image
          source={imageUri}
          contentFit="cover"
          style={[styles.picture, { backgroundColor: colors.surface, borderRadius: themeShape.radii.md }]}
        />
        <View style={styles.texts}>
          <Text variant="bodyLarge" numberOfLines={1}>
            {bestMatchName ? t(exerciseName(bestMatchName)) : t('Your photo')}
          </Text>
          {equipmentName && (
            <Text variant="bodySmall" color="textSecondary" numberOfLines={1}>
              {t(phraseFromData(equipmentName))}
            </Text>
          )}
        </View>
        <IconHitboxButton accessibilityLabel={t('Close photo search')} hitSlop={8} onPress={photo.close}>
          <Icon name="close" />
        </IconHitboxButton>
      </View>
      <Found photo={photo} {...picking} />
    </View>
  );
}

function Found({ photo, ...picking }: PhotoResultsProps) {
  const { t } = useLocalization();
  const { status, exercises, isEnriching, error, imageUri } = photo;
  const rows = useMemo(() => toRows(exercises), [exercises]);
  if (status === 'failed') {
    return (
      <ErrorState
        title={t('The photo could not be searched')}
        message={error ?? undefined}
        onRetry={photo.retry}
      />
    );
  }
  if (rows.length > 0) return <PickRows {...picking} rows={rows} question={imageUri} />;
  if (status === 'searching' || isEnriching) return <LoadingSpinner text={t('Looking at your photo…')} />;
  return (
    <EmptyState
      icon="image-outline"
      title={t('No exercise recognized')}
      message={t('Try a photo that shows all of the movement or the machine, or search by name.')}
    />
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  photo: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.md,
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
  picture: { width: 56, height: 56 },
  texts: { flex: 1, gap: 2 },
});
