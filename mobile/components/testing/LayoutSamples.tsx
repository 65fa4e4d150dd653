import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ScannerPage } from '../code-scanner/ScannerPage';
import { DockedCta } from '../docked/DockedCta';
import { FormInput } from '../inputs/FormInput';
import { Button } from '../kit/Button';
import { Card } from '../kit/Card';
import { ListItem } from '../kit/ListItem';
import { setGlobalCorvantaKeyboardVisible } from '../keyboard/globalKeyboard';
import { FloatingTabBar } from '../tab-bar/FloatingTabBar';
import { GlassTabBarView } from '../tab-bar/GlassTabBarView';
import type { GlassTabItem } from '../tab-bar/glassTabItem';
import { PAGE_FADE_ROOM, PageFade } from '../tab-bar/PageFade';
import { useTabBarPadding } from '../tab-bar/useTabBarClearance';
import { useThemeColors } from '../theme/useMobileTheme';
import { DuoPaneStack } from '../two-pane/DuoPaneStack';
import { DuoScene, useDuoPaneSplit } from '../two-pane/DuoScene';
import { DuoBoxContext, useDuoLayout } from '../two-pane/duoContexts';
import { NO_RAIL } from '../two-pane/duoTypes';
import { railOfWindow } from '../two-pane/resolveDuoLayout';
import { Icon, type IconName } from '../type/Icon';
import { Text } from '../type/Text';
import { spacing } from '../type/tokens';

const tab = (key: string, label: string, icon: IconName, activeIcon: IconName): GlassTabItem => ({
  key,
  label,
  live: key === 'train',
  renderIcon: ({ color, focused }) => <Icon name={focused ? activeIcon : icon} size={24} color={color} />,
});

const TABS = [
  tab('today', 'Today', 'today-outline', 'today'),
  tab('train', 'Train', 'play-outline', 'play'),
  tab('fuel', 'Fuel', 'restaurant-outline', 'restaurant'),
  tab('squads', 'Squads', 'people-outline', 'people'),
  tab('you', 'You', 'person-outline', 'person'),
];

const WORKOUTS = ['Push day', 'Pull day', 'Legs', 'Easy run', 'Mobility', 'Upper body', 'Swim', 'Core'];

/** A window of the given size, inside the page. */
function Window({ width, height, children }: { width: number; height: number; children: ReactNode }) {
  const { background, border } = useThemeColors();
  const [box] = useState({
    width,
    height,
    rail: width < 600 ? NO_RAIL : railOfWindow(width, { left: 0, right: 0 }),
  });
  return (
    <DuoBoxContext value={box}>
      <View style={[styles.window, { width, height, backgroundColor: background, borderColor: border }]}>
        {children}
      </View>
    </DuoBoxContext>
  );
}

function Tabs() {
  const [activeKey, setActiveKey] = useState('today');
  return (
    <FloatingTabBar>
      <GlassTabBarView items={TABS} activeKey={activeKey} onSelect={setActiveKey} />
    </FloatingTabBar>
  );
}

function Workouts({ onOpen }: { onOpen?: (name: string) => void }) {
  const paddingBottom = useTabBarPadding(PAGE_FADE_ROOM);
  return (
    <>
      <ScrollView contentContainerStyle={[styles.list, { paddingBottom }]}>
        <Text variant="h1">Train</Text>
        <Card padding="py-1">
          {WORKOUTS.map((name) => (
            <ListItem
              key={name}
              icon="barbell-outline"
              title={name}
              subtitle="45 min"
              showChevron
              onPress={() => onOpen?.(name)}
            />
          ))}
        </Card>
      </ScrollView>
      <PageFade />
    </>
  );
}

const TabBar = () => (
  <>
    <Window width={358} height={560}>
      <Workouts />
      <DockedCta docked title="Record" icon="radio-button-on" onPress={() => {}} />
      <Tabs />
    </Window>
    <Button
      title="Open the app’s keyboard"
      variant="secondary"
      onPress={() => {
        setGlobalCorvantaKeyboardVisible(true);
        setTimeout(() => setGlobalCorvantaKeyboardVisible(false), 2000);
      }}
    />
  </>
);

const Rail = () => (
  <Window width={1100} height={640}>
    <TwoColumns />
    <Tabs />
  </Window>
);

const LowRail = () => (
  <Window width={760} height={360}>
    <TwoColumns />
    <Tabs />
  </Window>
);

function TwoColumns() {
  const { rail } = useDuoLayout();
  return (
    <DuoScene style={{ marginLeft: rail.width }}>
      <ListAndPage />
    </DuoScene>
  );
}

function ListAndPage() {
  const split = useDuoPaneSplit();
  const { borderLight } = useThemeColors();
  const [name, setName] = useState<string | null>(null);
  return (
    <View style={styles.columns}>
      <View style={{ width: split?.first ?? '100%' }}>
        <Workouts onOpen={setName} />
      </View>
      {split && (
        <DuoPaneStack
          style={[styles.page, { borderColor: borderLight, marginLeft: split.secondInset }]}
          pageKey={name}
          page={name && <Page name={name} />}
          onPopped={() => setName(null)}
        >
          <View style={styles.empty}>
            <Text color="textTertiary">Choose a workout</Text>
          </View>
        </DuoPaneStack>
      )}
    </View>
  );
}

const Page = ({ name }: { name: string }) => (
  <View style={styles.list}>
    <Text variant="h2">{name}</Text>
    <Card>
      <Text>Four exercises, fourteen sets.</Text>
    </Card>
  </View>
);

const Scanner = () => (
  <Window width={358} height={560}>
    <ScannerPage
      title="Scan a ticket"
      barcodeTypes={['qr']}
      hint="Point at the code"
      permissionText="With the camera your phone reads the ticket."
      onScan={() => {}}
      input={
        <FormInput
          value=""
          placeholder="Or type its number"
          accessibilityLabel="Number of the ticket"
          onChangeText={() => {}}
        />
      }
      button={<Button title="Find" onPress={() => {}} />}
    />
  </Window>
);

export const LAYOUT = { TabBar, Rail, LowRail, Scanner };

const styles = StyleSheet.create({
  window: { borderWidth: 1, borderRadius: 20, overflow: 'hidden' },
  list: { padding: spacing.lg, gap: spacing.lg },
  columns: { flex: 1, flexDirection: 'row' },
  page: { flex: 1, borderLeftWidth: 1 },
  empty: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
