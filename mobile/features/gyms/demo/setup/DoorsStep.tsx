import { StyleSheet, View } from 'react-native';
import { SegmentedControl } from '#/components/inputs/SegmentedControl';
import { Button } from '#/components/kit/Button';
import { Card } from '#/components/kit/Card';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { COMPACT_BUTTON } from '../../marks/compactButton';
import { AUTO_LOCK } from '../autoLock';
import type { DoorDraft } from './planOptions.table';
import type { StepProps } from './StepProps';

/** The doors that the phone shall open, and when each locks itself. */
export function DoorsStep({ draft, onChange }: StepProps) {
  const { t } = useLocalization();
  const change = (place: number, fields: Partial<DoorDraft>) =>
    onChange({ doors: draft.doors.map((door, index) => (index === place ? { ...door, ...fields } : door)) });
  return (
    <View style={styles.doors}>
      {draft.doors.map(({ name, paired, rule }, index) => (
        <Card key={name} style={styles.door}>
          <View style={styles.head}>
            <Icon
              name={paired ? 'lock-open-outline' : 'lock-closed-outline'}
              size={26}
              color={paired ? 'success' : 'textSecondary'}
            />
            <View style={styles.texts}>
              <Text variant="h4">{name}</Text>
              <Text variant="bodySmall" color="textSecondary">
                {paired ? t(AUTO_LOCK[rule]) : t('Not paired yet')}
              </Text>
            </View>
            <Button
              variant={paired ? 'outline' : 'secondary'}
              title={paired ? t('Unpair') : t('Pair')}
              accessibilityLabel={
                paired ? t('Unpair {door}', { door: name }) : t('Pair {door}', { door: name })
              }
              onPress={() => change(index, { paired: !paired })}
              style={COMPACT_BUTTON}
            />
          </View>
          {paired && (
            <SegmentedControl
              items={[
                { value: 'relock5s', label: t('Locks itself') },
                { value: 'staffedHours', label: t('With the desk') },
              ]}
              value={rule}
              onChange={(chosen) =>
                change(index, { rule: chosen === 'staffedHours' ? 'staffedHours' : 'relock5s' })
              }
            />
          )}
        </Card>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  doors: { gap: spacing.md },
  door: { gap: spacing.md },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: 2 },
});
