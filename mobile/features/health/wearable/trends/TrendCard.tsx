import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { SourceCredit } from '#/components/rows/SourceCredit';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { whenLabel } from '../whenLabel';
import { TrendBars, TrendLine } from './TrendChart';
import { averageOf, type TrendSlot } from './trendSlots';

interface Figure {
  value: string;
  unit?: string;
}

interface TrendCardProps {
  title: string;
  look: { icon: IconName; color: string };
  slots: readonly TrendSlot[];
  today: string;
  kind?: 'night' | 'day';
  chart?: 'bars' | 'line';
  /** The value at the top of the bars, when it is always the same. */
  top?: number;
  toFigure: (slot: TrendSlot) => Figure;
  credit: string | null;
  /** What else there is to tell of the chosen date. */
  children?: (date: string) => ReactNode;
}

const LINE_MARGIN = 4;

/** One metric over some days, with the figures of the chosen one. */
export function TrendCard({
  title,
  look,
  slots,
  today,
  kind = 'day',
  chart = 'bars',
  top,
  toFigure,
  credit,
  children,
}: TrendCardProps) {
  const { t, language } = useLocalization();
  const [chosen, setChosen] = useState<string | null>(null);
  const known = slots.filter(({ value }) => value !== null);
  const shown = known.find(({ date }) => date === chosen) ?? known.at(-1);
  if (!shown) return null;
  const when = (date: string) => whenLabel({ date, kind, today }, t, language);
  const values = known.map(({ value }) => value ?? 0);
  const { value, unit = '' } = toFigure(shown);
  const average = toFigure({ date: shown.date, value: averageOf(slots) });
  const chartProps = {
    slots,
    selected: shown.date,
    onSelect: setChosen,
    color: look.color,
    describe: (slot: TrendSlot) => {
      const figure = toFigure(slot);
      return [when(slot.date), figure.value, figure.unit].filter(Boolean).join(', ');
    },
  };
  return (
    <Card style={styles.card}>
      <View style={styles.title}>
        <Icon name={look.icon} size={20} color={look.color} />
        <Text variant="h4" role="heading" style={styles.grow}>
          {title}
        </Text>
        {credit && <SourceCredit text={credit} />}
      </View>
      <View style={styles.figures}>
        <View style={styles.grow}>
          <Text variant="bodySmall" color="textSecondary">
            {when(shown.date)}
          </Text>
          <Text variant="numberLarge">
            {value}
            {unit !== '' && <Text color="textTertiary"> {unit}</Text>}
          </Text>
        </View>
        <View style={styles.aside}>
          <Text variant="bodySmall" color="textSecondary">
            {t('Average')}
          </Text>
          <Text variant="numberSmall">
            {average.value}
            {average.unit ? <Text color="textTertiary"> {average.unit}</Text> : null}
          </Text>
        </View>
      </View>
      {children?.(shown.date)}
      {chart === 'line' ? (
        <TrendLine
          {...chartProps}
          top={Math.max(...values) + LINE_MARGIN}
          bottom={Math.min(...values) - LINE_MARGIN}
        />
      ) : (
        <TrendBars {...chartProps} top={top ?? Math.max(...values)} />
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.lg },
  title: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  grow: { flex: 1 },
  figures: { flexDirection: 'row', alignItems: 'flex-end' },
  aside: { alignItems: 'flex-end' },
});
