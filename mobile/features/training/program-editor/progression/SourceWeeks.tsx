import {
  formatProgressionTiming,
  type ProgressionOccurrence,
} from '@corvanta/shared/src/training/programs/progression/progressionOccurrences';
import { StyleSheet } from 'react-native';
import { LongList } from '#/components/lists/LongList';
import { PressableScale } from '#/components/press/PressableScale';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { useLocalization } from '#/lib/localization/useLocalization';
import { spacing } from '#/components/type/tokens';
import { nameWeek } from './nameWeek';

interface SourceWeeksProps {
  weeks: readonly ProgressionOccurrence[];
  sourceId: string | undefined;
  onChoose: (weekId: string) => void;
}

const WIDTH = 168;

/** The weeks side by side. One of them is what the others are compared with. */
export const SourceWeeks = ({ weeks, sourceId, onChoose }: SourceWeeksProps) => (
  <LongList
    horizontal
    data={weeks.filter((week) => week.kind === 'training')}
    extraData={sourceId}
    keyExtractor={({ weekId }) => weekId}
    renderItem={({ item }) => (
      <SourceCard week={item} isSource={item.weekId === sourceId} onPress={() => onChoose(item.weekId)} />
    )}
  />
);

interface SourceCardProps {
  week: ProgressionOccurrence;
  isSource: boolean;
  onPress: () => void;
}

function SourceCard({ week, isSource, onPress }: SourceCardProps) {
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  const { weekNumber, title, timing } = week;
  return (
    <PressableScale
      accessibilityRole="button"
      accessibilityLabel={t('Compare from Week {week}', { week: weekNumber })}
      accessibilityState={{ selected: isSource }}
      haptic="selection"
      onPress={onPress}
      style={[
        styles.card,
        {
          borderRadius: themeShape.radii.lg,
          backgroundColor: colors.card,
          borderColor: isSource ? colors.text : colors.border,
          borderWidth: isSource ? 2 : StyleSheet.hairlineWidth,
          // Both borders take the same room.
          padding: spacing.md - (isSource ? 2 : StyleSheet.hairlineWidth),
        },
      ]}
    >
      <Text variant="label" numberOfLines={1}>
        {nameWeek(week, t)}
      </Text>
      <Text variant="bodySmall" numberOfLines={1}>
        {t(title)}
      </Text>
      <Text
        variant="bodySmall"
        numberOfLines={1}
        color={timing.status === 'next' ? 'primaryText' : 'textSecondary'}
      >
        {t(formatProgressionTiming(week))}
      </Text>
      <Text variant="caption" color="textTertiary" numberOfLines={1}>
        {isSource ? t('Comparing from this') : t('Tap to compare from')}
      </Text>
    </PressableScale>
  );
}

const styles = StyleSheet.create({ card: { width: WIDTH, marginRight: spacing.sm, gap: 2 } });
