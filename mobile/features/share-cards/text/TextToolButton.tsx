import type { TextFill } from '@corvanta/shared/src/share-cards/captionLook';
import { StyleSheet, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Icon, type IconName } from '#/components/type/Icon';
import { DOCK } from '../chrome/studioColors';
import { TextFillGlyph } from './TextFillGlyph';

const INK = '#0B0D12';
const DIM = 'rgba(255,255,255,0.82)';

export interface TextTool {
  /** "color", "highlight" and "background" have drawings of their own. */
  key: string;
  label: string;
  icon: IconName;
}

interface TextToolButtonProps {
  tool: TextTool;
  isActive: boolean;
  textColor: string;
  highlightColor: string;
  fill: TextFill;
  onPress: () => void;
}

/** A tool for somebody's own words. */
export const TextToolButton = ({ tool, isActive, onPress, ...look }: TextToolButtonProps) => (
  <PressableOpacity
    accessibilityRole="button"
    accessibilityLabel={tool.label}
    accessibilityState={{ selected: isActive }}
    activeOpacity={0.78}
    haptic="selection"
    onPress={onPress}
    style={[styles.button, isActive && styles.active]}
  >
    <Mark tool={tool} color={isActive ? INK : DIM} isActive={isActive} {...look} />
  </PressableOpacity>
);

interface MarkProps extends Omit<TextToolButtonProps, 'onPress'> {
  color: string;
}

function Mark({ tool: { key, icon }, color, isActive, textColor, highlightColor, fill }: MarkProps) {
  if (key === 'color') {
    return <View style={[styles.dot, { backgroundColor: textColor, borderColor: color }]} />;
  }
  if (key === 'highlight') {
    return <View style={[styles.marker, { backgroundColor: highlightColor, borderColor: color }]} />;
  }
  if (key === 'background') return <TextFillGlyph mode={fill} isActive={isActive} />;
  return <Icon name={icon} size={21} color={color} />;
}

const styles = StyleSheet.create({
  button: {
    width: 48,
    height: 44,
    borderRadius: 14,
    borderWidth: 1,
    borderColor: DOCK.chipBorder,
    backgroundColor: DOCK.chipBg,
    alignItems: 'center',
    justifyContent: 'center',
  },
  active: { backgroundColor: DOCK.activeBg, borderColor: DOCK.activeBorder },
  dot: { width: 22, height: 22, borderRadius: 11, borderWidth: 2 },
  marker: { width: 24, height: 16, borderRadius: 5, borderWidth: 2 },
});
