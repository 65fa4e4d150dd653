/*
 * Shows three switches that can be tried out, with their state held in this component alone.
 * Nothing is stored or sent, so the choices are gone once the panel unmounts.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SettingsSwitchRow } from '#/components/kit/SettingsSwitchRow';
import { Separator } from '#/components/rows/Separator';
import { spacing } from '#/components/type/tokens';
import { Panel } from '../../page-kit/Panel';

const ROWS = [
  {
    key: 'feed',
    title: 'Show this workout in the feed',
    description: 'Your followers see it and can cheer.',
  },
  { key: 'route', title: 'Show this run to others', description: 'Without what lies in your privacy zones.' },
  { key: 'reminders', title: 'Remind me to train', description: 'At the time that you choose.' },
];

/** Switches like those of the app. They change this page alone. */
export function ControlsPanel() {
  // Kept by row key. Only the feed starts on: the other two have no entry, and a missing one is
  // read as off. A change copies the record and replaces one key, so the other switches keep their
  // values.
  const [isOn, setOn] = useState<Readonly<Record<string, boolean>>>({ feed: true });
  return (
    <Panel padded={false} style={styles.panel}>
      {ROWS.map(({ key, title, description }, index) => (
        <View key={key}>
          {index > 0 && <Separator style={styles.divider} />}
          <SettingsSwitchRow
            title={title}
            description={description}
            value={isOn[key] ?? false}
            onValueChange={(value) => setOn({ ...isOn, [key]: value })}
          />
        </View>
      ))}
    </Panel>
  );
}

const styles = StyleSheet.create({ panel: { gap: 0 }, divider: { marginLeft: spacing.lg } });
