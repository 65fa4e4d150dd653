import { pickNextProgram, type ProgramFacts, toProgramFacts } from '@corvanta/shared/src/today/nextProgram';
import { Image } from 'expo-image';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { useThemeColors, useThemeShape } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalProgramProgress } from '#/features/training/programs/useProgram';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';

/** The program that goes on now, or null. */
export function useTodayProgram(): { program: ProgramFacts | null; ready: boolean } {
  const { progress, isLoading } = useLocalProgramProgress();
  return useMemo(() => {
    const next = isLoading ? undefined : pickNextProgram(progress);
    return { program: next ? toProgramFacts(next) : null, ready: !isLoading };
  }, [isLoading, progress]);
}

/** How far the program has come. Without one, it takes no room. */
export function TodayProgram() {
  const navigation = useRootStackNavigation();
  const { program } = useTodayProgram();
  if (!program) return null;
  const { programId } = program;
  return (
    <TodayProgramRow program={program} onPress={() => navigation.navigate('ProgramDetail', { programId })} />
  );
}

interface TodayProgramRowProps {
  program: ProgramFacts;
  onPress: () => void;
}

const PICTURE = 48;

export function TodayProgramRow({ program, onPress }: TodayProgramRowProps) {
  const { t } = useLocalization();
  const { surface, border, primary } = useThemeColors();
  const { radii } = useThemeShape();
  const { programTitle, imageUrl, thumbHash, completed, total, percent } = program;
  const title = programTitle ?? t('Your program');
  const picture = { width: PICTURE, height: PICTURE, borderRadius: radii.md };
  return (
    <Card padding="px-4 py-3" accessibilityLabel={title} onPress={onPress} style={styles.card}>
      {imageUrl ? (
        <Image source={imageUrl} placeholder={{ thumbhash: thumbHash ?? '' }} style={picture} />
      ) : (
        <View style={[styles.empty, picture, { borderColor: border }]}>
          <Icon name="calendar-outline" size={20} color="textSecondary" />
        </View>
      )}
      <View style={styles.texts}>
        <Text variant="label" numberOfLines={1}>
          {title}
        </Text>
        <View style={styles.progress}>
          <View style={[styles.track, { backgroundColor: surface }]}>
            <View style={[styles.bar, { width: `${percent}%`, backgroundColor: primary }]} />
          </View>
          <Text variant="labelSmall" color="textSecondary">
            {t('{completed} of {total}', { completed, total })}
          </Text>
        </View>
      </View>
      <Icon name="chevron-forward" size={18} color="textTertiary" />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  empty: { borderWidth: 1, alignItems: 'center', justifyContent: 'center' },
  texts: { flex: 1, gap: spacing.xs },
  progress: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  track: { flex: 1, height: 4, borderRadius: 2, overflow: 'hidden' },
  bar: { height: 4, borderRadius: 2 },
});
