import { nameExercise } from '@corvanta/shared/src/training/exercises/exerciseDisplayName';
import { normalizeName } from '@corvanta/shared/src/training/exercises/search/normalizeName';
import type { CanonicalProgram } from '@corvanta/shared/src/training/program-import/CanonicalProgram';
import type { MatchRow } from '@corvanta/shared/src/training/program-import/matchRows';
import {
  type ReviewedDay,
  type ReviewedExercise,
  type ReviewedWeeks,
  reviewPlan,
} from '@corvanta/shared/src/training/program-import/planReview';
import { summarizeProgressionTargets } from '@corvanta/shared/src/training/programs/progression/summarizeProgressionTargets';
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollableSegments } from '#/components/inputs/ScrollableSegments';
import { Button } from '#/components/kit/Button';
import { Card } from '#/components/kit/Card';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Section } from '#/components/rows/Section';
import { EntryPicture } from '#/components/thumbnails/EntryPicture';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { rangeText } from '#/components/type/rangeText';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { importInput, restartImport } from '../programImport';

interface PlanReviewProps {
  program: CanonicalProgram;
  rows: readonly MatchRow[];
  onChoose: (row: MatchRow) => void;
}

/** Every set as it was read, so that a wrong line is seen before the program is made. */
export function PlanReview({ program, rows, onChoose }: PlanReviewProps) {
  const { t } = useLocalization();
  const isText = useExternalStore(importInput).text.trim() !== '';
  const weeks = useMemo(() => reviewPlan(program), [program]);
  const unread = program.unreadLines ?? [];
  const rowOf = useMemo(() => new Map(rows.flatMap((row) => row.itemIds.map((id) => [id, row]))), [rows]);
  const [first, setFirst] = useState(weeks[0]?.from ?? 1);
  const shown = weeks.find(({ from }) => from === first) ?? weeks[0];
  const labelOf = ({ from, to }: ReviewedWeeks) =>
    from === to ? t('Week {week}', { week: from }) : t('Weeks {from}–{to}', { from, to });
  if (!shown) return null;
  return (
    <Section title={t('Is every set as you meant it?')}>
      {weeks.length > 1 ? (
        <ScrollableSegments
          items={weeks.map((one) => ({ value: String(one.from), label: labelOf(one) }))}
          value={String(shown.from)}
          onChange={(value) => setFirst(Number(value))}
        />
      ) : (
        shown.to > 1 && (
          <Text variant="bodySmall" color="textSecondary">
            {labelOf(shown)}
          </Text>
        )
      )}
      {unread.length > 0 && (
        <Text variant="bodySmall" color="textSecondary">
          {t('Kept as a note: {text}', { text: unread.join('\n') })}
        </Text>
      )}
      {shown.days.map((day) => (
        <DayCard key={day.dayNumber} {...{ day, rowOf, onChoose }} />
      ))}
      {isText && (
        <Button
          variant="secondary"
          icon="create-outline"
          title={t('Correct the text')}
          onPress={restartImport}
        />
      )}
    </Section>
  );
}

interface DayCardProps extends Pick<PlanReviewProps, 'onChoose'> {
  day: ReviewedDay;
  rowOf: ReadonlyMap<string, MatchRow>;
}

function DayCard({ day, rowOf, onChoose }: DayCardProps) {
  const { t } = useLocalization();
  const number = t('Day {n}', { n: day.dayNumber });
  return (
    <Card padding="p-3" style={styles.day}>
      <View>
        {day.title !== number && (
          <Text variant="caption" color="textTertiary">
            {number}
          </Text>
        )}
        <Text variant="h4">{day.title || number}</Text>
        {day.notes && (
          <Text variant="bodySmall" color="textSecondary">
            {t('Kept as a note: {text}', { text: day.notes })}
          </Text>
        )}
      </View>
      {day.exercises.map((exercise) => (
        <ExerciseRow
          key={exercise.itemId}
          row={rowOf.get(exercise.itemId)}
          option={rowOf.get(exercise.firstOptionId)}
          {...{ exercise, onChoose }}
        />
      ))}
    </Card>
  );
}

interface ExerciseRowProps extends Pick<PlanReviewProps, 'onChoose'> {
  exercise: ReviewedExercise;
  /** The exercise that the name stands for. A choice of several has a row for each below. */
  row: MatchRow | undefined;
  option: MatchRow | undefined;
}

function ExerciseRow({ exercise, row, option, onChoose }: ExerciseRowProps) {
  const { t } = useLocalization();
  const { measurementSystem } = useAuth();
  const { lines, rest } = summarizeProgressionTargets(exercise.entry, measurementSystem, t);
  const match = row?.isLeftOut ? null : row?.match;
  const name = match ? nameExercise(match, t) : exercise.name;
  // That "Squat" is a barbell squat needs no words.
  const isOtherName = match && !normalizeName(name).includes(normalizeName(exercise.name).replace(/s$/, ''));
  const details = [
    exercise.groupName,
    exercise.tempo && t('Tempo {tempo}', { tempo: exercise.tempo }),
    rest,
    exercise.notes,
    isOtherName && t('"{name}" in your plan', { name: exercise.name }),
  ]
    .filter(Boolean)
    .join(' · ');
  return (
    <PressableOpacity
      disabled={!row}
      haptic="selection"
      onPress={() => row && onChoose(row)}
      style={[styles.row, row?.isLeftOut && styles.leftOut]}
    >
      <EntryPicture lookup={match ?? option?.match ?? {}} size={44} />
      <View style={styles.texts}>
        <Text variant="label">{name}</Text>
        <Text style={styles.targets}>
          {row?.isLeftOut ? t('Left out') : rangeText(lines.join('\n') || t('No sets yet'))}
        </Text>
        {details !== '' && (
          <Text variant="bodySmall" color="textSecondary">
            {details}
          </Text>
        )}
      </View>
      {row && <Icon name="create-outline" size={18} color="textTertiary" />}
    </PressableOpacity>
  );
}

const styles = StyleSheet.create({
  day: { gap: spacing.md },
  row: { flexDirection: 'row', gap: spacing.md, minHeight: 48, borderRadius: 8 },
  leftOut: { opacity: 0.5 },
  texts: { flex: 1, gap: 2 },
  targets: { fontVariant: ['tabular-nums'] },
});
