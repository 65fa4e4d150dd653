import { clamp } from '@corvanta/shared/src/utils/clamp';
import { type ReactNode, useCallback, useEffect, useRef, useState } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { borderRadius, spacing } from '#/components/type/tokens';
import { DOCK } from '../chrome/studioColors';

export interface PickerItem {
  value: string;
  /** By default the value itself. */
  label?: string;
  /** Draws what the chip shows. */
  draw: (isActive: boolean) => ReactNode;
}

interface InlineScrollPickerProps {
  items: readonly PickerItem[];
  value: string;
  onChange: (value: string) => void;
}

/** Chips in a row, of which one is chosen. The row moves so that the chosen one is seen. */
export function InlineScrollPicker({ items, value, onChange }: InlineScrollPickerProps) {
  const row = useRef<ScrollViewInstance>(null);
  const places = useRef(new Map<number, number>());
  const width = useRef(0);
  const chosen = items.findIndex((item) => item.value === value);
  const [current, setCurrent] = useState(chosen);
  const [known, setKnown] = useState(value);
  // An undone step chooses another chip from outside.
  if (known !== value) {
    setKnown(value);
    setCurrent(chosen);
  }

  const scrollTo = useCallback((position: number, animated: boolean) => {
    const x = places.current.get(position);
    if (x !== undefined && width.current > 0)
      row.current?.scrollTo({ x: Math.max(0, x - width.current / 2), animated });
  }, []);
  // Also when a step back has chosen another one.
  useEffect(() => scrollTo(chosen, true), [chosen, scrollTo]);

  const select = (wanted: number) => {
    const position = clamp(wanted, 0, items.length - 1);
    const item = items[position];
    if (!item) return;
    if (position !== current) {
      setCurrent(position);
      scrollTo(position, true);
    }
    if (item.value !== value) onChange(item.value);
  };

  return (
    <ScrollView
      ref={row}
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      onLayout={({ nativeEvent }) => {
        width.current = nativeEvent.layout.width;
        scrollTo(chosen, false);
      }}
      onContentSizeChange={() => scrollTo(chosen, false)}
    >
      {items.map((item, position) => {
        const isActive = position === current;
        return (
          <PressableOpacity
            key={item.value}
            accessibilityRole="button"
            accessibilityLabel={item.label ?? item.value}
            accessibilityState={{ selected: isActive }}
            activeOpacity={0.78}
            haptic="selection"
            onPress={() => select(position)}
            onLayout={({ nativeEvent: { layout } }) =>
              places.current.set(position, layout.x + layout.width / 2)
            }
            style={[styles.chip, isActive && styles.active, position < items.length - 1 && styles.spaced]}
          >
            {item.draw(isActive)}
          </PressableOpacity>
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  chip: {
    height: 44,
    minWidth: 52,
    paddingHorizontal: 14,
    borderRadius: borderRadius.full,
    borderWidth: 1,
    borderColor: DOCK.chipBorder,
    backgroundColor: DOCK.chipBg,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
  },
  active: { backgroundColor: DOCK.activeBg, borderColor: DOCK.activeBorder },
  spaced: { marginRight: spacing.sm },
});
