import { StyleSheet, View } from 'react-native';
import { ChoiceRow } from '#/components/inputs/ChoiceRow';
import { SegmentedControl } from '#/components/inputs/SegmentedControl';
import { Button } from '#/components/kit/Button';
import { Card } from '#/components/kit/Card';
import { SettingsSwitchRow } from '#/components/kit/SettingsSwitchRow';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { Figure } from '../../marks/Figure';
import { priceOf } from '../members/membersOf';
import { IMPORT_RESULT, IMPORT_SOURCES } from './importSources.table';
import type { StepProps } from './StepProps';

/** Members who come along, or plans to begin with. */
export function MembersStep({ draft, onChange }: StepProps) {
  const { t } = useLocalization();
  return (
    <>
      <SegmentedControl
        items={[
          { value: 'import', label: t('Bring members') },
          { value: 'plans', label: t('Start with plans') },
        ]}
        value={draft.setupPath}
        onChange={(path) => onChange({ setupPath: path === 'plans' ? 'plans' : 'import' })}
      />
      {draft.setupPath === 'import' ? (
        <Import draft={draft} onChange={onChange} />
      ) : (
        <Card padding="px-0 py-1">
          {draft.planOptions.map(({ id, name, ...price }) => (
            <SettingsSwitchRow
              key={id}
              title={t(name)}
              description={t(priceOf(price))}
              value={draft.tiers[id] ?? false}
              onValueChange={(isOn) => onChange({ tiers: { ...draft.tiers, [id]: isOn } })}
            />
          ))}
        </Card>
      )}
      <Card padding="px-0 py-1">
        <SettingsSwitchRow
          title={t('Members sign a waiver')}
          description={t('In the app, before their first visit.')}
          value={draft.waiver}
          onValueChange={(waiver) => onChange({ waiver })}
        />
      </Card>
    </>
  );
}

function Import({ draft, onChange }: StepProps) {
  const { t } = useLocalization();
  const { importSource, imported } = draft;
  return (
    <View style={styles.rows}>
      {IMPORT_SOURCES.map(({ id, label, line }) => (
        <ChoiceRow
          key={id}
          label={t(label)}
          detail={t(line)}
          selected={importSource === id}
          onPress={() => onChange({ importSource: id, imported: importSource === id && imported })}
        />
      ))}
      {importSource !== null && !imported && (
        <Button
          variant="secondary"
          icon="download-outline"
          title={t('Run the import')}
          onPress={() => onChange({ imported: true })}
        />
      )}
      {imported && (
        <Card style={styles.result}>
          <Icon name="checkmark-circle" size={28} color="success" />
          <View style={styles.texts}>
            <Text variant="label">{t('The members are here')}</Text>
            <Text variant="bodySmall" color="textSecondary">
              {t('{count} need a look later.', { count: IMPORT_RESULT.unclear })}
            </Text>
          </View>
          <Figure
            value={String(IMPORT_RESULT.matched)}
            label={t('of {count}', { count: IMPORT_RESULT.found })}
            align="right"
          />
        </Card>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  rows: { gap: spacing.sm },
  result: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: 2 },
});
