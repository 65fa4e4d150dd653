import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BottomBar } from '../docked/BottomBar';
import { ChoiceRow } from '../inputs/ChoiceRow';
import { ChoiceTile } from '../inputs/ChoiceTile';
import { AddMark } from '../kit/AddMark';
import { Avatar } from '../kit/Avatar';
import { Button } from '../kit/Button';
import { Card } from '../kit/Card';
import { ListItem } from '../kit/ListItem';
import { TileGrid } from '../lists/TileGrid';
import { AddButton } from '../press/AddButton';
import { MenuSection } from '../rows/MenuSection';
import { Section } from '../rows/Section';
import { ReasonList } from '../rows/ReasonList';
import { SectionTitle } from '../rows/SectionTitle';
import { Icon, type IconName } from '../type/Icon';
import { Text } from '../type/Text';
import { spacing } from '../type/tokens';

const nothing = () => {};

const Adding = () => (
  <>
    <View style={styles.row}>
      <AddButton accessibilityLabel="Add a day" onPress={nothing} />
      <AddButton main accessibilityLabel="Add a goal" onPress={nothing} />
      <AddButton disabled accessibilityLabel="Add a coach" onPress={nothing} />
    </View>
    <Card padding="py-1">
      <ListItem
        leading={<Avatar name="Oats" size={36} />}
        title="Oats"
        subtitle="The whole row adds them"
        right={<AddMark />}
        onPress={nothing}
      />
    </Card>
  </>
);

const Headings = () => (
  <View style={styles.page}>
    <Section title="Classes" action={<AddButton accessibilityLabel="Add a class" onPress={nothing} />}>
      <Card>
        <Text>A card stands on the page by itself.</Text>
      </Card>
    </Section>
    <Section
      title="Recent runs"
      detail="Of the last four weeks"
      action="See all"
      actionLabel="See all runs"
      onAction={nothing}
    >
      <MenuSection margin="mx-0" marginBottom="mb-0" dividerInset={16}>
        <ListItem title="Rows stand in a section" subtitle="Its line is that of a card" />
        <ListItem title="Harbour loop" right="5.2 km" />
      </MenuSection>
    </Section>
    <ReasonList
      reasons={[
        { icon: 'people-outline', title: 'Train together', line: 'Your friends see when you begin.' },
        { icon: 'calendar-outline', title: 'Know what comes', line: 'Each week has its plan.' },
      ]}
    />
    <View>
      <SectionTitle title="A heading in a list" action={12} />
      <Card>
        <Text>Twelve of these.</Text>
      </Card>
    </View>
  </View>
);

const PLACES: readonly [string, IconName][] = [
  ['Home', 'home-outline'],
  ['Gym', 'barbell-outline'],
  ['Outdoors', 'leaf-outline'],
];

function Choices() {
  const [place, setPlace] = useState('Gym');
  const [rhythm, setRhythm] = useState('Three days');
  return (
    <>
      <TileGrid leastWidth={90}>
        {PLACES.map(([label, icon]) => (
          <ChoiceTile
            key={label}
            role="radio"
            picture={<Icon name={icon} size={28} />}
            label={label}
            selected={label === place}
            onPress={() => setPlace(label)}
          />
        ))}
      </TileGrid>
      {['Two days', 'Three days'].map((label) => (
        <ChoiceRow
          key={label}
          label={label}
          detail="Each trains the whole body."
          picture={<Icon name="calendar-outline" />}
          selected={label === rhythm}
          onPress={() => setRhythm(label)}
        />
      ))}
    </>
  );
}

const BottomBars = () => (
  <>
    {[false, true].map((row) => (
      <View key={String(row)} style={styles.screen}>
        <ScrollView contentContainerStyle={styles.content}>
          {['Monday', 'Wednesday', 'Friday', 'Sunday'].map((day) => (
            <Card key={day}>
              <Text>{day}</Text>
            </Card>
          ))}
        </ScrollView>
        <BottomBar row={row}>
          {row ? (
            <Text variant="number">2,393 kcal</Text>
          ) : (
            <Text color="textSecondary">Saved on this phone</Text>
          )}
          <Button size="lg" title="Save" {...(row && { flex: 1 })} />
        </BottomBar>
      </View>
    ))}
  </>
);

export const PAGES = { Adding, Headings, Choices, BottomBars };

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.md },
  page: { gap: spacing.xl },
  screen: { height: 300 },
  content: { gap: spacing.sm, padding: spacing.lg, paddingBottom: spacing.xl },
});
