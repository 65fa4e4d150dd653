import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { SettingsSwitchRow } from '#/components/kit/SettingsSwitchRow';
import { MenuSection } from '#/components/rows/MenuSection';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { EmptyNote } from '#/features/debug/kit/EmptyNote';
import { SectionTitle } from '#/features/debug/kit/SectionTitle';
import { StatusRow } from '#/features/debug/kit/StatRow';
import { useDiagnosticsLogEnabled } from '#/lib/reporting/useDiagnosticsLogEnabled';
import { useAuth } from '#/lib/session/useAuth';
import { appBuild, appVersion, platformName } from '#/platform/app-info/appInfo';
import { localReports } from '#/platform/crash-reporter/localReporter';
import { deviceModel, osVersion } from '#/platform/device-info/deviceInfo';

const SHOWN_REPORTS = 20;

export function DeviceMenu() {
  const { authData, authRestoreMode, isServerAuthoritative } = useAuth();
  const { enabled, setEnabled } = useDiagnosticsLogEnabled();
  const reports = localReports.slice(-SHOWN_REPORTS).toReversed();
  const { userName, email, phoneNumber } = authData?.userInfo ?? {};
  return (
    <View style={styles.page}>
      <MenuSection title="App" margin="mx-0" dividerInset={spacing.lg}>
        <StatusRow label="Version" value={appVersion} />
        {appBuild && <StatusRow label="Build" value={appBuild} />}
        <StatusRow label="Platform" value={platformName} />
        <StatusRow label="Device" value={deviceModel} />
        {osVersion && <StatusRow label="System" value={osVersion} />}
      </MenuSection>
      <MenuSection title="Session" margin="mx-0" dividerInset={spacing.lg}>
        <StatusRow
          label="Signed in as"
          value={authData ? userName || email || phoneNumber || '?' : 'Nobody'}
        />
        <StatusRow label="Began with" value={authRestoreMode} />
        <StatusRow label="The server has answered" value={isServerAuthoritative ? 'Yes' : 'No'} />
      </MenuSection>
      <MenuSection margin="mx-0" dividerInset={spacing.lg}>
        <SettingsSwitchRow
          title="Diagnostics log"
          description="Sends us what the app notes, until it is switched off or somebody else signs in"
          value={enabled}
          onValueChange={setEnabled}
        />
      </MenuSection>
      <View>
        <SectionTitle title="Reports since the start" />
        {reports.length === 0 && <EmptyNote text="Nothing has gone wrong." />}
        <View style={styles.reports}>
          {reports.map(({ at, level = 'error', message, tags }) => (
            <Card key={`${at} ${message}`} padding="p-3">
              <Text variant="label" selectable>
                {message}
              </Text>
              <Text variant="caption" color="textSecondary">
                {[new Date(at).toLocaleTimeString(), level, ...Object.values(tags ?? {})].join(' · ')}
              </Text>
            </Card>
          ))}
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { gap: spacing.sm },
  reports: { gap: spacing.sm },
});
