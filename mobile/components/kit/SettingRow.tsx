import { type ReactNode, useRef } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import Animated, { FadeIn, useAnimatedStyle, useDerivedValue, withTiming } from 'react-native-reanimated';
import { PressableOpacity } from '../press/PressableOpacity';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { Icon } from '../type/Icon';
import { Text } from '../type/Text';
import { spacing } from '../type/tokens';

interface SettingRowProps {
  label: string;
  /** A sentence below the label. */
  detail?: string | undefined;
  value?: string | null | undefined;
  /** Shown while there is no value. */
  placeholder?: string | undefined;
  open?: boolean | undefined;
  /** Runs when the row is pressed. Without it the row only shows its value. */
  onToggle?: (() => void) | undefined;
  /** Gets the opened editor once it has its place, so that a page can scroll to it. */
  onEditorLayout?: ((editor: ViewInstance) => void) | undefined;
  /** An element at the row's end, such as a stepper. */
  accessory?: ReactNode;
  /** The editor, shown below the row while that is open. */
  children?: ReactNode;
}

/** A setting with its value, which opens its editor in place. */
export function SettingRow({ onToggle, open = false, onEditorLayout, children, ...texts }: SettingRowProps) {
  const editor = useRef<ViewInstance>(null);
  const reducedMotion = useReducedMotion();
  return (
    <View>
      {onToggle ? (
        <PressableOpacity
          accessibilityState={{ expanded: open }}
          haptic="selection"
          onPress={onToggle}
          style={styles.row}
        >
          <RowContent {...texts} />
          <TurningChevron isOpen={open} />
        </PressableOpacity>
      ) : (
        <View style={styles.row}>
          <RowContent {...texts} />
        </View>
      )}
      {open && children ? (
        <Animated.View {...(!reducedMotion && { entering: FadeIn.duration(180) })}>
          <View
            ref={editor}
            collapsable={false}
            onLayout={() => editor.current && onEditorLayout?.(editor.current)}
            style={styles.editor}
          >
            {children}
          </View>
        </Animated.View>
      ) : null}
    </View>
  );
}

type RowContentProps = Pick<SettingRowProps, 'label' | 'detail' | 'value' | 'placeholder' | 'accessory'>;

const RowContent = ({ label, detail, value, placeholder, accessory }: RowContentProps) => (
  <>
    <View style={styles.texts}>
      <Text variant="bodyLarge">{label}</Text>
      {detail ? (
        <Text variant="bodySmall" color="textSecondary">
          {detail}
        </Text>
      ) : null}
    </View>
    {(value ?? placeholder) ? (
      <Text
        variant={value ? 'label' : 'body'}
        color={value ? 'text' : 'textTertiary'}
        align="right"
        style={styles.value}
      >
        {value ?? placeholder}
      </Text>
    ) : null}
    {accessory}
  </>
);

function TurningChevron({ isOpen }: { isOpen: boolean }) {
  const reducedMotion = useReducedMotion();
  const turn = useDerivedValue(() => withTiming(isOpen ? 180 : 0, { duration: reducedMotion ? 0 : 180 }));
  const style = useAnimatedStyle(() => ({ transform: [{ rotate: `${turn.value}deg` }] }));
  return (
    <Animated.View style={style}>
      <Icon name="chevron-down" size={18} color="textTertiary" />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  // Rows stand in cards that would cut off a ring around them.
  row: {
    outlineOffset: -3,
    borderRadius: spacing.sm,
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.md,
  },
  texts: { flex: 1, gap: 2 },
  value: { maxWidth: '50%', fontVariant: ['tabular-nums'] },
  editor: { gap: spacing.md, paddingHorizontal: spacing.lg, paddingBottom: spacing.lg },
});
