import { StyleSheet, View } from 'react-native';
import { SettingsSwitchRow } from '#/components/kit/SettingsSwitchRow';
import { MenuSection } from '#/components/rows/MenuSection';
import { spacing } from '#/components/type/tokens';
import { type PerfDebugFlag, usePerfDebugFlag } from '#/lib/flags/perfDebugFlags';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { MenuLink } from '../MenuLink';

export function DesignMenu() {
  const navigation = useRootStackNavigation();
  return (
    <View style={styles.page}>
      <MenuSection margin="mx-0">
        <MenuLink
          title="Gallery"
          subtitle="Prototypes, and pages on what the app offers"
          icon="albums-outline"
          onPress={() => navigation.navigate('DemoGallery')}
        />
        <MenuLink
          title="Ours and the phone’s"
          subtitle="Switches, menus, sheets, dialogs and pickers side by side"
          icon="git-compare-outline"
          onPress={() => navigation.navigate('NativeCompareLab')}
        />
        <MenuLink
          title="Activity icons"
          subtitle="Falling and tumbling"
          icon="walk-outline"
          onPress={() => navigation.navigate('ActivityIconShowcase')}
        />
        <MenuLink
          title="Interaction timing"
          subtitle="How long texts take to draw and buttons to mount"
          icon="timer-outline"
          onPress={() => navigation.navigate('InteractionLab')}
        />
      </MenuSection>
      <MenuSection title="Until the next start" margin="mx-0" dividerInset={spacing.lg}>
        <PerfRow flag="showFpsOverlay" title="Frame rate" description="A badge over every screen" />
        <PerfRow flag="disableGlassBlur" title="Glass without blur" />
        <PerfRow flag="systemTabBar" title="The phone’s own tab bar" description="Where there is one" />
        <PerfRow flag="inkCapsuleTabBar" title="Ink capsule tab bar" />
      </MenuSection>
    </View>
  );
}

interface PerfRowProps {
  flag: PerfDebugFlag;
  title: string;
  description?: string;
}

function PerfRow({ flag, ...row }: PerfRowProps) {
  const [isOn, setOn] = usePerfDebugFlag(flag);
  return <SettingsSwitchRow {...row} value={isOn} onValueChange={setOn} />;
}

const styles = StyleSheet.create({ page: { gap: spacing.sm } });
