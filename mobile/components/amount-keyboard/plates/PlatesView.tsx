/*
 * Shows the amount as a bar with plates, a button for each plate of the system and, unless the
 * field counts per side, a choice of bars. When there are planned plates, the bar shows those
 * faded and a tap on it picks the placeholder value; otherwise it shows the plates of the amount,
 * which come off one by one. Each change goes through onChange as a function of the latest amount,
 * and the new amount comes back as a prop. A chosen bar is also remembered for the exercise.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { PressableScale } from '#/components/press/PressableScale';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { EditAmount } from '../keys/editAmount';
import type { KeyboardRequest } from '../keyboardRequest';
import {
  chooseBar,
  getPlannedPlates,
  pickValue,
  putPlateOn,
  takePlateOff,
  type TypedAmount,
} from '../typing/typedAmount';
import { rememberBarWeight } from './barWeightMemory';
import { PlateRow } from './PlateRow';
import { BARS, PLATES } from './plates';
import { plateBorder, plateText } from './plateColors';

interface PlatesViewProps {
  request: KeyboardRequest;
  amount: TypedAmount;
  onChange: EditAmount;
}

/**
 * The width of the bar's middle, used both for drawing it and for working out what room the plates
 * have.
 */
const GRIP = 34;

/** The loaded bar. Plates go on by their buttons and come off at a tap. */
export function PlatesView({ request, amount, onChange }: PlatesViewProps) {
  const { t } = useLocalization();
  const { colors } = useMobileTheme();
  // Stays 0 until the bar has been laid out, and follows later changes of its width.
  const [width, setWidth] = useState(0);
  const { measurementSystem: system, isPerSide, plateMode, exerciseCode, unitSuffix } = request;
  // An amount per side is drawn with one end, even for a barbell.
  const hasBothEnds = plateMode === 'barbell' && !isPerSide;
  // A bar 340 wide leaves 153 for each of two ends, or 306 for a single one. Before layout this is
  // negative, which is why it is raised to 0 below.
  const endWidth = hasBothEnds ? (width - GRIP) / 2 : width - GRIP;
  const planned = getPlannedPlates(amount, request);
  // Planned plates go before those of the amount. They make the whole bar a button, whereas
  // without a plan it is disabled and its plates can be tapped.
  const isPlan = planned.length > 0;
  const plates = isPlan ? planned : amount.plates;
  // Shared by both ends, so they show the same plates. The list holds one end: with two ends it is
  // reduced from the sixth plate on, with one end from the eleventh.
  const end = {
    plates,
    system,
    width: Math.max(0, endWidth),
    isReduced: plates.length > (hasBothEnds ? 5 : 10),
    ...(!isPlan && {
      // Left out for a plan, whose plates aren't part of the amount yet. The side isn't needed, as
      // one list stands for both ends.
      onRemovePlate: (weight: number) => onChange((before, field) => takePlateOff(before, weight, field)),
    }),
  };
  // Remembering happens outside the edit, which should do no more than give a new amount. Without
  // an exercise code nothing is remembered, but the bar still changes.
  const pickBar = (weight: number) => {
    rememberBarWeight(exerciseCode, system, weight);
    onChange((before, field) => chooseBar(before, weight, field));
  };

  return (
    <View style={styles.view}>
      <PressableOpacity
        accessibilityLabel={t('Load the plan')}
        accessible={isPlan}
        disabled={!isPlan}
        haptic="medium"
        onPress={() => onChange((before, field) => pickValue(before, field.placeholder ?? 0, field))}
        onLayout={(event) => setWidth(event.nativeEvent.layout.width)}
        style={[styles.bar, isPlan && styles.plan]}
      >
        <View style={[styles.shaft, { backgroundColor: colors.textTertiary }]} />
        {hasBothEnds && <PlateRow {...end} side="left" />}
        <View style={[styles.grip, { backgroundColor: colors.textSecondary }]} />
        <PlateRow {...end} side="right" />
      </PressableOpacity>
      <View style={styles.plates}>
        {PLATES[system].map((plate) => (
          <PressableScale
            key={plate.weight}
            accessibilityLabel={t('Put on {weight}', { weight: plate.weight })}
            haptic="light"
            scaleTo={0.88}
            hitSlop={{ top: 6, bottom: 6, left: 2, right: 2 }}
            onPress={() => onChange((before, field) => putPlateOn(before, plate.weight, field))}
            style={[styles.plate, { backgroundColor: plate.hexColor, borderColor: plateBorder(plate) }]}
          >
            <Text
              variant="tabLabel"
              color={plateText(plate)}
              numberOfLines={1}
              maxFontSizeMultiplier={1}
              style={styles.weight}
            >
              {plate.weight}
            </Text>
          </PressableScale>
        ))}
      </View>
      {!isPerSide && (
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.bars}>
          <Text variant="caption" color="textSecondary">
            {unitSuffix ? t('Bar {unit}', { unit: unitSuffix }) : t('Bar')}
          </Text>
          {BARS[system].map((weight) => (
            <BarChoice
              key={weight}
              label={weight === 0 ? t('None') : String(weight)}
              isChosen={weight === amount.barWeight}
              onPress={() => pickBar(weight)}
            />
          ))}
        </ScrollView>
      )}
    </View>
  );
}

interface BarChoiceProps {
  label: string;
  /**
   * True when the weight equals the bar of the amount exactly. A bar that isn't among BARS leaves
   * every choice unmarked.
   */
  isChosen: boolean;
  onPress: () => void;
}

/**
 * The chosen bar swaps the theme's text and background colours, so it stands out without using the
 * accent.
 */
function BarChoice({ label, isChosen, onPress }: BarChoiceProps) {
  const { colors, themeShape } = useMobileTheme();
  return (
    <PressableScale
      accessibilityRole="radio"
      accessibilityState={{ checked: isChosen }}
      hitSlop={{ top: 8, bottom: 8 }}
      onPress={onPress}
      style={[
        styles.choice,
        {
          borderRadius: themeShape.radii.md,
          backgroundColor: isChosen ? colors.text : colors.surface,
        },
      ]}
    >
      <Text variant="caption" color={isChosen ? 'background' : 'text'} maxFontSizeMultiplier={1.2}>
        {label}
      </Text>
    </PressableScale>
  );
}

/**
 * The bar's height of 92 leaves room for the tallest plates, which are 88 at full scale. The shaft
 * is placed absolutely and drawn first, so it takes no width from the ends and lies behind the
 * plates.
 */
const styles = StyleSheet.create({
  view: { flex: 1, justifyContent: 'space-between' },
  bar: { flexDirection: 'row', alignItems: 'center', height: 92 },
  plan: { opacity: 0.4 },
  shaft: { position: 'absolute', left: 0, right: 0, height: 6, borderRadius: 3, opacity: 0.6 },
  grip: { width: GRIP, height: 10, borderRadius: 3 },
  plates: { flexDirection: 'row', justifyContent: 'space-between', gap: 3 },
  plate: {
    flex: 1,
    maxWidth: 44,
    aspectRatio: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 999,
  },
  weight: { fontVariant: ['tabular-nums'] },
  bars: { alignItems: 'center', gap: 6 },
  choice: { paddingHorizontal: 10, minHeight: 30, justifyContent: 'center' },
});
