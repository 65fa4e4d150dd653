import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DockedCta } from '../docked/DockedCta';
import { ErrorState } from '../feedback/ErrorState';
import { AnimatedNumber } from '../feedback/AnimatedNumber';
import { LoadingSpinner } from '../feedback/LoadingSpinner';
import { PortalSpinnerGlyph } from '../feedback/PortalSpinnerGlyph';
import { PulseDot } from '../feedback/PulseDot';
import { useShake } from '../feedback/useShake';
import { GlassBackdrop } from '../glass/GlassBackdrop';
import { useGlassPalette } from '../glass/useGlassPalette';
import { HeadingNavBar } from '../header/HeadingNavBar';
import { ScreenHeader } from '../header/ScreenHeader';
import { ScreenHeaderButton, ScreenHeaderTextButton } from '../header/ScreenHeaderButton';
import { Chip } from '../inputs/Chip';
import { NamePromptSheet } from '../inputs/NamePromptSheet';
import { SearchInput } from '../inputs/SearchInput';
import { SegmentedControl } from '../inputs/SegmentedControl';
import { Button } from '../kit/Button';
import { Card } from '../kit/Card';
import { DestinationCard } from '../kit/DestinationCard';
import { ListItem } from '../kit/ListItem';
import { SelectionRing } from '../kit/SelectionRing';
import { HorizontalScroll } from '../lists/HorizontalScroll';
import { SheetMenu } from '../menu/SheetMenu';
import { Slider } from '../pickers/Slider';
import { TimeWheelPicker } from '../pickers/TimeWheelPicker';
import { WheelPicker } from '../pickers/WheelPicker';
import { PillBadge } from '../pill/PillBadge';
import { TagBadge } from '../pill/TagBadge';
import { ThemedPillButton, ThemedPillScaleButton } from '../pill/ThemedPill';
import { IconText } from '../rows/IconText';
import { MenuSection } from '../rows/MenuSection';
import { SectionLabel } from '../rows/SectionLabel';
import { SourceCredit } from '../rows/SourceCredit';
import { StatStripCard } from '../rows/StatStripCard';
import { SwipeActionRow } from '../rows/SwipeActionRow';
import { HalftoneBanner } from '../banner/HalftoneBanner';
import Animated from 'react-native-reanimated';
import { ChipScroll } from '../inputs/ChipScroll';
import { ChoiceMark } from '../kit/ChoiceMark';
import { ThemeModeButton } from './ThemeModeButton';
import { useThemeColors } from '../theme/useMobileTheme';
import { toast } from '../toast/toast';
import { Icon } from '../type/Icon';
import { CalendarDatePicker } from '../week/CalendarDatePicker';
import { DayTimeField } from '../time-range/DayTimeField';
import { WeekDayStrip } from '../week/WeekDayStrip';
import { Text } from '../type/Text';
import { spacing } from '../type/tokens';

const SECTIONS = [
  { value: 'plan', label: 'Plan' },
  { value: 'history', label: 'History' },
  { value: 'records', label: 'Records' },
];
const MANY = ['All', 'Chest', 'Back', 'Shoulders', 'Legs', 'Arms', 'Core', 'Cardio'].map((label) => ({
  value: label,
  label,
  ...(label === 'Back' && { dot: '#34C759' }),
}));

function Selectors() {
  const [section, setSection] = useState('plan');
  const [group, setGroup] = useState('Back');
  const [isActive, setActive] = useState(true);
  const [query, setQuery] = useState('bench');
  return (
    <>
      <SegmentedControl items={SECTIONS} value={section} onChange={setSection} />
      <SegmentedControl items={SECTIONS} value="history" onChange={() => {}} disabled />
      <SegmentedControl scrollable items={MANY} value={group} onChange={setGroup} />
      <ChipScroll>
        <Chip label="Barbell" active={isActive} onPress={() => setActive(!isActive)} />
        <Chip label="New" icon="sparkles-outline" active={!isActive} onPress={() => setActive(!isActive)} />
        <Chip label="Static" />
        <Chip label="Gym" active accent="#c2477c" onPress={() => {}} />
      </ChipScroll>
      <View style={styles.row}>
        <ChoiceMark selected />
        <ChoiceMark selected={false} />
        <ChoiceMark selected label="2" size={32} />
        <ChoiceMark selected={false} icon="add" size={32} />
      </View>
      <SearchInput value={query} onChangeText={setQuery} placeholder="Search exercises" />
      <SearchInput value="" onChangeText={() => {}} placeholder="Search exercises" />
    </>
  );
}

function Pickers() {
  const [share, setShare] = useState(40);
  const [weeks, setWeeks] = useState(6);
  const [time, setTime] = useState({ hours: 7, minutes: 30 });
  const items = Array.from({ length: 53 }, (_, value) => ({ value, label: String(value) }));
  return (
    <>
      <Slider value={share} onChange={setShare} accessibilityLabel="Protein share" />
      <Text color="textSecondary">{share} %</Text>
      <WheelPicker
        accessibilityLabel="Length of the plan"
        orientation="horizontal"
        items={items}
        selectedValue={weeks}
        onValueChange={setWeeks}
      />
      <TimeWheelPicker
        hours={time.hours}
        minutes={time.minutes}
        onHoursChange={(hours) => setTime({ ...time, hours })}
        onMinutesChange={(minutes) => setTime({ ...time, minutes })}
      />
    </>
  );
}

function Week() {
  const today = '2026-03-11';
  const [day, setDay] = useState('2026-03-10');
  const rings = {
    '2026-03-09': { progress: 1, color: '#34C759' },
    '2026-03-10': { progress: 0.4, color: '#34C759' },
  };
  return (
    <>
      <WeekDayStrip today={today} selectedDate={day} onSelectDate={setDay} weeksBack={52} />
      <CalendarDatePicker
        value={day}
        onChange={setDay}
        minDate="2026-03-05"
        range={{ start: '2026-03-10', end: '2026-03-17' }}
        markedDays={new Set(['2026-03-12'])}
      />
      <WeekDayStrip
        today={today}
        selectedDate={day}
        onSelectDate={setDay}
        dayRings={rings}
        accent="#2762e0"
      />
    </>
  );
}

function TimeRange() {
  const [now] = useState(() => new Date());
  const [start, setStart] = useState(() => new Date(Date.now() - 3_600_000));
  return <DayTimeField label="Start" value={start} onChange={setStart} now={now} />;
}

const Sections = () => (
  <>
    <MenuSection title="Training" titleRight="3 plans" margin="mx-0">
      <ListItem icon="barbell-outline" title="Exercises" showChevron onPress={() => {}} />
      <ListItem icon="timer-outline" title="Rest timer" right="90 s" onPress={() => {}} />
    </MenuSection>
    <MenuSection title="Surface" tone="surface" margin="mx-0" dividerInset={16}>
      <ListItem title="One" />
      <ListItem title="Two" />
    </MenuSection>
    <SectionLabel>Last week</SectionLabel>
    <IconText icon="time-outline" text="45 minutes" />
    <SourceCredit text="Health Connect" />
  </>
);

const STATS = [
  { key: 'volume', label: 'Volume', value: '12,480', unit: 'kg', icon: 'barbell-outline' as const },
  { key: 'time', label: 'Time', value: '3:42', unit: 'h' },
  { key: 'sets', label: 'Sets', value: '64', onPress: () => {} },
  { key: 'records', label: 'Records', value: '4', color: 'success' },
  { key: 'heart', label: 'Heart rate', value: '128', unit: 'bpm' },
];

const Statistics = () => (
  <>
    <StatStripCard items={STATS.slice(0, 3)} />
    <StatStripCard items={STATS} layout="grid" />
    <StatStripCard items={STATS.slice(0, 4)} />
    <View style={styles.row}>
      <AnimatedNumber value={12480} variant="h2" />
      <PulseDot color="#34C759" />
    </View>
  </>
);

function SwipeRows() {
  const colors = useThemeColors();
  return (
    <Card padding="p-0" style={styles.clip}>
      <SwipeActionRow
        onSwipeLeft={() => toast.info('Removed')}
        revealLabel="Remove Mara"
        contentBackground={colors.card}
        renderRightIndicator={() => <View style={[styles.fill, { backgroundColor: colors.error }]} />}
        renderRevealButton={() => (
          <View style={[styles.fill, styles.centred, { backgroundColor: colors.error }]}>
            <Icon name="trash-outline" color="onError" />
            <Text variant="tabLabel" color="onError">
              Remove
            </Text>
          </View>
        )}
      >
        <ListItem title="Swipe me to the left" subtitle="Or reach the button with the keyboard" />
      </SwipeActionRow>
    </Card>
  );
}

function States() {
  const { animatedStyle, shake } = useShake();
  return (
    <>
      <LoadingSpinner text="Loading your plan" minHeight={140} />
      <View style={styles.row}>
        <PortalSpinnerGlyph
          size="large"
          spinner={{ variant: 'portal', ringColor: '#5fd038', accentColor: '#22a8b8' }}
        />
        <PortalSpinnerGlyph
          size="small"
          spinner={{ variant: 'portal', ringColor: '#5fd038', accentColor: '#22a8b8' }}
        />
      </View>
      <Card>
        <ErrorState title="Couldn’t load your plan" message="Check your connection." onRetry={() => {}} />
      </Card>
      <Animated.View style={animatedStyle}>
        <Button title="Shake" variant="outline" onPress={shake} />
      </Animated.View>
    </>
  );
}

const Pills = () => (
  <>
    <View style={styles.row}>
      <ThemedPillButton
        className="px-4 py-2"
        contentClassName="gap-1"
        style={{ backgroundColor: '#2762e0' }}
        onPress={() => {}}
      >
        <Icon name="filter" size={14} color="#ffffff" />
        <Text variant="caption" color="#ffffff">
          Filter
        </Text>
      </ThemedPillButton>
      <ThemedPillScaleButton className="px-4 py-2" style={{ backgroundColor: '#1d7d43' }} onPress={() => {}}>
        <Text variant="caption" color="#ffffff">
          Follow
        </Text>
      </ThemedPillScaleButton>
      <PillBadge label="Record" icon="trophy" iconColor="warning" />
      <PillBadge label="Done" icon="checkmark" size="sm" />
      <TagBadge label="New" />
    </View>
    <DockedCta title="Log food" icon="add" onPress={() => {}} />
  </>
);

const Headers = () => (
  <Card padding="p-0" style={styles.clip}>
    <ScreenHeader title="New goal" right={<ScreenHeaderTextButton label="Save" onPress={() => {}} />} />
    <ScreenHeader
      title="A title that is far too long for one line of a phone"
      titleAlign="left"
      right={
        <>
          <ScreenHeaderButton icon="help-circle-outline" accessibilityLabel="Guide" />
          <ThemeModeButton />
        </>
      }
    />
    <HeadingNavBar
      headings={['Warm-up', 'Main lifts', 'Accessories', 'Cool-down'].map((text) => ({
        id: text,
        text,
        level: 2,
      }))}
      activeId="Main lifts"
      onSelect={() => {}}
    />
  </Card>
);

const Places = () => (
  <>
    <DestinationCard layout="row" title="Programs" icon="calendar-outline" onPress={() => {}} />
    <View style={styles.row}>
      <View style={styles.grow}>
        <DestinationCard title="Nutrition" icon="nutrition-outline" onPress={() => {}} />
        <SelectionRing radius={16} />
      </View>
      <View style={styles.grow}>
        <DestinationCard title="Body" icon="body-outline" onPress={() => {}} />
      </View>
    </View>
    {[220, undefined].map((itemWidth) => (
      <HorizontalScroll
        key={String(itemWidth)}
        paging
        showDots
        itemWidth={itemWidth}
        contentPadding={0}
        data={['Push', 'Pull', 'Legs', 'Rest']}
        keyExtractor={(item) => item}
        renderItem={({ item }) => (
          <Card>
            <Text variant="label">{item}</Text>
          </Card>
        )}
      />
    ))}
  </>
);

function Banners() {
  const palette = useGlassPalette();
  return (
    <>
      <View style={styles.banner}>
        <HalftoneBanner seed="mara" height={120} />
        <View style={[styles.glass, { backgroundColor: palette.background, borderColor: palette.border }]}>
          <GlassBackdrop palette={palette} borderRadius={20} />
          <Text variant="label">Glass over a banner</Text>
        </View>
      </View>
    </>
  );
}

function Menus() {
  const [isMenuOpen, setMenuOpen] = useState(false);
  const [isNaming, setNaming] = useState(false);
  const [copies, setCopies] = useState(0);
  return (
    <>
      <Button title="Open menu" variant="secondary" onPress={() => setMenuOpen(true)} />
      <Button title="Name it" variant="secondary" onPress={() => setNaming(true)} />
      <Text>Copies: {copies}</Text>
      <SheetMenu
        visible={isMenuOpen}
        onClose={() => setMenuOpen(false)}
        items={[
          { title: 'Rename', icon: 'pencil-outline', onPress: () => setNaming(true) },
          false,
          { title: 'Duplicate', icon: 'copy-outline', onPress: () => setCopies((count) => count + 1) },
          { title: 'Share', icon: 'share-outline', disabled: true, onPress: () => {} },
          {
            title: 'Delete',
            icon: 'trash-outline',
            destructive: true,
            confirm: {
              title: 'Delete this plan?',
              message: 'It can’t be brought back.',
              confirmLabel: 'Delete',
            },
            onPress: () => toast.success('Deleted'),
          },
        ]}
      />
      <NamePromptSheet
        visible={isNaming}
        title="Name your plan"
        label="Name"
        initialValue="Push day"
        onClose={() => setNaming(false)}
        onSubmit={(name) => toast.success('Named', name)}
      />
    </>
  );
}

export const CONTROLS = {
  Selectors,
  Pickers,
  TimeRange,
  Week,
  Sections,
  Statistics,
  SwipeRows,
  States,
  Pills,
  Headers,
  Places,
  Banners,
  Menus,
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.md },
  grow: { flex: 1 },
  fill: { flex: 1 },
  clip: { overflow: 'hidden' },
  centred: { alignItems: 'center', justifyContent: 'center' },
  banner: {
    height: 120,
    borderRadius: 16,
    overflow: 'hidden',
    justifyContent: 'center',
    alignItems: 'center',
  },
  glass: { padding: spacing.lg, borderRadius: 20, borderWidth: 1 },
});
