import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedRef } from 'react-native-reanimated';
import { DragDeleteZone } from '../drag-delete/DragDeleteZone';
import { useDragDeleteZone } from '../drag-delete/useDragDeleteZone';
import { Avatar } from '../kit/Avatar';
import { Card } from '../kit/Card';
import { ReorderHandle } from '../reorder/ReorderHandle';
import { ReorderList } from '../reorder/ReorderList';
import { ReorderScrollContext } from '../reorder/reorderScroll';
import { useThemeColors } from '../theme/useMobileTheme';
import { Icon } from '../type/Icon';
import { Text } from '../type/Text';

const GOALS: Record<string, string> = {
  Morning: '',
  'Drink a glass of water': 'Every day',
  'Read ten pages':
    'Every day, with a note of what stayed with you and what you would tell a friend about it',
  Evening: '',
  'Stretch for five minutes': 'On training days',
  'Put the phone away': 'At ten',
  Weekend: '',
  'Call home': 'Once a week',
  'Cook for two days': 'Once a week, from the plan',
  'Long walk': 'Once a week',
};

/** Headings and cards of different heights. Headings stay out of the bin. */
function ReorderRows() {
  const { border } = useThemeColors();
  const scroll = useAnimatedRef<Animated.ScrollView>();
  const bin = useDragDeleteZone();
  const [keys, setKeys] = useState<readonly string[]>(Object.keys(GOALS));
  return (
    <View style={[styles.frame, { borderColor: border }]}>
      <Animated.ScrollView ref={scroll} contentContainerStyle={styles.page}>
        <Text color="textSecondary">Hold a row to move it.</Text>
        <ReorderScrollContext value={{ axis: 'y', view: scroll, covered: { start: 0, end: 0 } }}>
          <ReorderList
            keys={keys}
            gap={8}
            bin={bin}
            canDelete={(key) => GOALS[key] !== ''}
            renderRow={(key) => <GoalRow name={key} />}
            onDrop={({ key, order, isOverBin }) =>
              setKeys(isOverBin ? order.filter((one) => one !== key) : order)
            }
          />
        </ReorderScrollContext>
      </Animated.ScrollView>
      <DragDeleteZone zone={bin} />
    </View>
  );
}

function GoalRow({ name }: { name: string }) {
  const detail = GOALS[name];
  return (
    <ReorderHandle>
      {detail ? (
        <Card>
          <Text variant="label">{name}</Text>
          <Text color="textSecondary">{detail}</Text>
        </Card>
      ) : (
        <Text variant="h4" style={styles.heading}>
          {name}
        </Text>
      )}
    </ReorderHandle>
  );
}

/** A strip, and rows that are held by a grip. */
function ReorderStrip() {
  const [tiles, setTiles] = useState<readonly string[]>(['Calories', 'Protein', 'Fat', 'Carbs']);
  const [people, setPeople] = useState<readonly string[]>(['Mara Lindqvist', 'Jo Park', 'Åsa Öberg']);
  return (
    <>
      <ReorderList
        axis="x"
        keys={tiles}
        gap={8}
        renderRow={(key) => (
          <ReorderHandle>
            <Card padding="px-3 py-2">
              <Text variant="label">{key}</Text>
            </Card>
          </ReorderHandle>
        )}
        onDrop={({ order }) => setTiles(order)}
      />
      <Card padding="p-0">
        <ReorderList
          keys={people}
          renderRow={(key) => (
            <View style={styles.person}>
              <Avatar name={key} size={34} />
              <Text variant="bodyLarge" style={styles.name}>
                {key}
              </Text>
              <ReorderHandle>
                <View style={styles.grip}>
                  <Icon name="reorder-three" color="textTertiary" />
                </View>
              </ReorderHandle>
            </View>
          )}
          onDrop={({ order }) => setPeople(order)}
        />
      </Card>
    </>
  );
}

export const REORDER = { ReorderRows, ReorderStrip };

const styles = StyleSheet.create({
  frame: { height: 560, borderWidth: 1, borderRadius: 16, overflow: 'hidden' },
  page: { padding: 16, gap: 12 },
  heading: { paddingTop: 12 },
  person: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingLeft: 16, minHeight: 52 },
  name: { flex: 1 },
  grip: { width: 52, height: 52, alignItems: 'center', justifyContent: 'center' },
});
