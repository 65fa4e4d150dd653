import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { clamp } from '@corvanta/shared/src/utils/clamp';
import { type ComponentRef, useEffect, useRef, useState } from 'react';
import { FlatList, type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet, View } from 'react-native';
import { useLatest } from '#/hooks/useLatest';
import { haptics } from '#/lib/haptics/haptics';
import { useMobileTheme } from '../theme/useMobileTheme';
import { Text } from '../type/Text';
import { adjustableProps } from './adjustableProps';

export interface WheelEntry {
  value: number;
  label: string;
}

interface WheelPickerProps {
  items: readonly WheelEntry[];
  selectedValue: number;
  onValueChange: (value: number) => void;
  orientation?: 'vertical' | 'horizontal' | undefined;
  /** The width of an entry of a sideways wheel. */
  itemWidth?: number | undefined;
  /** How many rows a vertical wheel shows; an odd number. */
  visibleRows?: number | undefined;
  accessibilityLabel?: string | undefined;
}

const ROW = 40;
const SIDEWAYS_HEIGHT = 48;
const SETTLED_MS = 120;
/** Browsers snap with these styles and phones with `snapToInterval`. Each ignores the other. */
const SNAP: Record<'vertical' | 'horizontal', object> = {
  vertical: { scrollSnapType: 'y mandatory' },
  horizontal: { scrollSnapType: 'x mandatory' },
};
const SNAP_POINT: object = { scrollSnapAlign: 'center' };

/** A wheel of values that comes to rest on one of them. */
export function WheelPicker({
  items,
  selectedValue,
  onValueChange,
  orientation = 'vertical',
  itemWidth = 76,
  visibleRows = 5,
  accessibilityLabel,
}: WheelPickerProps) {
  const { colors, themeShape } = useMobileTheme();
  const isSideways = orientation === 'horizontal';
  const length = isSideways ? itemWidth : ROW;
  const [width, setWidth] = useState(0);
  const selectedIndex = Math.max(
    0,
    items.findIndex((item) => item.value === Number(selectedValue)),
  );
  const inset = isSideways ? Math.max(0, (width - itemWidth) / 2) : ((visibleRows - 1) / 2) * ROW;

  return (
    <View
      {...adjustableProps({
        label: accessibilityLabel,
        text: items[selectedIndex]?.label ?? '',
        onStep: (direction) => {
          const next = items[selectedIndex + direction];
          if (next) onValueChange(next.value);
        },
      })}
      onLayout={(event) => setWidth(event.nativeEvent.layout.width)}
      style={[
        styles.wheel,
        !isSideways && styles.shared,
        { height: isSideways ? SIDEWAYS_HEIGHT : visibleRows * ROW },
      ]}
    >
      <View
        style={[
          styles.mark,
          { backgroundColor: colorWithOpacity(colors.text, 0.06), borderRadius: themeShape.radii.md },
          isSideways
            ? { width: itemWidth, left: inset, top: 0, bottom: 0 }
            : { height: ROW, top: inset, left: 0, right: 0 },
        ]}
      />
      {(!isSideways || width > 0) && (
        <WheelRows
          // Other rows are another wheel: a browser would keep its place among them, and come to rest on a value nobody chose.
          key={`${items[0]?.value} ${items.at(-1)?.value} ${items.length}`}
          items={items}
          selectedIndex={selectedIndex}
          onSelect={(next) => onValueChange(next.value)}
          isSideways={isSideways}
          length={length}
          inset={inset}
        />
      )}
    </View>
  );
}

interface WheelRowsProps {
  items: readonly WheelEntry[];
  selectedIndex: number;
  onSelect: (item: WheelEntry) => void;
  isSideways: boolean;
  /** Of one entry, in the direction in which the wheel turns. */
  length: number;
  /** The room before the first entry and after the last one. */
  inset: number;
}

function WheelRows({ items, selectedIndex, onSelect, isSideways, length, inset }: WheelRowsProps) {
  const { list, index, hasScrolled, ...turning } = useWheel(selectedIndex, length, items.length, (next) => {
    const item = items[next];
    if (item) onSelect(item);
  });
  return (
    <FlatList
      ref={list}
      aria-hidden
      // The wheel around it has the focus: browsers would stop at the scrolling part once more.
      tabIndex={-1}
      data={items}
      extraData={index}
      horizontal={isSideways}
      keyExtractor={(item) => String(item.value)}
      getItemLayout={(_data, at) => ({ length, offset: length * at, index: at })}
      initialScrollIndex={selectedIndex}
      snapToInterval={length}
      decelerationRate="fast"
      showsHorizontalScrollIndicator={false}
      showsVerticalScrollIndicator={false}
      scrollEventThrottle={16}
      nestedScrollEnabled
      {...turning}
      // A browser that snapped to the first rows drawn would leave the list unaware of its place, and the rest undrawn.
      style={hasScrolled && SNAP[isSideways ? 'horizontal' : 'vertical']}
      contentContainerStyle={isSideways ? { paddingHorizontal: inset } : { paddingVertical: inset }}
      renderItem={({ item, index: at }) => (
        <View
          style={[
            styles.entry,
            isSideways ? { width: length, height: SIDEWAYS_HEIGHT } : { height: length },
            SNAP_POINT,
          ]}
        >
          <EntryLabel label={item.label} isChosen={at === index} />
        </View>
      )}
    />
  );
}

const EntryLabel = ({ label, isChosen }: { label: string; isChosen: boolean }) => (
  <Text
    variant="bodyLarge"
    color={isChosen ? 'text' : 'textTertiary'}
    numberOfLines={1}
    maxFontSizeMultiplier={1.3}
    style={[styles.label, isChosen && styles.chosen]}
  >
    {label}
  </Text>
);

/**
 * Follows the scrolling, ticks at every entry that passes, and reports the one on which the wheel rests. A wheel that nobody
 * has turned goes back to what is stored: browsers scroll by themselves when a page changes.
 */
function useWheel(selectedIndex: number, length: number, count: number, onTurned: (index: number) => void) {
  const list = useRef<ComponentRef<typeof FlatList<WheelEntry>>>(null);
  const [index, setIndex] = useState(selectedIndex);
  const [hasScrolled, setScrolled] = useState(false);
  const position = useRef(selectedIndex);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const isTurned = useRef(false);
  const goTo = (row: number) => list.current?.scrollToOffset({ offset: row * length, animated: false });
  // Another wheel may have come to rest in between, with a change that this one must not undo.
  const settle = useLatest((next: number) => {
    if (next === selectedIndex) return;
    if (isTurned.current) onTurned(next);
    else goTo(selectedIndex);
  });

  useEffect(() => {
    if (position.current === selectedIndex) return;
    position.current = selectedIndex;
    setIndex(selectedIndex);
    // On its way a slow device would let the wheel rest on the old value, and that would count again.
    list.current?.scrollToOffset({ offset: selectedIndex * length, animated: false });
  }, [length, selectedIndex]);

  useEffect(() => () => clearTimeout(timer.current), []);

  const onScroll = ({ nativeEvent: { contentOffset } }: NativeSyntheticEvent<NativeScrollEvent>) => {
    setScrolled(true);
    const offset = Math.max(contentOffset.x, contentOffset.y);
    const next = clamp(Math.round(offset / length), 0, count - 1);
    if (next !== position.current) {
      position.current = next;
      setIndex(next);
      haptics.selection();
    }
    clearTimeout(timer.current);
    timer.current = setTimeout(() => settle.current(next), SETTLED_MS);
  };
  const noteHand = () => {
    isTurned.current = true;
  };
  // Phones tell when a finger drags, browsers what the finger, the mouse and its wheel begin.
  const hand: object = { onScrollBeginDrag: noteHand, onPointerDown: noteHand, onWheel: noteHand };
  return { list, index, hasScrolled, onScroll, ...hand };
}

const styles = StyleSheet.create({
  wheel: { overflow: 'hidden' },
  shared: { flexGrow: 1, flexShrink: 1 },
  mark: { position: 'absolute' },
  entry: { alignItems: 'center', justifyContent: 'center' },
  label: { fontVariant: ['tabular-nums'] },
  chosen: { fontFamily: 'Inter-SemiBold', fontWeight: '600' },
});
