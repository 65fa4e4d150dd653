import { getMediaAssetImageUrl } from '@corvanta/shared/src/media/mediaAssetImage';
import { getCreatorDisplayName } from '@corvanta/shared/src/account/getCreatorDisplayName';
import { Image } from '#/components/image/Image';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Bone } from '#/components/kit/Bone';
import { Card } from '#/components/kit/Card';
import { useThemeColors, useThemeShape } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { optional } from '#/db/optional';
import { useLive } from '#/hooks/useLive';
import { useGetWorkoutProgramById } from '#/lib/api/hooks/useGetWorkoutProgramById.generated';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';

interface ProgramDayBarProps extends DayWeekIndicatorProps {
  programId: string;
}

const PICTURE = 44;

/** The program that a workout belongs to, and its place there. The server is asked only for what the device lacks. */
export function ProgramDayBar({ programId, ...place }: ProgramDayBarProps) {
  const { t } = useLocalization();
  const { radii } = useThemeShape();
  const navigation = useRootStackNavigation();
  const live = useMemo(() => optional.observeLocalWorkoutProgramById(programId), [programId]);
  const { value, isLoading: isReading } = useLive(live);
  const local = value?.program;
  const answer = useGetWorkoutProgramById(programId, undefined, { shouldFetch: !isReading && !local });
  const program = local ?? answer.data?.data;
  if (!program) return isReading || answer.isLoading ? <Bone height={68} borderRadius={radii.lg} /> : null;
  const cover = getMediaAssetImageUrl(program.programBackgroundImage, PICTURE * 2);
  const title = program.programTitle || t('Program');
  return (
    <Card
      padding="p-3"
      accessibilityLabel={t('Open {program}', { program: title })}
      onPress={() => navigation.navigate('ProgramDetail', { programId })}
      style={styles.bar}
    >
      {cover && (
        <Image source={cover} contentFit="cover" style={[styles.picture, { borderRadius: radii.md }]} />
      )}
      <View style={styles.texts}>
        <Text variant="label" numberOfLines={1}>
          {title}
        </Text>
        <Text variant="bodySmall" color="textSecondary" numberOfLines={1}>
          {getCreatorDisplayName(program.creatorProfile, t('Program'))}
        </Text>
      </View>
      <DayWeekIndicator {...place} />
    </Card>
  );
}

interface DayWeekIndicatorProps {
  dayNumber?: number | null | undefined;
  weekNumber?: number | null | undefined;
}

function DayWeekIndicator({ dayNumber, weekNumber }: DayWeekIndicatorProps) {
  const { t } = useLocalization();
  const { surface } = useThemeColors();
  if (!dayNumber && !weekNumber) return null;
  return (
    <View style={[styles.pill, { backgroundColor: surface }]}>
      {weekNumber != null && (
        <Text variant="tabLabel" color="textSecondary" style={styles.week}>
          {t('Week {{number}}', { number: weekNumber })}
        </Text>
      )}
      {dayNumber != null && <Text variant="labelSmall">{t('Day {{number}}', { number: dayNumber })}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  picture: { width: PICTURE, height: PICTURE },
  texts: { flex: 1 },
  pill: {
    alignItems: 'center',
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.xs,
    borderRadius: 16,
  },
  week: { textTransform: 'uppercase' },
});
