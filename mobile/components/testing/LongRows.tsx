import { ListItem } from '../kit/ListItem';
import { LongList } from '../lists/LongList';

const ROWS = Array.from({ length: 10_000 }, (_, index) => ({
  id: String(index),
  title: `Workout ${index + 1}`,
}));

/** Ten thousand rows, to scroll and to measure. */
export const LongRows = () => (
  <LongList
    testID="LongRows"
    data={ROWS}
    keyExtractor={(row) => row.id}
    renderItem={({ item }) => (
      <ListItem
        icon="barbell-outline"
        title={item.title}
        subtitle="Bench press, squat, row"
        showChevron
        onPress={() => {}}
      />
    )}
  />
);
